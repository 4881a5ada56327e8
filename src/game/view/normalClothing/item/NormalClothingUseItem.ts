/** List entry for an item that players use up for tokens in a clothing activity. They choose how many to use. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { NormalClothingUseItemUI } from '../../../../gen/ui/ui/normalClothing/item/NormalClothingUseItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import type { ClothingUse } from '../../../../model/normalClothing/NormalClothingActivityVO';
import { NormalClothingProxy } from '../../../../model/normalClothing/NormalClothingProxy';
import { CountField } from '../../common/component/CountField';
import { dressButton } from '../../common/dressButton';
import { CommonConsumeItemScript } from '../../common/script/CommonConsumeItemScript';

/**
 * Lets the player choose a number of an item they own and use that many at once. `setData` runs
 * again when the dialog refreshes its list after an item change, so it compares the new item and
 * count with the old ones and otherwise leaves the player's choice alone. A reset chooses 1, or 0
 * if none are owned.
 */
export class NormalClothingUseItem extends NormalClothingUseItemUI {
  override $varName = 'NormalClothingUseItem';
  private use: ClothingUse | null = null;
  private maxCount = 0;
  /**
   * The range is a function, so the counter can follow `maxCount` as it changes.
   */
  private readonly counter = new CountField(
    this,
    () => ({ least: 0, most: this.maxCount }),
    () => {},
  );

  constructor() {
    super();
    this.btnUse.on(NodeEvent.Tap, this, this.onUse);
  }

  setData(use: ClothingUse) {
    // Has to be worked out before `use` is replaced on the next line.
    const isSame = this.use?.ref === use.ref;
    this.use = use;
    const { reward, ref } = use;
    const [coins, fame] = ItemUtils.design2itemList(ref.useReward);
    // Keeps the old count for the comparison at the end, as the next line overwrites it.
    const before = this.maxCount;
    this.maxCount = ItemProxy.re.getCount(reward.itemRefId);
    this.lbName.text = reward.itemName;
    this.lbName.color = reward.orderColor;
    this.item.setShowCount(true);
    this.item.setData(new ItemVO(reward.itemRefId, this.maxCount));
    this.viewReward.getComponent(CommonConsumeItemScript)?.setData(coins.itemRefId, String(coins.count));
    // Shows +0 if using the item gives no second reward.
    this.lbFame.text = `+${fame?.count ?? 0}`;
    dressButton(this.btnUse, this.maxCount ? 'main' : 'off');
    this.btnUse.gray = !this.maxCount;
    // Resets the chosen number if the entry shows another item, or if the player now owns more or fewer of the item.
    if (!isSame || before !== this.maxCount) this.counter.show(Math.min(1, this.maxCount));
  }

  private onUse(event: PointerEvent) {
    if (!this.use) return;
    const { activityId, ref } = this.use;
    // An activity that isn't known is treated like one that isn't running.
    if (!NormalClothingProxy.re.getActivityVO(activityId)?.inActivityTime()) return UIHelper.showTips(Lang.p510);
    // The shortage check comes first, so a player without the item is told so, while a chosen
    // number of 0 just ends the tap.
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(ref.item, event) || !this.counter.count) return;
    void NormalClothingProxy.re.requestNormalClothingUse(activityId, ref.idRef, this.counter.count);
  }
}
