/** Tests when the hint for an empty list appears. */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { clock, List, Node, stage } from '../../../engine';
import { pass } from '../../../engine/testing/pass';
import { forgetSingles } from '../../../framework/single';
import { SocketClient } from '../../../runtime/net/SocketClient';
import '../../../testing/layouts';
import { EmptyTip } from './EmptyTip';

beforeEach(() => {
  clock.hold();
  forgetSingles();
});
afterEach(() => {
  vi.restoreAllMocks();
  stage.destroyChildren();
  clock.release();
});

it("doesn't claim that a list is empty while a reply may still fill it", () => {
  const list = stage.addChild(new Node()).addChild(new List());
  const isWaiting = vi.spyOn(SocketClient.it, 'isWaiting', 'get').mockReturnValue(false);
  const seen = () => {
    pass(50);
    return EmptyTip.standsOn(list);
  };
  EmptyTip.checkTip(true, 'no friends', list);
  isWaiting.mockReturnValue(true); // The screen sends its request after it has drawn the list.
  const whileWaiting = seen();
  isWaiting.mockReturnValue(false);
  const afterReply = seen();
  isWaiting.mockReturnValue(true); // Other requests don't hide the hint again.
  EmptyTip.checkTip(true, 'no friends', list);
  expect([whileWaiting, afterReply, seen()]).toEqual([false, true, true]);
  EmptyTip.checkTip(false, '', list);
  isWaiting.mockReturnValue(false);
  expect(seen()).toBe(false);
  isWaiting.mockReturnValue(true); // This request never gets a reply.
  EmptyTip.checkTip(true, 'no friends', list);
  const atFirst = seen();
  pass(3_000);
  expect([atFirst, seen()]).toEqual([false, true]);
});
