/** Base class of the tab pages that list tasks in the sky gift, a timed activity with prize draws. */
import type { eSkyGiftType } from '../../../core/defs/eSkyGiftType';
import type { Label, List, Node } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import type { SkyGiftActivityVO } from '../../../model/skyGift/SkyGiftActivityVO';
import type { SkyGiftTaskRef } from '../../../model/skyGift/skyGiftTables';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { inOrder } from '../activity/claimRow';
import { SkyGiftItem } from './item/SkyGiftItem';
import { SkyGiftPage } from './SkyGiftPage';

/**
 * Selects the tasks of one type and shows them as rows. A subclass supplies `type` and the view;
 * `show` then filters the tasks, orders them with `inOrder` by their state, and hands them to
 * `fill`. The replies in `reactions` refresh the page, so a claimed reward changes the rows.
 */
export abstract class SkyGiftBaseTotalMainView<
  View extends Node & { lbTime: Label; list: List },
> extends SkyGiftPage<View> {
  protected abstract readonly type: eSkyGiftType;

  protected getSkyGiftTaskRefs(state: SkyGiftActivityVO) {
    return state.getSkyGiftTaskRef().filter(({ type }) => type === this.type);
  }

  protected override show(state: SkyGiftActivityVO) {
    const rows = inOrder(this.getSkyGiftTaskRefs(state), ({ refId }) => state.getSkyGiftTaskInfoState(refId));
    this.fill(this.view.list, rows);
  }

  protected fill(list: List, rows: readonly SkyGiftTaskRef[]) {
    list.itemRender = SkyGiftItem;
    // Cells look up `rows` by index, so `list.array` needs the same order. The handler is set
    // first, ready for when the list gets its data.
    list.renderHandler = (cell: SkyGiftItem, index: number) => cell.setTaskData(rows[index], this.activityId);
    list.array = [...rows];
  }

  protected override readonly reactions = onAny(
    [CmdCode.SkyGiftInfo, CmdCode.SkyGiftTaskReward, CmdCode.SkyGiftTaskBc],
    () => this.refresh(),
  );
}
