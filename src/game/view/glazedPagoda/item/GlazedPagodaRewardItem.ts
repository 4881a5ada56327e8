/** List entry for a reward that players can win on one floor of the glazed pagoda. */
import { timer } from '../../../../engine';
import { GlazedPagodaRewardItemUI } from '../../../../gen/ui/ui/glazedPagoda/item/GlazedPagodaRewardItemUI';
import { GlazedPagodaProxy } from '../../../../model/glazedPagoda/GlazedPagodaProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';

/** Milliseconds for which each reward lights up in the animation of a prize draw. */
const LIGHT = 200;
/** Milliseconds between two flashes of the reward that was drawn. */
const FLASH = 400;

export class GlazedPagodaRewardItem extends GlazedPagodaRewardItemUI {
  override $varName = 'GlazedPagodaRewardItem';
  private refId = 0;

  setData({ refId, reward }: { refId: number; reward: string }) {
    this.refId = refId;
    this.item.setData(ItemUtils.design2itemList(reward)[0]);
    this.imgOwn.visible = this.item.gray = GlazedPagodaProxy.re.rewardRefId.includes(refId);
  }

  getRefId() {
    return this.refId;
  }

  /** Returns true if the player had already won this reward when `setData` was last called. */
  showNotHas() {
    return this.imgOwn.visible;
  }

  showSelect(time = LIGHT) {
    this.imgSelect.visible = true;
    timer.once(time, this, this.hideSelect);
  }

  private hideSelect() {
    this.imgSelect.visible = false;
  }

  /** Lets the entry flash twice, and then calls `ended`. If `isOn` is false, only switches its light off. */
  showSlah(isOn: boolean, ended?: () => void) {
    this.imgSelect.visible = false;
    if (!isOn) return;
    this.showSelect(FLASH / 2);
    timer.once(FLASH, this, () => this.showSelect(FLASH / 2), [], false);
    if (ended) timer.once(2 * FLASH, this, ended, [], false);
  }
}
