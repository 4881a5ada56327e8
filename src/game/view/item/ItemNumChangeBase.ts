/** Base class of dialogs where the player chooses how many copies of an item to use, sell or take apart. */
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

  /** Called when the player confirms the chosen number. The player has at least that many items. */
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

  /** Sets how many copies of the item can be chosen at most, and how many are chosen at first. */
  protected updateBaseData() {
    this._maxNum = ItemUtils.getResItemNum(this.useItemVO.itemRefId);
    this.updateUI(Math.min(1, this._maxNum));
  }

  protected updateUI(count: number) {
    this.counter.show(count);
  }

  /** Called when the chosen number changes, so that the dialog can update other texts. */
  protected onCount(_count: number) {}

  private onClickUse(event: PointerEvent) {
    const { itemRefId } = this.useItemVO;
    const spent = new ItemVO(itemRefId, this.changeNum);
    if (this.changeNum <= 0) ItemUtils.showCustomItemDetailWithLog(spent, event);
    else if (ItemUtils.checkAndShowConsumeEnough([spent], 1, 1, event)) this.btnUse(event);
    else UIHelper.showTips(Lang.p491);
  }
}
