/**
 * Tests benefit packs (限时福利), which players buy or claim for free: sold-out packs are listed last, and some packs are
 * locked until others are bought.
 */
import { expect, it } from 'vitest';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import type { List } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { LimitBeneProxy } from '../../../model/limitBenefits/LimitBeneProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';

/**
 * Follows one player through a chain of purchases, in which each step builds on the counts left by
 * the steps before it, so the order can't be changed. Taps cover the row's own behaviour, while
 * direct calls to the proxy or the socket cover requests that must be refused. The helpers read
 * the order of the list and the badge anew on each call.
 */
const VIEW = 'LimitBeneView';

it('lists sold-out packs at the end, and unlocks a pack when the packs before it are bought', async () => {
  const { player } = await game({ player: { level: 10, items: { [eItem.DIAMONDS]: 1_000 } }, open: 'MainCityView' });
  SdkPlatform.instance = new SdkForTest();
  await player.open(VIEW);
  await player.wait(500);
  const { re } = LimitBeneProxy;
  const id = re.getLimitBeneVO().getDynamicActivityVO()!.activityId;
  // Waits before closing, so that screens opened by a delayed reply are closed too and the next
  // tap reaches the list.
  const back = async () => {
    await player.wait(500);
    while (player.screen !== VIEW) await player.close();
  };
  const names = () => player.find<List>('list').array.map(({ refId }) => refId);
  const isLit = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.LimitBene));
  expect([names(), isLit()]).toEqual([[1, 2, 3, 4], true]);

  await player.tap('btnTake', { row: 3 });
  expect([player.screen, player.tip()]).toEqual([VIEW, '购买完上一档礼包后解锁']);
  // The row stops at its own lock check, so the order is sent directly to show that it is refused
  // even without the button.
  const order = { payType: CmdPayType.LimitBenefitsActivityType, productId: 5241 };
  await expect(SocketClient.it.send(CmdCode.GetGameOrderId, order)).rejects.toBeTruthy();

  await player.tap('btnTake', { row: 0 });
  await back();
  expect(names()).toEqual([2, 3, 4, 1]);
  await expect(re.sendLimitBenefitsBuy(id, 1, 1)).rejects.toBeTruthy();

  await player.tap('btnTake', { row: 0 });
  await player.tap('btnConfirm');
  await back();
  expect(player.owns(eItem.DIAMONDS)).toBe(940);
  // One of pack 2 was just bought for 60 diamonds. Three more would make four and are refused, but
  // two more make three, which is exactly the limit.
  await expect(re.sendLimitBenefitsBuy(id, 2, 3)).rejects.toBeTruthy();
  await re.sendLimitBenefitsBuy(id, 2, 2);
  await back();
  for (let bought = 0; bought < 2; bought++) {
    await player.tap('btnTake', { row: 0 });
    await back();
  }
  // Pack 3 is now sold out as well, which leaves pack 4 in front, unlocked and with one purchase
  // left.
  expect([names(), player.sees('lbLock', { row: 0 }), player.text('lbLeft', { row: 0 })]).toEqual([
    [4, 1, 2, 3],
    false,
    '1',
  ]);
  // Neither pack was among the four rows listed at the start, yet both are claimed before the
  // badge is expected to be off.
  for (const refId of [5, 8]) await re.sendLimitBenefitsBuy(id, refId, 1);
  await back();
  expect(isLit()).toBe(false);
});
