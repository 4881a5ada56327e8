/**
 * Functions for links to tasks, rewards and offers, and to screens that several timed activities share. A link to a
 * single timed activity is in the `…Entry.ts` file of that activity.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { TaskTabType } from '../../core/defs/TaskTabType';
import { WishType } from '../../core/defs/WishType';
import { Lang } from '../../core/text/Lang';
import { AppFacade } from '../../framework/AppFacade';
import { TabArgs } from '../../mg/view/common/TabArgs';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { DyFirstChargeProxy } from '../firstCharge/DyFirstChargeProxy';
import { rankHubTab } from '../rankActivity/rankHubPages';
import { WishTreeUtils } from '../wishTree/WishTreeUtils';
import { WxShareProxy } from '../wxShare/WxShareProxy';
import {
  fromSource,
  open,
  push,
  rankHub,
  rechargePage,
  run,
  same,
  tell,
  through,
  type Way,
  type Ways,
  when,
  withExtra,
} from './ways';

/** Opens the screen for inviting friends. The platform decides which screen that is. */
const invite: Way = (jump) => {
  // `open` only builds a function, so it is called at once with the same `jump`, which also lets
  // the tap be logged. This check comes first: in a local run, or when the native invitation is
  // enabled, the host is never asked what it can do.
  if (WxShareProxy.re.showNativeInvite || Global.isLocal) return open('NativeFriendInviteView')(jump);
  // The host is asked on each tap, not when the module loads. If it can't show its invitation
  // screen, the player only sees the message `Lang.p4`. The link still returns true then, because
  // `tell` is built on `run`, so a caller can't tell from the result that no screen opened.
  return (SdkPlatform.hostCan('enterInvite') ? open('WxFriendInviteView') : tell(() => Lang.p4))(jump);
};

/** Opens a small menu next to the tap, with the features that belong to the tapped button. */
const subFunctions = run(({ fnId, click }) => {
  // A link can be opened without a tap, with `click` null or missing. The position then falls back
  // to 0, 0, so the notification still carries two numbers.
  const { x, y } = click?.global ?? { x: 0, y: 0 };
  // Two links share this function and the link's `id` isn't sent, so `fnId` is the only value here
  // that can tell them apart. The receiver gets a plain array, so the order feature, x, y matters.
  AppFacade.it.sendNotification(NotifyName.MainCityFunctionBtns, [fnId, x, y]);
});

/**
 * The table is built once, but argument functions such as `() => Lang.p4` run on each tap and read
 * the values of that moment. If an ID occurs twice, the later entry wins, also across the spread
 * groups. `through` includes both ends and counts up by one, so the `GodBuy` IDs must stay
 * consecutive. `source` has a different form for some links: for the monthly card, `['x', 3]`
 * gives 3, while a plain string gives 0; `Privilege` accepts only a number. Entries with `() =>
 * true` do nothing, yet report success.
 */
export const activityWays: Ways = {
  // ---- tasks and rewards
  [eGetWay.ACHIEVEMENT_TASK_VIEW]: open('TaskView', () => [TaskTabType.ACHIEVEMENT]),
  [eGetWay.Daily_Task]: open('TaskView', () => [TaskTabType.DAILY]),
  [eGetWay.Welfare]: open('WelfareDialog'),
  [eGetWay.Yue_Qian_Dao]: open('WelfareDialog', () => [eFnId.monthSignIn]),
  [eGetWay.SEVEN_DAY_SIGN]: open('SevenDaySignView'),
  [eGetWay.INTERACT_TARGET]: open('InteractTargetView'),
  [eGetWay.WxDayShare]: open('WxShareView'),
  ...same([eGetWay.WxFriendShare, eGetWay.NativeFriendShare], invite),
  [eGetWay.WxSubscribe]: open('WxSubView'),
  [eGetWay.rewardRecovery]: open('RewardRecoveryDialog'),
  [eGetWay.Onlinerewards]: open('Onlinerewards', withExtra),
  [eGetWay.SendWanChong]: open('SendWanChongView', withExtra),
  [eGetWay.EenterGame]: open('EnterGameDialog'),

  // ---- screens that several activities share
  [eGetWay.DyFirstRecharge]: when(
    () => DyFirstChargeProxy.re.findFirstOpenActivity(),
    open('DyFirstChargeDialog', fromSource),
  ),
  [eGetWay.DyRechargeActivity]: rechargePage(eFnId.dyRechargeActivity),
  [eGetWay.COLOURED_GLAZE]: push('DyRankActivityNewView', () =>
    TabArgs.create({ tabIndex: rankHubTab('DreamMainView') }),
  ),
  [eGetWay.BigFour2]: rankHub('BigFourMain'),

  // ---- wish tree
  [eGetWay.DIAMOND_WISH]: run(({ click }) => WishTreeUtils.jumpToWish(WishType.DIAMAND, click)),
  [eGetWay.SILVER_WISH]: run(({ click }) => WishTreeUtils.jumpToWish(WishType.SILVER, click)),

  // ---- offers
  [eGetWay.Monthly_Card]: open('MonthCardDialog', ({ source }) => (Array.isArray(source) && Number(source[1])) || 0),
  [eGetWay.ZERO_MONEY_SHOPPING]: open('ZeroMoneyShoppingDialog'),
  ...same(through(eGetWay.GodBuy1, eGetWay.GodBuy3), push('GodBuyMain')),
  [eGetWay.StartScratchRechargeGift]: open('StartScratchDialog', withExtra),
  [eGetWay.LimitGift1]: open('LimitGiftDialog1'),
  [eGetWay.Destiny]: open('DestinyMainView'),
  [eGetWay.DestinyPrivige]: open('DestinyMainView', () => [eFnId.DestinyPrivige]),
  [eGetWay.DestinyShow]: open('DestinyMainView', () => [eFnId.DestinyShow]),
  [eGetWay.DestinyStore]: open('DestinyMainView', () => [eFnId.DestinyStore]),
  [eGetWay.DestinyCome]: open('DestinyMainView', () => [eFnId.DestinyCome]),
  [eGetWay.Privilege]: open('PrivilegeView', ({ source }) => (typeof source === 'number' ? source : 0)),
  [eGetWay.DisBlessings]: open('DisBlessingsDialog'),
  [eGetWay.ExpertPurchase]: open('ExpertPurchaseMain'),
  ...same([eGetWay.SuperOneyuan, eGetWay.WeekendFrenzy], subFunctions),

  // ---- links that open nothing yet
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
