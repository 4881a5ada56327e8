/**
 * Dialog with the rewards of quick battles in the arena, for each battle and in total. The player can start more quick
 * battles here.
 */
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent, Tween } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { CmdArenaFastChallengeRspMsg } from '../../../gen/proto/arena_pb';
import type { CmdItemVO } from '../../../gen/proto/item_pb';
import { ArenaFastRewardDialogUI } from '../../../gen/ui/ui/arena/ArenaFastRewardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ArenaFastRewardItem } from './item/ArenaFastRewardItem';
import { sweep } from './tickets';

declare global {
  interface NewsBodies {
    [NotifyName.DIALOG_CLOSE]: string;
  }
}

declare global {
  interface ScreenArgs {
    ArenaFastRewardDialog: readonly [reply: CmdArenaFastChallengeRspMsg];
  }
}

const SCROLL = 500;
/** Number of list entries that fit into the visible part of the list. */
const IN_SIGHT = 2;

export class ArenaFastRewardDialog extends BaseMediator<ArenaFastRewardDialogUI> {
  static override readonly NAME = 'ArenaFastRewardDialog';
  override readonly layout = ArenaFastRewardDialogUI;

  override onInitUI() {
    const { view } = this;
    const [{ playerId, reward }] = this.getArgs<'ArenaFastRewardDialog'>();
    view.lbCount.text = String(reward.length);
    view.lbLeft.text = String(ItemUtils.getResItemNum(eItem.HOUSE_CONTRACT));
    this.showBattles(reward.map((battle) => battle.reward));
    view.btnAgain.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      sweep(playerId, event);
      this.destroy();
    });
    view.btnOK.on(NodeEvent.Tap, this, this.destroy);
  }

  private showBattles(battles: readonly CmdItemVO[][]) {
    const { list } = this.view;
    // `addItem` increases the counts in `total`, so `total` must not share its items with the first battle's row.
    const total = ItemUtils.server2itemList(battles[0]);
    for (const records of battles.slice(1)) ItemUtils.addItem(total, ItemUtils.server2itemList(records));
    const rows = [...battles.map((records) => ItemUtils.server2itemList(records)), total];
    list.itemRender = ArenaFastRewardItem;
    list.renderHandler = (cell: ArenaFastRewardItem, index: number) =>
      cell.setData(rows[index], index, index === battles.length ? Lang.p236 : '');
    list.array = rows;
    if (rows.length > IN_SIGHT) list.tweenTo(rows.length - IN_SIGHT, SCROLL);
  }

  override onClose() {
    super.onClose();
    Tween.clearAll(this.view.list);
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, ArenaFastRewardDialog.NAME);
  }
}
