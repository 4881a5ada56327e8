/** Dialog where the player unlocks a room of the manor. It shows the price and the conditions. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent } from '../../../../engine';
import { drawsAt } from '../../../../framework/Mediator';
import { ManorAreaUnlockUI } from '../../../../gen/ui/ui/manor/ManorAreaUnlockUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { type HomeAreaRef, ManorRefMgr } from '../../../../model/manor/config/ManorRefMgr';
import { ManorProxy } from '../../../../model/manor/ManorProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';

/**
 * The area id in the screen arguments picks one config row, and that row feeds both the drawing
 * and the unlock request. `draw` runs on opening and again through `reactions`, so the counts and
 * the button follow the player's items and progress. A tap goes through the condition first and
 * the cost second, and only then to the server. After a successful request the dialog closes,
 * announces the area id and opens `ManorAreaUnlockTips` for it.
 */
declare global {
  interface NewsBodies {
    [NotifyName.ManorAreaLocation]: number;
  }
}

declare global {
  interface ScreenArgs {
    ManorAreaUnlock: number;
  }
}

const [MET, TOO_FEW, CLOSED] = ['#3c8a4a', '#b23a22', '#b23a22'];

export class ManorAreaUnlock extends BaseMediator<ManorAreaUnlockUI> {
  static override readonly NAME = 'ManorAreaUnlock';
  override readonly layout = ManorAreaUnlockUI;

  /**
   * The argument has to be the id of an existing row, because the cast drops the empty case and
   * callers read fields from the result at once.
   */
  private get row() {
    return ManorRefMgr.it.getHomeAreaRef(this.getArgs<'ManorAreaUnlock'>()) as HomeAreaRef;
  }

  private get isOpen() {
    return OpenMgr.checkClientIsOpens(this.row.condition);
  }

  override onInitUI() {
    const { btnUnlock } = this.view;
    btnUnlock.on(NodeEvent.Tap, this, this.unlock);
    this.draw();
  }

  protected override readonly reactions = drawsAt([CmdCode.ItemBc, CmdCode.HomeProsperityBc], () => this.draw());

  private draw() {
    const { imgArea, txtName, txtDesc, imgCost, txtCost, txtCondition, btnUnlock } = this.view;
    const { icon, name, desc, cost, lockDesc } = this.row;
    // Only the first item of the cost is displayed; an empty cost leaves icon and count blank.
    // With 30 in the bag and a price of 50, the numbers passed to `brief` are 30, then 50.
    const [first] = ItemUtils.design2itemList(cost);
    imgArea.skin = ManorFurnitureUtil.getManorSkin(icon);
    txtName.text = name;
    txtDesc.text = desc;
    imgCost.skin = first?.getItemIcon() ?? '';
    txtCost.text = first ? `${MathUtil.brief(first.getBagCount())}/${MathUtil.brief(first.count)}` : '';
    txtCost.color = first?.isEnough ? MET : TOO_FEW;
    txtCondition.text = lockDesc;
    txtCondition.color = this.isOpen ? MET : CLOSED;
    btnUnlock.gray = !this.isOpen;
  }

  private async unlock() {
    const { area, cost, lockDesc } = this.row;
    if (!this.isOpen) {
      UIHelper.showTips(lockDesc);
      return;
    }
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(cost)) return;
    // Closing waits for the reply: if the request rejects, the dialog stays open and nothing is
    // announced.
    await ManorProxy.re.sendHomeUnlockArea(area);
    this.destroy();
    this.sendNotification(NotifyName.ManorAreaLocation, area);
    ViewMgr.it.pushByName('ManorAreaUnlockTips', area);
  }
}
