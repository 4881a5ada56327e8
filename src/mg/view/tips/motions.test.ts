/** Tests of small animations: how they end, and that they leave no timers behind. */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { clock, List, Node, stage, timer } from '../../../engine';
import { pass } from '../../../engine/testing/pass';
import { listItemToCenter, setListSize } from './listSizes';
import { UIHelper } from './UIHelper';

let node: Node;

beforeEach(() => {
  clock.hold();
  node = stage.addChild(new Node().size(100, 50).pos(30, 40));
});
afterEach(() => {
  stage.destroyChildren();
  clock.release();
});

// Start values follow from the size 100 by 50 at (30, 40): -50, 40 + 50 = 90, 30 + 100 = 130, and
// -100 - 30 = -130.
it.each([
  ['topTobottom', 'y', -50, 40],
  ['bottomToTop', 'y', 90, 40],
  ['rightToLeft', 'x', 130, 30],
  ['leftToRight', 'x', -130, 30],
] as const)("%s ends at the node's position, even if it starts again before its end", (name, side, from, to) => {
  UIHelper[name](node);
  const start = node[side];
  pass(100);
  // Restarts halfway through the 200 ms slide. The target must come from the remembered place,
  // since the node's current position is only a point on the way.
  UIHelper[name](node);
  pass(300);
  expect([start, node[side], node.alpha]).toEqual([from, to, 1]);
});

it("a pulse restores the node's size when it ends, and stops when the node is destroyed", () => {
  // Starts from a scale other than 1, so resetting to 1 instead of the stored scale would fail.
  // The peak is 2 * 1.2 = 2.4.
  node.scale.set(2);
  UIHelper.playScaleEffect(node, true);
  pass(150);
  expect(node.scaleX).toBeGreaterThan(2);
  UIHelper.clearScaleEffect(node);
  expect(node.scaleX).toBe(2);
  const before = timer.count;
  UIHelper.playScaleEffect(node, true);
  pass(150);
  node.destroy();
  pass(500);
  expect(timer.count).toBe(before);
});

it('a blink lasts less than half a second', () => {
  UIHelper.doBlin(node);
  // The level goes 100, 200, 100, 0 in steps of 100 ms, and a last call at 400 ms ends the chain.
  // So 240 ms is still bright, and 460 ms is past the end.
  pass(240);
  const during = node.filters?.length;
  pass(220);
  expect([during, node.filters?.length ?? 0]).toEqual([1, 0]);
});

it('fits the size of lists to their cells', () => {
  const list = stage.addChild(new List());
  Object.assign(list, { repeatX: 4, spaceX: 10, spaceY: 5, itemRender: () => new Node().size(100, 60) });
  expect(setListSize(list)).toEqual([0, 0]);
  list.size(500, 300).array = [1, 2, 3];
  listItemToCenter(list);
  // Three cells don't fill a row of four: 3 * 100 + 2 * 10 = 320.
  expect([list.width, list.height]).toEqual([320, 60]);
  list.array = [1, 2, 3, 4, 5];
  // Four columns and two rows: 4 * 100 + 3 * 10 = 430, and 2 * 60 + 5 = 125.
  expect(setListSize(list)).toEqual([430, 125]);
});
