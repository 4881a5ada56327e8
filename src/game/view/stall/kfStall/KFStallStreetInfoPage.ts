/** Draws all stalls on the screen of the cross-server market, where players of several servers fight for them. */
import { NodeEvent } from '../../../../engine';
import { Dictionary } from '../../../../framework/Dictionary';
import { EventCenter } from '../../../../framework/EventCenter';
import { KFStallStreetInfoPageUI } from '../../../../gen/ui/ui/stall/kfStall/KFStallStreetInfoPageUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { KFStallMgr } from '../../../../model/stall/KFStallMgr';
import { KFStallType } from '../../../../model/stall/KFStallVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { KFStallStreetItem } from '../kfItem/KFStallStreetItem';

/**
 * The page keeps one cell for each stall ID and redraws all of them when a message about stalls or
 * enemies arrives. The screen that contains it also calls onUpdateItem directly for messages that
 * the page does not listen to. Cells are added but not removed while the page exists. A tap on a
 * cell opens the dialog that fits the stall's type and holder.
 */
export class KFStallStreetInfoPage extends KFStallStreetInfoPageUI {
  /** The stalls that are drawn, by stall ID. */
  private readonly stalls = new Dictionary<KFStallStreetItem>();

  constructor() {
    super();
    for (const news of [CmdCode.KfStallUpdateBc, CmdCode.KfStallEnemyList, CmdCode.KfStallEnemyListBc])
      EventCenter.ED.on(news, this, this.onUpdateItem);
    // Stalls that the model already holds are drawn at once, without waiting for a message.
    this.onUpdateItem();
  }

  protected override onDestroy() {
    // The event centre outlives the page, so without this it would go on calling a destroyed page.
    EventCenter.ED.offAllCaller(this);
    this.stalls.clear();
    super.onDestroy();
  }

  /** Updates all stalls, and adds those that are new. */
  onUpdateItem() {
    for (const stall of KFStallMgr.it.kfStallVoDic.values()) {
      const cell = this.stalls.get(stall.refId) ?? this.addStall(stall.refId);
      if (!cell.destroyed) cell.setData(stall);
    }
  }

  private addStall(refId: number) {
    const cell = this.addChild(new KFStallStreetItem());
    this.stalls.set(refId, cell);
    // The handler is set once per cell and gets the cell, not the stall. enter then reads the
    // stall that was drawn last.
    cell.on(NodeEvent.Tap, this, () => this.enter(cell));
    return cell;
  }

  private enter(cell: KFStallStreetItem) {
    const { stallVo } = cell;
    if (!stallVo) return;
    const own = stallVo.myInfo ? 'KFStallMyInfoView' : 'KFStallSingleInfoView';
    // The type free comes first: even a player with a slot there gets the list. Only for other
    // types does an own slot decide.
    const view = stallVo.type === KFStallType.free ? 'KFStallFreeInfoView' : own;
    ViewMgr.it.pushFrom(cell, view, { stallVo });
  }
}
