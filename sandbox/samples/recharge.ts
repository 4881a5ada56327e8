/**
 * Sample data with which `npm run shot` draws the tabs of the top-up screen (充值), where players buy diamonds, packs and
 * cards with real money.
 */
import { eFnId } from '../../src/core/defs/eFnId';
import { eMonthCardType } from '../../src/core/defs/eMonthCardType';
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { ActivityProxy } from '../../src/model/activity/ActivityProxy';
import { DyRechargeActivityProxy } from '../../src/model/rechargeActivity/DyRechargeActivityProxy';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // These pages are shown inside a larger screen, so they have no close button.
  DyRechargeActivityDailyView: { stays: true },
  DyRechargeActivitySignInView: { stays: true },
};

export const PayTipsDialog = () => ['', () => {}];

export const FakePayView = () => 6;

const tab = (data: eFnId) => () => TabArgs.create({ data });

export const RechargeDiamondView = tab(eFnId.diamondsRecharge);
export const RechargeDiamondView$jade = tab(eFnId.SoulJadeRecharge);
export const RechargeDiamondView$packs = tab(eFnId.dyOneYuanBuy);
export const RechargeDiamondView$gifts = tab(eFnId.dyLimitBuyGift);
export const RechargeDiamondView$rewards = tab(eFnId.dyRechargeActivity);

const rewardsPage = (type: CmdEnumActivityType) => () => [
  DyRechargeActivityProxy.re.getActivitySorted().find((state) => state.activityType === type),
];
export const DyRechargeActivityDailyView = rewardsPage(CmdEnumActivityType.DailyRecharge);
export const DyRechargeActivitySignInView = rewardsPage(CmdEnumActivityType.SignInRecharge);

export const RechargeCardView = tab(eFnId.LifelongPrivilege);
export const RechargeCardView$owned = () => {
  const card = ActivityProxy.re.getMonthCard(eMonthCardType.lifePrivilege);
  if (card) card.days = -1;
};
