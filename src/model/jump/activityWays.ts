/** Where jumps lead that come and go: tasks and welfare, timed activities, draws and offers. */
import { CyclicityType } from '../../core/defs/CyclicityType';
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { elimitBuyGift } from '../../core/defs/elimitBuyGift';
import { eShopId } from '../../core/defs/eShopId';
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { TaskTabType } from '../../core/defs/TaskTabType';
import { WishType } from '../../core/defs/WishType';
import { Lang } from '../../core/text/Lang';
import { AppFacade } from '../../framework/AppFacade';
import { callByName } from '../../framework/callByName';
import { host } from '../../framework/host';
import { TabArgs } from '../../mg/view/common/TabArgs';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { CmdEnumActivityType as Activity } from '../../runtime/net/protocol/enums';
import { type HubPage, rankHubTab } from '../rankActivity/rankHubPages';
import { openConsumeRank, openServersRank } from './rankSteps';
import { proxyOf } from './steps';
import {
  during,
  fromSource,
  isRunning,
  type Jump,
  open,
  push,
  recorded,
  run,
  same,
  shop,
  tell,
  through,
  type Way,
  type Ways,
  when,
  withExtra,
} from './ways';

/** An activity as its feature keeps it. */
interface Running {
  activityId: string;
}

const firstOf = (proxy: string) => () => callByName(proxy, 'findFirstOpenActivity') as Running | null | undefined;
const rechargePage = (data: eFnId) => open('RechargeDiamondView', () => TabArgs.create({ data }));

/** The screen of the running activity that the jump's function means; without one nothing opens. */
const openRunning = (proxy: string, screen: string, args = (activityId: string): unknown => activityId): Way =>
  recorded(
    [screen],
    run(({ fnId }) => {
      const activity = callByName(proxy, 'getAcviyityVo', fnId) as Running | null | undefined;
      if (activity) ViewMgr.it.pushByName(screen, args(activity.activityId));
    }),
  );

/** Offers of the first kind have a page of their own in the recharge hub; the others have these dialogs. */
const oneYuanOffer: Way = ({ fnId }) => {
  const offer = callByName('DyOneYuanBuyProxy', 'getActivityDyOneYuanBuyVO', fnId);
  if (!offer || offer.config?.index === elimitBuyGift.BuyGift1) return true;
  ViewMgr.it.pushByName('DyOneYuanBuyNewDialog', offer.activityId);
};

const limitBuyOffer =
  (page = 0): Way =>
  ({ fnId }) => {
    const offer = callByName('DyLimitBuyGiftProxy', 'getActivityDyDyLimitBuyGiftVO', fnId);
    if (!offer || offer.refConfig?.index === elimitBuyGift.BuyGift1) return true;
    ViewMgr.it.pushByName('DyLimitBuyGiftNewDialog', [offer.activityId, page]);
  };

const easyPass = (page: number) =>
  when(
    () => proxyOf<{ info: unknown }>('EasyPassProxy')?.info,
    open('EasyPassView', ({ source }) => [page, source]),
  );

const rankTab = (page: HubPage) => () => TabArgs.create({ tabIndex: rankHubTab(page) });

const observatory = ({ fnId }: Jump) =>
  callByName('ObservatoryProxy', 'getActivityVO', fnId) as Running | null | undefined;
const anyObservatory = () => callByName('DynamicActivityProxy', 'getActivityVO', Activity.observatory);
const selectShop = ({ fnId }: Jump) =>
  callByName('SelectShopNewProxy', 'getActivityVO', fnId) as Running | null | undefined;

/** The flop's own screen opens the other once it is ready. */
const flopPage = (page: string): Way => {
  const way = recorded(
    ['FlopMainView', page],
    push('FlopMainView', () => [() => ViewMgr.it.pushByName(page)]),
  );
  return (jump) => !isRunning(Activity.Flop) || way(jump);
};

const invite: Way = (jump) => {
  if (callByName('WxShareProxy', 'showNativeInvite') || Global.isLocal) return open('NativeFriendInviteView')(jump);
  return (host.isMiniGame ? open('WxFriendInviteView') : tell(() => Lang.p4))(jump);
};

