/** Tests scrolling by finger: taps and drags, elastic ends, momentum, and panels inside panels. */
import { Texture, TextureSource } from 'pixi.js';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { loader } from '../assets/Loader';
import { clock } from '../Clock';
import { Node } from '../Node';
import { NodeEvent } from '../NodeEvent';
import { stage } from '../Stage';
import { move, press, release } from '../testing/pointer';
import { Panel } from './Panel';

// The skin test at the end needs two pictures, `slim.png` and `slim$bar.png`, so they are put into
// the loader before any test runs.
for (const part of ['', '$bar']) {
  loader.put(`slim${part}.png`, new Texture({ source: new TextureSource({ width: 8, height: 60 }) }));
}

// Momentum depends on the time between frames, so the clock is held and the tests move it
// themselves.
beforeEach(() => clock.hold());
afterEach(() => {
  stage.destroyChildren();
  clock.release();
});

/**
 * The content is 400 pixels larger than the panel on both axes, so each direction that the panel
 * scrolls in has a range from 0 to 400. By default, that is only the vertical one.
 */
function panelOf(props: Partial<Panel> = {}, parent: Node = stage) {
  const panel = new Panel().size(200, 200);
  Object.assign(panel, props);
  const inside = new Node().size(600, 600);
  const tapped = vi.fn();
  inside.on(NodeEvent.Tap, inside, tapped);
  panel.addChild(inside);
  parent.addChild(panel);
  return { panel, inside, tapped, bar: panel.vScrollBar };
}

function frames(count: number, ms = 16) {
  for (let i = 0; i < count; i++) {
    // The clock moves first, so that the frame already sees the new time.
    clock.move(ms);
    stage.step();
  }
}

/** Presses the node at the position 100, 100. Then moves the finger through `points`, one point per frame. */
function drag(node: Node, ...points: [x: number, y: number][]) {
  // The finger stays down afterwards, so that tests can check the position in the middle of a
  // drag. They call `release` themselves.
  press(node, 100, 100);
  for (const [x, y] of points) {
    move(x, y);
    frames(1);
  }
}

describe('a finger', () => {
  // The finger starts at y = 100, so y = 85 is a move of 15 pixels. The content follows even this
  // short move, but the release still counts as a tap.
  it.each([
    ['taps if it has moved 15 pixels', 85, {}, 1, 15],
    ['scrolls if it has moved 25 pixels', 75, {}, 0, 25],
    ['taps if dragging is disabled', 75, { disableDrag: true }, 1, 0],
  ])('%s', (_, y, props, taps, value) => {
    const { panel, tapped, bar } = panelOf();
    Object.assign(bar, props);
    drag(panel, [100, y]);
    release(100, y);
    expect(tapped).toHaveBeenCalledTimes(taps);
    expect(bar.value).toBe(value);
  });

  it('lets the content continue to move after a swipe, until it stops', () => {
    const { panel, bar } = panelOf();
    const rested = vi.fn();
    drag(panel, [100, 90], [100, 80], [100, 70]);
    bar.on(NodeEvent.ScrollEnd, bar, rested);
    release(100, 70);
    expect(bar.value).toBe(30);
    frames(5);
    expect(bar.value).toBeGreaterThan(50);
    frames(200);
    const { value } = bar;
    frames(5);
    // The value is the same after five more frames and below 400, so the content came to rest
    // before the end of its range.
    expect([bar.value, bar.value < 400, rested.mock.calls.length]).toEqual([value, true, 1]);
  });

  it('moves the content less and less beyond its end, and the content springs back when released', () => {
    const { panel, bar } = panelOf();
    drag(panel, [100, 150], [100, 200]);
    // The first 50 pixels beyond the end count in full, the next 50 only by three quarters, which
    // gives -87.5.
    expect(bar.value).toBe(-50 - 50 * 0.75);
    frames(20);
    release(100, 200);
    frames(100);
    expect(bar.value).toBe(0);
  });

  it("stops the content at its end if it wasn't there when the drag began, or if `elasticDistance` is 0", () => {
    const { panel, bar } = panelOf();
    bar.value = 20;
    drag(panel, [100, 150], [100, 190]);
    expect(bar.value).toBe(0);
    release(100, 190);
    bar.stop();
    // The content now rests at its end, where a drag could stretch it, so only this setting keeps
    // the value at 0.
    bar.elasticDistance = 0;
    drag(panel, [100, 190]);
    expect(bar.value).toBe(0);
  });

  it('scrolls only if `isLockedFun` allows it, and can start to scroll without a press', () => {
    const { panel, bar } = panelOf();
    // Returning false blocks the drag, despite the name.
    bar.isLockedFun = () => false;
    drag(panel, [100, 50]);
    expect(bar.value).toBe(0);
    bar.startDragForce();
    move(100, 20);
    frames(1);
    // The forced drag counts from the finger's last position: from y = 50 to y = 20 is 30.
    expect(bar.value).toBe(30);
    release(100, 20);
    bar.stop();
    move(100, 0);
    frames(1);
    expect(bar.value).toBe(30);
  });

  it.each([
    ['sideways', 40, 100, [60, 0]],
    ['down', 100, 40, [0, 60]],
  ])('scrolls the panel that can move in the direction of the finger: %s', (_, x, y, expected) => {
    const outer = panelOf();
    const inner = panelOf({ direction: 'horizontal' }, outer.panel);
    drag(inner.panel, [x, y]);
    expect([inner.panel.hScrollBar.value, outer.bar.value]).toEqual(expected);
    release(x, y);
    expect(inner.tapped).not.toHaveBeenCalled();
  });

  it('scrolls a map in both directions with a single drag', () => {
    const { panel } = panelOf({ direction: 'both' });
    drag(panel, [70, 60]);
    expect([panel.hScrollBar.value, panel.vScrollBar.value]).toEqual([30, 40]);
  });
});

