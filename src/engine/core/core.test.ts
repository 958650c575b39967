/*
 * Exercises the node tree, component hooks, timers, tweens, frame pacing and touch against the one
 * shared `engine`. Hooks, callbacks and touch listeners push short lines into a common log; a test
 * moves frames by hand with `tick` and `run`, or fingers through `engine.touches`, and then
 * compares the lines, so their order counts as much as their content. Engine, stage and clock
 * outlive a single test, so what a test leaves on them outside the root's children has to be taken
 * off again by that test.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Camera } from './camera';
import { clock, ManualClock } from './clock';
import { Component } from './component';
import { engine } from './engine';
import { FrameGate } from './frames';
import { Layer, Node } from './node';
import { stage } from './stage';
import { by, call, repeat, sequence, stopTweens, to, together, tween, wait } from './tween';

/**
 * Emptied by setting its length, because hooks and listeners hold on to this very array.
 */
const log: string[] = [];

class Witness extends Component {
  override onLoad(): void {
    log.push(`load ${this.node.name}`);
  }
  override onEnable(): void {
    log.push(`enable ${this.node.name}`);
  }
  override start(): void {
    log.push(`start ${this.node.name}`);
  }
  override update(): void {
    log.push(`update ${this.node.name}`);
  }
  override onDisable(): void {
    log.push(`disable ${this.node.name}`);
  }
  override onDestroy(): void {
    log.push(`destroy ${this.node.name}`);
  }
}

/**
 * A component built with `new` and put on no node. `run` opens up `startUpdates`, so that a test
 * can start models in another order than it constructs them.
 */
class Model extends Component {
  seen = 0;
  constructor(readonly label: string) {
    super();
  }
  override update(): void {
    log.push(this.label);
  }
  run(): void {
    this.startUpdates();
  }
}

beforeEach(() => {
  // Destroying leftovers runs their `onDisable` and `onDestroy`, which may write to the log; that
  // is why the log is emptied after this and not before.
  engine.root.clearChildren();
  log.length = 0;
});