/** A small menu of what belongs to the function, beside the tap. */
const subFunctions = run(({ fnId, click }) => {
  const { x, y } = click?.global ?? { x: 0, y: 0 };
  AppFacade.it.sendNotification(NotifyName.MainCityFunctionBtns, [fnId, x, y]);
});

export const activityWays: Ways = {
  // ---- tasks and welfare
  [eGetWay.ACHIEVEMENT_TASK_VIEW]: open('TaskView', () => [TaskTabType.ACHIEVEMENT]),
  [eGetWay.Daily_Task]: open('TaskView', () => [TaskTabType.DAILY]),
  [eGetWay.Welfare]: open('WelfareDialog'),
  [eGetWay.Yue_Qian_Dao]: open('WelfareDialog', () => [eFnId.monthSignIn]),
  [eGetWay.DynamicTreasure]: during(
    Activity.Treasure,
    push('WelfareDialog', () => [eFnId.DynamicTreasure]),
  ),
  [eGetWay.Cheng_Zhang_Ji_Jing]: open('GrowFundView', withExtra),
  [eGetWay.SEVEN_DAY_ACTIVITY]: during(Activity.SevenDayActivity, push('SevenDayActivityView', fromSource)),
  [eGetWay.SEVEN_DAY_SIGN]: open('SevenDaySignView', fromSource),
  [eGetWay.Easy_Pass]: easyPass(0),
  [eGetWay.Easy_Pass_Exchange]: easyPass(2),
  [eGetWay.RECHARGE_EGG]: during(Activity.rechargeEgg, open('WelfareRechargeEggView')),
  [eGetWay.INTERACT_TARGET]: open('InteractTargetView'),
  [eGetWay.WxDayShare]: open('WxShareView'),
  ...same([eGetWay.WxFriendShare, eGetWay.NativeFriendShare], invite),
  [eGetWay.WxSubscribe]: open('WxSubView'),
  [eGetWay.rewardRecovery]: open('RewardRecoveryDialog'),
  [eGetWay.Onlinerewards]: open('Onlinerewards', withExtra),
  [eGetWay.SendWanChong]: open('SendWanChongView', withExtra),
  [eGetWay.EenterGame]: open('EnterGameDialog'),

  // ---- timed activities
  [eGetWay.LIMIT_TIME_ACTIVTY]: open('DyLimitTimeActivityDialog', fromSource),
  [eGetWay.DyFirstRecharge]: when(firstOf('DyFirstChargeProxy'), open('DyFirstChargeDialog', fromSource)),
  [eGetWay.DyRechargeActivity]: rechargePage(eFnId.dyRechargeActivity),
  [eGetWay.DyOneYuanBuy]: when(firstOf('DyOneYuanBuyProxy'), rechargePage(eFnId.dyOneYuanBuy)),
  ...same(through(eGetWay.DyOneYuanBuy436, eGetWay.DyOneYuanBuy438), oneYuanOffer),
  ...same([eGetWay.DyOneYuanBuy477, eGetWay.DyOneYuanBuy478], oneYuanOffer),
  [eGetWay.DyLimitBuy]: when(firstOf('DyLimitBuyGiftProxy'), rechargePage(eFnId.dyLimitBuyGift)),
  ...same(through(eGetWay.DyLimitBuy439, eGetWay.DyLimitBuy444), limitBuyOffer()),
  ...same([...through(eGetWay.DyLimitBuy445, eGetWay.DyLimitBuy448), eGetWay.DyLimitBuy473], limitBuyOffer(1)),
  [eGetWay.COLOURED_GLAZE]: push('DyRankActivityNewView', rankTab('DreamMainView')),
  [eGetWay.BigFour2]: open('DyRankActivityNewView', rankTab('BigFourMain')),
  [eGetWay.KF_CHALLENGE_RANK]: open('DyRankActivityNewView', rankTab('DyRankActivityView2')),
  [eGetWay.DyRankActivity]: when(
    () => callByName('DyRankActivityProxy', 'hasDyRankActivity'),
    open('DyRankActivityNewView', rankTab('DyRankActivityView2')),
  ),
  [eGetWay.RANK_ACTIVITY_GIFT]: (jump) =>
    !!callByName('DyRankActivityProxy', 'jumpLastRankActivityShop', jump.click) ||
    shop(eShopId.DiamondShopSecondPage, ({ source }) => source)(jump),
  [eGetWay.LIMIT_CARAVAN]: open('LimitCaravanView'),
  [eGetWay.CYCLICITY_ACTIVITY]: during(Activity.CyclicityActivity, open('CyclicityMainView', cyclicPage)),
  [eGetWay.DyCumulativeCharge]: during(Activity.DyCumulativeCharge, open('DyCumulativeChargeView')),
  [eGetWay.LimitBene]: open('LimitBeneView'),
  [eGetWay.LimitLottery]: open('LimitLotteryTreeView'),
  [eGetWay.LimitLotteryRing]: open('LimitLotteryActivityTaskDialog'),
  [eGetWay.StochasticRecharge]: during(Activity.StochasticRechargeActivity, open('StochasticRechargeMain')),
  ...same(
    [eGetWay.Observatory1, ...through(eGetWay.Observatory2, eGetWay.Observatory12)],
    when(
      observatory,
      open('ObservatoryMain', (jump) => observatory(jump)?.activityId),
    ),
  ),
  [eGetWay.ObservatoryGift]: during(
    Activity.observatory,
    open('ObservatoryShop', () => anyObservatory()?.activityId),
  ),
  ...same(
    [eGetWay.NormalClothing, ...through(eGetWay.CurrentClothing1, eGetWay.CurrentClothing8)],
    during(Activity.normalClothing, open('NormalClothingMainView')),
  ),
  [eGetWay.ZhouTian]: openRunning('ZhouTianProxy', 'ZhouTianMainView'),

  // ---- ranked and collection events
  ...same(
    [
      eGetWay.LIMIT_TIME_CONSUME_1,
      eGetWay.LIMIT_TIME_CONSUME_2,
      eGetWay.LIMIT_TIME_CONSUME_3,
      eGetWay.LIMIT_TIME_CONSUME_4,
    ],
    openConsumeRank,
  ),
  [eGetWay.KfLimitRank2]: openServersRank(1),
  [eGetWay.kfLimitQingBao]: openServersRank(2),
  [eGetWay.kfLimitShihui]: openServersRank(3),
  [eGetWay.kfLimitHeSuan]: openServersRank(4),
  [eGetWay.limitTimeConsume5]: openServersRank(5),
  [eGetWay.DiamondConsume]: during(Activity.DiamondConsume, open('DiamondConsumeMain')),
  [eGetWay.ForwardRank]: during(Activity.ForwardRank, open('ActivityRankMain')),
  [eGetWay.CollectWord]: (jump) => !isRunning(Activity.CollectWord) || open('CollectWordMain')(jump),

  // ---- draws
  [eGetWay.DIAMOND_WISH]: run(({ click }) => callByName('WishTreeUtils', 'jumpToWish', WishType.DIAMAND, click)),
  [eGetWay.SILVER_WISH]: run(({ click }) => callByName('WishTreeUtils', 'jumpToWish', WishType.SILVER, click)),
  [eGetWay.PUCKY]: during(Activity.Pucky, open('PuckyView')),
  [eGetWay.GLAZED_PAGODA]: during(Activity.GlazedPagoda, open('GlazedPagodaView')),
  [eGetWay.FLOP]: during(Activity.Flop, open('FlopMainView')),
  [eGetWay.FLOP_TASK]: flopPage('FlopTaskView'),
  [eGetWay.FLOP_GIFT]: flopPage('FlopGiftView'),
  ...same([eGetWay.LuckyTurn, eGetWay.LuckyTurn476], openRunning('LuckyTurnProxy', 'LuckyTurnMain')),
  [eGetWay.EggMachine]: open('EggMachineView', withExtra),
  [eGetWay.HouseTurntable]: open('HouseTurntableDialog', withExtra),
  [eGetWay.LuckyDraw]: openRunning('LuckyDrawProxy', 'LuckyDrawMainView'),
  [eGetWay.SkyGift]: openRunning('SkyGiftProxy', 'SkyGiftMainView', (activityId) => [activityId, 1]),

  // ---- offers
  [eGetWay.Monthly_Card]: open('MonthCardDialog', ({ source }) => (Array.isArray(source) && Number(source[1])) || 0),
  [eGetWay.ZERO_MONEY_SHOPPING]: open('ZeroMoneyShoppingDialog', fromSource),
  ...same(
    [eGetWay.SelectShop, eGetWay.SelectShop459, eGetWay.SelectShop460, eGetWay.SelectShop474, eGetWay.SelectShop475],
    (jump) => (selectShop(jump) ? open('SelectShopView', selectShop)(jump) : undefined),
  ),
  ...same([eGetWay.DirectBuy, eGetWay.DirectBuy1], open('DirectBuyView', withExtra)),
  ...same(through(eGetWay.GodBuy1, eGetWay.GodBuy3), push('GodBuyMain')),
  [eGetWay.PayPuzzle]: during(Activity.PayPuzzle, open('PayPuzzleMain')),
  [eGetWay.StartScratchRechargeGift]: open('StartScratchDialog', withExtra),
  ...same(
    [
      eGetWay.BigGift,
      ...through(eGetWay.BigGift1, eGetWay.BigGift3),
      ...through(eGetWay.BigGift449, eGetWay.BigGift458),
    ],
    open('BigGiftView', ({ fnId }) => fnId),
  ),
  [eGetWay.LimitGift1]: open('LimitGiftDialog1'),
  [eGetWay.Destiny]: open('DestinyMainView'),
  [eGetWay.DestinyPrivige]: open('DestinyMainView', () => [eFnId.DestinyPrivige]),
  [eGetWay.DestinyShow]: open('DestinyMainView', () => [eFnId.DestinyShow]),
  [eGetWay.DestinyStore]: open('DestinyMainView', () => [eFnId.DestinyStore]),
  [eGetWay.DestinyCome]: open('DestinyMainView', () => [eFnId.DestinyCome]),
  [eGetWay.HouseElite]: open('HouseEliteMainView'),
  [eGetWay.Privilege]: open('PrivilegeView'),
  [eGetWay.DisBlessings]: open('DisBlessingsDialog'),
  [eGetWay.ExpertPurchase]: open('ExpertPurchaseMain'),
  [eGetWay.OneYuan]: openRunning('OneYuanProxy', 'OneYuanMainView'),
  [eGetWay.OneYuanNoble]: openRunning('OneYuanNobleProxy', 'OneYuanNobleMainView'),
  [eGetWay.OneYuanDisappear]: openRunning('OneYuanDisappearProxy', 'OneYuanDisappearMainView'),
  [eGetWay.TreasureInfo]: openRunning('TreasureInfoProxy', 'TreasureMainView'),
  [eGetWay.Shzf]: openRunning('ShzfProxy', 'ShzfMainView'),
  ...same([eGetWay.SuperOneyuan, eGetWay.WeekendFrenzy], subFunctions),

  // ---- nowhere yet
  ...same(
    [eGetWay.Mo_Pai, eGetWay.Decompose, eGetWay.Synthesis, eGetWay.Huo_Dong_Tou_Fang],
    tell(() => Lang.p4),
  ),
  ...same(
    [
      eGetWay.WISH_CARD_SHOP,
      eGetWay.Li_Wu_Shu_Di,
      eGetWay.GUILD_INS,
      eGetWay.KfLimitRank1,
      eGetWay.BuildingStarPearOrchard,
    ],
    () => true,
  ),
};

/** From elsewhere than the city it opens on the summons, while those run. */
function cyclicPage({ source }: Jump) {
  const hasSummons = callByName('CyclicityActivityProxy', 'isOpen', CyclicityType.summon);
  return source !== 'MainCityView' && hasSummons ? TabArgs.create({ data: CyclicityType.summon }) : undefined;
}
