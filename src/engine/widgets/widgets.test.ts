/*
 * Builds small node trees from prefab descriptions or bare nodes, changes them by touches,
 * property writes or engine time, and compares the state that results. What handlers do is read
 * from one shared log, in the order in which it happened. Trees that take touches are first
 * appended to the engine's root and placed, so that a touch point given in root coordinates meets
 * them. Time passes only where a test runs or ticks the engine, so animations, glides and clips
 * stop at exact moments. Root and log outlive a test and are emptied before the next one.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import {
  Button,
  build,
  ClipPlayer,
  Component,
  copyNode,
  EditBox,
  engine,
  has,
  InputBlocker,
  Label,
  Layer,
  Layout,
  Node,
  node,
  PageView,
  Pin,
  part,
  parts,
  prefab,
  prop,
  RichText,
  ScrollView,
  Sprite,
  Template,
  Toggle,
} from '#engine';
import { tap } from '#engine/headless/finger';

const log: string[] = [];

/**
 * The field names do the wiring: each is looked up as a node name in windowWith, and star gathers
 * star0 and star1. Renaming a field or a node breaks the match.
 */
class Window extends Component {
  @part(Label) lblTitle!: Label;
  @part() btnBuy!: Node;
  @parts(Label) star!: Label[];
  @part(Sprite, { optional: true }) icon?: Sprite;
  @part(Label, { optional: true }) hint?: Label;
  @prop price = 1;

  /**
   * Found by its name in the button's click, with the second entry there, "tea", as custom. The
   * price is read at the moment of the call, so a later change of it shows in the log.
   */
  onBuy(_touch: unknown, custom: string): void {
    log.push(`buy ${custom} for ${this.price}`);
  }
  /**
   * Toggle.tap passes the toggle in place of the touch and turns it before that, so the log gets
   * the new state.
   */
  onSwitch(toggle: Toggle): void {
    log.push(`switch ${toggle.checked}`);
  }
}

class Cell extends Component {
  @part(Label) lblTitle!: Label;
}

/**
 * The cell stands before "top" on purpose: a plain search in tree order would meet the inner
 * lblTitle first. Likewise the only "hint" lies inside a template. Extra nodes go in at the end as
 * further children of the window.
 */
const windowWith = (...more: ReturnType<typeof node>[]) =>
  node(
    'Window',
    { size: [400, 400] },
    has(Window, { price: 3 }),
    node('cell', {}, has(Cell), node('lblTitle', {}, has(Label, { text: 'inner' }))),
    node('top', {}, node('lblTitle', { y: 150 }, has(Label, { text: 'outer' }))),
    node('btnBuy', { size: [100, 50] }, has(Button, { click: ['onBuy', 'tea'] })),
    node('row', {}, has(Template), node('hint', {}, has(Label))),
    node('star0', {}, has(Label)),
    node('star1', {}, has(Label)),
    ...more,
  );

beforeEach(() => {
  engine.root.clearChildren();
  // Empties the array in place, since the handlers hold this very array.
  log.length = 0;
});

