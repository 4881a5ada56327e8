/** Dialog where the player pays to stop a factory early, and gets the items that the factory has made so far. */
import { Second } from '../../../../core/defs/Constants';
import { eFnId } from '../../../../core/defs/eFnId';
import { GameUtil } from '../../../../core/util/GameUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent, timer } from '../../../../engine';
import { SuperFactoryAlertDialogUI } from '../../../../gen/ui/ui/superFactory/SuperFactoryAlertDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import { earlyYield } from '../../../../model/superFactory/factoryYield';
import type { SuperFactoryInfoVO } from '../../../../model/superFactory/SuperFactoryInfoVO';
import { SuperFactoryProxy } from '../../../../model/superFactory/SuperFactoryProxy';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { showStack } from '../../common/component/showStack';

declare global {
  interface ScreenArgs {
    SuperFactoryAlertDialog: readonly [factory: SuperFactoryInfoVO];
  }
}

export class SuperFactoryAlertDialog extends BaseMediator<SuperFactoryAlertDialogUI> {
  static override readonly NAME = 'SuperFactoryAlertDialog';
  static override readonly fnId = eFnId.supper;
  override readonly layout = SuperFactoryAlertDialogUI;

  /** The latest state of the factory, because rivals can rob it while the dialog is open. */
  private get factory() {
    const [factory] = this.getArgs<'SuperFactoryAlertDialog'>();
    return SuperFactoryProxy.re.getSuperFactoryInfoVO(factory.refId) ?? factory;
  }

  private get price() {
    return ItemUtils.design2itemList(GameUtil.getConstantRefValue('superFactoryFastCompleteCost'))[0];
  }

  override onInitUI() {
    const { view, price, factory } = this;
    showStack(view.imgItem, view.labNum, price);
    view.txtName.text = ItemUtils.getItemName(factory.productId);
    view.btnConfirm.on(NodeEvent.Down, this, this.end);
    view.btnCancel.on(NodeEvent.Down, this, this.destroy);
    this.count();
    timer.loop(Second, this, this.count);
  }

  /**
   * Updates the number of items made so far. Closes the dialog when production ends, because the player can then
   * collect the items without paying.
   */
  private count() {
    const { factory } = this;
    if (factory.lastTime <= TimerUtils.serverTime) return this.destroy();
    const done = factory.reward ? earlyYield(factory.reward, factory, TimerUtils.serverTime) : 0;
    this.view.uiItem.setData(new ItemVO(factory.productId, Math.floor(done)));
    return undefined;
  }

  private end(event: PointerEvent) {
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog([this.price], event)) return;
    BeMgr.it.bindCode(event.target, CmdCode.SuperFactoryComplete);
    void SuperFactoryProxy.re.sendSuperFactoryComplete(this.factory.refId, true);
    this.destroy();
  }
}
