/** Tests of tweens, timelines and timers. The tests move the clock forward themselves. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { clock } from './Clock';
import { Node } from './Node';
import { stage } from './Stage';
import { Timeline } from './Timeline';
import { timer } from './Timer';
import { Tween } from './Tween';

beforeEach(() => clock.hold());
afterEach(() => clock.release());

/**
 * The clock moves before each step, so the frame already sees the new time. With the default of
 * one frame, the whole time passes in a single jump.
 */
function pass(ms: number, frames = 1) {
  for (let i = 0; i < frames; i++) {
    clock.move(ms / frames);
    stage.step();
  }
}

describe('tweens', () => {
  it('start after their delay, and call complete once', () => {
    const target = { x: 0 };
    const complete = vi.fn();
    Tween.to(target, { x: 100 }, 100, { delay: 50, complete });
    // The delay ends exactly here, so progress is still 0. At 100 ms it is 50 / 100, which gives
    // 50. At 180 ms it is capped at 1, and the last pass shows that an ended tween doesn't call
    // complete again.
    pass(50);
    pass(50);
    expect(target.x).toBe(50);
    pass(80);
    pass(80);
    expect([target.x, complete.mock.calls.length, Tween.count]).toEqual([100, 1, 0]);
  });

  it('call complete in the next frame if they last 0 ms, and never if they are cleared', () => {
    const complete = vi.fn();
    Tween.to({ x: 0 }, { x: 1 }, 0, { complete });
    expect(complete).not.toHaveBeenCalled();
    pass(16);
    const target = { x: 0 };
    Tween.to(target, { x: 1 }, 10, { complete });
    Tween.clearAll(target);
    pass(100);
    // The single call comes from the 0 ms tween; the cleared one adds none.
    expect(complete).toHaveBeenCalledTimes(1);
  });

  it('run again when their timeline is played again', () => {
    const target = { x: 0, y: 0 };
    const complete = vi.fn();
    const line = new Timeline(complete).to(target, { x: 10 }, 100).hold(50).to(target, { y: 5 }, 50);
    line.play();
    pass(400, 40);
    // Without this reset, the values left by the first run would satisfy the check even if the
    // second run changed nothing.
    target.x = target.y = 0;
    line.play();
    pass(400, 40);
    expect([target, complete.mock.calls.length]).toEqual([{ x: 10, y: 5 }, 2]);
  });

  it('reach their final values when a timeline ends, and return to their start values when it repeats', () => {
    const target = { x: 3 };
    const ends: number[] = [];
    new Timeline(() => ends.push(target.x)).to(target, { x: 10 }, 100).play();
    pass(140, 7);
    const line = new Timeline().to(target, { x: 20 }, 100);
    line.loop = true;
    line.play();
    const seen = Array.from({ length: 12 }, () => {
      pass(20);
      return target.x;
    });
    line.stop();
    // The second timeline starts at 10, so each 20 ms frame adds 2. The frame after 20 shows the
    // start value 10 again, not 12.
    expect([ends, seen]).toEqual([[10], [12, 14, 16, 18, 20, 10, 12, 14, 16, 18, 20, 10]]);
  });
});

it('stops a timeline when its target is destroyed', () => {
  const target = new Node();
  const ended = vi.fn();
  const endless = new Timeline();
  endless.loop = true;
  endless.to(target, { x: 5 }, 50).play();
  new Timeline(ended).to(target, { y: 5 }, 50).play();
  target.destroy();
  pass(200);
  expect([Tween.count, ended.mock.calls.length]).toEqual([0, 0]);
});

describe('timers', () => {
  it('start again if the same method is passed again, unless replace is false', () => {
    const owner = { run: vi.fn() };
    timer.once(100, owner, owner.run, [1]);
    pass(60);
    timer.once(100, owner, owner.run, [2]);
    timer.once(100, owner, owner.run, [3], false);
    // At 120 ms the first timer would have been due, but it was replaced at 60 ms. The other two
    // are due at 160 ms, so they run in the next pass.
    pass(60);
    pass(60);
    expect(owner.run.mock.calls).toEqual([[2], [3]]);
  });

  it('run methods from callLater in the same frame, in order, and each only once', () => {
    const heard: string[] = [];
    const a = () => heard.push('a');
    const b = () => heard.push('b');
    const owner = {};
    timer.callLater(owner, a);
    timer.callLater(owner, b);
    // This finds the waiting call and only replaces its arguments, so "a" keeps its place before
    // "b".
    timer.callLater(owner, a);
    stage.step();
    expect(heard).toEqual(['a', 'b']);
  });

  it('continue in the next frame if a method keeps passing itself to callLater', () => {
    let runs = 0;
    const owner = {};
    const again = () => {
      runs++;
      // The running call is already marked dead, so this adds a new one. From one waiting call, a
      // single runLater makes at most 1 + 1000 calls and leaves the next one queued.
      timer.callLater(owner, again);
    };
    again();
    stage.step();
    const first = runs;
    stage.step();
    // The timer is shared, so the queued call would otherwise keep the chain going in later steps.
    timer.clearAll(owner);
    expect(runs).toBeGreaterThan(first);
  });
});
