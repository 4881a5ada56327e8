/**
 * List entry for a pack that is sold in the seven-day festival, with its price and the higher price before the
 * discount.
 */
import { Lang } from '../../../../core/text/Lang';
import { type Image, type Label, NodeEvent, type PointerEvent } from '../../../../engine';
import { SevenDayActivityPackageItemUI } from '../../../../gen/ui/ui/sevenDayActivity/item/SevenDayActivityPackageItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { SevenDayActivityDyProxy } from '../../../../model/sevenDayActivity/SevenDayActivityDyProxy';
import type { SevenDayGoalShopRef } from '../../../../model/sevenDayActivity/sevenDayTables';
import { showStack } from '../../common/component/showStack';
import { listGoods } from '../../item/item/listGoods';

/**
 * Draws a pack and sends the purchase once the player has confirmed it. `setData` stores the row,
 * and both the drawing and the tap work out the remaining count from it, so no purchase can start
 * before `setData`. The entry doesn't lower the count itself after buying; the label and button
 * change when `setData` runs again.
 */
export class SevenDayActivityPackageItem extends SevenDayActivityPackageItemUI {
  override $varName = 'SevenDayActivityPackageItem';
  private row!: SevenDayGoalShopRef;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.buy);
  }

  /**
   * Worked out on each read, so a tap takes into account what was bought since the entry was
   * drawn. A limit of 1 with 1 bought gives 0, which means sold out.
   */
  private get countLeft() {
    const bought = SevenDayActivityDyProxy.re.getSevenDayVO().getPackageBuyCount(this.row.sevenDayGoalShopRefId);
    return this.row.canPayCount - bought;
  }

  setData(row: SevenDayGoalShopRef) {
    this.row = row;
    const { countLeft } = this;
    const { reward, score } = SevenDayActivityDyProxy.re.getSevenDayVO().getRewardExceptScore(row.reward);
    this.lbName.text = `${row.name}(${Lang.p650}:${countLeft})`;
    this.lbVip.text = Lang.p651 + score + Lang.p19;
    listGoods(this.listReward, reward);
    showPrice(row.originalPrice, this.imgOldPrice, this.lbOldPrice);
    showPrice(row.realPrice, this.imgPrice, this.lbPrice);
    this.btnTake.disabled = this.btnTake.gray = countLeft <= 0;
    this.btnTake.label = countLeft > 0 ? Lang.p118 : Lang.p344;
  }

  private buy(event: PointerEvent) {
    // Taken from the row before the dialog opens, so the confirmed request still names the tapped
    // pack if `setData` gives this entry another row meanwhile.
    const { realPrice, sevenDayGoalShopRefId } = this.row;
    if (this.countLeft <= 0 || !ItemUtils.checkAndShowConsumeEnough(realPrice, 1, 1, event)) return;
    UIHelper.showConfirmView(`${Lang.p652}？`, () => {
      const { re } = SevenDayActivityDyProxy;
      re.sendCmdSevenDayActivityPurchaseGiftReqMsg(re.getSevenDayVO().getActivityId(), sevenDayGoalShopRefId);
    });
  }
}

function showPrice(text: string, image: Image, label: Label) {
  // Just the first item of the parsed text is shown as the price.
  const [price] = ItemUtils.design2itemList(text);
  showStack(image, label, price);
}
