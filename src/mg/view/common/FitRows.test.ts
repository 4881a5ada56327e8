/** Tests that dialogs and panels end below the last entry of their list. */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { clock, Dialog, List, Node, NodeEvent, stage } from '../../../engine';
import { pass } from '../../../engine/testing/pass';
import { tap } from '../../../engine/testing/pointer';
import { forgetSingles } from '../../../framework/single';
import { SocketClient } from '../../../runtime/net/SocketClient';
import '../../../testing/layouts';
import { BaseMediator } from './BaseMediator';
import { EmptyTip } from './EmptyTip';
import { FitRows } from './FitRows';
import { LayerMgr } from './LayerMgr';
import { ViewMgr } from './ViewMgr';

/**
 * Each entry is 50 high, so the expected heights are 50 per entry plus what the layout leaves
 * above and below the list.
 */
class Row extends Node {
  constructor() {
    super();
    this.size(100, 50);
  }
}

beforeEach(() => clock.hold());
afterEach(() => {
  vi.restoreAllMocks();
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
  // `FitRows` looks up the dialog or panel around its list once, in `onAwake`, so the list must
  // already be inside its parent here.
  list.addComponent(FitRows);
  return (count: number) => {
    list.array = Array.from({ length: count }, (_, row) => row);
    // Without the hint, an empty list counts as one whose data hasn't arrived, and `FitRows`
    // leaves the height alone.
    EmptyTip.checkTip(!count, '', list);
    pass(50);
  };
}

it('a dialog grows with its list up to the height in the layout, and never shrinks while it is open', () => {
  const dialog = new Dialog();
  dialog.size(100, 800);
  const show = listIn(dialog);
  // The list has room for 800 - 200 = 600. Empty, it needs 320 for the hint, which gives 520. Two
  // entries would need only 300, but the dialog keeps 520. Eight need 400 + 200 = 600, and a
  // hundred are limited to 800.
  const heights = [0, 2, 8, 100, 8].map((count) => {
    show(count);
    return dialog.height;
  });
  expect(heights).toEqual([520, 520, 600, 800, 800]);
});

it('a dialog ends below its list even if the list has a fixed height in the layout', () => {
  const dialog = new Dialog();
  dialog.size(100, 800);
  // There is no `bottom` here, so `stretch` derives it as 800 - 100 - 600 = 100. Only then does
  // the list shrink with the dialog, to 100 for two entries.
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
  // The panel starts at 800 - 180 = 620. Two entries leave 500 of the list's 600 unused, so it
  // ends at 120; eight leave 200, so it ends at 420. Unlike a dialog, it shrinks again.
  expect([heights, page.height]).toEqual([[120, 620, 420], 800]);
});

it.each([
  // If the reply is null, the server refuses the request. If the time is infinite, the reply is lost.
  { reply: 'entries', after: 100, rows: 2, height: 300, appears: 100 },
  { reply: 'no entries', after: 100, rows: 0, height: 520, appears: 100 },
  { reply: 'an error', after: 100, rows: null, height: 800, appears: 100 },
  { reply: 'nothing', after: Number.POSITIVE_INFINITY, rows: null, height: 800, appears: 400 },
])(
  'a dialog that waits for $reply appears after $appears ms, with its final height',
  ({ after, rows, height, appears }) => {
    // `LayerMgr.init` does nothing if it already has layers, so this test needs new instances.
    forgetSingles();
    LayerMgr.it.init();
    ViewMgr.it.init();
    const behind = vi.fn();
    const button = Object.assign(new Node(), { mouseEnabled: true }).size(750, 1334);
    // The button lies behind everything else in the layer and counts the taps that get through to
    // it.
    LayerMgr.it.uiLayer.addChildAt(button, 0).on(NodeEvent.Tap, null, behind);
    const dialog = new Dialog();
    dialog.size(100, 800);
    const list = Object.assign(new List(), { width: 100, top: 100, bottom: 100, repeatX: 1, itemRender: Row });
    dialog.addChild(list).addComponent(FitRows);
    const start = clock.now();
    vi.spyOn(SocketClient.it, 'isWaiting', 'get').mockImplementation(() => clock.now() - start < after);
    ViewMgr.it.push(
      class extends BaseMediator {
        static override readonly NAME = 'Filled';
        override readonly layout = Node;
        override init() {
          this.toDialog();
          this.setViewComponent(dialog);
        }
      },
    );
    const seen: number[][] = [];
    for (let ms = 10; ms <= 600; ms += 10) {
      // The entries arrive before the clock makes the step on which waiting ends, so the dialog
      // never sees an answered request without its data.
      if (ms === after && rows !== null) {
        list.array = Array.from({ length: rows }, (_, row) => row);
        EmptyTip.checkTip(!rows, '', list);
      }
      // In the last case the dialog is still invisible at 300 ms, yet the tap mustn't reach the
      // button.
      if (ms === 300) tap(button);
      pass(10);
      if (dialog.alpha > 0) seen.push([ms, dialog.height]);
    }
    expect(seen[0][0]).toBeGreaterThanOrEqual(appears);
    expect(seen[0][0]).toBeLessThan(appears + 40);
    // A single height in the set means that the dialog didn't change its size after it became
    // visible.
    expect([...new Set(seen.map(([, now]) => now))]).toEqual([height]);
    expect([behind.mock.calls.length, ViewMgr.it.getNameList()]).toEqual([0, 'Filled']);
  },
);
