/** Tests of the queue of pop-ups, together with the real `ViewMgr`. */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Global } from '../../../core/defs/Global';
import { NotifyName } from '../../../core/defs/NotifyName';
import { clock, Dialog, stage, View } from '../../../engine';
import { pass } from '../../../engine/testing/pass';
import { EventCenter } from '../../../framework/EventCenter';
import { forgetSingles } from '../../../framework/single';
import { LwLog } from '../../../runtime/log/loggers';
import { BaseMediator } from './BaseMediator';
import { DialogViewManager } from './DialogViewManager';
import { LayerMgr } from './LayerMgr';
import type { ScreenFor, ScreenOpening } from './screenArgs';
import { type ScreenClass, ViewMgr } from './ViewMgr';

const screen = (name: string) =>
  class extends BaseMediator {
    static override readonly NAME = name;
    /**
     * `pages` is declared further down, but this runs only when a screen is created, after the
     * whole module has loaded.
     */
    override readonly layout = pages.includes(name) ? View : Dialog;
    override getCloseBtn() {
      return name === Shop ? this.view : undefined;
    }
    override onInitUI() {
      if (name === 'Broken') throw new Error('it has no layout');
      // Closes itself while it is still opening, so `showNext` finds it gone and doesn't count it.
      if (name === 'Empty') this.destroy();
    }
  } as ScreenClass;

/** Names of screens that exist only in this test. They can be opened with any arguments. */
const [Gift, Suit, Rank, Broken, Empty, Unknown, City, Shop] = [
  'Gift',
  'Suit',
  'Rank',
  'Broken',
  'Empty',
  'Unknown',
  'MainCityView',
  'Shop',
] as string[] as ScreenFor<unknown>[];
const pages: readonly string[] = [City, Shop];

/** Returns the open pop-ups, each with its argument. */
const open = () =>
  ['Gift', 'Suit', 'Rank']
    .map((name) => ViewMgr.it.getMediator(name))
    .filter((one) => one !== null)
    .map((one) => `${one.getMediatorName()} ${one.getArgs()}`);

/**
 * Closes the pop-ups in the city, visits the shop, and comes back to the city. Returns the names and arguments of the
 * closed pop-ups.
 */
function visit() {
  const seen: string[] = [];
  // 600 ms cover the 300 ms for which news and offers wait in the city. The loop ends when no
  // pop-up has opened in that time.
  for (pass(600); open().length; pass(600)) {
    seen.push(...open());
    ViewMgr.it.pop();
  }
  // News and offers that wait for the next visit don't count here, because `isIdle` looks only at
  // `waiting` and the open pop-up.
  expect(DialogViewManager.ins().isIdle).toBe(true);
  // Another full screen resets the number of pop-ups in a row, and so does the return to the city.
  // Without this detour, held-back news would never appear.
  ViewMgr.it.pushByName(Shop);
  pass(600);
  ViewMgr.it.pop();
  return seen;
}

beforeEach(() => {
  clock.hold();
  forgetSingles();
  LayerMgr.it.init();
  ViewMgr.it.init();
  // `Unknown` is left out on purpose, so that a test can queue a screen that isn't registered.
  ViewMgr.it.register([Gift, Suit, Rank, Broken, Empty, City, Shop].map(screen));
});
afterEach(() => {
  ViewMgr.it.popAll();
  stage.hooks.offAllCaller(LayerMgr.it);
  stage.destroyChildren();
  clock.release();
});

it('shows new pop-ups on the next full screen if an old one is still open, and moves the old one there', () => {
  class Gains extends BaseMediator {
    /**
     * Has the same name as the plain `Rank` from `beforeEach`, and so takes its place.
     */
    static override readonly NAME = Rank;
    override readonly layout = Dialog;
    /**
     * Makes the queue bring the covered pop-up back to the top. Without it, the queue would open
     * the screen again with the new argument, and 'left' would be lost.
     */
    override readonly linesUp = true;
  }
  const queue = DialogViewManager.ins();
  ViewMgr.it.register([Gains]);
  ViewMgr.it.pushByName(City);
  queue.push(Rank, 'left');
  pass(200);
  ViewMgr.it.pushByName(Shop);
  queue.push(Suit, 'new');
  queue.push(Rank, 'new');
  const seen: string[] = [];
  for (pass(600); ViewMgr.it.getTop()?.getMediatorName() !== Shop; pass(600)) {
    const top = ViewMgr.it.getTop();
    seen.push(`${top?.getMediatorName()} ${top?.getArgs()}`);
    ViewMgr.it.pop();
  }
  expect(seen).toEqual(['Suit new', 'Rank left', 'Rank new']);
});

// `Gift` is open below the shop and doesn't line up, so the queue opens it again with the new
// argument, above the shop. Later the shop covers it once more, and `Rank` doesn't wait for it to
// close.
it('shows the next pop-up at once if the player has opened another screen above the current pop-up', () => {
  const queue = DialogViewManager.ins();
  ViewMgr.it.pushByName(City);
  ViewMgr.it.pushByName(Gift, 'looked at');
  ViewMgr.it.pushByName(Shop);
  queue.push(Gift, 'bought there');
  pass(200);
  const bought = [...open(), ViewMgr.it.getTop()?.getMediatorName()];
  queue.push(Rank, 'next');
  ViewMgr.it.pushByName(Shop);
  pass(200);
  expect([bought, ViewMgr.it.getTop()?.getMediatorName()]).toEqual([['Gift bought there', Gift], Rank]);
});

