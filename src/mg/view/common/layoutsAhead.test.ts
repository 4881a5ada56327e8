/** Tests of layouts that are built before the player opens their screens. */
import { expect, it } from 'vitest';
import { Node } from '../../../engine';
import { device, runOn } from '../../../engine/device/current';
import { buildAhead, dropAhead, viewOf } from './layoutsAhead';

it('gives a view that was built ahead to one screen only, and to none after the logout', () => {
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
