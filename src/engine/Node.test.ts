/** Tests of nodes: position, order, events, caching, and access to nodes that were destroyed. */
import { describe, expect, it, vi } from 'vitest';
import { forgetCached, needsRedraw, refreshCached } from './cachedNodes';
import { Node } from './Node';
import { NodeEvent } from './NodeEvent';
import { Shape } from './Shape';
import { stage } from './Stage';
import { timer } from './Timer';

/**
 * Both nodes get a fixed size, so `contentWidth` and `contentHeight` play no part: the parent
 * stays as large as given wherever the child lands.
 */
function boxes(parentSize: [number, number], childSize: [number, number]) {
  const parent = new Node().size(...parentSize);
  const child = new Node().size(...childSize);
  parent.addChild(child);
  return { parent, child };
}

// With a parent of 200 by 200 and a child of 40 by 50, `right: 10` gives x = 200 - 10 - 40 = 150.
// `left: 10, right: 30` stretches the width to 160. The mirrored node extends to the left of its
// position, so `left: 0` needs x = 40.
describe('a node with distances from the edges of its parent', () => {
  it.each([
    ['right and bottom', { right: 10, bottom: 20 }, { x: 150, y: 130, width: 40, height: 50 }],
    ['between opposite edges', { left: 10, right: 30, top: -5, bottom: 5 }, { x: 10, y: -5, width: 160, height: 200 }],
    ['centred with an offset', { centerX: 5, centerY: 0 }, { x: 85, y: 75, width: 40, height: 50 }],
    ['mirrored', { scaleX: -1, left: 0 }, { x: 40, y: 0, width: 40, height: 50 }],
    [
      'anchored in the middle',
      { anchorX: 0.5, anchorY: 0.5, left: 0, top: 0 },
      { x: 20, y: 25, width: 40, height: 50 },
    ],
  ])('gets its position and size from these distances: %s', (_, set, box) => {
    const { child } = boxes([200, 200], [40, 50]);
    // Runs the setters one by one. Each of them repeats the layout at once, so the position can be
    // read without a redraw.
    Object.assign(child, set);
    expect({ x: child.x, y: child.y, width: child.width, height: child.height }).toEqual(box);
  });

  it('keeps its distance from the edge of a resized parent, until that distance is unset', () => {
    const { parent, child } = boxes([200, 200], [40, 50]);
    child.right = 0;
    parent.width = 300;
    expect(child.x).toBe(260);
    // Unsetting the distance leaves x where it was. If it still applied, the parent's new width of
    // 400 would move the child to 360.
    child.right = undefined;
    parent.width = 400;
    expect([child.x, child.right]).toEqual([260, undefined]);
  });

  // Setting the width starts `sizeChanged`, which applies the height before it calls `onResize`.
  // Otherwise the last size seen would be 200 by 0, because the nested change of height doesn't
  // call `onResize` again.
  it('calls onResize with the final size if it is stretched in both directions', () => {
    const seen: number[][] = [];
    class Sheet extends Node {
      protected override onResize() {
        seen.push([this.width, this.height]);
      }
    }
    const sheet = new Sheet();
    Object.assign(sheet, { left: 0, right: 0, top: 0, bottom: 0 });
    new Node().size(200, 300).addChild(sheet);
    expect(seen.at(-1)).toEqual([200, 300]);
  });
});

it('keeps nodes with a higher zOrder in front, no matter when they were added', () => {
  const parent = new Node();
  const [a, b, badge] = ['a', 'b', 'badge'].map((name) => Object.assign(new Node(), { name }));
  badge.zOrder = 5;
  // The badge is added first, so only its `zOrder` can bring it to the front.
  for (const node of [badge, a, b]) parent.addChildAt(node, parent.children.length);
  const order = () => {
    // PixiJS sorts before a redraw. Nothing is drawn here, so the test has to sort.
    parent.sortChildren();
    return parent.children.map(({ name }) => name);
  };
  const added = order();
  // Adding a child again moves it behind its siblings in the list, so `a` now comes after `b`, but
  // the badge still stays last.
  parent.addChild(a);
  expect([added, order()]).toEqual([
    ['a', 'b', 'badge'],
    ['b', 'a', 'badge'],
  ]);
});

it('sends no Staged event when a node moves to another parent on the stage', () => {
  const [from, to] = [stage.addChild(new Node()), stage.addChild(new Node())];
  const node = from.addChild(new Node());
  const staged = vi.fn();
  node.on(NodeEvent.Staged, node, staged);
  to.addChild(node);
  from.addChildAt(node, 0);
  // Must be read before the next move, which takes the node off the stage and sends the one
  // expected event.
  const onTheWay = staged.mock.calls.length;
  new Node().addChild(node);
  expect([onTheWay, staged.mock.calls]).toEqual([0, [[false]]]);
  from.destroy();
  to.destroy();
});

