import { prefab } from '#engine';
import { screen } from '#kit';
import { UIXXLgameView } from './UIXXLgameView';
import { gameTable } from './view/table.prefab';

prefab('gameres/xxl', 'prefabs/UI_XXL', () => screen(UIXXLgameView, { title: 'xxl_name' }, gameTable(-110)));
