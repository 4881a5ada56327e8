/** Tests list entries that slide in when the list appears. */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { clock, List, Node, stage } from '../../../../engine';
import { pass } from '../../../../engine/testing/pass';
import { CommonListSonMoveScript } from './CommonListSonMoveScript';

beforeEach(() => clock.hold());
afterEach(() => {
  stage.destroyChildren();
  clock.release();
});

it('all entries end in their places, even if the list is hidden during the animation', () => {
  const list = new List();
  list.size(100, 200);
  list.itemRender = () => new Node().size(100, 40);
  const script = list.addComponent(CommonListSonMoveScript);
  stage.addChild(list);
  list.array = [1, 2, 3];
  const places = () => list.cells.map(({ x, alpha }) => [Math.round(x), alpha]);
  // The third entry starts after a delay of 2 * 24 = 48 ms, so after 40 ms it still waits at x 500
  // with alpha 0.
  pass(40);
  const started = places()[2];
  // Disabling completes the running tweens, so the entries are home at once. Enabling slides them
  // in again, and the last one arrives after 48 + 200 = 248 ms, well within 400.
  script.enabled = false;
  const hidden = places();
  script.enabled = true;
  pass(400);
  const home = [0, 0, 0].map((x) => [x, 1]);
  expect([started, hidden, places()]).toEqual([[500, 0], home, home]);
});
