import { type Component, type Content, has, type NodeDescription, node, type Prefab, prefab } from '#engine';
import { tapArea } from '#game/maps/views/tapArea';
import { figure } from '#game/restaurant/views/figure';
import { Bobbing } from '#game/restaurant/views/guest/Bobbing';
import { MenuProBarUI } from '#game/restaurant/views/pickups/MenuProBarUI';
import { bar, bubble, icon, label, picture, plate } from '#kit';
import { ActorUI } from './ActorUI';
import { CleanWaiterUI } from './CleanWaiterUI';
import { CookUI } from './CookUI';
import { DoorWaiterUI } from './DoorWaiterUI';
import { DrumPlayerUI } from './DrumPlayerUI';
import { HearthBowlUI, HearthCutUI, HearthWashUI } from './kitchenHands';
import { ResearcherUI } from './ResearcherUI';
import { StaffRoleUI } from './StaffRoleUI';
import { TeaSellerUI } from './TeaSellerUI';
import { TraderUI } from './TraderUI';
import { WaiterUI } from './WaiterUI';

const bundle = 'gameres/restaurant';

/** Over the head. */
const head = 122;

/**
 * The name serves both as the prefab's path and as the figure's name. The contents are described
 * once, when this is called, and the same descriptions go into each build, so they must not be
 * altered afterwards.
 */
const staff = (name: string, view: new () => Component, ...contents: Content[]): Prefab =>
  prefab(bundle, `prefabs/${name}`, () => figure(name, view, ...contents));

/**
 * Cook and waiter share this, as both views look for a MenuProBarUI called dish. The waiter gives
 * no height because placeDish moves the dish into the hands.
 */
const dish = (place: { y?: number; size: [number, number] }): NodeDescription =>
  node('dish', { y: place.y }, has(MenuProBarUI), icon('showPlant', { size: place.size }));

const clickBtn = (): NodeDescription => tapArea('clickBtn', { y: 56, size: [80, 120] }, 2);

/** Something to tap for. */
const sign = (name: string, picked: string): NodeDescription =>
  picture(name, `${bundle}:signs/${picked}`, { y: head + 16, scale: 0.6, active: false }, has(Bobbing));

/** Everybody whose work shows nothing of its own. */
export const plainStaff = staff('StaffRoleUI', StaffRoleUI);

/**
 * The height of stateNode is a first guess that the view replaces with the skeleton's head point,
 * and the bubbles move along with it. CookUI switches off all direct children of stateNode at each
 * refresh, so anything added there stays hidden unless freshDisplay turns it on.
 */
export const cook = staff(
  'CookUI',
  CookUI,
  node(
    'stateNode',
    { y: head },
    picture('waitStateNode', `${bundle}:signs/waiting`, { y: 14, scale: 0.4, active: false }),
    node(
      'cookingStateNode',
      { active: false },
      dish({ y: 36, size: [44, 44] }),
      bar('cookPro', { y: 8, size: [62, 14], color: 'green' }),
    ),
    bubble(
      'stopCookStateNode',
      { size: [216, 66], active: false },
      icon('noMateIcon', { x: -78, size: [44, 44] }),
      label('lblNoMate', { x: 24, y: 12, size: [150, 26], fontSize: 18 }),
      label('lbl2', { x: 24, y: -13, size: [150, 22], style: 'small', fontSize: 15 }),
    ),
  ),
);

export const waiter = staff('WaiterUI', WaiterUI, dish({ size: [40, 40] }));

/**
 * The refusal sign stands beside the reaction bubble and not inside it, so it can outlast the
 * reason, which is hidden after a moment.
 */
export const doorWaiter = staff(
  'DoorWaiterUI',
  DoorWaiterUI,
  node('timeNode', { y: head + 4, active: false }, bar('timePro', { size: [62, 14], color: 'yellow' })),
  picture('forbitNode', `${bundle}:signs/refused`, { x: 26, y: head - 22, scale: 0.36, active: false }),
  bubble(
    'reactionNode',
    { y: head, size: [72, 64], active: false },
    icon('reactionFace', { size: [46, 46] }),
  ),
);

/**
 * Has no signs of its own here; the view appends tip labels from the pool while the game runs.
 */
export const cleanWaiter = staff('CleanWaiterUI', CleanWaiterUI);

export const drumPlayer = staff('DrumPlayerUI', DrumPlayerUI, sign('adBtn', 'video'), clickBtn());

export const hearthBowl = staff('HearthBowlUI', HearthBowlUI);
export const hearthWash = staff('HearthWashUI', HearthWashUI);
export const hearthCut = staff('HearthCutUI', HearthCutUI);

export const actor = staff('ActorUI', ActorUI, sign('musicIconNode', 'music'), clickBtn());
export const teaSeller = staff('TeaSellerUI', TeaSellerUI);
export const researcher = staff('ResearcherUI', ResearcherUI, sign('enterNode', 'research'), clickBtn());

/**
 * The width of 200 holds until the first words are set, then freshTalk fits the plate to the
 * label. The label has no size here because its own width is what gets measured. The tail is a
 * separate node, so it keeps its shape when the plate grows.
 */
export const trader = staff(
  'TraderUI',
  TraderUI,
  plate('talkNode', { look: 'bubble', y: head + 46, size: [200, 54] }, label('lblTalk', { fontSize: 18 })),
  picture('', 'theme/bubble_tail', { y: head + 14, scale: 0.7 }),
  clickBtn(),
);