describe('prefabs', () => {
  it('wire fields to the nearest node of their name, never to one inside another component or a template', () => {
    const root = build(windowWith());
    const window = root.get(Window)!;
    expect(window.lblTitle.text).toBe('outer');
    expect(root.child('cell')!.get(Cell)!.lblTitle.text).toBe('inner');
    expect(window.star.length).toBe(2);
    // No node is called icon, and the only hint belongs to the template, so both optional fields
    // stay undefined instead of throwing.
    expect([window.icon, window.hint]).toEqual([undefined, undefined]);
    engine.root.append(root);
    root.place(200, 200);
    // btnBuy has no offset within the window, so the point where the window was placed hits it.
    // The price is the 3 of the description, not the default of 1.
    tap({ x: 200, y: 200 });
    expect(log).toEqual(['buy tea for 3']);
  });

  // A string given to toThrow needs to be only a part of the message. The third case has two
  // faults, a missing lblTitle and an unknown method, and expects the missing field to be the one
  // that is told.
  it.each([
    [node('a', {}, has(Cell)), 'Cell.lblTitle needs a node "lblTitle"'],
    [node('a', {}, has(Cell), node('lblTitle')), 'Cell.lblTitle needs a Label on its node "lblTitle"'],
    [node('a', {}, has(Cell), node('b', {}, has(Button, { click: 'go' }))), 'Cell.lblTitle'],
    [node('a', {}, node('b', {}, has(Button, { click: 'go' }))), 'The button "b" finds no method go'],
    [node('a', {}, has(Sprite, { source: 'theme/none' })), 'no picture "theme/none/spriteFrame"'],
  ])('name what is missing', (description, message) => {
    const broken = prefab('test', `prefabs/${message}`, () => description);
    expect(() => broken.create()).toThrow(message);
    // A second attempt must fail too, and the message must also say which prefab is broken.
    expect(() => broken.create()).toThrow('Prefab test/prefabs/');
  });

  it('copy live nodes with their inner references and nothing that runs', () => {
    const root = build(windowWith());
    engine.root.append(root);
    // Changed after the build, so a copy made from the description would show 3 and "outer"
    // instead of 9 and "changed".
    root.get(Window)!.price = 9;
    root.get(Window)!.lblTitle.text = 'changed';
    // A timer taken over by the copy would write "tick" during the half second below and spoil the
    // log.
    root.get(Window)!.every(0.1, () => log.push('tick'));
    const copy = copyNode(root);
    // With the original gone, whatever the log gets afterwards comes from the copy, and a
    // reference still leading into the old tree would show.
    root.destroy();
    const window = copy.get(Window)!;
    expect([window.price, window.lblTitle.text]).toEqual([9, 'changed']);
    expect(window.btnBuy.parent).toBe(copy);
    engine.root.append(copy);
    copy.place(200, 200);
    tap({ x: 200, y: 200 });
    engine.run(0.5);
    expect(log).toEqual(['buy tea for 9']);
  });

  it('copy what a layout has placed and what is switched off', () => {
    const row = build(
      node(
        'row',
        { size: [100, 20] },
        has(Layout, { kind: 'column', gap: 10, align: 0 }),
        ...['a', 'b'].map((name) => node(name, { size: [10, 10] }, has(Sprite))),
      ),
    );
    row.child('b')!.get(Sprite)!.enabled = false;
    const copy = copyNode(row);
    // Compared with the live row instead of fixed numbers: the copy must have the places that the
    // layout gave, whatever they are.
    expect(copy.children.map((child) => [child.x, child.y])).toEqual(
      row.children.map((child) => [child.x, child.y]),
    );
    expect(copy.children.map((child) => child.get(Sprite)!.enabled)).toEqual([true, false]);
  });
});