it('shows pop-ups one by one, the highest priority first, each after the previous one has closed', () => {
  const queue = DialogViewManager.ins();
  queue.push(Gift, 1);
  queue.push(Gift, 2);
  // Goes to the front of the queue, although it is pushed last: nothing opens before the end of
  // the frame. The two gifts have equal priority and keep their order.
  queue.pushWithPriority(3, Suit, 3);
  pass(200);
  expect(open()).toEqual(['Suit 3']);
  ViewMgr.it.popByName('Suit');
  // One frame after the call, the pop-up is still closing and counts as open, so the next one must
  // not appear yet.
  pass(16);
  expect(open()).toEqual(['Suit 3']);
  pass(200);
  expect([open(), queue.isDialogInWaiting([Gift])]).toEqual([['Gift 1'], true]);
  ViewMgr.it.popByName('Gift');
  pass(400);
  // Still true with nothing left in the queue, because the open pop-up counts too.
  expect([open(), queue.isDialogInWaiting([Gift])]).toEqual([['Gift 2'], true]);
  ViewMgr.it.popByName('Gift');
  pass(400);
  expect(queue.isDialogInWaiting([Gift, Suit])).toBe(false);
});

// The reward and two gifts make three pop-ups, so gifts 3 and 4 move to the second visit. They
// also keep the offer back, which needs a visit where the count is still 0.
it('stops showing news after three pop-ups, and shows an offer only on a visit to the city without other pop-ups', () => {
  ViewMgr.it.pushByName(City);
  const queue = DialogViewManager.ins();
  queue.pushOffer(Rank, 'offer');
  for (const news of [1, 2, 3, 4]) queue.pushNews(Gift, news);
  queue.push(Suit, 'reward');
  expect([visit(), visit(), visit()]).toEqual([
    ['Suit reward', 'Gift 1', 'Gift 2'],
    ['Gift 3', 'Gift 4'],
    ['Rank offer'],
  ]);
});

it('returns true from `bringNews` while more news waits, and ignores taps just after a pop-up has opened', () => {
  ViewMgr.it.pushByName(City);
  const queue = DialogViewManager.ins();
  for (const news of [1, 2]) queue.pushNews(Gift, news);
  pass(600);
  ViewMgr.it.pop();
  expect([ViewMgr.it.getTop()?.getMediatorName(), queue.bringNews()]).toEqual([City, true]);
  // Small steps find the moment of opening closely, so that the first `leaveTop` comes while taps
  // are still ignored and the second one after that.
  while (!open().includes('Gift 2')) pass(20);
  pass(80);
  const isEarly = ViewMgr.it.leaveTop();
  pass(200);
  expect([isEarly, ViewMgr.it.leaveTop()]).toEqual([false, true]);
});

it('shows an offer only once, and not right after a screen that `ViewMgr` has opened in the city', () => {
  ViewMgr.it.pushByName(City);
  ViewMgr.it.updateBackMainCityOpen({ view: Gift, args: 'visitor' } as ScreenOpening);
  // The second call does nothing, because the same offer already waits and has no arguments that
  // could differ.
  for (let times = 0; times < 2; times++) DialogViewManager.ins().pushOffer(Rank);
  expect([visit(), visit(), visit()]).toEqual([['Gift visitor'], ['Rank null'], []]);
});

it('delays an offer while fireworks play over the city', () => {
  ViewMgr.it.pushByName(City);
  Global.isPlayingFire = true;
  DialogViewManager.ins().pushOffer(Gift, 'visitor');
  // Much longer than the 300 ms wait, so the queue has already tried and given up. Only the event
  // at the end of the fireworks makes it try again.
  pass(2000);
  expect(open()).toEqual([]);
  Global.isPlayingFire = false;
  EventCenter.event(NotifyName.FIRE_WORKS_EFFECT_VIEW_END);
  pass(600);
  expect(open()).toEqual(['Gift visitor']);
});

it('skips offers that have ended or that close themselves at once', () => {
  ViewMgr.it.pushByName(City);
  const queue = DialogViewManager.ins();
  let isOpen = true;
  queue.pushOffer(Gift, 'over', () => isOpen);
  // If this screen were counted as a pop-up, the offer after it would have to wait for another
  // visit.
  queue.pushOffer(Empty, 'nothing to show');
  queue.pushOffer(Rank, 'offer', () => true);
  // The first offer was still valid when it was queued. Its test runs only when its turn comes.
  isOpen = false;
  pass(600);
  expect(open()).toEqual(['Rank offer']);
});

it('skips screens that are not registered or fail to open', () => {
  const log = vi.spyOn(LwLog, 'error').mockReturnValue();
  for (const name of [Unknown, Broken, Rank]) DialogViewManager.ins().push(name, 1);
  // One frame is enough for all three, because the queue goes straight on after a screen that
  // didn't open.
  pass(16);
  expect([open(), log.mock.calls.length]).toEqual([['Rank 1'], 1]);
});

it("waits while the next pop-up's screen is already open, and removes cancelled pop-ups", () => {
  ViewMgr.it.pushByName(Gift, 1);
  DialogViewManager.ins().push(Gift, 2);
  DialogViewManager.ins().push(Rank, 3);
  pass(200);
  // `Gift 2` is first in the queue and would replace the content of the open `Gift 1`. While it
  // waits, it also holds up `Rank`.
  expect(open()).toEqual(['Gift 1']);
  // `push` queues with priority 0, so this removes both.
  DialogViewManager.ins().clearDialog(0);
  ViewMgr.it.popByName('Gift');
  pass(400);
  expect(open()).toEqual([]);
});
