/** Tests VIP levels. Higher levels let the player buy packs, and more items each day. */
import { beforeEach, expect, it } from 'vitest';
import { error } from '../../../sandbox/game/GameError';
import type { GameServer } from '../../../sandbox/game/GameServer';
import { Hour, Minute } from '../../core/defs/Constants';
import { eFnId } from '../../core/defs/eFnId';
import { eItem } from '../../core/defs/eItem';
import { RPMgr } from '../../framework/RPMgr';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdPayType } from '../../runtime/net/protocol/enums';
import { SdkForTest } from '../../sdk/SdkForTest';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { ItemProxy } from '../item/ItemProxy';
import { GlobalData } from '../player/GlobalData';
import { RechargeProxy } from '../recharge/RechargeProxy';
import { VipProxy } from './VipProxy';

/**
 * Runs the client's proxies against a simulated game server, and checks the client's state
 * together with what the player owns. Each test gets a new game with a level 8 player, and
 * `player.wait` lets game time pass, so refills that take hours can be tested. Tests that need a
 * VIP level use the `CROWN` item first, which takes the new player to VIP 1.
 */
const CROWN = 200903;
let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game({ player: { level: 8 } }));
});

it('raises the VIP level, and sells the pack of each level once', async () => {
  await ItemProxy.re.sendItemUse(CROWN, 1);
  await player.wait(1000);
  const vip = VipProxy.re;
  expect([GlobalData.player.vipLevel, vip.getVipRef()?.name]).toEqual([1, 'VIP1']);
  await expect(vip.requestVipBuyGift(2, false)).rejects.toBe(2401);
  const before = player.owns(eItem.DIAMONDS);
  await vip.requestVipBuyGift(1, false);
  await player.wait(1000);
  expect(before - player.owns(eItem.DIAMONDS)).toBe(60);
  // 2402 means that the pack is already bought, while 2401 above means that the VIP level is too
  // low for it.
  await expect(vip.requestVipBuyGift(1, false)).rejects.toBe(2402);
  const badge = (level: number) => RPMgr.isShow(RPPathMgr.p2(RPPathMgr.prePath(eFnId.vip), level));
  expect([vip.isBuyVipPackage(1), badge(1)]).toEqual([true, false]);
});

it('sells items at rising prices up to a daily limit, and refills them after some time', async () => {
  const vip = VipProxy.re;
  // A function, because the price must be read again after each purchase: 20 for the first, 40 for
  // the second.
  const price = () => vip.getModuleLeftBuyCount(eItem.POSTCARD).cost[0]?.count;
  const seen = [price()];
  await vip.send2402(eItem.POSTCARD);
  seen.push(price());
  await vip.send2402(eItem.POSTCARD);
  await expect(vip.send2402(eItem.POSTCARD)).rejects.toBe(104);
  expect([...seen, vip.getModuleLeftBuyCount(eItem.POSTCARD).count, player.owns(eItem.POSTCARD)]).toEqual([
    20, 40, 0, 7,
  ]);
  // Leaves 7 - 3 = 4 postcards, one below the 5 at which refilling stops, so a refill starts.
  server.take(player.record, [[eItem.POSTCARD, 3]]);
  await player.wait(Minute);
  // The restore time is a moment on the server's clock, not a duration. One minute of the hour has
  // passed, so 59 minutes remain.
  expect(vip.getModuleLeftRestoreTime(eItem.POSTCARD)).toBe(server.now() + Hour - Minute);
  await player.wait(12 * Hour);
  expect([vip.getModuleLeftBuyCount(eItem.POSTCARD).count, player.owns(eItem.POSTCARD)]).toEqual([2, 5]);
});

it('stops asking for refill times after several refusals, until a request succeeds', async () => {
  let asked = 0;
  const refuse = () => {
    asked++;
    throw error(1);
  };
  // Takes a postcard first so that there is something to refill, then tells whether the client
  // asked at least once in that time.
  const askedIn = async (hours: number) => {
    server.take(player.record, [[eItem.POSTCARD, 1]]);
    const before = asked;
    await player.wait(hours * Hour);
    return asked > before;
  };
  server.answer(CmdCode.VipModuleChallengeCountList, refuse);
  // The order matters: the client uses up its attempts in the first five hours, so the next two
  // stay silent.
  const seen = [await askedIn(5), await askedIn(2)];
  server.answer(CmdCode.VipModuleChallengeCountList, null);
  await VipProxy.re.send2403();
  // Only `refuse` counts requests, so it must be back in place before the last check.
  server.answer(CmdCode.VipModuleChallengeCountList, refuse);
  expect([...seen, await askedIn(2)]).toEqual([true, false, true]);
});

it('refuses a second purchase of the same pack for real money', async () => {
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  await ItemProxy.re.sendItemUse(CROWN, 1);
  const seen: unknown[] = [];
  // The second round repeats the same order: the diamonds stay at 700, and the player sees a
  // message instead.
  for (const _ of [1, 2]) {
    RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(3301), CmdPayType.vipChargeGift);
    await player.wait(400);
    seen.push([VipProxy.re.isBuyChargeGift(1), player.owns(eItem.DIAMONDS)]);
  }
  expect([...seen, player.tip()]).toEqual([[true, 700], [true, 700], '此礼包已经买过了']);
});