describe('widgets', () => {
  it('toggles tell only what the player does', () => {
    const root = build(
      windowWith(
        node('toggle', { y: -100, size: [50, 50] }, has(Toggle, { click: 'onSwitch' }), node('mark')),
      ),
    );
    engine.root.append(root);
    root.place(200, 200);
    const toggle = root.child('toggle')!.get(Toggle)!;
    // Switched on by code first: the mark appears while the log stays empty. The tap then turns it
    // off, hence "switch false".
    toggle.checked = true;
    expect(toggle.node.child('mark')!.active).toBe(true);
    expect(log).toEqual([]);
    // The window is at y 200 and the toggle 100 below it, clear of btnBuy, which reaches from 175
    // to 225.
    tap({ x: 200, y: 100 });
    expect(log).toEqual(['switch false']);
    expect(toggle.node.child('mark')!.active).toBe(false);
  });

  // Neither tree is appended to the root and no frame runs, so sizes and places must be right as
  // soon as they are read.
  it('layouts follow their children at once, also unseen', () => {
    const column = new Node('column', 100, 0);
    const layout = column.add(Layout);
    layout.kind = 'column';
    layout.gap = 10;
    layout.padding = 5;
    layout.fits = true;
    column.anchor(0.5, 1);
    const rows = [30, 40, 50].map((height) => {
      const row = new Node('row', 80, height);
      column.append(row);
      return row;
    });
    // Rows 30 + 40 + 50, two gaps of 10 and a padding of 5 at both ends make 150. The anchor is at
    // the top, so the first centre lies at -(5 + 15) = -20 and the second at -(5 + 30 + 10 + 20) =
    // -65.
    expect(column.height).toBe(150);
    expect(rows.map((row) => row.y)).toEqual([-20, -65, -120]);
    rows[1]!.active = false;
    // A row that is switched off gives up its gap too: 30 + 50 + 10 + 10 = 100.
    expect([column.height, rows[2]!.y]).toEqual([100, -70]);
    rows[0]!.height = 60;
    expect([column.height, rows[2]!.y]).toEqual([130, -100]);
    const grid = new Node('grid', 100, 0);
    Object.assign(grid.add(Layout), { kind: 'grid', gap: 10, fits: true, align: 0 });
    for (let i = 0; i < 5; i++) grid.append(new Node(`${i}`, 20, 20));
    // Three cells take 3 * 20 + 2 * 10 = 80 of the width of 100, and a fourth would need 110. Five
    // cells thus fill two rows: 20 + 10 + 20 = 50.
    expect(grid.height).toBe(50);
    expect(grid.children.map((cell) => [cell.x, cell.y])).toEqual([
      [-40, 15],
      [-10, 15],
      [20, 15],
      [-40, -15],
      [-10, -15],
    ]);
  });

  it('pins hold and stretch with the parent', () => {
    const parent = new Node('parent', 200, 100);
    const child = new Node('child', 20, 20);
    Object.assign(child.add(Pin), { left: 10, right: 30, top: 5 });
    parent.append(child);
    // The parent spans -100 to 100, so the child runs from -90 to 70: width 160, centre -10. Its
    // top is at 50 - 5 = 45, which puts the centre at 35.
    expect([child.x, child.y, child.width]).toEqual([-10, 35, 160]);
    parent.resize(300, 200);
    expect([child.x, child.y, child.width]).toEqual([-10, 85, 260]);
    const price = new Node('price', 20, 20);
    Object.assign(price.add(Pin), { right: 10 });
    parent.append(price);
    price.width = 100;
    // Pinned on one side only, it keeps its own width, and growing moves the centre: the right
    // edge stays at 150 - 10 = 140, so x is 140 - 50 = 90.
    expect(price.x).toBe(90);
  });

  it('buttons come back to the size and the side that they had', () => {
    const arrow = build(node('arrow', { size: [50, 50], scaleX: -1, scaleY: 2 }, has(Button)));
    engine.root.append(arrow);
    arrow.place(100, 100);
    engine.touches.press(1, 100, 100);
    engine.run(0.2);
    // A press multiplies the scale that the button had by 0.98, so the mirrored side keeps its
    // minus sign and 2 becomes 1.96.
    expect([arrow.scaleX, arrow.scaleY]).toEqual([-0.98, 1.96]);
    engine.touches.lift(1, 100, 100);
    engine.run(0.2);
    expect([arrow.scaleX, arrow.scaleY]).toEqual([-1, 2]);
  });

  it('small buttons are found by whole fingers, unless these touch another one, the map or what lies over them', () => {
    const place = (name: string, x: number, size: number): Node => {
      const made = new Node(name, size, size);
      made.place(x, 100);
      engine.root.append(made);
      return made;
    };
    place('paper', 200, 400).add(InputBlocker);
    place('plus', 100, 40).add(Button).tap = () => log.push('plus');
    place('large', 200, 100).add(Button).tap = () => log.push('large');
    // "plus" covers 80 to 120. A tap at 50 is 30 away from it and finds nothing, while 65 and 135
    // are 15 away and count. 155 is inside "large", which starts at 150.
    for (const x of [50, 65, 135, 155]) tap({ x, y: 100 });
    expect(log).toEqual(['plus', 'plus', 'large']);
    const table = place('table', 135, 10);
    table.layer = Layer.Map;
    table.on('touch-end', () => log.push('table'));
    for (const x of [65, 135]) tap({ x, y: 100 });
    // splice takes out the two new entries and leaves the first three, on which the last check
    // relies. The table covers 130 to 140, so the tap at 135 now belongs to it.
    expect(log.splice(3)).toEqual(['plus', 'table']);
    // The lid covers 60 to 140 and was appended last, so it takes all three taps, even the one
    // right on the button.
    place('lid', 100, 80).add(InputBlocker);
    for (const x of [65, 100, 135]) tap({ x, y: 100 });
    expect(log).toHaveLength(3);
  });

  it('bars show a share from 0 to 1, whatever they are told', () => {
    const bar = new Node('bar', 200, 20).add(Sprite);
    const shown = [0.25, Number.NaN, 7].map((share) => {
      bar.fill = share;
      return bar.fill;
    });
    // NaN, which a share of 0 / 0 gives, must show an empty bar.
    expect(shown).toEqual([0.25, 0, 1]);
  });

  it('measures, wraps and colours text', () => {
    const label = new Node('label').add(Label);
    label.size = 20;
    label.text = '云杉灶坊';
    // In this measure a Chinese character is as wide as the font size, 4 * 20 = 80, and a line is
    // 25 high.
    expect([label.node.width, label.node.height]).toEqual([80, 25]);
    const rich = new Node('rich', 100, 0).add(RichText, { fit: 'wrap' });
    rich.size = 20;
    rich.text = '看视频<color=#ff0000>得奖<color=#00ff00>励</color></color>吧！';
    expect(rich.layout.runs.map((run) => [run.text, run.color])).toEqual([
      ['看视频', 0xffffff],
      ['得奖', 0xff0000],
      ['励', 0x00ff00],
      ['吧！', 0xffffff],
    ]);
    // Eight characters need 160 of a width of 100, so they take two lines of 25. The break falls
    // after the fifth, just between two colours, so no run is split.
    expect(rich.node.height).toBe(50);
    const tight = new Node('tight', 60, 30).add(Label, { fit: 'shrink' });
    tight.size = 30;
    tight.text = '一二三四';
    // Four characters at size 30 need 120, twice the room, so the text must shrink to about half.
    // The extra 0.5 allows for rounding.
    expect(tight.layout.width).toBeLessThanOrEqual(60.5);
  });

  it('is laid out anew only when something about it changes', () => {
    const label = new Node('label').add(Label, { text: 'Leek', size: 30, color: 0x203040 });
    const { layout } = label;
    Object.assign(label, { text: 'Leek', size: 30, color: 0x203040 });
    // Writing equal values must keep the same layout object, hence toBe and not toEqual.
    expect(label.layout).toBe(layout);
    label.size = 31;
    expect(label.layout).not.toBe(layout);
  });

  it('breaks lines where readers expect it', () => {
    const label = new Node('label', 100, 0).add(Label, { fit: 'wrap' });
    label.size = 20;
    const lines = (text: string): string[] => {
      label.text = text;
      return label.layout.runs.map((run) => run.text);
    };
    // Five characters fit, but the full stop may not open a line, so the fifth goes down with it.
    expect(lines('一二三四五。六')).toEqual(['一二三四', '五。六']);
    expect(lines('Tea for two, please')).toEqual(['Tea for', 'two,', 'please']);
    expect(lines('一\n二')).toEqual(['一', '二']);
    label.node.resize(200, 0);
    // Ten would fit in 200. The break comes earlier, so that the last line doesn't hold just one
    // character and its stop. In the next case it falls after the comma.
    expect(lines('一二三四五六七八九十。')).toEqual(['一二三四五六七八', '九十。']);
    expect(lines('一二三四五六，八九十。')).toEqual(['一二三四五六，', '八九十。']);
    expect(lines('Come in and sit down, do')).toEqual(['Come in and sit', 'down, do']);
  });

  it('edit boxes keep to their limit', () => {
    const root = build(
      node(
        'box',
        {},
        has(EditBox, { limit: 3 }),
        node('line', {}, has(Label)),
        node('placeholder', {}, has(Label)),
      ),
    );
    const box = root.get(EditBox)!;
    box.write('云杉😀灶坊');
    // The emoji is one character to the player but two units of a JavaScript string, so a cut by
    // length would split it.
    expect(box.text).toBe('云杉😀');
    expect(root.child('placeholder')!.active).toBe(false);
  });
});