describe('nodes and components', () => {
  it('runs the hooks in order, parents first, and stops with the node', () => {
    const parent = new Node('parent');
    const child = new Node('child');
    parent.append(child);
    // The child gets its component first, so the parents-first order below can only come from the
    // walk through the tree. Off the stage no hook may run yet.
    child.add(Witness);
    parent.add(Witness);
    expect(log).toEqual([]);
    engine.root.append(parent);
    engine.tick();
    expect(log).toEqual([
      'load parent',
      'enable parent',
      'load child',
      'enable child',
      'start parent',
      'start child',
      'update parent',
      'update child',
    ]);
    log.length = 0;
    // The tick at rest adds no line, and coming back brings `enable` but no second `load` or
    // `start`: those two happen once in a component's life.
    parent.active = false;
    engine.tick();
    parent.active = true;
    engine.tick();
    expect(log).toEqual([
      'disable parent',
      'disable child',
      'enable parent',
      'enable child',
      'update parent',
      'update child',
    ]);
    log.length = 0;
    // No tick is needed: `destroy` first settles the whole family, which disables it from the top
    // down, and only then ends each node. Hence both `disable` lines come before the first
    // `destroy` line.
    parent.destroy();
    expect(log).toEqual(['disable parent', 'disable child', 'destroy parent', 'destroy child']);
    expect([parent.isValid, child.isValid, engine.root.children.length]).toEqual([false, false, 0]);
  });

  it('starts what a start brings in before its first update', () => {
    class Opener extends Component {
      override start(): void {
        const child = new Node('child');
        child.add(Witness);
        this.node.append(child);
      }
    }
    const parent = new Node('parent');
    parent.add(Opener);
    engine.root.append(parent);
    // A single tick has to do for all four lines: the child appears while the starts are running,
    // and must still get its own start before the updates of the same frame.
    engine.tick();
    expect(log).toEqual(['load child', 'enable child', 'start child', 'update child']);
  });

  it('goes on with everything else when a hook, a timer or a tween fails, and tells of it at the end', () => {
    class Broken extends Component {
      override start(): void {
        throw new Error('broken start');
      }
      override onDisable(): void {
        throw new Error('broken end');
      }
    }
    const node = new Node('node');
    // Added before the Witness on the same node, so that its error comes first and would cut off
    // the others if it weren't held back.
    const broken = node.add(Broken);
    node.add(Witness);
    const child = new Node('child');
    child.add(Witness);
    node.append(child);
    engine.root.append(node);
    expect(() => engine.tick()).toThrow('broken start');
    expect(log.slice(-4)).toEqual(['start node', 'start child', 'update node', 'update child']);
    log.length = 0;
    const fail = (): void => {
      log.push('fail');
      throw new Error('broken call');
    };
    broken.after(0, fail);
    broken.after(0, () => log.push('timer'));
    tween(
      node,
      call(fail),
      call(() => log.push('tween')),
    );
    // Two calls fail within one frame. One error is thrown by `tick`, the other goes to
    // `console.error`, which is silenced here to keep the test's output readable.
    const complaints = vi.spyOn(console, 'error').mockImplementation(() => {});
    expect(() => engine.tick()).toThrow('broken call');
    complaints.mockRestore();
    engine.tick();
    // The first `fail` and `timer` come from the timers, the second `fail` and `tween` from the
    // tween, since a frame runs the scheduler before the tweens. A failed step doesn't end its
    // tween.
    expect(log.filter((line) => !line.startsWith('update'))).toEqual(['fail', 'timer', 'fail', 'tween']);
    log.length = 0;
    // The error from `onDisable` comes out of `destroy` itself, but only after its remaining
    // steps: all hooks have run and the root has let go of the node.
    expect(() => node.destroy()).toThrow('broken end');
    expect(log).toEqual(['disable node', 'disable child', 'destroy node', 'destroy child']);
    expect(engine.root.children.length).toBe(0);
  });

  it('lets a node destroy itself while it is being disabled, for whatever reason', () => {
    class Once extends Component {
      override onDisable(): void {
        this.node.destroy();
      }
      override onDestroy(): void {
        log.push('gone');
      }
    }
    // Each way out leads to `onDisable`, which calls `destroy` in the middle of the work.
    // `destroy` marks the family invalid before any hook runs and returns at once for an invalid
    // node, so a nested call can't end it twice: `gone` is logged exactly once.
    for (const end of [
      (node: Node) => {
        node.active = false;
      },
      (node: Node) => node.destroy(),
      (node: Node) => node.parent!.destroy(),
      (node: Node) => node.get(Once)!.destroy(),
      (node: Node) => node.detach(),
    ]) {
      const holder = new Node('holder');
      const node = new Node('once');
      node.add(Once);
      holder.append(node);
      engine.root.append(holder);
      log.length = 0;
      end(node);
      expect(log).toEqual(['gone']);
      expect(node.isValid).toBe(false);
    }
  });

  it('is over for all below at once when a hook destroys a node that is being disabled', () => {
    class Leaver extends Component {
      override onDisable(): void {
        this.node.destroy();
      }
    }
    const parent = new Node('parent');
    const child = new Node('child');
    child.add(Witness);
    parent.add(Leaver);
    parent.append(child);
    engine.root.append(parent);
    log.length = 0;
    // Components settle before children, so the Leaver destroys the parent while the child still
    // counts as running. The child is then ended from within `destroy`, and when the outer walk
    // reaches it, it finds nothing left to change. Each line therefore appears once.
    parent.active = false;
    expect(log).toEqual(['disable child', 'destroy child']);
    expect(child.isRunning).toBe(false);
  });

  it('updates models before nodes, in the order of their construction', () => {
    const placed = new Node('placed');
    placed.add(Witness);
    engine.root.append(placed);
    engine.tick();
    const first = new Model('first');
    const second = new Model('second');
    // Started in reverse, to show that the order of construction decides.
    second.run();
    first.run();
    log.length = 0;
    engine.tick();
    expect(log).toEqual(['first', 'second', 'update placed']);
    first.enabled = false;
    second.destroy();
    log.length = 0;
    engine.tick();
    expect(log).toEqual(['update placed']);
    // A model hangs on no node, so clearing the root before the next test wouldn't reach it.
    first.destroy();
  });

  it('keeps the order that was asked for', () => {
    const names = (parent: Node) => parent.children.map((child) => child.name).join('');
    const plain = new Node();
    for (const name of 'abc') plain.append(new Node(name));
    // From `abc` this makes `dabc`. Index 100000 is beyond the end and puts a last, `dbca`; -1
    // also means the last place and gives `bcad`.
    plain.insert(new Node('d'), 0);
    plain.child('a')!.index = 100000;
    plain.child('d')!.index = -1;
    expect(names(plain)).toBe('bcad');
    const layered = new Node();
    layered.sortsByZ = true;
    for (const name of 'abc') layered.append(new Node(name));
    // With `sortsByZ` the index is kept as z, and a node goes in before the first sibling with a
    // greater one. The steps are `bca`, `cba`, `bca`; equal z keeps the later arrival above. The
    // appended d gets z 0 and so lands below b with 7: `dbca`.
    layered.child('a')!.index = 1000;
    layered.child('b')!.index = 7;
    layered.child('c')!.index = 7;
    layered.append(new Node('d'));
    expect(names(layered)).toBe('dbca');
    expect(layered.child('a')!.index).toBe(1000);
    expect(layered.child('d')!.index).toBe(0);
  });

  it('converts between spaces through turned, mirrored and scaled parents', () => {
    const parent = new Node('parent', 100, 100);
    parent.place(200, 100);
    parent.angle = 90;
    parent.scaleX = -2;
    const child = new Node('child', 10, 20);
    parent.append(child);
    // A quarter turn with x scaled by -2 maps (x, y) to (200 - y, 100 - 2x), so (10, 5) lands on
    // (195, 80). The sine and cosine leave tiny remainders, hence the comparisons with tolerance.
    child.place(10, 5);
    expect(child.worldPosition.x).toBeCloseTo(195);
    expect(child.worldPosition.y).toBeCloseTo(80);
    child.worldPosition = { x: 0, y: 0 };
    expect(child.worldX).toBeCloseTo(0);
    expect(child.worldY).toBeCloseTo(0);
    // The turn swaps the axes: the child's height of 20 becomes the width, and its width of 10,
    // doubled by the scale, becomes the height.
    const bounds = child.worldBounds;
    expect([bounds.width, bounds.height].map(Math.round)).toEqual([20, 20]);
  });
});

