/** Dialog that shows which rewards are under the cards of the card flip (妙手翻牌), stage by stage. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent } from '../../../engine';
import { FlopPreRewardDialogUI } from '../../../gen/ui/ui/flop/FlopPreRewardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { FlopProxy } from '../../../model/flop/FlopProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { listGoods } from '../item/item/listGoods';

/**
 * Pages through the reward table stage by stage, starting at the stage the player has reached.
 * Opening and both arrows go through `show`, which stores the page and redraws all of it. `show`
 * doesn't check its argument: the hidden arrows on the first and last page keep the number in
 * range. The activity passed as argument provides just the description.
 */
declare global {
  interface ScreenArgs {
    FlopPreRewardDialog: DynamicActivityVO | null;
  }
}

export class FlopPreRewardDialog extends BaseMediator<FlopPreRewardDialogUI> {
  static override readonly NAME = 'FlopPreRewardDialog';
  override readonly layout = FlopPreRewardDialogUI;

  /**
   * The stage on display, which can differ from the player's own stage in `FlopProxy`.
   */
  private stageId = 1;

  override onInitUI() {
    const { lbDesc, btnLeft, btnRight } = this.view;
    lbDesc.text = this.getArgs<'FlopPreRewardDialog'>()?.description ?? '';
    btnLeft.on(NodeEvent.Tap, this, () => this.show(this.stageId - 1));
    btnRight.on(NodeEvent.Tap, this, () => this.show(this.stageId + 1));
    this.show(FlopProxy.re.stageId || 1);
  }

  private show(stageId: number) {
    const { lbHeading, lbCount, list, btnLeft, btnRight } = this.view;
    const rows = FlopProxy.re.getRef(FlopProxy.FlopRewardRef);
    // The leading 1 covers an empty table, where `Math.max` without arguments would return
    // -Infinity; the counter then reads "1/1".
    const last = Math.max(1, ...rows.map((row) => row.stageRefId));
    this.stageId = stageId;
    lbHeading.text = StringUtil.format(Lang.y55, GameUtil.numberToChinese(stageId));
    lbCount.text = `${stageId}/${last}`;
    btnLeft.visible = stageId > 1;
    btnRight.visible = stageId < last;
    const own = rows.filter((row) => row.stageRefId === stageId);
    // Takes the first item of each reward, so further items in the same reward aren't listed.
    const items = own.map(({ reward }) => ItemUtils.design2itemList(reward)[0]);
    listGoods(list, items);
  }
}
