import './UIChangeDecorate.prefab';
import './UIDecorate.prefab';
