/**
 * Functions for throwing rings into the magpie tree (鹊桥许愿) to draw prizes: free draws, prices, and the request to the
 * server.
 */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import type { PointerEvent } from '../../../engine';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { LimitLotteryProxy } from '../../../model/limitLottery/LimitLotteryProxy';
import { FREE, ringPrice } from '../../../model/limitLottery/ringPrice';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { DynamicLotteryTimes } from '../../../runtime/net/protocol/enums';

const { ONE_TIMES } = DynamicLotteryTimes;
const state = () => LimitLotteryProxy.re.getLimitLotteryVO();

/**
 * Returns true while players can use rings to draw prizes. On the activity's last day, they can only exchange the
 * pearls that they have won.
 */
export const canDraw = () => !!state().getDynamicVO()?.isUse;

/** Returns true if the draw is free. Ten draws at once are never free. */
export const isFree = (times: DynamicLotteryTimes) =>
  times === ONE_TIMES && canDraw() && state().getDailyFreeTimes() < FREE;

/** Returns the price of a draw: rings, and diamonds for each ring that the player lacks. */
export function getCost(times: DynamicLotteryTimes): ItemVO[] {
  const settings = state().getLimitLotteryConfigRef();
  if (!settings) return [];
  const stacks = ringPrice(times, ItemProxy.re.getCount(settings.lotteryItem), settings);
  return stacks.map(([refId, count]) => new ItemVO(refId, count));
}

/**
 * Draws prizes after the player has accepted the price. `throwRings` can show an animation first, and has to call
 * `then` when it ends.
 */
export function drawRings(times: DynamicLotteryTimes, event: PointerEvent, throwRings = (then: () => void) => then()) {
  const activity = state().getDynamicVO();
  if (!activity?.isUse) return UIHelper.showTips(Lang.p510);
  const send = () =>
    throwRings(() => {
      BeMgr.it.bindCode(event.target, CmdCode.LimitLottery);
      void LimitLotteryProxy.re.sendLimitLottery(activity.activityId, times);
    });
  if (isFree(times)) return send();
  const costs = getCost(times);
  const pay = () => ItemUtils.checkAndShowConsumeEnoughWithLog(costs, event) && send();
  if (costs.length > 1) {
    ViewMgr.it.pushFrom(event.target, 'WishTreeTenAlertDialog', [costs, pay]);
    return;
  }
  const [cost] = costs;
  if (!cost) return;
  const question = StringUtil.format(Lang.xf66, times === ONE_TIMES ? Lang.p99 : Lang.p108);
  BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(event.target));
  UIHelper.showConfirmView(`${Lang.p117}${cost.count}${cost.itemName}${question}`, pay, null, NotifyName.DIAMOND_BUY, [
    Lang.p117,
    cost.getItemIcon(),
    `${cost.count}${question}`,
  ]);
}
