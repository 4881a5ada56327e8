/**
 * Dialog for a stall of the cross-server market where several players have a slot. Lists the slots, so that the player
 * can attack one.
 */
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { drawsAt } from '../../../../framework/Mediator';
import { KFStallFreeInfoViewUI } from '../../../../gen/ui/ui/stall/kfStall/KFStallFreeInfoViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { KFStallMgr } from '../../../../model/stall/KFStallMgr';
import type { KFStallVO } from '../../../../model/stall/KFStallVO';
import { StallProxy } from '../../../../model/stall/StallProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { KFStallFreeItem } from '../kfItem/KFStallFreeItem';
import { incomeText, seatsText } from '../kfItem/marketLook';

/**
 * The title, the stall picture and the button for buying strength are set up once in onInitUI.
 * show then fills the seat count, the income and the list, and runs again for each of the three
 * server messages in reactions. Each list entry is a KFStallFreeItem, which gets one slot from
 * stallList.
 */
declare global {
  interface ScreenArgs {
    KFStallFreeInfoView: { stallVo: KFStallVO };
  }
}

export class KFStallFreeInfoView extends BaseMediator<KFStallFreeInfoViewUI> {
  static override readonly NAME = 'KFStallFreeInfoView';
  static override readonly fnId = eFnId.kfStall;
  override readonly layout = KFStallFreeInfoViewUI;
  override readonly opensAnew = true;

  override onInitUI() {
    const { view } = this;
    const { stallVo } = this.getArgs<'KFStallFreeInfoView'>();
    view.lbTitle.text = stallVo.ref.name;
    view.viewIcon.setData(stallVo);
    view.viewRes.dataSource = eItem.STALL_STRENGTH;
    view.btnAdd.on(NodeEvent.Tap, this, (event: PointerEvent) => StallProxy.re.buyStallStrength(event));
    this.show();
  }

  /**
   * These messages can change the slots or the player's own battle state, and each one leads to a
   * full redraw. The arrow function matters: it looks up show on this dialog when the message
   * arrives.
   */
  protected override readonly reactions = drawsAt(
    [CmdCode.KfStallUpdateBc, CmdCode.KfStallInfo, CmdCode.StallBattleInfo],
    () => this.show(),
  );

  private show() {
    const { view } = this;
    // The stall in the arguments dates from the opening of the dialog, so every redraw asks
    // KFStallMgr for the present one. Using the argument directly could show old slots.
    const stallVo = KFStallMgr.it.present(this.getArgs<'KFStallFreeInfoView'>().stallVo);
    view.lbSeats.text = seatsText(stallVo);
    view.lbIncome.text = incomeText(stallVo);
    view.imgIncome.skin = stallVo.incomeIcon;
    GameUtil.setList(view.list, stallVo.stallList, KFStallFreeItem);
  }
}
