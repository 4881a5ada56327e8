/** The queue of pop-ups over the real view stack. */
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
    override readonly layout = pages.includes(name) ? View : Dialog;
    override getCloseBtn() {
      return name === Shop ? this.view : undefined;
    }
    override onInitUI() {
      if (name === 'Broken') throw new Error('it has no layout');
      if (name === 'Empty') this.destroy();
    }
  } as ScreenClass;

/** These screens are the test's own, and take anything. */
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

/** What stands on the stack, with its argument. */
const open = () =>
  ['Gift', 'Suit', 'Rank']
    .map((name) => ViewMgr.it.getMediator(name))
    .filter((one) => one !== null)
    .map((one) => `${one.getMediatorName()} ${one.getArgs()}`);

/** What comes up in the city until she goes to a shop; she comes back from there. */
function visit() {
  const seen: string[] = [];
  for (pass(600); open().length; pass(600)) {
    seen.push(...open());
    ViewMgr.it.pop();
  }
  expect(DialogViewManager.ins().isIdle).toBe(true);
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
  ViewMgr.it.register([Gift, Suit, Rank, Broken, Empty, City, Shop].map(screen));
});
afterEach(() => {
  ViewMgr.it.popAll();
  stage.hooks.offAllCaller(LayerMgr.it);
  stage.destroyChildren();
  clock.release();
});

it('goes on where she is once she has left what it shows for another page', () => {
  class Gains extends BaseMediator {
    static override readonly NAME = Rank;
    override readonly layout = Dialog;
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

it('shows at once what she gets on a page that such a screen has led her to, and there what waited behind it', () => {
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

it('shows one at a time, the urgent first, each once the last one is really gone', () => {
  const queue = DialogViewManager.ins();
  queue.push(Gift, 1);
  queue.push(Gift, 2);
  queue.pushWithPriority(3, Suit, 3);
  pass(200);
  expect(open()).toEqual(['Suit 3']);
  ViewMgr.it.popByName('Suit');
  pass(16);
  expect(open()).toEqual(['Suit 3']);
  pass(200);
  expect([open(), queue.isDialogInWaiting([Gift])]).toEqual([['Gift 1'], true]);
  ViewMgr.it.popByName('Gift');
  pass(400);
  expect([open(), queue.isDialogInWaiting([Gift])]).toEqual([['Gift 2'], true]);
  ViewMgr.it.popByName('Gift');
  pass(400);
  expect(queue.isDialogInWaiting([Gift, Suit])).toBe(false);
});

it('spares her a fourth in a row that can wait, and an offer after anything else, until she is back in the city', () => {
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

it('has news on its way while the last one closes, and lets no tap close the next before it stands', () => {
  ViewMgr.it.pushByName(City);
  const queue = DialogViewManager.ins();
  for (const news of [1, 2]) queue.pushNews(Gift, news);
  pass(600);
  ViewMgr.it.pop();
  expect([ViewMgr.it.getTop()?.getMediatorName(), queue.bringNews()]).toEqual([City, true]);
  while (!open().includes('Gift 2')) pass(20);
  pass(80);
  const isEarly = ViewMgr.it.leaveTop();
  pass(200);
  expect([isEarly, ViewMgr.it.leaveTop()]).toEqual([false, true]);
});

it('makes an offer once, and not after what the view stack has kept for the city', () => {
  ViewMgr.it.pushByName(City);
  ViewMgr.it.updateBackMainCityOpen({ view: Gift, args: 'visitor' } as ScreenOpening);
  for (let times = 0; times < 2; times++) DialogViewManager.ins().pushOffer(Rank);
  expect([visit(), visit(), visit()]).toEqual([['Gift visitor'], ['Rank null'], []]);
});

it('keeps an offer back while fireworks burst over the city', () => {
  ViewMgr.it.pushByName(City);
  Global.isPlayingFire = true;
  DialogViewManager.ins().pushOffer(Gift, 'visitor');
  pass(2000);
  expect(open()).toEqual([]);
  Global.isPlayingFire = false;
  EventCenter.event(NotifyName.FIRE_WORKS_EFFECT_VIEW_END);
  pass(600);
  expect(open()).toEqual(['Gift visitor']);
});

it('gives the place of an offer that is over, or closes itself at once, to the next one', () => {
  ViewMgr.it.pushByName(City);
  const queue = DialogViewManager.ins();
  let isOpen = true;
  queue.pushOffer(Gift, 'over', () => isOpen);
  queue.pushOffer(Empty, 'nothing to show');
  queue.pushOffer(Rank, 'offer', () => true);
  isOpen = false;
  pass(600);
  expect(open()).toEqual(['Rank offer']);
});

it('goes on past a screen that is not registered and one that can not be built', () => {
  const log = vi.spyOn(LwLog, 'error').mockReturnValue();
  for (const name of [Unknown, Broken, Rank]) DialogViewManager.ins().push(name, 1);
  pass(16);
  expect([open(), log.mock.calls.length]).toEqual([['Rank 1'], 1]);
});

it('does not take a screen over that somebody else opened, and drops what is called off', () => {
  ViewMgr.it.pushByName(Gift, 1);
  DialogViewManager.ins().push(Gift, 2);
  DialogViewManager.ins().push(Rank, 3);
  pass(200);
  expect(open()).toEqual(['Gift 1']);
  DialogViewManager.ins().clearDialog(0);
  ViewMgr.it.popByName('Gift');
  pass(400);
  expect(open()).toEqual([]);
});
