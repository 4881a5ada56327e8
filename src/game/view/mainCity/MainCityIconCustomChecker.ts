/** Decides which icons of unlocked features the city shows. For example, it hides packs that are sold out. */
import { type FunctionOpenRef, FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eActivityStatus } from '../../../core/defs/eActivityStatus';
import { eFnId } from '../../../core/defs/eFnId';
import { attempt } from '../../../framework/attempt';
import { host } from '../../../framework/host';
import { ActivityEntry } from '../../../model/activity/ActivityEntry';
import { ActivityProxy } from '../../../model/activity/ActivityProxy';
import { ADGodBlessProxy } from '../../../model/ad/ADGodBlessProxy';
import { ClothesTargetMgr } from '../../../model/dress/ClothesTargetMgr';
import { EnterGameProxy } from '../../../model/enterGame/EnterGameProxy';
import { DyFirstChargeProxy } from '../../../model/firstCharge/DyFirstChargeProxy';
import { FuncOpenProxy } from '../../../model/funcOpen/FuncOpenProxy';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestFundProxy } from '../../../model/investFund/InvestFundProxy';
import { LimitGiftProxy } from '../../../model/limitGift/LimitGiftProxy';
import { OnlinerewardsProxy } from '../../../model/onlineRewards/OnlinerewardsProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { RewardRecoveryProxy } from '../../../model/rewardRecovery/RewardRecoveryProxy';
import { SendWanChongProxy } from '../../../model/sendWanChong/SendWanChongProxy';
import { CustomerProxy } from '../../../model/service/CustomerProxy';
import { ZsServiceProxy } from '../../../model/service/ZsServiceProxy';
import { StartScratchRechargeProxy } from '../../../model/startScratch/StartScratchRechargeProxy';
import { InteractTargetMgr } from '../../../model/task/InteractTargetMgr';
import { isGodOnSale } from '../../../model/temple/isGodOnSale';
import { TempleRefMgr } from '../../../model/temple/TempleRefMgr';
import { VipProxy } from '../../../model/vip/VipProxy';
import { SevenDaySignProxy } from '../../../model/welfare/SevenDaySignProxy';
import { WxFunctionProxy } from '../../../model/wxFunction/WxFunctionProxy';
import { WxShareProxy } from '../../../model/wxShare/WxShareProxy';
import { ZeroBuyProxy } from '../../../model/zeroBuy/ZeroBuyProxy';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { bbLog } from '../../../runtime/log/loggers';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { SdkUtils } from '../../../sdk/SdkUtils';

type Rule = (row: FunctionOpenRef) => boolean;

const all =
  (...rules: Rule[]): Rule =>
  (row) =>
    rules.every((rule) => rule(row));

const never: Rule = () => false;
const onMiniGame: Rule = () => host.isMiniGame;

/** Rule for features that need a web address in the platform's settings. */
const hasAddress =
  (setting: string): Rule =>
  () => {
    const address = GameConfig.gameConfig().channelJsonConfigs?.[setting];
    return typeof address === 'string' && !!address;
  };

/**
 * Each line has a rule for showing icons, then the features to which the rule applies. Icons without a rule are shown
 * as soon as their feature is unlocked. Timed activities have their rules in their `…Entry.ts` files.
 */
