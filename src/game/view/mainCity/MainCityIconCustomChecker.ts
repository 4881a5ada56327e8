/** Which icons of open functions the main city shows: an offer may be sold out, an activity over, a host without the feature. */
import { type FunctionOpenRef, FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eActivityStatus } from '../../../core/defs/eActivityStatus';
import { eFnId } from '../../../core/defs/eFnId';
import { Global } from '../../../core/defs/Global';
import { PlatformType } from '../../../core/defs/PlatformType';
import { WxRewardType } from '../../../core/defs/WxRewardType';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { callByName } from '../../../framework/callByName';
import { host } from '../../../framework/host';
import { GlobalData } from '../../../model/player/GlobalData';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { bbLog } from '../../../runtime/log/loggers';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { SdkUtils } from '../../../sdk/SdkUtils';

type Rule = (row: FunctionOpenRef) => boolean;
type ActivityName = keyof typeof CmdEnumActivityType;

/** Asks a feature; one that isn't there says no. */
const asks =
  (name: string, operation: string, ...args: unknown[]): Rule =>
  () =>
    !!callByName(name, operation, ...args);

/** Asks a feature that keeps one state for each of its functions. */
const asksByFn =
  (name: string, operation = 'isOpen'): Rule =>
  ({ refId }) =>
    !!callByName(name, operation, refId);

/** Shows until the feature says that all is done; one that isn't there has nothing to do. */
const until =
  (name: string, operation: string): Rule =>
  () =>
    callByName(name, operation) === false;

const runs =
  (activity: ActivityName): Rule =>
  () =>
    isRunning(activity);

const isRunning = (activity: ActivityName) =>
  !!callByName('DynamicActivityProxy', 'activityIsOpen', CmdEnumActivityType[activity]);

const all =
  (...rules: Rule[]): Rule =>
  (row) =>
    rules.every((rule) => rule(row));

const never: Rule = () => false;
const onMiniGame: Rule = () => host.isMiniGame;

const hasAddress =
  (setting: string): Rule =>
  () => {
    const address = GameConfig.gameConfig().channelJsonConfigs?.[setting];
    return typeof address === 'string' && !!address;
  };

const limitRank = (kind: number): Rule =>
  all(
    runs('kfLimitRankActivity'),
    () =>
      !!(callByName('KfLimitRankProxy', 'getRef', 'kfLimitRankTypeRef', kind) as { open: number }[] | undefined)?.some(
        ({ open }) => open > 0,
      ),
  );

