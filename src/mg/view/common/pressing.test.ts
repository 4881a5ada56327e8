/** Tests of the effects that shrink a control when it is pressed. */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { clock, Node, stage } from '../../../engine';
import { pass } from '../../../engine/testing/pass';
import { move, press, release } from '../../../engine/testing/pointer';
import { BreatheEffectScript } from './BreatheEffectScript';
import { ClickEffect } from './ClickEffect';
import { ClickEffectScript } from './ClickEffectScript';
import { ClickUtils } from './ClickUtils';

/**
 * Rounded to two decimals, so that floating-point errors don't fail the comparison.
 */
const place = ({ x, y, scaleX, scaleY }: Node) => [x, y, scaleX, scaleY].map((value) => Math.round(value * 100) / 100);

let node: Node;

beforeEach(() => {
  clock.hold();
  node = stage.addChild(new Node().size(100, 50).pos(20, 30));
});
afterEach(() => {
  stage.destroyChildren();
  clock.release();
});

describe('a control with `ClickEffect`', () => {
  it.each([
    ['is lifted', () => release(70, 55)],
    ['is lifted beside it', () => release(300, 300)],
    ['moves', () => move(72, 56)],
  ])('shrinks towards its middle until the finger %s', (_, end) => {
    expect([ClickEffect.register(node), ClickEffect.register(node)]).toEqual([true, false]);
    press(node);
    const pressed = place(node);
    end();
    // At scale 0.9, the node loses 10 of its width and 5 of its height. Half of each is added to
    // its position, which keeps the middle at (70, 55).
    expect([pressed, place(node)]).toEqual([
      [25, 32.5, 0.9, 0.9],
      [20, 30, 1, 1],
    ]);
  });

  it('can be tapped at its very edge', () => {
    ClickEffect.register(node);
    let taps = 0;
    node.on('pointertap', node, () => taps++);
    // The corner is at (120, 80), but the shrunk node ends at (115, 77.5). The finger is lifted
    // outside it, and this must still count as a tap.
    const { x, y } = press(node, 1, 1);
    release(x, y);
    expect(taps).toBe(1);
  });
});

it('a shrinking node gets its old size back at once when another node is tapped', () => {
  const other = stage.addChild(new Node().size(10, 10));
  // With a scale other than 1, the test shows that the node's own size comes back.
  node.scale.set(2);
  ClickUtils.onClickScale(node);
  pass(60);
  const midway = node.scaleX;
  ClickUtils.onClickScale(other);
  expect([midway < 2, node.scaleX]).toEqual([true, 2]);
  pass(300);
  expect(other.scaleX).toBe(1);
});

it("a script that is disabled during its effect restores the node's size and allows taps on the node again", () => {
  const script = node.addComponent(ClickEffectScript);
  script.delayClick = true;
  const { x, y } = press(node);
  pass(50);
  release(x, y);
  // With `delayClick`, the node takes no taps while the effect runs. If the script stopped here
  // without restoring `mouseEnabled`, the node would stay dead to taps.
  const during = [node.scaleX < 1, node.mouseEnabled];
  script.enabled = false;
  expect([during, node.scaleX, node.mouseEnabled]).toEqual([[true, false], 1, true]);
});

it('a node keeps shrinking and growing, except while it is pressed', () => {
  node.addComponent(BreatheEffectScript);
  pass(400);
  const small = node.scaleX;
  const { x, y } = press(node);
  pass(200);
  // A pressed node must return to its full size, not just stop at the scale it had reached.
  const held = node.scaleX;
  release(x, y);
  pass(200);
  expect([small < 0.92, held, node.scaleX < 1]).toEqual([true, 1, true]);
});
