/** Tests of which node receives a tap. */
import { afterEach, expect, it, vi } from 'vitest';
import { Button } from './controls/Button';
import { Node } from './Node';
import { NodeEvent } from './NodeEvent';
import { Shape } from './Shape';
import { stage } from './Stage';
import { collectGarbage } from './testing/collectGarbage';
import { move, pointOf, press, release, tap } from './testing/pointer';

// All tests share one `stage`, so nodes left over from one test would cover or receive the presses
// of the next.
afterEach(() => stage.destroyChildren());

/**
 * Buttons made with the same `x` and parent lie exactly on top of each other, and the one added
 * last is hit first.
 */
function button(x: number, parent: Node = stage) {
  const node = new Node().size(100, 50).pos(x, 0);
  const tapped = vi.fn();
  node.on(NodeEvent.Tap, node, tapped);
  parent.addChild(node);
  return { node, tapped };
}

it('calls the latest clickHandler and all other listeners, even if one of them throws an error', async () => {
  // The mock swallows the callbacks that would report the listener's error, and counts them: one
  // for each of the two taps.
  const reported = vi.spyOn(globalThis, 'queueMicrotask').mockReturnValue();
  const box = new Node().size(300, 300).pos(20, 10);
  const check = Object.assign(new Button().size(100, 50), { toggle: true });
  const heard: string[] = [];
  stage.addChild(box).addChild(check);
  check.on(NodeEvent.Tap, heard, () => {
    throw new Error('no data');
  });
  check.on(NodeEvent.Tap, heard, () => heard.push('other'));
  // The second assignment replaces the first handler, so 'old' is never heard.
  for (const row of ['old', 'new']) check.clickHandler = () => heard.push(row);
  // The button lies at 0,0 in the box, so a tap at 5,6 in the button is also 5,6 in the box,
  // wherever the box is on the stage.
  box.on(NodeEvent.Tap, heard, () => heard.push(`box at ${box.mouseX},${box.mouseY}`));
  tap(check, 5, 6);
  check.clickHandler = null;
  tap(check, 7, 8);
  const failures = reported.mock.calls.length;
  reported.mockRestore();
  // `selected` is false again because each of the two taps toggled it. Within a tap, the button's
  // listeners run before those of the box.
  expect([heard, check.selected, failures]).toEqual([['other', 'new', 'box at 5,6', 'other', 'box at 7,8'], false, 2]);
});

it('counts a press and a release on the same node as a tap, even if the finger moved away in between', () => {
  const { node, tapped } = button(0);
  const other = button(200);
  const at = press(node);
  move(600, 600);
  // Only the nodes under the press and the release are compared, so the move to 600,600 doesn't
  // matter.
  release(at.x + 5, at.y);
  press(node);
  const elsewhere = pointOf(other.node);
  release(elsewhere.x, elsewhere.y);
  expect([tapped.mock.calls.length, other.tapped.mock.calls.length]).toEqual([1, 0]);
});

it('sends a tap to a pressed button even if the button moves away before the release, but not if it is removed', () => {
  const { node, tapped } = button(0);
  const other = button(0).tapped;
  // Adding the node again puts it above the other button, so that it receives the press.
  stage.addChild(node);
  const at = press(node);
  node.pos(0, 300);
  // The other button now lies under the finger. The pressed one still gets the release, because
  // the finger hasn't moved and `hitTest` prefers a button that has slid away.
  release(at.x, at.y);
  const later = press(node);
  node.removeFromParent();
  release(later.x, later.y);
  expect([tapped.mock.calls.length, other.mock.calls.length]).toEqual([1, 0]);
});

it("counts a tap on a button's badge as a tap on the button, but not if something covers them during the tap", () => {
  const { node, tapped } = button(100);
  // The badge spans -30 to 10 in the button, so a tap at -20 hits the badge but lies outside the
  // button's own area.
  node.addChild(new Shape().size(40, 40).drawRect(0, 0, 40, 40, { fill: 0xff0000 }).pos(-30, 0));
  tap(node, -20, 20);
  const at = press(node, -20, 20);
  // The press was on the badge, so `isWithin` is false. Otherwise the button would seem to have
  // moved away, and would get the release in spite of the cover.
  stage.addChild(Object.assign(new Node().size(750, 1334), { mouseEnabled: true }));
  release(at.x, at.y);
  expect(tapped).toHaveBeenCalledTimes(1);
});

it('ignores presses while a stopsPressesOnly node covers the button, but completes a tap that began before', () => {
  const { node, tapped } = button(0);
  const lock = Object.assign(new Node().size(750, 1334), { mouseEnabled: true, stopsPressesOnly: true });
  const early = press(node);
  stage.addChild(lock);
  release(early.x, early.y);
  const late = press(node);
  // The late press belongs to the lock. Although its release reaches the button, the two targets
  // differ, so there is no tap.
  stage.removeChild(lock);
  release(late.x, late.y);
  expect(tapped).toHaveBeenCalledTimes(1);
});

it('completes a tap that began before a stopsPressesOnly screen opened, and then accepts taps on that screen', () => {
  const { node, tapped } = button(0);
  const page = Object.assign(new Node().size(750, 1334), { stopsPressesOnly: true });
  const early = press(node);
  stage.addChild(page);
  const { tapped: onPage } = button(0, page);
  // The page doesn't contain the pressed node, so this release skips the page and everything in
  // it, including its button at the same place.
  release(early.x, early.y);
  tap(node);
  expect([tapped.mock.calls.length, onPage.mock.calls.length]).toEqual([1, 1]);
});

it.each([
  ['a covering node that takes input', { mouseEnabled: true }, 0],
  ['a covering node that lets taps through', { mouseEnabled: true, mouseThrough: true }, 1],
  ['a covering picture', {}, 1],
])('taps a button behind another node only if that node lets taps through: %s', (_, props, taps) => {
  const { node, tapped } = button(0);
  const cover = new Node().size(750, 1334);
  Object.assign(cover, props);
  stage.addChild(cover);
  tap(node);
  expect(tapped).toHaveBeenCalledTimes(taps);
});

it.each([
  ['grey', { gray: true }, 1],
  ['disabled', { disabled: true }, 0],
  ['below a node without input', { mouseEnabled: false }, 0],
])('accepts taps on a grey button, but not on a button that ignores input: %s', (_, props, taps) => {
  const group = new Node().size(300, 300);
  stage.addChild(group);
  const { node, tapped } = button(0, group);
  // The row with `mouseEnabled` changes the parent, to show that a group without input also blocks
  // the buttons in it.
  Object.assign('mouseEnabled' in props ? group : node, props);
  tap(node);
  expect(tapped).toHaveBeenCalledTimes(taps);
});

it('keeps no reference to a destroyed node that was tapped', async () => {
  const meet = () => {
    const node = stage.addChild(Object.assign(new Node().size(100, 100), { mouseEnabled: true }));
    tap(node);
    node.destroy();
    return new WeakRef(node);
  };
  // Only the first node is checked, because the data of the last press may still refer to the
  // latest one. The later taps replace that data.
  const [first] = [meet(), meet(), meet()];
  // A new `WeakRef` keeps its object alive until the current job ends, so the collection has to be
  // awaited.
  await collectGarbage();
  expect(first.deref()).toBeUndefined();
});
