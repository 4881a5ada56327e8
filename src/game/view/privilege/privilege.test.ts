/** Tests of privilege cards (特权令): the player buys a card, claims its rewards and uses its bonuses. */
import { expect, it } from 'vitest';
import { VipModuleChallengeCountRefMgr } from '../../../core/config/VipModuleChallengeCountRefMgr';
import { Day } from '../../../core/defs/Constants';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { VipProxy } from '../../../model/vip/VipProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import { buysLeftOf, limitOf } from '../common/item/itemLimits';

const SCREEN = 'PrivilegeView';

it('sells a card once, gives a reward every day, and adds the same bonuses in client and server', async () => {
  const { player } = await game({
    player: { level: 10, items: { [eItem.DIAMONDS]: 10_000, [eItem.POSTCARD]: 0 } },
    open: 'MainCityView',
  });
  SdkPlatform.instance = new SdkForTest();
  const figures = () => [limitOf(eItem.POSTCARD) ?? 0, buysLeftOf(eItem.POSTCARD).count];
  /**
   * Returns how many postcards a player without a privilege card can have before refilling stops, and how many more
   * they can buy.
   */
  const plain = () => {
    const row = VipModuleChallengeCountRefMgr.it.getVipModuleChallengeCountRefById(
      GlobalData.player.vipLevel,
      eItem.POSTCARD,
    );
    return [row?.restoreLimit ?? 0, VipProxy.re.getModuleLeftBuyCount(eItem.POSTCARD).count];
  };
  const back = async () => {
    while (player.screen !== SCREEN) await player.close();
  };
  GetWayMgr.it.pushMediatorOfId(eGetWay.Privilege);
  await player.wait(500);
  expect([player.text('lbName'), player.text('btnBuy')]).toEqual(['鸿雁令', '￥30']);
  await player.tap('btnBuy');
  await player.wait(500);
  await back();
  const [most, buys] = plain();
  expect([figures(), player.owns(eItem.POSTCARD), player.text('btnBuy')]).toEqual([[most + 5, buys + 3], 10, '领取']);

  // The server refuses to sell a card again, or a card that isn't available yet.
  const order = (productId: number) =>
    SocketClient.it.send(CmdCode.GetGameOrderId, { payType: CmdPayType.privilegeCard, productId });
  for (const product of [1301, 1302]) await expect(order(product)).rejects.toBeTruthy();

  await player.tap('btnBuy');
  await back();
  expect([player.owns(eItem.POSTCARD), player.text('btnBuy')]).toEqual([11, '已领取']);
  await player.wait(Day);
  await back();
  expect(player.text('btnBuy')).toBe('领取');

  // Without the privilege card, the player could buy `buys` postcards. With the card, they can buy 3 more, but not 4.
  const buy = (count: number) => VipProxy.re.send2402(eItem.POSTCARD, count);
  await expect(buy(buys + 4)).rejects.toBeTruthy();
  await buy(buys + 3);
  expect(buysLeftOf(eItem.POSTCARD).count).toBe(0);
});
