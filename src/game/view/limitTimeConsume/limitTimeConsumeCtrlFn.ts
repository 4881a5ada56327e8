/**
 * Badges of single-server item contests (烟花盛会), where players score by using special items. Shown on four buttons of
 * the city screen, and on buttons in the contests.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { Node } from '../../../engine';
import type { CmdRedPointVO } from '../../../gen/proto/redPoint_pb';
import type { LimitRankShopRef, LimitRankTierRef } from '../../../model/consumeRank/consumeRankTables';
import { LimitTimeConsumeProxy } from '../../../model/consumeRank/LimitTimeConsumeProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { type Follows, serverBadge } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdRedPointType } from '../../../runtime/net/protocol/enums';

/** Numbers of the buttons for item contests on the city screen. */
const ICONS = [1, 2, 3, 4];
type Button = Node | null;

const pathOf = (icon: number) =>
  RPPathMgr.p2(RPPathMgr.fnId(eFnId.limitTimeConsume), RPPathMgr.fnId(eFnId.limitTimeConsume1 + icon - 1));

/** Shows or hides the badge of a button, if a button is given. Always returns `isOn`. */
function showDot(button: Button, isOn: boolean) {
  const dot = button?.getChildByName('imgRedPoint');
  if (dot) dot.visible = isOn;
  return isOn;
}

class LimitTimeConsumeCtrlFn extends RPBaseCtrl {
  override readonly follows: Follows<LimitTimeConsumeCtrlFn> = {
    setFromServer: [serverBadge(CmdRedPointType.LimitRankRed)],
    checkLimitTimeConsumeState: [
      'LimitRankActivityInfo',
      'LimitRankActivityBuy',
      'LimitRankActivityExchange',
      'LimitRankActivityReward',
      'LimitRankActivityRankInfo',
    ],
  };
  /** Badges that the server has switched on or off. Each key is the number of a button on the city screen. */
  private readonly flags = new Map<string, boolean>();

  setFromServer({ extInfo }: Pick<CmdRedPointVO, 'extInfo'>) {
    for (const { id, show } of extInfo) {
      this.flags.set(id, show);
      if (ICONS.includes(Number(id))) this.toggle(show, pathOf(Number(id)));
    }
  }

  checkLimitTimeConsumeState() {
    for (const icon of ICONS) this.toggle(this.flags.get(String(icon)) ?? false, pathOf(icon));
  }

  // ---- badges for a reward to claim

  checkLimitTimeConsumeReward(button: Button, activityId: string) {
    if (!LimitTimeConsumeProxy.re.getInfo(activityId)) return false;
    return showDot(button, this.checkLimitTimeConsumeRewardItems(activityId));
  }

  checkLimitTimeConsumeRewardItems(activityId: string) {
    const rows = LimitTimeConsumeProxy.re.getRankRefs(activityId);
    return rows.some((row) => this.checkLimitTimeConsumeRewardItem(null, activityId, row));
  }

  checkLimitTimeConsumeRewardItem(button: Button, activityId: string, { minRank, maxRank }: LimitRankTierRef) {
    const { re } = LimitTimeConsumeProxy;
    const activity = re.getInfo(activityId);
    if (!activity) return false;
    const place = re.getMyRank(activityId)?.myRank ?? 0;
    const isIn = minRank <= place && place <= maxRank;
    const isOver = TimerUtils.serverTime >= activity.endTime;
    return showDot(button, isIn && isOver && !re.getMyRankExtraInfo(activityId).alreadyReceived);
  }

  // ---- badges for items sold for coins

  /**
   * Returns true if the player can still buy the activity's first item that has a price in coins. Also shows or hides
   * the badge of `button`, if a button is given.
   */
  checkLimitTimeConsumeCoinConsume(button: Button, activityId: string) {
    const { re } = LimitTimeConsumeProxy;
    if (!re.getInfo(activityId)) return false;
    const row = re.getShopRefs(activityId).find(isForCoins);
    return showDot(button, !!row && this.isLeft(activityId, row));
  }

  checkLimitTimeConsumeCoinConsumeItems(activityId: string) {
    const rows = LimitTimeConsumeProxy.re.getShopRefs(activityId);
    return rows.some((row) => this.checkLimitTimeConsumeCoinConsumeItem(null, activityId, row));
  }

  checkLimitTimeConsumeCoinConsumeItem(button: Button, activityId: string, row: LimitRankShopRef) {
    if (!LimitTimeConsumeProxy.re.getInfo(activityId)) return false;
    return showDot(button, isForCoins(row) && this.isLeft(activityId, row));
  }

  private isLeft(activityId: string, { refId, amount }: LimitRankShopRef) {
    const { re } = LimitTimeConsumeProxy;
    const isGoing = TimerUtils.serverTime < (re.getInfo(activityId)?.endTime ?? 0);
    return isGoing && amount > (re.getShopInfo(activityId, refId)?.buyCount ?? 0);
  }

  /** Sets the badge of the contest's button on the city screen. */
  checkTotal(activityId: string) {
    const icon = LimitTimeConsumeProxy.re.getTypeRef(activityId)?.refId ?? 0;
    if (!ICONS.includes(icon)) return;
    const isOn =
      this.checkLimitTimeConsumeCoinConsumeItems(activityId) || this.checkLimitTimeConsumeRewardItems(activityId);
    this.toggle(isOn, pathOf(icon));
  }
}

const isForCoins = ({ price }: LimitRankShopRef) => ItemUtils.design2itemList(price)[0]?.itemRefId === eItem.DOLLAR;

export const limitTimeConsumeCtrlFn = new LimitTimeConsumeCtrlFn();
