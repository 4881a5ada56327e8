/**
 * Tab page of the sky gift, a timed activity: rewards for payments on several days in a row. Each of its tabs requires
 * a different sum per day.
 */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { longToNumber } from '../../../core/util/longToNumber';
import { onAny } from '../../../framework/Mediator';
import { SkyGiftRechargeMainViewUI } from '../../../gen/ui/ui/skyGift/SkyGiftRechargeMainViewUI';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import type { SkyGiftActivityVO } from '../../../model/skyGift/SkyGiftActivityVO';
import type { SkyGiftRechargeRef } from '../../../model/skyGift/skyGiftTables';
import { LwLog } from '../../../runtime/log/loggers';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { inOrder } from '../activity/claimRow';
import { SkyGiftBottomItem } from './item/SkyGiftBottomItem';
import { milestoneState, SkyGiftItem } from './item/SkyGiftItem';
import { SkyGiftPage } from './SkyGiftPage';

/**
 * Shows one tab per row of the recharge table and, for the selected tab, its main reward and the
 * list of day rewards. `build` fixes the order of the tabs in `types`, and `choose` stores an
 * index into it before it refreshes. `show` then works out the state of each reward with
 * `milestoneState`, the same function `SkyGiftItem` uses, so order and buttons agree.
 */
export class SkyGiftRechargeMainView extends SkyGiftPage<SkyGiftRechargeMainViewUI> {
  static override readonly NAME = 'SkyGiftRechargeMainView';
  override readonly layout = SkyGiftRechargeMainViewUI;

  private types: SkyGiftRechargeRef[] = [];
  private selected = 0;

  protected override build(state: SkyGiftActivityVO) {
    // Sorts a copy, so the array that belongs to the activity's data keeps its order.
    this.types = [...state.getSkyGiftRechargeRefs()].sort((a, b) => (a.refId || 0) - (b.refId || 0));
    GameUtil.setSelectableList(
      this.view.listTab,
      this.types,
      SkyGiftBottomItem,
      (index: number) => this.choose(index),
      (index: number) => index === this.selected,
    );
  }

  private choose(index: number) {
    this.selected = index;
    this.view.listTab.refresh();
    this.refresh();
  }

  protected override show(state: SkyGiftActivityVO) {
    const { list, itemBig, lbMoney } = this.view;
    // The stored sum is divided by 100 and rounded down, so 12345 is shown as 123.
    const paid = Math.floor(longToNumber(GlobalData.player.cumulativeCharge) / 100);
    lbMoney.text = `累计充值 ${paid}${Lang.local_money_name}`;
    // Limits the index to the last row. With an empty table the index becomes -1, `type` is
    // undefined, and the page logs a warning and leaves the reward and the list alone.
    const type = this.types[Math.min(this.selected, this.types.length - 1)];
    if (!type) return LwLog.warn('the data table skyGiftRechargeRef is empty');
    const [item] = ItemUtils.design2itemList(type.showBigReward);
    // Hidden when the row has no main reward, so the item of the tab selected before doesn't stay
    // on show.
    itemBig.visible = !!item;
    if (item) itemBig.setData(item);
    const rows = inOrder(state.getSkyGiftRechargeCountRefTypes(type.refId), (row) => milestoneState(state, row));
    list.itemRender = SkyGiftItem;
    list.renderHandler = (cell: SkyGiftItem, index: number) => cell.setRechargeCountData(rows[index], this.activityId);
    list.array = rows;
  }

  /**
   * `PlayerBc` is included because the sum in `lbMoney` comes from the player's data and not from
   * the activity.
   */
  protected override readonly reactions = onAny(
    [CmdCode.SkyGiftRechargeCounttaskReward, CmdCode.SkyGiftRechargeCountTaskBc, CmdCode.SkyGiftInfo, CmdCode.PlayerBc],
    () => this.refresh(),
  );
}
