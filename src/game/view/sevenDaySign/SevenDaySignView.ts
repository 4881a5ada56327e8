/** Screen of the seven-day sign-in (七日签到): the player claims a reward for each of the first seven login days. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { SevenDaySignViewUI } from '../../../gen/ui/ui/sevenDaySign/SevenDaySignViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { SevenDaySignProxy } from '../../../model/welfare/SevenDaySignProxy';
import { SevenSignRefMgr } from '../../../model/welfare/SevenSignRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { showItems } from '../luckyCat/showItems';

export class SevenDaySignView extends BaseMediator<SevenDaySignViewUI> {
  static override readonly NAME = 'SevenDaySignView';
  static override readonly fnId = eFnId.sevenDaySign;
  override readonly layout = SevenDaySignViewUI;

  protected override _isEventSwitch = true;
  /** The selected day, beginning with 1. It is 0 if no day is selected. */
  private day = 0;

  override onInitUI() {
    this.cells.forEach((cell, index) => {
      cell.on(NodeEvent.Tap, this, () => this.select(index + 1));
    });
    this.view.btnClaim.on(NodeEvent.Tap, this, this.claim);
    this.refresh();
    SevenDaySignProxy.re.sendCmdSevenDaySignInfoReqMsg();
  }

  /**
   * Doesn't use `drawsAt`, which would also refresh the screen when another screen closes, and change the selected day.
   */
  protected override readonly reactions = onAny([CmdCode.SevenDaySignInfo, CmdCode.SevenDaySign], () => this.refresh());

  private get cells() {
    const { item1, item2, item3, item4, item5, item6, item7 } = this.view;
    return [item1, item2, item3, item4, item5, item6, item7];
  }

  private refresh() {
    const { cells } = this;
    SevenSignRefMgr.it.getAllRefs().forEach((row, index) => {
      cells[index]?.setData(row);
    });
    const { btnClaim, imgTaken, lbTip } = this.view;
    btnClaim.visible = lbTip.visible = false;
    imgTaken.visible = !SevenDaySignProxy.re.isActivite;
    if (SevenDaySignProxy.re.isActivite) this.select(this.dayToShow());
  }

  /** Returns the current login day. After the seventh day, returns the first day with an unclaimed reward. */
  private dayToShow() {
    const { re } = SevenDaySignProxy;
    const { cells } = this;
    if (re.cumulativeLoginDays <= cells.length) return re.cumulativeLoginDays;
    return cells.findIndex((_, index) => !re.isReceiveAppointDay(index + 1)) + 1;
  }

  private select(day: number) {
    this.day = day;
    this.cells.forEach((cell, index) => {
      cell.select(index + 1 === day);
    });
    const row = SevenSignRefMgr.it.getSevenSignRefById(day);
    if (!row) return;
    const { btnClaim, imgTaken, lbTip, listReward } = this.view;
    const { re } = SevenDaySignProxy;
    lbTip.text = StringUtil.format(Lang.p660, day);
    lbTip.visible = day > re.cumulativeLoginDays;
    btnClaim.visible = re.canReceive(day);
    imgTaken.visible = re.isReceiveAppointDay(day);
    showItems(listReward, ItemUtils.design2itemList(row.reward));
  }

  private claim() {
    if (!this.day) return;
    SevenDaySignProxy.re.sendCmdSevenDaySignReqMsg(this.day);
  }
}
