/** Checks that the game offers nothing for real money while an app store reviews it. */
import { afterEach, expect, it, vi } from 'vitest';
import { table } from '../../../../sandbox/tables';
import type { GetAwayRef } from '../../../core/config/GetAwayRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { stage, Tab, tapNode } from '../../../engine';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { isShown, textOf, within } from '../../../testing/controls';
import { game } from '../../../testing/game';

// Opens screens while `hideRecharge` is replaced by true, and searches the text on the whole stage
// for prices and words about payments. One test follows the links in the game's table, and the
// others compare single screens before and after the switch. The state before matters there: it
// proves that the request for payment normally exists, so its absence afterwards means something.
afterEach(() => vi.restoreAllMocks());

/**
 * Hidden controls may keep a price in their text, so a match counts only if the control is shown.
 */
const asksForMoney = () => [...within(stage)].some((node) => /￥|充值|累充/.test(textOf(node)) && isShown(node));

/** Tabs of the open screen, except for the first one. */
const tabs = () => [...within(stage)].find((node): node is Tab => node instanceof Tab && isShown(node))?.items.slice(1);

it('shows no real-money price and no word about payments on any screen that a link opens', async () => {
  // Replaced before the game starts, so that whatever is built during the start already sees it.
  vi.spyOn(SdkUtils, 'hideRecharge', 'get').mockReturnValue(true);
  const { player } = await game({ open: 'MainCityView', player: { level: 25 } });
  const priced = new Set<string>();
  const seen = new Set<string>();
  for (const { id } of table<GetAwayRef>('GetAwayRef')) {
    if (GetWayMgr.it.checkWxGameHide(id)) continue;
    GetWayMgr.it.pushMediatorOfId(id);
    await player.wait(200);
    seen.add(player.screen);
    const place = `${id} ${player.screen}`;
    // Places are collected instead of failing at the first one, so a failure names all of them in
    // one run.
    if (asksForMoney()) priced.add(place);
    for (const item of tabs() ?? []) {
      // The tabs were listed before the first tap, and a tap can destroy or hide some of them.
      if (item.destroyed || !isShown(item)) continue;
      tapNode(item);
      await player.wait(200);
      if (asksForMoney()) priced.add(`${place} ${item.label}`);
    }
    await player.closeUntil('MainCityView');
  }
  expect([...priced]).toEqual([]);
  // A link that opens nothing adds no new screen name. Without this minimum, the test would also
  // pass if the links had stopped working.
  expect(seen.size).toBeGreaterThan(80);
});

it.each(['FlopGiftView', 'GlazedPagodaGiftView'])('requires no payment for the pack in %s', async (screen) => {
  const { player } = await game({ open: 'MainCityView', player: { level: 25 } });
  await player.open(screen);
  const before = player.sees('btnGo');
  await player.close();
  vi.spyOn(SdkUtils, 'hideRecharge', 'get').mockReturnValue(true);
  await player.open(screen);
  expect([before, player.sees('btnGo'), player.sees('btnTake')]).toEqual([true, false, true]);
});

it('asks for no payment in the item contest or for a second sign-in', async () => {
  const { player } = await game({ open: 'MainCityView', player: { level: 25 } });
  const goShopping = async () => {
    GetWayMgr.it.pushMediatorOfId(eGetWay.KfLimitRank2);
    await player.wait(500);
    await player.tap('btnShop');
    const isAsked = asksForMoney();
    await player.closeUntil('MainCityView');
    return isAsked;
  };
  const signIn = async () => {
    await player.open('WelfareDialog', [eFnId.monthSignIn]);
    // The first tap takes the sign-in of the day. The result is the screen that the second tap
    // opens: the alert normally, and just the item's details while payments are hidden.
    await player.choose('list', 0);
    await player.closeUntil('WelfareDialog');
    await player.choose('list', 0);
    const { screen } = player;
    await player.closeUntil('MainCityView');
    return screen;
  };
  // Both must finish before the getter is replaced, because they record the normal behaviour.
  const before = [await goShopping(), await signIn()];
  vi.spyOn(SdkUtils, 'hideRecharge', 'get').mockReturnValue(true);
  expect([before, await goShopping(), await signIn()]).toEqual([[true, 'CommonAlertDialog'], false, 'ItemInfoDialog']);
});