it('redraws a cached node if something in it has changed, or if its texture may be lost', () => {
  const node = stage.addChild(new Node());
  const child = node.addChild(new Node());
  node.cached = true;
  const group = node.renderGroup;
  /** Resets PixiJS's flags for changed nodes, as the renderer does after each redraw. */
  const drawn = () => {
    group.structureDidChange = group.textureNeedsUpdate = false;
    for (const depth of Object.values(group.childrenToUpdate)) depth.index = 0;
    // PixiJS doesn't queue a node again while its `didChange` is true, so later changes would go
    // unnoticed without this reset.
    for (const moved of [node, child]) moved.didChange = false;
  };
  const needsDrawing = () => {
    refreshCached(1);
    return group.textureNeedsUpdate;
  };
  const states = [needsDrawing()];
  drawn();
  // Moving the cached node itself leaves the content of its texture as it was, so no redraw is
  // expected.
  node.x = 50;
  states.push(needsDrawing());
  child.x = 50;
  states.push(needsDrawing());
  drawn();
  child.addChild(new Node());
  states.push(needsDrawing());
  drawn();
  // Nothing inside the node changes from here on. The redraw is expected only because the node
  // left the stage and came back.
  node.removeFromParent();
  forgetCached();
  stage.addChild(node);
  states.push(needsDrawing());
  node.destroy();
  expect(states).toEqual([true, false, true, true, true]);
});

it('calls a listener once even if it was added twice, and removes all listeners of an owner together', () => {
  const node = new Node();
  const owner = { heard: vi.fn() };
  node.on(NodeEvent.Tap, owner, owner.heard);
  node.on(NodeEvent.Tap, owner, owner.heard);
  // The same function for another event counts as a separate listener, so `offAllCaller` has two
  // events to clear.
  node.on(NodeEvent.Change, owner, owner.heard);
  node.event(NodeEvent.Tap, [1, 2]);
  expect(owner.heard.mock.calls).toEqual([[1, 2]]);
  node.offAllCaller(owner);
  node.event(NodeEvent.Change);
  // Without listeners for pointer events, the node no longer takes input itself, hence 'passive'.
  expect([owner.heard.mock.calls.length, node.eventMode]).toEqual([1, 'passive']);
});

it('allows changes to a destroyed node without errors, and ends its timers', () => {
  const { parent, child } = boxes([100, 100], [10, 10]);
  child.pos(3, 4);
  const mask = new Node();
  parent.addChild(mask);
  child.mask = mask;
  timer.loop(10, child, vi.fn());
  // Also destroys the mask, which thereby leaves the parent. That is why the parent ends up with
  // no children.
  child.destroy();
  child.x = 5;
  child.scaleX = 2;
  child.gray = true;
  child.filters = [];
  child.visible = false;
  child.addChild(new Node());
  child.destroy();
  // `addChild` skips destroyed nodes, so the parent stays empty.
  parent.addChild(child);
  expect([child.x, child.children.length, parent.children.length, mask.destroyed, timer.count]).toEqual([
    5,
    0,
    0,
    true,
    0,
  ]);
});

it('allows drawing on a destroyed shape, and reading its size', () => {
  const shape = new Shape().drawRect(0, 0, 10, 10, { fill: 0 });
  shape.destroy();
  // The calls are chained, so `clear` must return the shape even after its destruction.
  shape.clear().drawPie(0, 0, 10, 0, 90, { fill: 0 });
  expect([shape.width, shape.getBounds().width]).toEqual([0, 0]);
});

it('needs a redraw only if something has changed, including the content of cached nodes', () => {
  const page = stage.addChild(new Node());
  const picture = page.addChild(new Node());
  const child = picture.addChild(new Node());
  // Each cached node has its own render group. A change of `child` is recorded in the group of
  // `picture`, but the test asks only about the group of `page`, so the check has to look into
  // nested groups.
  page.cached = picture.cached = true;
  const groups = [page.renderGroup, picture.renderGroup];
  /** Resets PixiJS's flags for changed nodes, as the renderer does after each redraw. */
  const drawn = () => {
    for (const group of groups) {
      group.structureDidChange = false;
      group.childrenRenderablesToUpdate.index = 0;
      for (const depth of Object.values(group.childrenToUpdate)) depth.index = 0;
    }
    for (const moved of [page, picture, child]) moved.didChange = false;
  };
  // Building and caching the nodes counts as a change, so the flags are reset before the first
  // check.
  drawn();
  const states = [needsRedraw(page.renderGroup)];
  child.alpha = 0.5;
  states.push(needsRedraw(page.renderGroup));
  drawn();
  child.visible = false;
  states.push(needsRedraw(page.renderGroup));
  // Takes the nodes off the shared stage before the expectation, so that they don't stay there if
  // it fails.
  page.destroy();
  expect(states).toEqual([false, true, true]);
});