/** Every rule with the functions that it holds for; all others show as soon as they are open. */
const rules: readonly (readonly [Rule, ...number[]])[] = [
  [never, 311, 1330, 2603, 2604, 2605, 2611, 2613, 2614, 3610, 3616, 3647],
  [never, eFnId.CLOTHING_ACTIVITY2, eFnId.ForwardRank, eFnId.petLottery, eFnId.guildName, eFnId.LimitGift2],
  [never, eFnId.WxAddDesktop, eFnId.WxAddApplets, eFnId.WxBindPhone],
  [() => !SdkUtils.hideRecharge, eFnId.diamondsRecharge],

  // Offers and rewards that end.
  [asks('QuestionnaireProxy', 'checkQuestionOpen'), eFnId.Questionnaire],
  [asks('DyLimitTimeActivityProxy', 'checkIsShowUI'), eFnId.limitActivity],
  [() => MainCityIconCustomChecker.checkDyFirstCharge(), eFnId.dyFirstCharge],
  [isSignInLeft, eFnId.sevenDaySign],
  [until('ZeroBuyProxy', 'isGetAllReward'), eFnId.zeroBuy],
  [all(runs('GrowFundActivity'), hasGrowFund), eFnId.growFund],
  [all(runs('TravelMerchant'), asks('DynamicActivityProxy', 'hasLimitCaravanGift')), eFnId.limitCaravan],
  [asks('InteractTargetMgr', 'isShowIcon'), eFnId.interactTarget],
  [asks('ClothesTargetMgr', 'isShowIcon'), eFnId.clothesTarget],
  [asks('VipProxy', 'isOpenVipChargeGift'), eFnId.VipChargeGift],
  [until('ActivityProxy', 'isBuyLifeCard'), eFnId.LifelongPrivilege],
  [asks('RewardRecoveryProxy', 'hasRedPoint'), eFnId.rewardRecovery],
  [asks('CustomerProxy', 'showVipCustomer'), eFnId.vipCustomer],
  [asks('OnlinerewardsProxy', 'isOpen'), eFnId.Onlinerewards],
  [asks('StartScratchRechargeProxy', 'isOpen'), eFnId.StartScratchRechargeGift],
  [() => !!(callByName('LimitGiftProxy', 'getGifts', 1) as unknown[] | undefined)?.length, eFnId.LimitGift1],
  [asks('EnterGameProxy', 'isOpen'), eFnId.EenterGame],
  [asks('SendWanChongProxy', 'isOpen'), eFnId.SendWanChong],
  [asks('HouseEliteProxy', 'getHouseEliteActivityVO'), eFnId.HouseElite],
  [
    () => !!(callByName('InvestFundProxy', 'getCurInvestFundTypeRefs') as unknown[] | undefined)?.length,
    eFnId.InvestFund,
  ],
  [({ cumulativeCharge }) => GlobalData.player.accCharge >= cumulativeCharge, eFnId.CustomRumor],
  [canBuyGod, eFnId.GodBuy1, eFnId.GodBuy2, eFnId.GodBuy3],
  [asks('ZsServiceProxy', 'isOpen'), eFnId.ZsService],
  [hasOpenChild, eFnId.SuperOneyuan, eFnId.WeekendFrenzy],

  // Activities that the server's calendar starts and ends.
  [runs('EasyPassActivity'), eFnId.easyPass],
  [runs('ClothingActivity'), eFnId.CLOTHING_ACTIVITY1],
  [() => isRunning('kfRankActivity') || isRunning('kfGuildRankActivity'), eFnId.kfChallengeRank],
  [runs('Pucky'), eFnId.Pucky],
  [runs('CyclicityActivity'), eFnId.CyclicityActivity],
  [runs('GlazedPagoda'), eFnId.GlazedPagoda],
  [runs('Flop'), eFnId.Flop],
  [runs('kfLimitRankActivity'), eFnId.kfLimitRank1],
  [runs('rechargeEgg'), eFnId.rechargeEgg],
  [runs('DyCumulativeCharge'), eFnId.DyCumulativeCharge],
  [runs('DiamondConsume'), eFnId.DiamondConsume],
  [runs('LimitBenefits'), eFnId.LimitBene],
  [runs('LimitLottery'), eFnId.LimitLottery],
  [runs('treasure_Pot'), eFnId.Cornucopia],
  [runs('reception'), eFnId.Feast],
  [runs('GarmentShop'), eFnId.DressSale],
  [runs('buildingStar'), eFnId.BuildingStar],
  [runs('PayPuzzle'), eFnId.PayPuzzle],
  [runs('FurnitureLottery'), eFnId.FurnitureLottery],
  [runs('EncoreActivity'), eFnId.EncoreActivity],
  [runs('EggMachine'), eFnId.EggMachine],
  [runs('HouseTurntable'), eFnId.HouseTurntable],
  [all(runs('CollectWord'), () => !isRunning('EncoreActivity')), eFnId.CollectWord],
  [all(runs('StochasticRechargeActivity'), hasRandomRecharge), eFnId.StochasticRecharge],
  [all(runs('Climbing'), hasStagesLeft), eFnId.Climbing],
  [all(runs('SevenDayActivity'), isSevenDaysOn), eFnId.sevenDayActivity],
  [asks('DyRankActivityProxy', 'hasDyRankActivity'), eFnId.dyRankActivity],
  [isCityWarOn, eFnId.Invest],
  [asks('GuildNameProxy', 'isShowIcon'), eFnId.guildMass],

  // Several slots of one kind.
  ...[1, 2, 3, 4].map((slot) => [asks('LimitTimeConsumeProxy', 'isOpen', slot), 1315 + slot] as const),
  ...[1, 2].map((slot) => [asks('DirectBuyProxy', 'isOpen', slot), 3612 + slot] as const),
  [limitRank(1), eFnId.kfLimitRank2],
  [limitRank(2), eFnId.kfLimitQingBao],
  [limitRank(3), eFnId.kfLimitShihui],
  [limitRank(4), eFnId.kfLimitHeSuan],
  [limitRank(5), eFnId.limitTimeConsume5],
  [asksByFn('SelectShopNewProxy'), eFnId.SelectShop, ...range(2651, 2654)],
  [asksByFn('BigGiftProxy'), eFnId.BigGift, ...range(146, 158)],
  [asksByFn('LuckyTurnProxy'), eFnId.LuckyTurn, eFnId.LuckyTurn159],
  [asksByFn('DyOneYuanBuyProxy'), ...range(3670, 3674)],
  [asksByFn('DyLimitBuyGiftProxy'), ...range(3680, 3690)],
  [asksByFn('OneYuanProxy'), eFnId.OneYuan],
  [asksByFn('OneYuanNobleProxy'), eFnId.OneYuanNoble],
  [asksByFn('OneYuanDisappearProxy'), eFnId.OneYuanDisappear],
  [asksByFn('TreasureInfoProxy'), eFnId.TreasureInfo],
  [asksByFn('ZhouTianProxy'), eFnId.ZhouTian],
  [asksByFn('LuckyDrawProxy'), eFnId.LuckyDraw],
  [asksByFn('ShzfProxy'), eFnId.Shzf],
  [asksByFn('SkyGiftProxy'), eFnId.SkyGift],
  [asksByFn('NormalClothingProxy', 'activityIsOpen'), eFnId.NormalClothing],
  [all(runs('normalClothing'), asksByFn('ClothingReturnProxy')), ...range(3702, 3710)],
  [
    all(asksByFn('ObservatoryProxy', 'activityIsOpen'), asksByFn('ClothingReturnProxy')),
    eFnId.Observatory1,
    ...range(3652, 3662),
  ],

  // What only some hosts have.
  [onMiniGame, eFnId.WxDayShare],
  [(row) => onMiniGame(row) || !!callByName('WxShareProxy', 'showNativeInvite'), eFnId.WxFriendShare],
  [(row) => onMiniGame(row) || !!callByName('WxShareProxy', 'showNativeInvite'), eFnId.NativeFriendShare],
  [all(onMiniGame, until('ADGodBlessProxy', 'isAllReward')), eFnId.ADGodBless],
  [all(onMiniGame, hasHostReward), eFnId.WxSubscribe],
  [hasAddress('vqUrl'), eFnId.TeShanVq],
  [hasAddress('kwUrl'), eFnId.TeShanKw],
];

