/*
 * Builds the story popup: three pages as wide as the view, and a button below them. A tap on a
 * page does the same as a tap on the button, since both call clickNext.
 */
import { Button, has, type NodeDescription, node, prefab, view } from '#engine';
import { button, FillScreen, grove, label, pages, picture, stretched } from '#kit';
import { UIPlot } from './UIPlot';

/** A page of the book: the picture, and below it what happened. */
const page = (scene: string, text: string): NodeDescription =>
  node(
    '',
    { size: [view.width, 1000] },
    has(Button, { click: 'clickNext', zoom: 1 }),
    stretched('', 'theme/popup', { size: [690, 930] }),
    picture('', `gameres/plot:${scene}`, { y: 124, size: [616, 616] }),
    label('', { caption: text, y: -304, size: [580, 190], style: 'name', fontSize: 30 }),
  );

// The names pageView and clickNext are plain text and must match the members of UIPlot. A fourth
// page needs no change there, because clickNext counts the pages of the view.
prefab('gameres/plot', 'prefabs/UIPlot', () =>
  node(
    'UIPlot',
    {},
    has(FillScreen),
    has(UIPlot),
    grove(),
    node(
      'nodeContent',
      {},
      has(FillScreen),
      pages(
        'pageView',
        { y: 40, size: [view.width, 1000] },
        page('juqing1', 'story_1'),
        page('juqing2', 'story_2'),
        page('juqing3', 'story_3'),
      ),
      button('btn_next', { y: -560, size: [260, 84], click: 'clickNext', caption: 'story_next' }),
    ),
  ),
);
