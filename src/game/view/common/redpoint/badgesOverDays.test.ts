/** Whoever stays in the game for days sees the same badges as whoever comes back. */
import { expect, it } from 'vitest';
import { PlayerLevelRefMgr } from '../../../../core/config/PlayerLevelRefMgr';
import { Hour, Minute, Second } from '../../../../core/defs/Constants';
import { eItem } from '../../../../core/defs/eItem';
import { eMonthSignlnSendState } from '../../../../core/defs/eMonthSignlnSendState';
import { WishType } from '../../../../core/defs/WishType';
import { RPMgr } from '../../../../framework/RPMgr';
import { CommonName } from '../../../../model/common/CommonName';
import { CommonProxy } from '../../../../model/common/CommonProxy';
import { OnlinerewardsProxy } from '../../../../model/onlineRewards/OnlinerewardsProxy';
import { PetProxy } from '../../../../model/pet/PetProxy';
import { RewardRecoveryProxy } from '../../../../model/rewardRecovery/RewardRecoveryProxy';
import { TalentRecruitProxy } from '../../../../model/talent/TalentRecruitProxy';
import { GlobalTalentGiftRefMgr } from '../../../../model/welfare/GlobalTalentGiftRefMgr';
import { SevenDaySignProxy } from '../../../../model/welfare/SevenDaySignProxy';
import { WelfareProxy } from '../../../../model/welfare/WelfareProxy';
import { WishTreeProxy } from '../../../../model/wishTree/WishTreeProxy';
import { RPProxy } from '../../../../redpoint/RPProxy';
import { WishTreeCostType } from '../../../../runtime/net/protocol/enums';
import { SdkForTest } from '../../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../../sdk/SdkPlatform';
import { game } from '../../../../testing/game';
import type { TestPlayer } from '../../../../testing/TestPlayer';

const { FreeSummon } = WishTreeCostType;

/** Badges that are dark already can't be missed: she takes what is free, and has looked at everything today. */
const deeds: readonly (() => Promise<unknown>)[] = [
  () => WelfareProxy.re.sendMonthSignIn(eMonthSignlnSendState.FREE_CHECK_IN),
  () => SevenDaySignProxy.re.sendCmdSevenDaySignReqMsg(SevenDaySignProxy.re.cumulativeLoginDays),
  ...[1, 2, 3].map((day) => () => WelfareProxy.re.requestWeekendRewardTakeReqMsg(day)),
  () => OnlinerewardsProxy.re.sendOnlineRewardGet(),
  () => RewardRecoveryProxy.re.sendRewardRecoveryGet(),
  () => TalentRecruitProxy.re.requestLottery(TalentRecruitProxy.TypeTicket, FreeSummon),
  () => PetProxy.re.requestPetLottery(FreeSummon),
  () => WishTreeProxy.re.sendWishTreeReq(WishType.SILVER, FreeSummon, true),
];

async function useUp() {
  const gifts = GlobalTalentGiftRefMgr.it.getAllRefs();
  for (const name of Object.values(CommonName))
    if (name !== CommonName.VipCustomerHead) CommonProxy.re.dayFirstUpdate(name);
  // What isn't there today is refused.
  await Promise.allSettled([
    ...deeds.map((deed) => deed()),
    ...gifts.map(({ refId }) => WelfareProxy.re.sendGlobalTalentSignFor(refId)),
  ]);
}

const lit = () =>
  RPMgr.debugInfo()
    .replace(/ \(\d+\)/g, '')
    .split('\n')
    .sort();

/** As the client does in the city, it asks which badges the server has on. */
async function settle(player: TestPlayer) {
  void RPProxy.re.sendRedPointList();
  await player.wait(5 * Second);
}

/** What is lit now, and what is once she has left and come back. */
async function compare(player: TestPlayer) {
  const online = lit();
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
  await settle(player);
  return [online, lit()];
}

/** From Thursday noon on: the same day, past midnight, the weekend, a week later. */
it.each([8, 20])('at level %i', async (level) => {
  const { player } = await game({ open: 'MainCityView', player: { level } });
  await settle(player);
  SdkPlatform.instance = new SdkForTest();
  await player.open('MonthCardDialog', 0);
  await player.tap('btnBuy');
  for (const hours of [7, 6, 36, 120]) {
    void useUp();
    await player.wait(Second);
    for (let hour = 0; hour < hours; hour++) await player.wait(Hour);
    await player.wait(Minute);
    const [online, back] = await compare(player);
    expect(online, `after ${hours} hours`).toEqual(back);
  }
  await player.leave();
});

it('as she rises', async () => {
  const { player, server } = await game({ open: 'MainCityView' });
  const her = player.record;
  await settle(player);
  for (let level = 2; level <= 24; level++) {
    const needed = PlayerLevelRefMgr.it.getPlayerLevelRefById(level - 1)?.targetRenown ?? 0;
    server.give(her, `1_${eItem.RENOWN}_${needed - (her.items[eItem.RENOWN] ?? 0)}`);
    await player.wait(Minute);
    const [online, back] = await compare(player);
    expect(online, `at level ${level}`).toEqual(back);
  }
  await player.leave();
});
