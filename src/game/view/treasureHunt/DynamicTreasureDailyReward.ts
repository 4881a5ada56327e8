/** Dialog where players claim extra rewards for the number of their draws today in the treasure hunt (寻宝). */
import { eFnId } from '../../../core/defs/eFnId';
import type { Reactions } from '../../../framework/Mediator';
import { TreasureDailyRewardDialogUI } from '../../../gen/ui/ui/treasure/TreasureDailyRewardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DynamicTreasureProxy } from '../../../model/treasureHunt/DynamicTreasureProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { DynamicTreasureDailyRewardItem } from './item/DynamicTreasureDailyRewardItem';

/**
 * Fills a list with the daily rewards of the present round and hands the activity id to its
 * entries. After a reward is claimed, the server's message runs the setup again, which fetches
 * fresh rows.
 */
declare global {
  interface ScreenArgs {
    DynamicTreasureDailyReward: readonly [activityId: string];
  }
}

export class DynamicTreasureDailyReward extends BaseMediator<TreasureDailyRewardDialogUI> {
  static override readonly NAME = 'DynamicTreasureDailyReward';
  static override readonly fnId = eFnId.DynamicTreasure;
  override readonly layout = TreasureDailyRewardDialogUI;

  override onInitUI() {
    const { listItem } = this.view;
    const [activityId] = this.getArgs<'DynamicTreasureDailyReward'>();
    // The render handler reads this same array by index, so rows, handler and list must be
    // replaced together.
    const rows = DynamicTreasureProxy.re.getDailyTaskListByRound();
    listItem.itemRender = DynamicTreasureDailyRewardItem;
    listItem.renderHandler = (cell: DynamicTreasureDailyRewardItem, index: number) =>
      cell.setData(rows[index], activityId);
    listItem.array = rows;
  }

  /**
   * The setup can be repeated because it only assigns properties and adds no listeners, which
   * would pile up.
   */
  protected override readonly reactions: Reactions = { [CmdCode.DynamicTreasureDailyReward]: () => this.onInitUI() };
}
