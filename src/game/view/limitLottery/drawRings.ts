/** Drawing in the limited lottery: what it costs her now, and the question before that is spent. */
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

/** Returns true until the event ends: on its last day, pearls can be exchanged, but nobody can draw any more. */
export const canDraw = () => !!state().getDynamicVO()?.isUse;

/** Ten at once are never free. */
export const isFree = (times: DynamicLotteryTimes) =>
  times === ONE_TIMES && canDraw() && state().getDailyFreeTimes() < FREE;

/** One or two stacks: the price for what her rings don't cover, and the rings. */
export function getCost(times: DynamicLotteryTimes): ItemVO[] {
  const settings = state().getLimitLotteryConfigRef();
  if (!settings) return [];
  const stacks = ringPrice(times, ItemProxy.re.getCount(settings.lotteryItem), settings);
  return stacks.map(([refId, count]) => new ItemVO(refId, count));
}

/** `throwRings` runs before the request goes out, and may keep it for a moment. */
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
