/** Dialog where the player chooses how many of something to buy, and sees the total price. */
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import { type Callback, NodeEvent } from '../../../../engine';
import { CommonBuyConfirmDialog2UI } from '../../../../gen/ui/ui/common/CommonBuyConfirmDialog2UI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { ItemBox } from '../../item/item/ItemBox';

type BuyArgs = [
  /** Item to buy. If it is missing, the dialog shows the item that the player pays with. */
  goods: ItemVO | null | undefined,
  /** Price of a single item. */
  price: ItemVO,
  /** Called with the chosen number. It has to check whether the player can pay. */
  confirm: Callback | null,
  unused: unknown,
  most: number,
  flag?: boolean,
  title?: string,
  otherFlag?: boolean,
  /** How many points the player has. Needed if the price is in points instead of items. */
  points?: number,
];

const ENOUGH = '#5a3a22';
const TOO_LITTLE = '#d8352a';

declare global {
  interface ScreenArgs {
    CommonBuyConfirmDialog2: BuyArgs;
  }
}

export class CommonBuyConfirmDialog2 extends BaseMediator<CommonBuyConfirmDialog2UI> {
  static override readonly NAME = 'CommonBuyConfirmDialog2';
  override readonly layout = CommonBuyConfirmDialog2UI;

  private count = 1;
  private most = 1;

  private get price(): ItemVO {
    return this.getArgs<'CommonBuyConfirmDialog2'>()[1];
  }

  override onInitUI() {
    const [goods, price, , , most, , title] = this.getArgs<'CommonBuyConfirmDialog2'>();
    const { lbTitle, imgPrice, slider, btnMinus, btnPlus, btnMax, btnConfirm } = this.view;
    if (title) lbTitle.text = title;
    this.most = Math.max(1, Math.floor(most) || 1);
    imgPrice.skin = price.getItemIcon();
    this.showGoods(goods);
    Object.assign(slider, { min: 1, max: this.most, visible: this.most > 1 });
    slider.changeHandler = (count: number) => this.choose(count);
    btnMinus.on(NodeEvent.Tap, this, () => this.choose(this.count - 1));
    btnPlus.on(NodeEvent.Tap, this, () => this.choose(this.count + 1));
    btnMax.on(NodeEvent.Tap, this, () => this.choose(this.most));
    btnConfirm.on(NodeEvent.Tap, this, this.onClickConfirm);
    this.choose(1);
  }

  private showGoods(goods: ItemVO | null | undefined) {
    const { boxItem, boxCell, lbName, lbOwned } = this.view;
    const shown = goods ?? this.price;
    boxCell.addChild(new ItemBox()).setData(shown);
    lbName.text = shown.itemName;
    lbOwned.text = `拥有：${MathUtil.brief(shown.getBagCount())}`;
    boxItem.visible = true;
  }

  private choose(count: number) {
    const { slider, lbCount, lbPrice, btnMinus, btnPlus, btnMax } = this.view;
    this.count = MathUtil.clamp(count, 1, this.most);
    lbCount.text = String(this.count);
    if (slider.value !== this.count) slider.value = this.count;
    btnMinus.gray = this.count <= 1;
    btnPlus.gray = btnMax.gray = this.count >= this.most;
    const cost = longToNumber(this.price.count) * this.count;
    lbPrice.text = MathUtil.brief(cost);
    lbPrice.color = cost <= this.held() ? ENOUGH : TOO_LITTLE;
  }

  private held() {
    const points = this.getArgs<'CommonBuyConfirmDialog2'>()[8];
    return points ?? this.price.getBagCount();
  }

  private onClickConfirm() {
    const confirm = this.getArgs<'CommonBuyConfirmDialog2'>()[2];
    const { count } = this;
    this.destroy();
    this.runForOpener(confirm, count);
  }
}