describe('a panel', () => {
  it('updates its scroll range when the content changes its size, and keeps a range set by code until then', () => {
    const { inside, bar } = panelOf();
    const changed = vi.fn();
    bar.changeHandler = changed;
    bar.max += 350;
    bar.value = 1000;
    expect([bar.value, changed.mock.calls]).toEqual([750, [[750]]]);
    // The range becomes 500 - 200 = 300, which also pulls the value back from 750. The panel
    // updates it a frame later at most, hence the `frames` call.
    inside.height = 500;
    frames(1);
    expect([bar.value, bar.max]).toEqual([300, 300]);
    // A child doesn't report a new scale, so this relies on the panel's check in each frame: 500 *
    // 0.5 - 200 = 50.
    inside.scaleY = 0.5;
    frames(1);
    expect([bar.value, bar.max, changed.mock.calls.length]).toEqual([50, 50, 3]);
  });

  it('shows its scroll position in scroll bars that have a skin', () => {
    const { panel } = panelOf();
    panel.scrollBarSkin = 'slim.png';
    // A blank skin name is ignored, and the earlier skin stays.
    panel.scrollBarSkin = ' ';
    expect(panel.scrollBarSkin).toBe('slim.png');
    panel.vScrollBar.max = 600;
    panel.vScrollBar.value = 300;
    const [track, thumb] = panel.vScrollBar.children[0].children;
    // The thumb covers 200 of 800 pixels, a quarter of the track. At half of the range, it has
    // moved half of the remaining 150 pixels.
    expect([track.height, thumb.height, thumb.y]).toEqual([200, 50, 75]);
    expect(panel.hScrollBar.children[0].visible).toBe(false);
  });

  it('lets taps on its empty space reach the nodes behind it if it can’t scroll', () => {
    const below = new Node().size(200, 200);
    const tapped = vi.fn();
    below.on(NodeEvent.Tap, below, tapped);
    stage.addChild(below);
    const { inside } = panelOf();
    // The content is now smaller than the panel, so the range is 0 and the point 100, 100 hits
    // only empty space.
    inside.size(50, 50);
    press(below);
    release(100, 100);
    expect(tapped).toHaveBeenCalledTimes(1);
  });
});