describe('clips', () => {
  it('move nodes, call methods at their moment and tell their end', () => {
    class Shutter extends Component {
      shut(): void {
        log.push('shut');
      }
    }
    const root = build(node('shutter', {}, has(Shutter), has(ClipPlayer), node('leaf')));
    engine.root.append(root);
    const player = root.get(ClipPlayer)!;
    const keys = [
      { at: 0, value: 0 },
      { at: 1, value: 100 },
    ];
    player.clips = [
      {
        name: 'close',
        length: 1,
        tracks: { leaf: [{ property: 'y', keys }] },
        calls: [{ at: 1, method: 'shut' }],
      },
      { name: 'turn', length: 1, loop: true, tracks: { '': [{ property: 'angle', keys }] } },
    ];
    player.onEnd = (_player, clip) => log.push(`end ${clip}`);
    player.play();
    engine.run(0.5);
    // Halfway between the keys 0 and 100. The next run passes the end at 1 second, where "shut"
    // must come once and before the end is told.
    expect(root.child('leaf')!.y).toBeCloseTo(50);
    engine.run(1);
    expect(log).toEqual(['shut', 'end close']);
    player.play('nothing');
    // An unknown name leaves the current clip as it was.
    expect(player.current).toBe('close');
    player.play('turn');
    engine.run(2.25);
    // Two whole rounds and a quarter of the third: 0.25 * 100 = 25.
    expect(root.angle).toBeCloseTo(25);
  });
});