const rules: readonly (readonly [Rule, ...number[]])[] = [
  [never, 311, 1330, 2603, 2604, 2605, 2611, 2613, 2614, 3610, 3616, 3647],
  [never, eFnId.CLOTHING_ACTIVITY2, eFnId.petLottery, eFnId.guildName, eFnId.LimitGift2],
  [never, eFnId.WxAddDesktop, eFnId.WxAddApplets, eFnId.WxBindPhone],
  [() => !SdkUtils.hideRecharge, eFnId.diamondsRecharge],

  // Offers and rewards, hidden while there is nothing to buy or claim.
  [() => MainCityIconCustomChecker.checkDyFirstCharge(), eFnId.dyFirstCharge],
  [isSignInLeft, eFnId.sevenDaySign],
  [() => !ZeroBuyProxy.re.isGetAllReward(), eFnId.zeroBuy],
  [() => InteractTargetMgr.it.isShowIcon, eFnId.interactTarget],
  [() => ClothesTargetMgr.it.isShowIcon, eFnId.clothesTarget],
  [() => VipProxy.re.isOpenVipChargeGift(), eFnId.VipChargeGift],
  [() => !ActivityProxy.re.isBuyLifeCard(), eFnId.LifelongPrivilege],
  [() => RewardRecoveryProxy.re.hasRedPoint, eFnId.rewardRecovery],
  [() => CustomerProxy.re.showVipCustomer, eFnId.vipCustomer],
  [() => OnlinerewardsProxy.re.isOpen(), eFnId.Onlinerewards],
  [() => StartScratchRechargeProxy.re.isOpen(), eFnId.StartScratchRechargeGift],
  [() => !!LimitGiftProxy.re.getGifts(1).length, eFnId.LimitGift1],
  [() => EnterGameProxy.re.isOpen(), eFnId.EenterGame],
  [() => SendWanChongProxy.re.isOpen(), eFnId.SendWanChong],
  [() => !!InvestFundProxy.re.getCurInvestFundTypeRefs().length, eFnId.InvestFund],
  [({ cumulativeCharge }) => GlobalData.player.accCharge >= cumulativeCharge, eFnId.CustomRumor],
  [canBuyGod, eFnId.GodBuy1, eFnId.GodBuy2, eFnId.GodBuy3],
  [() => ZsServiceProxy.re.isOpen(), eFnId.ZsService],
  [hasOpenChild, eFnId.SuperOneyuan, eFnId.WeekendFrenzy],

  [isCityWarOn, eFnId.Invest],

  // Features that only some host apps have.
  [() => SdkPlatform.hostCan('enterInvite'), eFnId.WxDayShare],
  [canInvite, eFnId.WxFriendShare, eFnId.NativeFriendShare],
  [all(onMiniGame, () => !ADGodBlessProxy.re.isAllReward()), eFnId.ADGodBless],
  [() => !!WxFunctionProxy.re.openTypes.length, eFnId.WxSubscribe],
  [hasAddress('vqUrl'), eFnId.TeShanVq],
  [hasAddress('kwUrl'), eFnId.TeShanKw],
];

const ruleOf = new Map(rules.flatMap(([rule, ...ids]) => ids.map((id) => [id, rule] as const)));

export class MainCityIconCustomChecker {
  static isShowIcon(row: FunctionOpenRef | undefined): boolean {
    if (!row) return false;
    if (MainCityIconCustomChecker.checkWxGameHide(row.refId)) {
      bbLog.debug(`Feature ${row.refId} is hidden while an app store reviews the game`);
      return false;
    }
    const entry = ActivityEntry.of(row.refId);
    const rule: Rule | undefined = entry ? () => entry.isShown(row) : ruleOf.get(row.refId);
    // If a rule throws an error, only the icon of its feature is hidden.
    return !rule || !!attempt(() => rule(row));
  }

  /** Returns true if an app store is reviewing the game, and the feature is hidden during reviews. */
  static checkWxGameHide(fnId: unknown): boolean {
    if (typeof fnId !== 'number' || Number.isNaN(fnId)) return false;
    const row = FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId);
    if (!row) {
      bbLog.error(`FunctionOpenRef has no data row ${fnId}`);
      return false;
    }
    return SdkUtils.hideRecharge && row.wxGameHide === 1;
  }

  /** Returns true if the first-payment pack is on sale. Requests its data if missing; the icon then appears later. */
  static checkDyFirstCharge(): boolean {
    const activity = DyFirstChargeProxy.re.findFirstOpenActivity();
    if (!activity) return false;
    const state = activity.getFirstChargeState();
    if (state === eActivityStatus.noData) DyFirstChargeProxy.re.sendFirstChargeInfoList(activity.activityId);
    return state === eActivityStatus.open;
  }
}

/** Returns true for the first seven login days, and after them until the player has claimed all seven rewards. */
function isSignInLeft() {
  const days = SevenDaySignProxy.re.cumulativeLoginDays;
  const received = SevenDaySignProxy.re.receivedRefId;
  return days !== undefined && (days <= 7 || (received?.length ?? 0) < 7);
}

function isCityWarOn() {
  return !!InvestProxy.re.getInvestInfoVO()?.isActOpen();
}

function canBuyGod({ refId }: FunctionOpenRef) {
  const row = TempleRefMgr.it.getBuyRefByFnId(refId);
  return !!row && isGodOnSale(row);
}

function hasOpenChild({ refId }: FunctionOpenRef) {
  return !!FuncOpenProxy.re.getOpenSubFnIds(refId).length;
}

/** Returns true if players can invite friends, either with the host app or with invitation codes. */
function canInvite() {
  return SdkPlatform.hostCan('enterInvite') || WxShareProxy.re.showNativeInvite;
}