describe('time', () => {
  it('runs timers on frame time and lets them rest with their node, unless they run on', () => {
    const node = new Node('clock');
    const owner = node.add(Component);
    engine.root.append(node);
    const count = { next: 0, every: 0, times: 0, always: 0 };
    owner.after(0, () => count.next++);
    owner.every(0.5, () => count.every++);
    owner.every(0.1, () => count.times++, { times: 3, delay: 0.5 });
    owner.every(2, () => count.always++, { always: true, times: 1 });
    // A delay of 0 means the next frame, not a call on the spot.
    expect(count.next).toBe(0);
    engine.tick();
    expect(count.next).toBe(1);
    engine.run(1);
    expect(count).toEqual({ next: 1, every: 2, times: 3, always: 0 });
    node.active = false;
    // About 2.2 seconds have passed by the end of this. The timer set to `always` reaches its 2
    // seconds while the node rests; the half-second one stays at 2 calls.
    engine.run(1.2);
    expect(count).toEqual({ next: 1, every: 2, times: 3, always: 1 });
    // Switched on again before cancelling, as a resting node would keep the timers silent anyway
    // and prove nothing.
    node.active = true;
    owner.cancelAll();
    engine.run(1);
    expect(count.every).toBe(2);
  });

  it('changes only the period of a timer that is started again, at once', () => {
    const node = new Node('clock');
    const owner = node.add(Component);
    engine.root.append(node);
    let calls = 0;
    const count = (): void => {
      calls += 1;
    };
    owner.every(10, count);
    engine.run(1);
    // The second already waited counts towards the new period: 1 + 1.1 passes 2, so there is one
    // call. Counted afresh, 1.1 seconds would bring none.
    owner.every(2, count);
    engine.run(1.1);
    expect(calls).toBe(1);
    // With a period of 0 it is called once a frame, and 0.1 seconds are six frames: 1 + 6 = 7. The
    // `times` given here has no effect, because the timer is already running.
    owner.every(0, count, { times: 1 });
    engine.run(0.1);
    expect(calls).toBe(7);
    owner.cancel(count);
    owner.every(1, count, { delay: 3 });
    // The delay of 3 seconds from the first call stays in force, so nothing happens within 2.9.
    owner.every(0.5, count);
    engine.run(2.9);
    expect(calls).toBe(7);
  });

  it('plays steps after and beside each other, and is silent once stopped', () => {
    const node = new Node();
    let ends = 0;
    // The group lasts as long as its longest part, 0.4 s. So at 0.2 s y has arrived and opacity is
    // halfway from 255; x is done at 0.5 s, and the call comes at 0.6 s. The node isn't on the
    // stage, and its tweens run all the same.
    tween(
      node,
      together(to(0.2, { y: 260 }, 'cubicOut'), to(0.4, { opacity: 0 })),
      by(0.1, { x: 10 }),
      wait(0.1),
      call(() => ends++),
    );
    engine.run(0.2);
    expect(node.y).toBe(260);
    expect(node.opacity).toBeCloseTo(127.5);
    engine.run(0.3);
    expect(node.x).toBeCloseTo(10);
    expect(ends).toBe(0);
    engine.run(0.1);
    expect(ends).toBe(1);
    tween(
      node,
      call(() => stopTweens(node)),
      call(() => ends++),
    );
    // Begun before the next frame, in which the first tween stops all tweens of the node: this
    // one, and itself ahead of its second call.
    const turning = tween(node, repeat(sequence(by(0.1, { angle: 90 }))));
    engine.run(1);
    expect(ends).toBe(1);
    expect(turning.isRunning).toBe(false);
    const forever = tween(node, repeat(by(0.1, { angle: 90 })));
    engine.run(1);
    // Ten rounds of 90 degrees add up without being wrapped at 360. Any turn left over from the
    // stopped tween would show here too.
    expect(node.angle).toBeCloseTo(900);
    // The node isn't under the root, so the clean-up between tests wouldn't end this endless
    // tween.
    forever.stop();
  });

  it('ends the tweens of what is destroyed', () => {
    const node = new Node('node');
    const component = Object.assign(node.add(Component), { share: 0 });
    const tweens = [
      tween(
        node,
        wait(0.1),
        call(() => node.destroy()),
        call(() => log.push('never')),
      ),
      tween(component, repeat(by(0.1, { share: 1 }))),
    ];
    engine.run(1);
    expect(tweens.map((running) => running.isRunning)).toEqual([false, false]);
    // Ended with its component after about 0.1 s, `share` stays near 1; a tween that ran on would
    // bring it to about 10.
    expect([log, component.share < 2]).toEqual([[], true]);
  });

  it('tells when nothing to be seen lacks its picture, or when that takes too long', () => {
    const renderer = { appear() {}, disappear() {}, forget() {}, draw() {}, isComplete: false };
    stage.renderer = renderer;
    engine.whenComplete(10, () => log.push('complete'));
    engine.whenComplete(1, () => log.push('late'));
    engine.run(0.9);
    expect(log).toEqual([]);
    engine.run(0.2);
    expect(log).toEqual(['late']);
    renderer.isComplete = true;
    engine.tick();
    // A second complete frame shows that a viewer is told once and then forgotten.
    engine.tick();
    expect(log).toEqual(['late', 'complete']);
    stage.renderer = undefined;
  });

  it('moves a manual clock with the frames', () => {
    const manual = new ManualClock(1000);
    clock.use(manual);
    const heard: number[] = [];
    clock.later(50, () => heard.push(clock.now()));
    const cancel = clock.later(20, () => heard.push(-1));
    cancel();
    engine.tick(0.1);
    // The frame leads from 1000 to 1100, but the callback sees the moment it was due, 1050, and
    // not the end of the frame.
    expect(heard).toEqual([1050]);
    expect(clock.now()).toBe(1100);
    clock.use();
  });

  it.each([
    [40, 60],
    [60, 60],
    [50, 144],
    [30, 90],
  ])('reaches %i frames on a display of %i', (target, display) => {
    const gate = new FrameGate();
    gate.target = target;
    let frames = 0;
    // Ten seconds of refreshes, each 0 to 2 ms late. One more is needed because the first `pass`
    // merely sets the starting time. For 40 on 60, without that jitter, a frame is due after 25
    // ms: two refreshes (33.3 ms) pass and leave 8.3 ms of credit, with which the next single one
    // passes too, so two of three get through.
    for (let i = 0; i <= display * 10; i++) if (gate.pass((i * 1000) / display + (i % 3)) > 0) frames += 1;
    expect(Math.abs(frames / 10 - target)).toBeLessThan(1);
  });
});

