/**
 * Tab page in the club for paying players (贵客雅集) with three large rewards. The total of the player's payments unlocks
 * them one by one.
 */
import { eHouseElite } from '../../../../core/defs/eHouseElite';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../engine';
import { HouseEliteHaoliSubUI } from '../../../../gen/ui/ui/houseElite/sub/HouseEliteHaoliSubUI';
import type { HouseEliteTaskRef } from '../../../../model/houseElite/HouseEliteActivityVO';
import { HouseEliteProxy } from '../../../../model/houseElite/HouseEliteProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { HouseEliteRewardItem } from '../item/HouseEliteRewardItem';
import { HouseElitePage, stateOf, wholeYuan } from './HouseElitePage';

/**
 * Shows the items of one chosen reward below three buttons, one for each reward. A tap on a button
 * stores its index and redraws the page, and news about payments redraws it with the same choice.
 * Each item row carries the state and claim action of the whole reward.
 */
const PER_ROW = 4;

export class HouseEliteHaoliSub extends HouseElitePage<HouseEliteHaoliSubUI> {
  static override readonly NAME = 'HouseEliteHaoliSub';
  override readonly layout = HouseEliteHaoliSubUI;

  /**
   * Index into both the buttons and the tasks, so the two must keep the same order.
   */
  private tier = 0;

  private get tiers() {
    return HouseEliteProxy.re.getTaskRefs(eHouseElite.HouseElite4);
  }

  private get buttons() {
    const { uiItem1, uiItem2, uiItem3 } = this.view;
    return [uiItem1, uiItem2, uiItem3];
  }

  override onInitUI() {
    for (const [index, button] of this.buttons.entries())
      button.on(NodeEvent.Tap, this, () => {
        this.tier = index;
        this.show();
      });
    super.onInitUI();
  }

  protected override show() {
    const { view, tiers } = this;
    // A button without a task gets undefined and hides itself.
    for (const [index, button] of this.buttons.entries()) button.setData(tiers[index], index === this.tier);
    view.lbPaid.text = StringUtil.format(Lang.x229, wholeYuan(HouseEliteProxy.re.getInfo()?.totalProgress));
    const task = tiers.at(this.tier);
    const items = ItemUtils.design2itemList(task?.reward);
    // A reward with three items gives three rows that share one state, and tapping any of them
    // claims all three items. Without a task the list is empty.
    const rows = task ? items.map((item) => ({ item, state: stateOf(task.refId), claim: () => this.claim(task) })) : [];
    GameUtil.setList(view.list, rows, HouseEliteRewardItem);
    GameUtil.setListItemMiddle(view.list, rows.length, PER_ROW, 150);
  }

  private claim({ refId }: HouseEliteTaskRef) {
    // The rows keep the state from when they were drawn, so it is read again here. Once a claim is
    // recorded, tapping another row of that reward sends nothing.
    if (stateOf(refId) === TaskState.Achieved) HouseEliteProxy.re.sendHouseEliteReward(refId);
  }
}
