/** Tests that dialogs and panels end below the last entry of their list. */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { clock, Dialog, List, Node, stage } from '../../../engine';
import { pass } from '../../../engine/testing/pass';
import '../../../testing/layouts';
import { EmptyTip } from './EmptyTip';
import { FitRows } from './FitRows';

class Row extends Node {
  constructor() {
    super();
    this.size(100, 50);
  }
}

beforeEach(() => clock.hold());
afterEach(() => {
  stage.destroyChildren();
  clock.release();
});

/**
 * Adds a list to a parent, 100 layout pixels from its top and bottom. Returns a function that sets the number of
 * entries.
 */
function listIn(parent: Node) {
  const list = Object.assign(new List(), { width: 100, top: 100, bottom: 100, repeatX: 1, itemRender: Row });
  stage.addChild(parent);
  parent.addChild(list);
  list.addComponent(FitRows);
  return (count: number) => {
    list.array = Array.from({ length: count }, (_, row) => row);
    EmptyTip.checkTip(!count, '', list);
    pass(50);
  };
}

it('a dialog grows with its list up to the height in the layout, and never shrinks while it is open', () => {
  const dialog = new Dialog();
  dialog.size(100, 800);
  const show = listIn(dialog);
  const heights = [0, 2, 8, 100, 8].map((count) => {
    show(count);
    return dialog.height;
  });
  expect(heights).toEqual([520, 520, 600, 800, 800]);
});

it('a dialog ends below its list even if the list has a fixed height in the layout', () => {
  const dialog = new Dialog();
  dialog.size(100, 800);
  const list = Object.assign(new List(), { width: 100, height: 600, y: 100, repeatX: 1, itemRender: Row });
  stage.addChild(dialog);
  dialog.addChild(list);
  list.addComponent(FitRows);
  list.array = [1, 2];
  pass(50);
  expect([dialog.height, list.height]).toEqual([300, 100]);
});

it('in a full screen, only the panel behind the list changes its height', () => {
  const page = new Node();
  page.size(100, 800);
  const panel = Object.assign(new Node(), { name: 'panel', top: 90, bottom: 90 });
  page.addChild(panel);
  const show = listIn(page);
  const heights = [2, 100, 8].map((count) => {
    show(count);
    return panel.height;
  });
  expect([heights, page.height]).toEqual([[120, 620, 420], 800]);
});
