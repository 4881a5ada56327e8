/** Every badge controller in the order in which they start, with the news that each of its operations follows. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import type { Operation } from './badgeOperations';

const TASKS = 'TaskInfoList TaskInfoVobc TaskReward TaskActiveReward TaskOnceReward';
const SHARES = 'ShareInfo Share ShareUpdateBc ShareTaskReward';
const STAGES = 'SoulmateChapterList SoulmateChapterUnlockBc SoulmateChapterReward SoulmateStageBattle';

/** Replies, pushes and notifications, by their names. */
const newsOf: Record<string, Record<string, string>> = {
  RPBargainCtrl: {},
  arenaCtrl: { throttle: 'ArenaTakeReward ArenaRewardTime', checkReport: 'ArenaInfo ArenaRankBc' },
  buildingCtrl: {
    throttle: 'UnlockIndustry BuildingLevelUp',
    checkBuildDecorateBuild: 'BuildingFurnitureUnlock BuildingFurnitureUnlockBc BuildingFurnitureSlotUnlockBc',
    checkBuildAppointment: 'IndustryTalentOpera FIGHT_ATTR_CHANGE',
    checkBuildPeopleEnough: 'IndustryRecruitment ITEM_FREQUENTLY_CHANGED',
    checkLuckyCat: 'BuildingCatActiveBc',
  },
  colouredGlazeCtrl: {},
  dressCtrl: {
    checkDecompose: 'ItemSplit NewClothingBc',
    throttle: `
      ClothingSuitInfoList ClothingSuitActiveBc ClothingSuitReward CLOTH_LEVEL SuitLevelUp SuitLevelInfo SuitStageUp`,
  },
  dyFirstChargeCtrl: {},
  bigFourCtrl: { throttle: 'BigFourTalentExchange' },
  giftExpressCtrl: { throttle: 'GlobalTalentSignForInfo GlobalTalentSignFor GlobalTalentSignForTime' },
  growFundCtrl: {
    throttle: `
      DynamicActivityAddOrUpdate DynamicGrowFundInfo DynamicGrowFundBuy DynamicGrowFundReward DynamicGrowFundBuyBc
      DynamicGrowFundProgressUpdateBc DynamicGrowFundOnceReward`,
  },
  limitActivityCtrl: {},
  monthSignInCtrl: { throttle: 'MonthSignInInfo MonthSignIn MonthSignInAgainBc' },
  sevenDaySignCtrl: { throttle: 'SevenDaySignInfo SevenDaySign' },
  RPWishTreeCtrl: { throttleWishTree: 'WishTreeInfo WishTree' },
  taskCtrlFn: { throttle: TASKS },
  shopCtrl: {},
  limitTimeConsumeCtrlFn: {
    checkLimitTimeConsumeState: `
      LimitRankActivityInfo LimitRankActivityBuy LimitRankActivityExchange LimitRankActivityReward
      LimitRankActivityRankInfo`,
  },
  guildCtrlFn: {
    showTechnology: 'GuildSkillList GuildSkillLevelUp',
    checkTrial: 'GuildBossList GuildBossBattle GuildBossUpdateBc GuildBossTips GuildBossKillReward',
    showHall: 'FarmInfo GuildApplyList GuildApplyBc GuildProcessApply',
    showBuild: 'GuildConstructInfo GuildConstruct GuildConstructBoxReward GuildChangeBaseInfoBc',
    showBargain: 'GuildBargainActivityBuy GuildBargainActivityInfo GuildBargainActivityBc GuildBargainActivity',
    showGuildNoctivagant: 'Noctivagant_Opening Noctivagant_Change',
  },
  talentCtrlFn: { checkTalentFreeRP: 'VIP_LEVEL_CHANGE', checkZodiacRedPoint: 'ZodiacInfo ZodiacPointLevelUp' },
  globalTalentCtrl: { throttle: 'GlobalTalentList GlobalTalentGift GlobalTalentUnlockBc GlobalTalentBuyGiftStrength' },
  identityCtrlFn: { throttle: TASKS },
  sevenDayActivityCtrl: {
    checkFromMainRead: `
      SevenDayActivityInfo SevenDayActivityPurchaseGift SevenDayActivityTaskBc SevenDayActivityTaskReward
      SevenDayActivityActiveReward`,
  },
  RPStallCtrl: { throttle: 'StallBattleInfo StallDelayBuy' },
  leafEventCtrl: { throttle: 'RPLeafEvent' },
  soulmateCtrl: {
    soulmateSamsungChallenge: STAGES,
    soulmateSamsungTreasure: STAGES,
    soulmateStageReward: `${STAGES} SoulmateStageReward`,
    soulmateMeetRedPoint: `${STAGES} SoulmateCardLevelUnlock SoulmateCardLevelUp SoulmateCardLevelReward`,
    soulmateSkill: 'SoulmateIntimacyInfoBc SoulmateSkillLevelUp',
    soulmateClothing: 'SoulmareClothing',
  },
  dyOneYuanBuyCtrl: { checkActivityRp: 'DyOneYuanBuyRP' },
  dyRankActivityCtrl: {
    throttle: 'DynamicRankActivityInfo',
    checkActivityRp: `
      DynamicRankActivityReward DynamicRankActivityBuyInfo DynamicRankActivityBuy DynamicRankActivityBuyBc`,
    init: 'RankStageInfo RankStageReward RankStageAllReward DynamicRankActivityBc',
    checkBanquet: 'DynamicBanquetInfo DynamicBanquetTakeReward',
  },
  dyRechargeActivityCtrl: { checkActivityRp: 'DyRechargeRP' },
  dyLimitBuyGiftCtrl: { checkActivityRp: 'DyLimitBuyGiftRP' },
  zeroBuyCtrl: { checkTabState: 'ZeroBuyInfo' },
  superFactoryCtrlFn: {
    checkItemRp: 'SuperFactoryInfo SuperFactoryStart SuperFactoryComplete SuperFactoryEndTime',
    checkBuyRp: 'SuperFactoryInfo SuperFactoryStart SuperFactoryComplete SuperFactoryEndTime',
    checkRP: 'SuperFactoryInfo SuperFactoryStart SuperFactoryComplete SuperFactoryEndTime',
  },
  weekendRewardCtrl: { throttle: 'WeekendRewardInfo WeekendRewardTake' },
  fashionShowCtrl: { checkRewardRp: 'FashionShowRewardTime' },
  puckyCtrl: {},
  farmCtrl: { throttle: 'FarmUnlockIndex FarmHarvest FarmPlantTree FarmUseFood' },
  cyclicityActivityCtrl: {},
  petCtrl: {},
  glazedPagodaCtrl: {},
  RPVehicleCtrl: {
    throttle: 'TalentOnBattle PetPutOnOrTakeOff VehiclePutOnOrTakeOff VehicleReset VehicleInfoList VehicleLevelUp',
    throttleRefit: 'VehicleRefinementRandom',
    throttleEpigraph: 'VehicleInscriptionLevelUp',
    throttleEcho: 'VehicleInscriptionEffectLevelUp',
    throttleProduce: 'VehicleCompose VehicleQuickCompose VehicleSale VehicleCreateBc',
    throttleBattle: 'VehicleCompose VehicleQuickCompose VehicleSale VehicleCreateBc',
  },
  talentRecruitCtrl: { throttle: 'WishListInfo WishListChange WishTreeInfo WishTree' },
  kfLimitRankCtrl: { updateActivityIdRed: 'KfLimitScoreRank' },
  flopCtrl: {
    throttle: 'FlopChargeBc FlopTaskUpdateBc FlopTakeTaskReward FlopTakeGiftReward FlopInfo FlopTakeReward',
    init: 'FlopAdd',
  },
  rechargeEggCtrl: {},
  dyCumulativeChargeCtrl: { updateCumulative: 'DyCumulativeChargeInfo' },
  RPCommonCtrl: {},
  RPDiamondConsumeCtrl: { throttle: 'DiamondConsumeInfo DiamondConsumeProcessReward DiamondConsumeBc' },
  RPForwardRankCtrl: {
    throttle: `
      DynamicActivityAddOrUpdate ForwardRankCostItemBc ForwardRankPayBc ForwardRankScoreBc
      ForwardRankScoreProcessReward ForwardRankAccCostReward ForwardRankAccPayReward ForwardRankLotteryProcessReward
      ForwardRankLottery`,
  },
  easyPassCtrl: {},
  dynamicTreasureCtrl: { throttle: 'DynamicTreasureInfo DynamicTreasure DynamicTreasureDailyReward' },
  vipCtrl: { throttle: 'VipInfo VipBuyGift' },
  emailCtrl: { throttle: 'EmailList EmailRead EmailReceive EmailAddBc EmailExpire' },
  interactTargetCtrlFn: { throttle: TASKS },
  rankCtrl: { throttle: 'RankDailyRewardInfo RankDailyReward RemoteSystemRankDailyReward' },
  clothesTargetCtrlFn: { throttle: TASKS },
  RPTalentPetCtrl: {
    throttle: 'TalentOnBattle PetPutOnOrTakeOff',
    throttleInject: 'PetInject',
    throttleBreak: 'PetBreak PetCreateBc PetSale PetReset',
    throttleUpgrade: 'PetLevelUp',
    throttleBattle: 'PetLevelUp PetCreateBc PetSale PetReset PetBreak',
  },
  manorCtrl: {
    chechMake: 'HomeInfo HomeUnlockFormula',
    checkBook: `
      HomeFurnitureNew HomeFurnitureNewClick HomeFurnitureNewBc HomeCollectLevelUp HomeSuitActive ManorNew`,
    throttleNewFurniture: 'HomeFurnitureNew HomeFurnitureNewClick HomeFurnitureNewBc',
    throttleUnlock: 'HomeUnlockArea',
  },
  investmentRPCtr: {
    throttle: `
      InvestmentPersonalInvited InvestmentList InvestmentBegin InvestmentInfoBc InvestmentReward
      InvestmentRewardOneKey InvestmentListingTogether`,
  },
  friendCtrl: { throttle: 'REDPOINT_FRIEND_CHECK' },
  wxDayShareCtrlFn: { throttle: SHARES },
  wxFriendInviteCtrlFn: { throttle: SHARES },
  nativeFriendInviteCtrl: { throttle: SHARES },
  RPGuildFeastCtrl: { throttle: 'GuildFeastInfo GuildFeatsVote GuildApply GuildCreate GuildExitBc GuildExit' },
  kfChallengeRankCtrl: {
    throttle: 'RankStageInfo RankStageReward RankStageAllReward DynamicRankActivityBc',
    checkReward: 'KfRankActivityRankList KfRankActivityRankReward',
    checkGuildReward: 'KfGuildRankActivityRankReward KfGuildRankActivityInfo',
    throttleInit: 'KFRewardRedPointRefresh',
  },
  ADGodBlessCtrl: { throttle: 'AdInfo AdWatch AdGetReward' },
  SilkRoadCtrl: { throttle: 'RPSilkRoadEvent' },
  RPVipChargeGiftCtrl: {},
  RPStochasticRechargeCtrl: { throttle: 'StochasticRechargeInfo StochasticRechargeReward StochasticRechargeBc' },
  RPObservatoryCtrl: {
    throttle: 'ObservatoryInfo',
    throttleSign: 'ObservatorySign',
    throttleTask: 'ObservatoryTaskBc ObservatoryTaskReward',
    throttleEasyPass: 'ObservatoryEasyPassReward ObservatoryEasyPassActiveBc',
    throttleSeek: 'ObservatoryStageBattle',
    throttleAstrology: 'ObservatoryAstrology ObservatoryAstrologyBuyCount',
    throttleBuildings: 'ObservatoryFeastList',
    throttleBuilding: `
      ObservatoryFeastOpenTips ObservatoryFeastStart ObservatoryFeastGetGift ObservatoryFeastGetBc
      ObservatoryFeastStartBc ObservatoryFeastEnd`,
  },
  RPFeastCtrl: {
    init: 'GuildApply GuildCreate GuildExitBc GuildExit FeastAdd',
    throttle: `
      ReceptionEventSearch ReceptionBuySearchCount ReceptionShopBuy ReceptionNegotiaveBattle ReceptionNegotiaveList
      ReceptionNegotiaveShareBc ReceptionShopChargeBc ReceptionNegotiaveCountReward ReceptionBossInfoBc
      ReceptionBossLootOthers ReceptionBossBattle ReceptionBossRefreshAtkCd ReceptionFeastDonate ReceptionFeastBc
      ReceptionFeastCountReward ReceptionRankReward ReceptionGuildRankReward FeastReward`,
  },
  rewardRecoveryCtrl: { throttle: 'RetrieveInfo RetrieveGet' },
  buildingNewStarCtrl: {
    throttleAuditionBattle: 'BuildingStarNewLineUpSave BuildingStarNewInfoBc',
    throttleAuditionPk: 'BuildingStarNewLineUpSave BuildingStarNewInfoBc',
    throttleDramaPlayCanShow: 'BuildingStarNewPlayInfo BuildingStarNewPlayBattle',
    throttleDramaPlayReward: 'BuildingStarNewPlayInfo BuildingStarNewPlayBattle BuildingStarNewPlayScoreReward',
    throttleRankReward: 'BuildingStarNewHeatRankInfo BuildingStarNewGainRankReward',
    throttleCoffeetable: 'BuildingStarLevelReward',
  },
  RPDressSaleCtrl: { init: 'DressSaleAdd GarmentShopBuyBc GarmentShopItemBuy DressSaleRP' },
  RPForeshowCtrl: { throttle: 'FuncForeShowReward FuncForeShowInfo' },
  RPTempleCtrl: {
    checkTemple: 'FiveGodsUnlock FiveGodsStageUp FiveGodsLevelUp FiveGodsConditionUnlockBc',
    checkBuy: 'TempleRP FiveGodsDirectBuyPayBc FiveGodsDirectBuyInfoBc',
  },
  RPPayPuzzleCtrl: {
    throttle: 'PayPuzzleTaskReward PayPuzzleTaskChangeBc PayPuzzleBigReward PayPuzzleRP',
    init: 'PayPuzzleAdd',
  },
  normalClothingCtrl: {
    throttle: `
      NormalClothingInfo NormalClothingBuy NormalClothingExchange NormalClothingUse NormalClothingTakeRankReward
      NormalClothingDirectBuy NormalClothingDirectBuyBc NormalClothingTaskInfo NormalClothingTakeTaskReward
      NormalClothingTaskBc RP_NORMAL_CLOTHING`,
  },
  investCtrlFn: {
    throttle: 'InvestInfo',
    checkBuilding: 'InvestGuildInfo InvestDonate InvestStateBc',
    checkRankReward: 'InvestRankInfo InvestGuildRankInfo InvestRankReward InvestGuildRankReward InvestStateBc',
    throttleMyLog: 'InvestMyLogUpdate',
    throttleTeam: 'InvestSaveTeam InvestBreakupTeam InvestStateBc',
    throttleLogin: 'InvestStateBc',
    checkGift: 'InvestStateBc',
  },
  changeCtrl: { throttle: 'ChangeMsg' },
  climbingCtrl: { throttle: 'TalentPowerBc' },
  fashionCompetitionCtrl: { checkLikeFriend: 'FashionCompetitionFriendRank' },
  redPacketCtrl: { throttle: 'RedPacketPlayerInfo RedPacketTakeReward RedPacketSendBc' },
  spokesmanCtrl: {
    throttle: 'SpokesmanInfo SpokesmanHistory',
    checkReward: 'SpokesmanReward',
    checkWish: 'SpokesmanWish',
    checkRP: 'SpokesmanRedPackage',
    checkGlobalRP: 'SpokesmanGlobalRedPackage',
    checkGuildRP: 'SpokesmanGuildRedPackage',
    checkRP2: 'SpokesmanGuildRedPackage SpokesmanRedPacketBc SpokesmanRedPacketGet',
  },
  RPDesignWorkshopCtrl: { throttle: 'DesignWorkShopMakeClothes DesignWorkShopSuitInfoChangeBc' },
  RPBagCtrl: { throttle: 'DestinyComeBuy' },
  RPCollectWordCtrl: {
    throttle: 'CollectWordInfo',
    throttleExchange: 'CollectWordExchange CollectWordExchangeTips',
    throttleApply: 'CollectWordApplyBc CollectWordApplyInfo CollectWordGive CollectWordApplyRefuse',
  },
  furnitureLotteryCtrl: {},
  questionCtrl: { throttle: 'QUESTION_RED_POINT_REFRESH' },
  limitBeneCtrl: { throttle: 'LimitBenefitsInfo LimitBenefitsBuy' },
  clothingReturnCtrl: {},
  RPOnlinerewardsCtrl: { throttle: 'VIP_LEVEL_CHANGE OnlineRewardGet OnlinerewardsTime' },
  RpSendWanChongCtrl: { throttle: 'SendWanChongReward PlayerBc' },
  RpSendStartScratchFnCtrl: { throttle: 'StartScratchRechargeGiftGet' },
  RpsendMakeTotalTargetCtrl: { throttle: TASKS },
  RPLuckyTurnCtrl: { throttle: 'LuckyTurnInfo LuckyTurnDigs' },
  RPEggMachineCtrl: {},
  RPDestinyCtrl: { throttleDestinyPrivige: 'DestinyPrivilegeBuy DestinyPrivilegeDailyReward DestinyInfo' },
  RPEnterGameCtrl: { throttle: 'SendWanChongReward PlayerBc EnterGameRewardGet' },
  RPCustomRumorCtrl: { throttle: 'CustomRumorInfo CustomRumorDailyReward CustomRumorUpdate' },
  RPHouseEliteCtrl: { throttle: 'HouseEliteInfo HouseEliteReward HouseEliteBc' },
  RPPrivilegeCtrl: { throttle: 'PrivilegeCardInfo PrivilegeCardDailyReward PrivilegeCardPayBc' },
  RPInvestFundCtrl: { throttle: 'InvestFundInfo InvestFundReward InvestFundBc' },
  wxSubscribeCtrl: {},
  wxBindPhoneCtrl: {},
  cornucopiaCtrl: { throttle: 'TreasurePotInfo TreasurePotGain TreasurePotBuyBc' },
};

export const controllerOrder = Object.keys(newsOf);

/** What follows each piece of news, by its code, in the controllers' order. */
export const badgeRoutes = new Map<string, Operation[]>();

for (const [controller, operations] of Object.entries(newsOf)) {
  for (const [operation, names] of Object.entries(operations)) {
    for (const name of names.trim().split(/\s+/)) {
      const code = codeOf(name);
      badgeRoutes.set(code, [...(badgeRoutes.get(code) ?? []), `${controller}.${operation}`]);
    }
  }
}

function codeOf(name: string): string {
  const code = (NotifyName as Record<string, string>)[name] ?? (CmdCode as Record<string, string>)[name];
  if (!code) throw new Error(`there is no news called ${name}`);
  return code;
}