describe('touch', () => {
  // The anchor is the centre, so a box of 100 at (100, 100) covers 50 to 150. With another box as
  // parent, x and y count from that parent's centre.
  const box = (name: string, x: number, y: number, size: number, parent: Node = engine.root): Node => {
    const node = new Node(name, size, size);
    node.place(x, y);
    parent.append(node);
    return node;
  };
  const listen = (node: Node, swallow = true): void => {
    for (const type of ['touch-start', 'touch-move', 'touch-end', 'touch-cancel'] as const) {
      node.on(type, (touch) => {
        touch.passesOn = !swallow;
        log.push(`${type.slice(6)} ${node.name}${touch.isMadeUp ? ' (made up)' : ''}`);
      });
    }
  };

  it('reaches the topmost node, and those below only where it is let through', () => {
    const below = box('below', 100, 100, 100);
    const glass = box('glass', 100, 100, 100);
    listen(below);
    listen(glass, false);
    engine.touches.press(1, 110, 110);
    engine.touches.move(1, 400, 400);
    // Lifted outside both boxes, so the touch ends as a cancel instead of an end.
    engine.touches.lift(1, 400, 400);
    expect(log).toEqual([
      'start glass',
      'start below',
      'move glass',
      'move below',
      'cancel glass',
      'cancel below',
    ]);
    log.length = 0;
    const lid = box('lid', 100, 100, 50);
    listen(lid);
    engine.touches.press(1, 110, 110);
    engine.touches.lift(1, 110, 110);
    expect(log).toEqual(['start lid', 'end lid']);
  });

  it('misses what has no size yet', () => {
    const below = box('below', 100, 100, 100);
    const growing = box('growing', 100, 100, 100);
    listen(below);
    listen(growing);
    // Scale 0 leaves a matrix without an inverse, for which `applyInverse` answers (0, 0). That
    // point lies inside this centred box, so testing the box alone would count as a hit.
    growing.scale = 0;
    engine.touches.press(1, 110, 110);
    expect(log).toEqual(['start below']);
  });

  it('spares what a first tap has brought to light from the second of two quick ones', () => {
    const button = box('button', 100, 100, 100);
    const window = box('window', 100, 100, 100);
    const tap = (): void => {
      engine.touches.press(1, 110, 110);
      engine.touches.lift(1, 110, 110);
    };
    listen(button);
    window.on('touch-end', () => {
      window.active = false;
    });
    tap();
    tap();
    // The first tap closes the window, and the second, right after it, would fall on the button
    // that has just been uncovered; it is withheld.
    expect(log).toEqual([]);
    tap();
    tap();
    expect(log).toEqual(['start button', 'end button', 'start button', 'end button']);
    // The first one has reached what lies below, too.
    window.active = true;
    window.on('touch-start', (touch) => {
      touch.passesOn = true;
    });
    tap();
    tap();
    // Four lines from before, plus start and end of the first tap, which the window now lets
    // through. The second tap adds none.
    expect(log).toHaveLength(6);
  });

  it('is heard once by those around several nodes that share it, and taken from all of them', () => {
    const list = box('list', 100, 100, 200);
    const below = box('below', 0, 0, 50, list);
    const glass = box('glass', 0, 0, 50, list);
    listen(below);
    listen(glass, false);
    listen(list, false);
    engine.touches.press(1, 100, 100);
    engine.touches.move(1, 100, 104);
    expect(log).toEqual([
      'start glass',
      'start list',
      'start below',
      'move glass',
      'move list',
      'move below',
    ]);
    log.length = 0;
    list.onWayDown('touch-move', (touch) => {
      // Taking over sends a made-up cancel to all who had the touch, the list's own listener
      // included. `stop` then keeps this move from going further, so no `move` line follows.
      touch.takeOver(list);
      touch.stop();
    });
    engine.touches.move(1, 100, 120);
    engine.touches.lift(1, 100, 120);
    expect(log).toEqual([
      'cancel glass (made up)',
      'cancel list (made up)',
      'cancel below (made up)',
      'end list',
    ]);
  });

  it('travels down and up, until someone stops it or takes it over', () => {
    const list = box('list', 100, 100, 200);
    const button = box('button', 0, 0, 50, list);
    listen(button);
    // Without `stop` the move still travels on to the button after its cancel. The end then goes
    // to the list alone, though the finger is still over the button.
    list.onWayDown('touch-move', (touch) => touch.takeOver(list));
    list.on('touch-end', () => log.push('end list'));
    button.on('touch-start', (touch) => touch.stop());
    list.on('touch-start', () => log.push('never'));
    engine.touches.press(1, 100, 100);
    engine.touches.move(1, 100, 120);
    engine.touches.lift(1, 100, 120);
    expect(log).toEqual(['start button', 'cancel button (made up)', 'move button', 'end list']);
  });

  it('sees the map through its camera', () => {
    const map = box('map', 0, 0, 10);
    // Set before the children come, which take over their parent's layer when they are inserted.
    map.layer = Layer.Map;
    const spot = box('spot', 2000, 1500, 100, map);
    listen(spot);
    const eye = box('eye', 2000, 1500, 0, map);
    const camera = eye.add(Camera);
    // The camera stands on the spot, so the spot's world position (2000, 1500) appears at (360,
    // 640) in the view, and a finger there has to hit it.
    engine.touches.press(1, 360, 640);
    engine.touches.lift(1, 360, 640);
    expect(log).toEqual(['start spot', 'end spot']);
    expect(camera.toView(spot.worldPosition)).toEqual({ x: 360, y: 640 });
  });
});
