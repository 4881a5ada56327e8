/** The order in which the badge controllers run, and which of their operations follow a piece of news. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { badgeControllers } from '../../../../redpoint/badgeControllers';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import type { Operation } from './badgeOperations';

/** Agreed outside; new ones needn't be in it, and come last. What each follows stands in its own file. */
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

/** By the news' code, in the controllers' order. */
let routes = new Map<string, Operation[]>();

/** All controllers' names, in their order. */
export const inOrder = () => new Set([...controllerOrder, ...badgeControllers.keys()]);

/** Asks the controllers at hand what they follow. */
export function layRoutes() {
  routes = new Map();
  for (const name of inOrder()) {
    for (const [operation, news] of Object.entries(badgeControllers.get(name)?.follows ?? {}))
      for (const code of (news ?? []).map(codeOf)) routes.set(code, [...followers(code), `${name}.${operation}`]);
  }
  return routes;
}

export const followers = (news: string): readonly Operation[] => routes.get(news) ?? [];

/** What only the content of some news tells has none. */
const codeOf = (name: string): string =>
  (NotifyName as Record<string, string>)[name] ?? (CmdCode as Record<string, string>)[name] ?? name;
