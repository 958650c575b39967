/*
 * Exercises the base of components and models: timed hooks, tear-down, and listening to central
 * and model events. Some tests call the methods by hand, others put a node under the engine's root
 * or let the engine run, so that enabling, disabling and updates come from there. What ties them
 * together is lifetime: what is heard or scheduled has to end when its owner is hidden or
 * destroyed.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Component, engine, Node, useServices } from '#engine';
import { headlessServices } from '#engine/headless/headless';
import { BaseComponent } from './BaseComponent';
import { BaseNoOnLoadMgr } from './BaseNoOnLoadMgr';
import { Define } from './Define';
import { Env } from './Env';
import { EventCenter } from './EventCenter';

/**
 * Adds event names to the types for these tests alone; at run time nothing is registered by it.
 */
declare module './CenterEvents' {
  interface CenterEvents {
    closed: undefined;
  }
  interface ModelEvents {
    stars: { code: number; a?: number };
  }
}

beforeEach(() => {
  Env.isDebug = false;
  useServices(headlessServices());
});

it('calls the hooks by gathered time and by frames', () => {
  const view = new BaseComponent();
  Object.assign(view, { enableSUpdate: true, enableSFrame: true, sframeValue: 3 });
  const seconds = vi.spyOn(view, 'scheduleUpdate');
  const frames = vi.spyOn(view, 'scheduleFrame');
  const calls = Array.from({ length: 8 }, () => {
    view.update(0.4);
    return [seconds.mock.calls.length, frames.mock.calls.length];
  });
  // The remainder is carried over: three steps of 0.4 make 1.2 and leave 0.2, so the next call
  // comes after two more steps, at 1.0. Frames simply count to three and begin again.
  expect(calls.map(([second]) => second)).toEqual([0, 0, 1, 1, 2, 2, 2, 3]);
  expect(calls.map(([, frame]) => frame)).toEqual([0, 0, 1, 1, 1, 2, 2, 2]);
  // The timed hook gets the fixed interval, not the 1.2 that had really gathered; the frame hook
  // gets the length of its own frame.
  expect([seconds.mock.calls[0], frames.mock.calls[0]]).toEqual([[1], [0.4]]);
});

it('takes what it holds along when it is torn down, and leaves shared services alone', () => {
  class Model extends BaseComponent {
    parts: unknown;
    destroyed = 0;
    override onDestroy(): void {
      super.onDestroy();
      this.destroyed += 1;
    }
  }
  const [listed, mapped, recorded, deep, owner] = Array.from({ length: 5 }, () => new Model());
  owner!.parts = new Map([['mapped', mapped]]);
  // Leads back to the owner. The walk ends because a component is marked as torn before its fields
  // are visited.
  mapped!.parts = [listed, owner];
  listed!.parts = { recorded, further: { deep } };
  const events = EventCenter.instance;
  events.on('closed', 'somebody', () => {});
  expect([owner!.cmtEvent === events, owner!.comdestroy(), owner!.comdestroy()]).toEqual([true, true, false]);
  // 'deep' survives: the tear-down looks into a field's record, but not into a record within that
  // record.
  expect([owner, mapped, listed, recorded, deep].map((model) => model!.destroyed)).toEqual([1, 1, 1, 1, 0]);
  expect(events.m_handlers.has('closed')).toBe(true);
});

it('hears of the background while it runs', () => {
  const heard: unknown[] = [];
  class View extends BaseComponent {
    override enterBackground(): void {
      heard.push('away');
    }
    override enterForeground({ distime }: { distime: number }): void {
      heard.push(distime);
    }
  }
  const node = new Node('view');
  engine.root.append(node);
  // The flags are read when the component is enabled, so they're given along with it; set later,
  // they would have no effect until the next enabling.
  node.add(View, { enableBackGround: true, enableForeGrond: true });
  const leave = (): void => {
    EventCenter.instance.emit(Define.EVENTS.ENTER_BACKGROUND);
    EventCenter.instance.emit(Define.EVENTS.ENTER_FOREGROUND, { distime: 5 });
  };
  leave();
  node.active = false;
  leave();
  expect(heard).toEqual(['away', 5]);
});

it('runs a model from its construction, before its own fields are set', () => {
  class Model extends BaseNoOnLoadMgr {
    seconds = 0;
    protected override bindDefaultEvents(): void {
      // Runs from the base constructor, before `seconds` is initialised, so only fields of the
      // base may be set here; a field declared in this class would be overwritten afterwards.
      this.enableSUpdate = true;
      super.bindDefaultEvents();
    }
    override scheduleUpdate(): void {
      this.seconds += 1;
    }
  }
  const model = new Model();
  // Slightly more than three seconds, so that rounding in the summed frames can't withhold the
  // third call.
  engine.run(3.01);
  expect(model.seconds).toBe(3);
  model.comdestroy();
  engine.run(2);
  expect(model.seconds).toBe(3);
});

it('tells views of a change in the order of their registration, until they are hidden', () => {
  const model = new BaseNoOnLoadMgr();
  const heard: string[] = [];
  const views = ['first', 'second'].map((name) => {
    const view = new Node(name).add(Component);
    // Registering the same view for the same event again replaces this handler, so 'replaced' is
    // never heard.
    model.addEvent('stars', () => heard.push('replaced'), view);
    return view;
  });
  for (const view of views) {
    model.addEvent('stars', ({ code, a }) => heard.push(`${view.node.name} ${code} ${a}`), view);
  }
  model.emit('stars', 3, { a: 1 });
  views[0]!.node.active = false;
  model.emit('stars', 4);
  // Hiding removed the listener for good; showing the view again doesn't bring it back, so only
  // 'second' hears 5.
  views[0]!.node.active = true;
  model.emit('stars', 5);
  expect(heard).toEqual(['first 3 1', 'second 3 1', 'second 4 undefined', 'second 5 undefined']);
});

it('lets a view hear what it wants for as long as it is enabled', () => {
  const model = new BaseNoOnLoadMgr();
  const heard: string[] = [];
  class Sign extends BaseComponent {
    override onEnable(): void {
      super.onEnable();
      // Said in `onEnable`, this is registered anew whenever the node is shown, which is why 3 is
      // heard after 2 was missed. Disabling runs and empties the list of endings, so nothing piles
      // up.
      this.hear('closed', () => heard.push('closed'));
      this.hearModel(model, 'stars', ({ code }) => heard.push(`stars ${code}`));
    }
  }
  const { node } = new Node('sign').add(Sign);
  engine.root.append(node);
  const tell = (code: number): void => {
    EventCenter.instance.emit('closed');
    model.emit('stars', code);
  };
  tell(1);
  node.active = false;
  tell(2);
  node.active = true;
  tell(3);
  node.destroy();
  tell(4);
  expect(heard).toEqual(['closed', 'stars 1', 'closed', 'stars 3']);
});
