/** What opens each function: a level of the player, or a level of the story that she has passed. */
import { eFnId } from '../../../src/core/defs/eFnId';

/**
 * Returns the ids from `from` to `to`, both included: `through(5, 7)` has the length 7 - 5 + 1 = 3
 * and gives 5, 6 and 7. If `to` is less than `from`, the list is empty. This works because the
 * members of `eFnId` are numbers, but nothing checks that each number in between has a member of
 * its own. The ids get the same gate as those written out beside them. Their place in the list
 * matters too: `functions.ts` presents only the entry at index 0, and `followFunctions` names the
 * first few suitable ones, so ranges belong after the features that players should hear about.
 */
const through = (from: number, to: number): eFnId[] =>
  Array.from({ length: to - from + 1 }, (_, index) => from + index);

/** The first function of a level is presented in a dialog. */
export const byLevel: readonly (readonly [level: number, fnIds: readonly eFnId[]])[] = [
  [
    1,
    [
      eFnId.industry,
      eFnId.mainShop,
      eFnId.leaf,
      eFnId.talent,
      eFnId.main,
      eFnId.player,
      eFnId.bag,
      eFnId.bagFormationDecompose,
      eFnId.AutoClothes,
      eFnId.email,
      eFnId.friend,
      eFnId.change,
      eFnId.rank,
      eFnId.chat,
      eFnId.privateChat,
      eFnId.kfChat,
      eFnId.diamondsRecharge,
      eFnId.SoulJadeRecharge,
      eFnId.exchangeCode,
    ],
  ],
  [2, [eFnId.buildingKj, eFnId.chatTween, eFnId.achieve, eFnId.foreshow, eFnId.vip, eFnId.offLine, eFnId.Redpacket]],
  [3, [eFnId.talentRecruit, eFnId.talentShop, eFnId.talentTen, eFnId.shop, eFnId.makeMoney, eFnId.EenterGame]],
  [4, [eFnId.soulmate, eFnId.chooseByGod, eFnId.LeafEvent, eFnId.leafEvent, eFnId.talentRecruitWish, eFnId.dressShare]],
  [
    5,
    [
      eFnId.welfare,
      eFnId.monthSignIn,
      eFnId.giftExpress,
      eFnId.weekendReward,
      eFnId.sevenDaySign,
      eFnId.rewardRecovery,
      eFnId.marketing,
      eFnId.industryLevel,
    ],
  ],
  [
    6,
    [
      eFnId.vehicle,
      eFnId.dressShop,
      eFnId.talentTraining,
      eFnId.Onlinerewards,
      eFnId.dyRankActivity,
      eFnId.rankActivityBanner,
      eFnId.activityPump,
      // Each on its own hosts.
      eFnId.vipCustomer,
      eFnId.NativeFriendShare,
      eFnId.ZsService,
      eFnId.WxSubscribe,
      eFnId.WxAddDesktop,
      eFnId.WxAddApplets,
      eFnId.WxBindPhone,
      eFnId.WxDayShare,
      eFnId.WxFriendShare,
      eFnId.ADGodBless,
      eFnId.TeShanVq,
      eFnId.TeShanKw,
    ],
  ],
  [
    7,
    [
      eFnId.arena,
      eFnId.talentBook,
      eFnId.clothesTarget,
      eFnId.sevenDayActivity,
      eFnId.limitActivity,
      eFnId.dyFirstCharge,
      eFnId.DyCumulativeCharge,
      eFnId.dyOneYuanBuy,
      eFnId.DyDailyRecharge,
      eFnId.DySignInRecharge,
      eFnId.DyAccRecharge,
      eFnId.dyRechargeActivity,
      eFnId.dyLimitBuyGift,
      ...through(eFnId.dyLimitBuyGift3680, eFnId.dyLimitBuyGift3690),
      ...through(eFnId.DyOneYuanBuy70, eFnId.DyOneYuanBuy74),
    ],
  ],
  [
    8,
    [
      eFnId.pet,
      eFnId.petLottery,
      eFnId.vehicleEpigraph,
      eFnId.talentAureole,
      eFnId.activitySkip,
      eFnId.MakeTotalTarge,
      eFnId.limitCaravan,
    ],
  ],
  [
    9,
    [
      eFnId.globalTalent,
      eFnId.bigFour,
      eFnId.bigFour1,
      eFnId.bigFour2,
      eFnId.easyPass,
      eFnId.interactTarget,
      eFnId.VipChargeGift,
      eFnId.Questionnaire,
      eFnId.rechargeEgg,
    ],
  ],
  [
    10,
    [
      eFnId.Bargain,
      eFnId.talentHundred,
      eFnId.leafEventAuto,
      eFnId.growFund,
      eFnId.SendWanChong,
      eFnId.Cornucopia,
      eFnId.WeiXinPush,
    ],
  ],
  [
    11,
    [eFnId.fashionShow, eFnId.soulmateCard, eFnId.soulmateYjyytd, eFnId.BargainQuick, eFnId.DressSale, eFnId.WeiBoPush],
  ],
  [12, [eFnId.mihui, eFnId.bargainSkip, eFnId.bargainAuto, eFnId.GlobalTalentAuto, eFnId.GlobalTalentDouble]],
  [13, [eFnId.FashionCompetition, eFnId.Climbing]],
  [14, [eFnId.Zodiac, eFnId.DesignWorkshop]],
];

/** Each opens once the story's level 105, the fifth of chapter 1, is passed: its condition names the one that follows. */
export const byStory: readonly (readonly [passed: number, next: number, fnIds: readonly eFnId[]])[] = [
  [101, 102, [eFnId.mainlineClothes]],
  [102, 103, [eFnId.mainlineAutoForward]],
  [104, 105, [eFnId.mainlineSpeed2]],
  [105, 106, [eFnId.skipBattle]],
  [109, 201, [eFnId.mainlineSpeed3, eFnId.mainlineAutoFight]],
  [202, 203, [eFnId.colouredGlaze]],
];
