/** Tab page of the token contest, with a pack that gets cheaper the more often the player buys it. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import type { Reactions } from '../../../../framework/Mediator';
import { ForwardStepItemUI } from '../../../../gen/ui/ui/activityRank/item/ForwardStepItemUI';
import { ForwardPackSubUI } from '../../../../gen/ui/ui/activityRank/sub/ForwardPackSubUI';
import { ActivityRankProxy } from '../../../../model/forwardRank/ActivityRankProxy';
import type { ForwardBenefitRef } from '../../../../model/forwardRank/forwardRankTables';
import { GlobalData } from '../../../../model/player/GlobalData';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { ForwardSub } from './ForwardSub';

/** Length of each discount's section in the progress bar. The whole bar has the length 1. */
const PART = 0.25;

class ForwardStepItem extends ForwardStepItemUI {
  override $varName = 'ForwardStepItem';

  setData({ ratio }: ForwardBenefitRef) {
    this.lbRatio.text = ratio + Lang.p662;
  }
}

export class SubDiscount extends ForwardSub<ForwardPackSubUI> {
  static override readonly NAME = 'SubDiscount';
  override readonly layout = ForwardPackSubUI;

  /**
   * Counts the purchases of one step. A step without a record counts as 0.
   */
  private boughtOf({ refId }: ForwardBenefitRef) {
    return ActivityRankProxy.re.getbenefitBuyInfo(refId)?.buyCount ?? 0;
  }

  protected draw() {
    const { re } = ActivityRankProxy;
    const { sale, listSteps, lblVip, lblTotal, html, imgProg, boxSteps } = this.view;
    const steps = re.getBenefitRef();
    // The current step is the first that isn't sold out. With limits 2 and 3 and purchases 2 and
    // 0, this is the second step. If all are sold out, the last one stays on view, and its entry
    // shows it as sold out.
    const step = steps.find((row) => this.boughtOf(row) < row.buyLimit) ?? steps.at(-1);
    // Without any steps, `step` is undefined. The pack and the steps are then hidden, and the code
    // below, which needs at least one step, is skipped.
    sale.visible = boxSteps.visible = !!step;
    if (!step) return;
    const bought = this.boughtOf(step);
    const { ratio } = step;
    // Passes the step's own ratio, so the entry shows the same discount as the list of steps
    // instead of calculating one from the prices.
    sale.setData({ row: step, bought, ratio, send: (refId) => re.sendForwardRankBenefitBuy(refId) });
    GameUtil.setList(listSteps, steps, ForwardStepItem);
    imgProg.value = progressOf(steps, re.getbenefitBuyCount());
    // Finds the first step that needs a higher VIP level than the player has, or takes the last
    // step if there is none. This is the next higher level only if the table is sorted by VIP
    // level.
    const { vipLevel } = steps.find((row) => row.vipLevel > GlobalData.player.vipLevel) ?? steps[steps.length - 1];
    // Adds up the purchases possible at that level. With VIP levels 0, 2, 4 and limits 1, 2, 3, a
    // player at level 1 sees level 2 and 1 + 2 = 3 purchases.
    const open = steps.filter((row) => row.vipLevel <= vipLevel).reduce((sum, row) => sum + row.buyLimit, 0);
    lblVip.text = `${StringUtil.format(Lang.w22, vipLevel)}${open}次`;
    lblTotal.text = `当前已购:${re.getbenefitBuyCount()}`;
    ToolHtmlText.setHtml(html, StringUtil.format(Lang.w17, ratio + Lang.p662, step.buyLimit - bought + Lang.Lang.j5));
  }

  protected override readonly reactions: Reactions = { [CmdCode.ForwardRankBenefitBuy]: () => this.redraw() };
}

/**
 * Returns how much of the progress bar for purchases is filled, from 0 to 1. Each discount has a section of the same
 * length.
 */
function progressOf(steps: readonly ForwardBenefitRef[], bought: number) {
  // Sum of the limits of the steps already passed, so `bought - before` is what is left for the
  // current step.
  let before = 0;
  let progress = 0;
  for (const { buyLimit } of steps) {
    // The inner `Math.max` keeps later steps at 0, and `Math.min` stops a step at its full
    // section. With limits 2 and 4 and 3 purchases, the first step adds 0.25 and the second 1/4 of
    // 0.25, which makes 0.3125.
    progress += Math.min(1, Math.max(0, bought - before) / buyLimit) * PART;
    before += buyLimit;
  }
  // More than four full sections would add up to more than 1.
  return Math.min(1, progress);
}
