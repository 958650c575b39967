import {
  Component,
  has,
  type NodeDescription,
  node,
  Pin,
  type Prefab,
  prefab,
  prop,
  scene,
  showScene,
  view,
} from '#engine';
import { PersistRoot } from './PersistRoot';

const bundle = 'main';

const wholeView = (name: string, ...contents: Parameters<typeof node>[2][]): NodeDescription =>
  node(
    name,
    { size: [view.width, view.height] },
    has(Pin, { left: 0, right: 0, top: 0, bottom: 0 }),
    ...contents,
  );

/** Starts the game the first time that it is shown; later it brings the player back to the login. */
export class FirstScene extends Component {
  /** The persistent root. */
  @prop persist!: Prefab;

  override onLoad(): void {
    if (globalThis.persistRoot) {
      globalThis.persistRoot.showLoading();
      return;
    }
    const root = this.persist.create();
    this.node.parent?.append(root);
    root.get(PersistRoot)?.registPersistRoot();
  }
}

const persist = prefab(bundle, 'prefabs/PersistRoot', () => wholeView('PersistRoot', has(PersistRoot)));

const describe = (): NodeDescription[] => [wholeView('FirstScene', has(FirstScene, { persist }))];
scene(bundle, 'firstscene', describe);

/** The way into the game, and back to the login. */
export const showFirstScene = (): void => showScene(describe);
