/** Tests that players who stay in the game for days see the same badges as players who log in again. */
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

/** Requests that claim the free rewards of the day. Later, the test checks whether their badges appear again. */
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
  // The server refuses rewards that aren't available today.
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

/** Requests the badges that the server controls, as the city screen does, and waits until all badges are checked. */
async function settle(player: TestPlayer) {
  void RPProxy.re.sendRedPointList();
  await player.wait(5 * Second);
}

/** Returns the badges that are shown now, and those that are shown after the player has logged out and in again. */
async function compare(player: TestPlayer) {
  const online = lit();
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
  await settle(player);
  return [online, lit()];
}

/**
 * The game starts on Thursday at noon. The checks are on the same day, after midnight, at the weekend and a week later.
 */
it.each([8, 20])('shows the same badges before and after a new login on several days, at level %i', async (level) => {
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

it('shows the same badges before and after a new login, at each level', async () => {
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
