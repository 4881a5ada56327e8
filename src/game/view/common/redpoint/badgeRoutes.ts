/** The order in which badge controllers run, and the methods that they run after each notification. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { badgeControllers } from '../../../../redpoint/badgeControllers';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import type { Operation } from './badgeOperations';

/** Names of badge controllers in the order in which they run. Controllers that are missing here run last. */
export const controllerOrder = `
RPBargainCtrl arenaCtrl buildingCtrl colouredGlazeCtrl dressCtrl dyFirstChargeCtrl bigFourCtrl giftExpressCtrl
growFundCtrl limitActivityCtrl monthSignInCtrl sevenDaySignCtrl RPWishTreeCtrl taskCtrlFn shopCtrl
limitTimeConsumeCtrlFn guildCtrlFn talentCtrlFn globalTalentCtrl identityCtrlFn sevenDayActivityCtrl RPStallCtrl
leafEventCtrl soulmateCtrl dyOneYuanBuyCtrl dyRankActivityCtrl dyRechargeActivityCtrl dyLimitBuyGiftCtrl zeroBuyCtrl
superFactoryCtrlFn weekendRewardCtrl fashionShowCtrl puckyCtrl farmCtrl cyclicityActivityCtrl petCtrl glazedPagodaCtrl
RPVehicleCtrl talentRecruitCtrl kfLimitRankCtrl flopCtrl rechargeEggCtrl dyCumulativeChargeCtrl RPCommonCtrl
RPDiamondConsumeCtrl RPForwardRankCtrl easyPassCtrl dynamicTreasureCtrl vipCtrl emailCtrl interactTargetCtrlFn
rankCtrl clothesTargetCtrlFn RPTalentPetCtrl manorCtrl investmentRPCtr friendCtrl wxDayShareCtrlFn
wxFriendInviteCtrlFn nativeFriendInviteCtrl RPGuildFeastCtrl kfChallengeRankCtrl ADGodBlessCtrl SilkRoadCtrl
RPVipChargeGiftCtrl RPStochasticRechargeCtrl RPObservatoryCtrl RPFeastCtrl rewardRecoveryCtrl buildingNewStarCtrl
RPDressSaleCtrl RPForeshowCtrl RPTempleCtrl RPPayPuzzleCtrl normalClothingCtrl investCtrlFn changeCtrl climbingCtrl
fashionCompetitionCtrl redPacketCtrl spokesmanCtrl RPDesignWorkshopCtrl RPBagCtrl RPCollectWordCtrl
furnitureLotteryCtrl questionCtrl limitBeneCtrl clothingReturnCtrl RPOnlinerewardsCtrl RpSendWanChongCtrl
RpSendStartScratchFnCtrl RpsendMakeTotalTargetCtrl RPLuckyTurnCtrl RPLuckyDrawCtrl RPEggMachineCtrl RPDestinyCtrl
RPEnterGameCtrl RPCustomRumorCtrl RPHouseEliteCtrl RPPrivilegeCtrl RPInvestFundCtrl wxSubscribeCtrl wxBindPhoneCtrl
cornucopiaCtrl blessLotteryCtrlFn guildNameCtrl paidOffersCtrl`
  .trim()
  .split(/\s+/);

/** Methods of badge controllers to run after each notification. The keys are notification codes. */
let routes = new Map<string, Operation[]>();

/** Returns the names of all badge controllers in the order in which they run. */
export const inOrder = () => new Set([...controllerOrder, ...badgeControllers.keys()]);

/** Fills `routes` with the notifications that the loaded badge controllers follow. */
export function layRoutes() {
  routes = new Map();
  for (const name of inOrder()) {
    for (const [operation, news] of Object.entries(badgeControllers.get(name)?.follows ?? {}))
      for (const code of (news ?? []).map(codeOf)) routes.set(code, [...followers(code), `${name}.${operation}`]);
  }
  return routes;
}

export const followers = (news: string): readonly Operation[] => routes.get(news) ?? [];

/**
 * Returns the code of a notification. Returns any other name unchanged, such as "item 5", the event for a change of
 * item 5.
 */
const codeOf = (name: string): string =>
  (NotifyName as Record<string, string>)[name] ?? (CmdCode as Record<string, string>)[name] ?? name;
