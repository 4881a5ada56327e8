/** The base of the dialogs that ask how many of an item to spend. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { Lang } from '../../../core/text/Lang';
import { type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { type CountControls, CountField } from '../common/component/CountField';

export abstract class ItemNumChangeBase<
  View extends Node & CountControls & { btnUse: Node },
> extends BaseMediator<View> {
  protected useItemVO!: ItemVO;
  protected _maxNum = 0;
  private counter!: CountField;

  /** What the dialog does with the chosen count; the player has that many. */
  protected abstract btnUse(event: PointerEvent): void;

  protected get changeNum() {
    return this.counter.count;
  }

  override onInitUI() {
    ViewMgr.it.popByName('ItemInfoDialog');
    this.useItemVO = this.getArgs()[0];
    const range = () => ({ least: 0, most: this._maxNum });
    this.counter = new CountField(this.view, range, (count) => this.onCount(count));
    this.view.btnUse.on(NodeEvent.Tap, this, this.onClickUse);
    this.updateBaseData();
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid96, this.view.btnUse);
  }

  /** Sets the most that can be spent, and the count to begin with. */
  protected updateBaseData() {
    this._maxNum = ItemUtils.getResItemNum(this.useItemVO.itemRefId);
    this.updateUI(Math.min(1, this._maxNum));
  }

  protected updateUI(count: number) {
    this.counter.show(count);
  }

  /** Draws what follows from the count. */
  protected onCount(_count: number) {}

  private onClickUse(event: PointerEvent) {
    const { itemRefId } = this.useItemVO;
    const spent = new ItemVO(itemRefId, this.changeNum);
    if (this.changeNum <= 0) ItemUtils.showCustomItemDetailWithLog(spent, event);
    else if (ItemUtils.checkAndShowConsumeEnough([spent], 1, 1, event)) this.btnUse(event);
    else UIHelper.showTips(Lang.p491);
  }
}
