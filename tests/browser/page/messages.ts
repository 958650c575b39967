/*
 * Opens message boxes and toasts from the `globals` bundle on request and measures how loud the
 * page is. `ask` and `toast` both get their window through `place`, which turns the callback of
 * `showBundleNode` into a promise. The patch of `AudioNode.prototype.connect` stands before the
 * game starts, so connections made from then on are tapped as well.
 */
import { cfw } from '#cfw';
import type { MsgBoxInfo } from '#cfw/UIMsgBox';
import { UIMsgBox } from '#cfw/UIMsgBox';
import { UIToast } from '#cfw/UIToast';
import { engine, type Node, showScene } from '#engine';
import { sceneRoots } from '#kit';
import { loadBundle } from '#tests/support/load';
import { startGame } from './startGame';

/** The message box, toasts and sounds as a player meets them. */

/** Hears everything that goes to the loudspeaker. */
let ear: AnalyserNode | undefined;
/**
 * The untouched method, kept because the replacement below calls it for both connections.
 */
const connect = AudioNode.prototype.connect as (...to: unknown[]) => AudioNode;
AudioNode.prototype.connect = function (this: AudioNode, ...to: unknown[]): any {
  if (to[0] instanceof AudioDestinationNode) {
    // One analyser serves the whole page and belongs to the context of the first node that reaches
    // a destination.
    ear ??= new AnalyserNode(this.context, { fftSize: 8192 });
    connect.call(this, ear);
  }
  return connect.apply(this, to);
};

await startGame('messages', { globals: () => import('#globals/popups/globals.prefab') });
await loadBundle('resources');
showScene(() => sceneRoots());

const folder = 'res/commtips/prefabs';
cfw.AssetMgr.instance.addBundleObject({ dirName: 'globals', bundleName: 'globals', dirs: [folder] });
const windows = new cfw.MutexNode();

const place = (name: string): Promise<Node> =>
  new Promise((resolve) => {
    windows.showBundleNode('globals', `${folder}/${name}`, (prefab) =>
      resolve(cfw.PoolMgr.instance.getNode(prefab, engine.root.find('uiCanvas/uiLayer')!)),
    );
  });

Object.assign(globalThis, {
  /** Waits for the player's answer. The result tells where the buttons are, once they are there. */
  async ask(info: MsgBoxInfo) {
    const box = (await place('UIMsgBox')).get(UIMsgBox)!;
    box.setupUi();
    // Each call starts a fresh list and publishes it as the global `answers`, so a script can read
    // there what was pressed after `ask` has returned.
    const answers: string[] = [];
    const sureCallback = (): unknown => answers.push('sure');
    box.freshInfo({ ...info, sureCallback, cancelCallback: () => answers.push('cancel') });
    box.playShow();
    Object.assign(globalThis, { answers });
    await new Promise((resolve) => windows.after(0.5, resolve));
    // Flips y from counting upwards to counting downwards in a height of 1280: a button at y 400
    // is reported at 880.
    return [box.btnSure, box.btnCancel, box.btnClose].map(({ worldPosition: { x, y } }) => [x, 1280 - y]);
  },
  async toast(text: string) {
    (await place('UIToast')).get(UIToast)!.showYellowTip(text);
    await new Promise((resolve) => windows.after(0.4, resolve));
  },
  audio: cfw.AudioMgr.instance,
  /** The loudest moment of the last fifth of a second. */
  loudness() {
    const wave = new Float32Array(ear?.fftSize ?? 0);
    ear?.getFloatTimeDomainData(wave);
    // The leading 0 gives silence a result: before any sound is connected the wave is empty, and
    // `Math.max()` alone would be -Infinity.
    return Math.max(0, ...wave.map(Math.abs));
  },
});