describe('scrolling', () => {
  // The content hangs by its top edge from the top of the frame, so offset 0 shows its beginning,
  // and a list 1000 high can scroll 1000 - 300 = 700. The item's centre comes to y 400 on the
  // root, where the tests press.
  const list = (type: new () => ScrollView = ScrollView, size: [number, number] = [200, 1000]) => {
    const root = build(
      node(
        'list',
        { size: [200, 300] },
        has(type),
        node(
          'frame',
          { size: [200, 300], clips: true },
          node(
            'content',
            { y: 150, size, anchor: [0.5, 1] },
            node('item', { y: -50, size: [200, 100] }, has(Button)),
          ),
        ),
      ),
    );
    engine.root.append(root);
    root.place(200, 300);
    const view = root.get(type)!;
    for (const event of ['scroll-began', 'scroll-ended'] as const) {
      view.events.on(event, () => log.push(event));
    }
    return view;
  };

  it('follows a drag, takes the touch from what lies under the finger, glides and comes to rest', () => {
    const view = list();
    const button = view.content.child('item')!.get(Button)!;
    button.clicks = [{ target: view.node, component: 'ScrollView', method: 'stopScroll', custom: '' }];
    engine.tick();
    engine.touches.press(1, 200, 400);
    expect(button.isPressed).toBe(true);
    for (let y = 404; y <= 460; y += 4) {
      engine.touches.move(1, 200, y);
      engine.tick();
    }
    expect(button.isPressed).toBe(false);
    // The finger went 60 in steps of 4. The bound is lower, as the first steps may pass before the
    // drag is recognised.
    expect(view.offset.y).toBeGreaterThan(45);
    const dragged = view.offset.y;
    engine.touches.lift(1, 200, 460);
    engine.run(3);
    expect(view.offset.y).toBeGreaterThan(dragged + 20);
    expect(view.offset.y).toBeLessThan(600);
    expect(log).toEqual(['scroll-began', 'scroll-ended']);
  });

  it('scrolls to offsets within its bounds and bounces back from beyond them', () => {
    const view = list();
    view.scrollTo({ y: 5000 });
    expect(view.offset.y).toBe(700);
    view.scrollTo({ y: 100 }, 0.5);
    engine.run(0.6);
    expect(view.offset.y).toBeCloseTo(100);
    view.scrollTo({ y: 0 });
    engine.touches.press(1, 200, 400);
    for (let y = 390; y >= 300; y -= 10) {
      engine.touches.move(1, 200, y);
      engine.tick();
    }
    expect(view.offset.y).toBeLessThan(-20);
    engine.touches.lift(1, 200, 300);
    engine.run(0.05);
    // A tap in the middle of the bounce must not leave the list hanging beyond its bounds.
    tap({ x: 200, y: 400 });
    engine.run(2);
    expect(view.offset.y).toBeCloseTo(0);
  });

  it('follows one finger at a time', () => {
    const view = list();
    engine.tick();
    engine.touches.press(1, 200, 400);
    engine.touches.press(2, 220, 400);
    for (let y = 410; y <= 450; y += 10) {
      engine.touches.move(1, 200, y);
      engine.touches.move(2, 220, y);
      engine.tick();
    }
    engine.touches.lift(2, 220, 450);
    engine.run(0.5);
    // Both fingers moved 50, and adding them up would give 100. Lifting the second must not end
    // the drag of the first, so the list neither glides nor moves on.
    expect(view.offset.y).toBe(50);
    engine.touches.lift(1, 200, 450);
  });

  it('leaves no gap when its content becomes shorter', () => {
    const view = list();
    view.scrollTo({ y: 5000 });
    view.content.height = 400;
    // The new limit is 400 - 300 = 100, and the offset of 700 must come back to it at once.
    expect(view.offset.y).toBe(100);
    view.scrollTo({ y: 0 }, 0.5);
    engine.run(0.1);
    view.scrollTo({ y: 5000 }, 0.5);
    // Shortened while a scroll is on its way to the old limit of 100: it must come to rest at the
    // new one, 50.
    view.content.height = 350;
    engine.run(1);
    expect(view.offset.y).toBeCloseTo(50);
  });

  it('turns pages', () => {
    const view = list(PageView, [600, 300]) as PageView;
    view.content.anchor(0, 0.5);
    view.content.place(-100, 0);
    for (let i = 0; i < 2; i++) view.content.append(new Node(`${i}`));
    engine.touches.press(1, 250, 300);
    for (let x = 240; x >= 190; x -= 10) {
      engine.touches.move(1, x, 300);
      engine.tick();
    }
    engine.touches.lift(1, 190, 300);
    engine.run(1);
    // A drag of 60, less than half a page of 200, is enough to turn it. Going to the right makes
    // offset.x negative.
    expect([view.index, view.offset.x]).toEqual([1, -200]);
  });
});
