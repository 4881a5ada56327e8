/** Tests of layouts that are built before the player opens their screens. */
import { expect, it, vi } from 'vitest';
import { clock, loader, Node } from '../../../engine';
import { device, runOn } from '../../../engine/device/current';
import { pass } from '../../../engine/testing/pass';
import { buildAhead, dropAhead, viewOf } from './layoutsAhead';

it('gives a view that was built ahead to one screen only, and to none after the logout', () => {
  // Views are numbered in the order of construction. The first `buildNow` makes view 0, which the
  // first `viewOf` takes, so the second must build view 1. View 2 is built ahead but destroyed by
  // `dropAhead`, so the last `viewOf` builds view 3.
  const views: Node[] = [];
  class Mail extends Node {
    constructor() {
      super();
      views.push(this);
    }
  }
  const page = device;
  const tasks: (() => void)[] = [];
  runOn({ ...page, whenIdle: (run) => tasks.push(run) });
  const buildNow = () => {
    buildAhead([Mail]);
    // Each build queues another idle task, so the queue is drained until a task finds no layout
    // left.
    while (tasks.length) tasks.shift()?.();
  };
  buildNow();
  const opened = [viewOf(Mail), viewOf(Mail)];
  buildNow();
  dropAhead();
  opened.push(viewOf(Mail));
  runOn(page);
  expect(opened.map((view) => views.indexOf(view))).toEqual([0, 1, 3]);
  expect(views.map(({ destroyed }) => destroyed)).toEqual([false, false, true, false]);
});

it('builds no layout while files are loading, because its pictures would delay them', () => {
  const build = vi.fn();
  class Bag extends Node {
    constructor() {
      super();
      build();
    }
  }
  clock.hold();
  const page = device;
  const loading = vi.spyOn(loader, 'busy', 'get').mockReturnValue(true);
  // Idle tasks run at once here, so only `loader.busy` can hold the build back.
  runOn({ ...page, whenIdle: (run) => run() });
  buildAhead([Bag]);
  pass(1000);
  // The count is copied now, because the mock goes on counting.
  const before = build.mock.calls.length;
  loading.mockReturnValue(false);
  pass(1000);
  runOn(page);
  loading.mockRestore();
  dropAhead();
  expect([before, build.mock.calls.length]).toEqual([0, 1]);
});