const ruleOf = new Map(rules.flatMap(([rule, ...ids]) => ids.map((id) => [id, rule] as const)));

export class MainCityIconCustomChecker {
  static isShowIcon(row: FunctionOpenRef | undefined): boolean {
    if (!row) return false;
    if (MainCityIconCustomChecker.checkWxGameHide(row.refId)) {
      bbLog.debug(`>>>>>>>>>>>>>>>>>微信ios审核 屏蔽 FunctionOpenRef -> ${row.refId}`);
      return false;
    }
    return ruleOf.get(row.refId)?.(row) ?? true;
  }

  /** Whether a store's reviewers may not see the function. */
  static checkWxGameHide(fnId: unknown): boolean {
    if (typeof fnId !== 'number' || Number.isNaN(fnId)) return false;
    const row = FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId);
    if (!row) {
      bbLog.error(`******请策划配置跳转ID（FunctionOpenRef）****${fnId}`);
      return false;
    }
    return SdkUtils.hideRecharge && row.wxGameHide === 1;
  }

  /** Asks for the offer's data where it isn't there yet: the icon comes with the next refresh. */
  static checkDyFirstCharge(): boolean {
    const activity = callByName('DyFirstChargeProxy', 'findFirstOpenActivity');
    if (!activity) return false;
    const state = activity.getFirstChargeState();
    if (state === eActivityStatus.noData)
      callByName('DyFirstChargeProxy', 'sendFirstChargeInfoList', activity.activityId);
    return state === eActivityStatus.open;
  }
}

function range(from: number, to: number) {
  return Array.from({ length: to - from + 1 }, (_, index) => from + index);
}

/** Seven rewards, however many days it takes to fetch them. */
function isSignInLeft() {
  const days = callByName('SevenDaySignProxy', 'cumulativeLoginDays');
  const received = callByName('SevenDaySignProxy', 'receivedRefId');
  return days !== undefined && (days <= 7 || (received?.length ?? 0) < 7);
}

function hasGrowFund() {
  return !!callByName('GrowFundProxy', 'getTypes')?.length;
}

/** Once she has paid enough, only while a reward is left. */
function hasRandomRecharge() {
  if (!callByName('StochasticRechargeProxy', 'isRecharge')) return true;
  const row = callByName('StochasticRechargeProxy', 'getRef') as { refId: number } | null | undefined;
  return !!row && !!callByName('StochasticRechargeProxy', 'isCanReward', row.refId);
}

function hasStagesLeft() {
  return callByName('ClimbingProxy', 'getClimbingVO')?.isClearance() === false;
}

function isSevenDaysOn() {
  return !!callByName('SevenDayActivityDyProxy', 'getSevenDayVO')?.activityOpen();
}

function isCityWarOn() {
  return !!(callByName('InvestProxy', 'getInvestInfoVO') as { isActOpen(): boolean } | null | undefined)?.isActOpen();
}

interface GodBuyRef {
  refId: number;
  level: number;
  openDay: number;
  preBuy: number;
}

function canBuyGod({ refId }: FunctionOpenRef) {
  const row = callByName('TempleRefMgr', 'getBuyRefByFnId', refId) as GodBuyRef | null | undefined;
  if (!row || row.level > GlobalData.player.level || row.openDay > TimerUtils.distanceOpenServiceDay()) return false;
  const hasBought = (id: number) => (callByName('TempleProxy', 'hasBuy', id) as boolean | undefined) ?? true;
  return !hasBought(row.refId) && (!row.preBuy || hasBought(row.preBuy));
}

function hasOpenChild({ refId }: FunctionOpenRef) {
  return !!callByName('FuncOpenProxy', 'getOpenSubFnIds', refId)?.length;
}

/** Adding the game to the desktop is for one system only. */
function hasHostReward() {
  const taken = callByName('WxFunctionProxy', 'rewardIds');
  const { subscribe, addDesktop, addApplets } = WxRewardType;
  const kinds =
    Global.platformName === PlatformType.ANDROID ? [subscribe, addDesktop, addApplets] : [subscribe, addApplets];
  return !!taken && kinds.some((kind) => !taken.includes(kind));
}
