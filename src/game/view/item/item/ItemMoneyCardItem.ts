/** List entry for a type of money card: how many the player has, what one is worth, and buttons to use them. */
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent } from '../../../../engine';
import { ItemMoneyCardItemUI } from '../../../../gen/ui/ui/item/item/ItemMoneyCardItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { ItemVO } from '../../../../model/item/ItemVO';
import { incomePerMinute } from '../../../../model/player/incomePerMinute';

export interface MoneyCard {
  itemRefId: number;
  /** How many minutes of shop income a card is worth. */
  minutes: number;
}

export class ItemMoneyCardItem extends ItemMoneyCardItemUI {
  private card = new ItemVO();

  constructor() {
    super();
    this.btnUse.on(NodeEvent.Tap, this, () => this.use(1));
    this.btnUseAll.on(NodeEvent.Tap, this, () => this.use(this.card.count));
  }

  setData({ itemRefId, minutes }: MoneyCard) {
    this.card = new ItemVO(itemRefId, ItemProxy.re.getCount(itemRefId));
    this.boxItem.setData(this.card);
    this.lbName.text = this.card.itemName;
    this.lbWorth.text = `+${MathUtil.brief(minutes * incomePerMinute())}`;
    this.btnUse.gray = this.btnUseAll.gray = !this.card.count;
  }

  /** Exchanges `count` money cards for coins. If the player has no cards, shows where to get them. */
  private use(count: number) {
    if (this.card.count) ItemProxy.re.sendItemUse(this.card.itemRefId, count);
    else UIHelper.showItemGetWay(this.card);
  }
}
