/*
 * Runs the message box and the toast on a headless engine, with taps and frames made by the test.
 * A box is built from bare nodes, filled by freshInfo, shown by playShow and answered by a tap,
 * after which its texts, its visibility and the callbacks heard are compared. Toasts come from the
 * pool, and the engine is run in small steps to see them rise, stay and go back.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { build, engine, has, Label, node, prefab, Sprite, useServices } from '#engine';
import { tap } from '#engine/headless/finger';
import { headlessServices } from '#engine/headless/headless';
import { Env } from './Env';
import { PoolMgr } from './PoolMgr';
import { UIMsgBox } from './UIMsgBox';
import { UIToast } from './UIToast';

const label = (name: string) => node(name, {}, has(Label));

const button = (name: string, x: number) => node(name, { x, y: 100, size: [80, 80] });

/** The box with its buttons in a row: confirm, cancel and close. */
const openBox = (): UIMsgBox => {
  const texts = ['lblTitle', 'lblContent', 'lblSureTitle', 'lblCancelTitle'].map(label);
  // The buttons are 80 wide and 100 apart, which leaves a gap of 20, so a tap on one can't land on
  // its neighbour.
  const buttons = [button('btnSure', 100), button('btnCancel', 200), button('btnClose', 300)];
  const root = build(node('UIMsgBox', { anchor: [0, 0] }, has(UIMsgBox), ...texts, ...buttons));
  engine.root.append(root);
  const box = root.get(UIMsgBox)!;
  box.setupUi();
  return box;
};

const shownButtons = ({ btnSure, btnCancel, btnClose }: UIMsgBox): boolean[] =>
  [btnSure, btnCancel, btnClose].map(({ active }) => active);

beforeEach(() => {
  Env.isDebug = false;
  useServices(headlessServices());
});
// The root is shared by the tests; a box left on it would still be there in the next one.
afterEach(() => engine.root.clearChildren());

it('completes a message with the usual words and buttons', () => {
  const box = openBox();
  // Only the content is given: title and button words fall back to the usual ones, and cancel
  // stays hidden.
  box.freshInfo({ content: '火别灭' });
  const texts = [box.lblTitle!, box.lblContent, box.lblSureTitle, box.lblCancelTitle].map(({ text }) => text);
  expect(texts).toEqual(['提示', '火别灭', '确定', '取消']);
  expect(shownButtons(box)).toEqual([true, false, true]);
  // An empty title counts as none, and the missing content becomes empty instead of keeping the
  // words of the message before.
  box.freshInfo({ title: '', bShowSure: false, bShowCancel: true, bShowClose: false });
  expect([box.lblTitle!.text, box.lblContent.text, ...shownButtons(box)]).toEqual([
    '提示',
    '',
    false,
    true,
    false,
  ]);
});

it('tells how it was answered, then goes', () => {
  const box = openBox();
  const heard: string[] = [];
  const answers = {
    bShowCancel: true,
    // Notes whether the box is still visible during the callback: "sure true" shows that it hides
    // only after the answer was told.
    sureCallback: () => heard.push(`sure ${box.node.active}`),
    cancelCallback: () => heard.push('cancel'),
  };
  const ask = (info: object, button: 'btnSure' | 'btnCancel' | 'btnClose'): void => {
    box.freshInfo({ ...answers, ...info });
    box.playShow();
    tap(box[button]);
    expect(box.node.active).toBe(false);
  };
  ask({}, 'btnSure');
  ask({}, 'btnCancel');
  // With no closeCallback, closing counts as cancelling, hence the second "cancel" in the list
  // below.
  ask({}, 'btnClose');
  ask({ closeCallback: () => heard.push('close') }, 'btnClose');
  // Nobody listens to this answer: nothing is added to the list, but the box still has to go.
  ask({ sureCallback: undefined }, 'btnSure');
  expect(heard).toEqual(['sure true', 'cancel', 'cancel', 'close']);
});

it('stays when the answer brings the next message, also the same one again', () => {
  const box = openBox();
  // The callback hands in the very same object, so the box can't tell a new message by comparing
  // it with the last one.
  const info = { content: '再试一次？', sureCallback: vi.fn(() => box.freshInfo(info)) };
  box.freshInfo(info);
  box.playShow();
  tap(box.btnSure);
  expect(box.node.active).toBe(true);
  // From here the answer brings nothing new, so the second tap closes the box; the mock has then
  // been called twice in all.
  info.sureCallback.mockImplementation(() => {});
  tap(box.btnSure);
  expect([box.node.active, info.sureCallback.mock.calls.length]).toEqual([false, 2]);
});

it('shows a toast for a second, also one that is used again', () => {
  const pool = PoolMgr.instance;
  const source = prefab('test', 'prefabs/UIToast', () =>
    node('UIToast', {}, has(UIToast), node('bg', {}, has(Sprite)), label('txt')),
  );
  const show = (text: string): UIToast => {
    const toast = pool.getNode(source, engine.root).get(UIToast)!;
    toast.showYellowTip(text);
    return toast;
  };
  const toast = show('茶好了');
  expect([toast.node.y, toast.node.opacity]).toEqual([230, 0]);
  // Two steps of 0.1: the toast rises from 230 to 260 and becomes opaque.
  engine.run(0.2, 0.1);
  expect([toast.node.y, toast.node.opacity, toast.txt.text]).toEqual([260, 255, '茶好了']);
  // 0.2 + 0.7 = 0.9 seconds, just before the end; the next step completes the second and takes the
  // toast off the root.
  engine.run(0.7, 0.1);
  expect(toast.node.parent).toBe(engine.root);
  engine.run(0.1, 0.1);
  expect(toast.node.parent).toBeNull();
  // The pool returns the same object, so what the first showing left behind, such as its opacity,
  // must not shorten or hide the second.
  expect(show('饭好了')).toBe(toast);
  engine.run(0.9, 0.1);
  expect([toast.node.opacity, toast.txt.text]).toEqual([255, '饭好了']);
});
