/** A reward on a layer of the pagoda. */
import { timer } from '../../../../engine';
import { GlazedPagodaRewardItemUI } from '../../../../gen/ui/ui/glazedPagoda/item/GlazedPagodaRewardItemUI';
import { GlazedPagodaProxy } from '../../../../model/glazedPagoda/GlazedPagodaProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';

const LIGHT = 200;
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

  /** It is hers already, as the cell was last drawn. */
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

  showSlah(isOn: boolean, ended?: () => void) {
    this.imgSelect.visible = false;
    if (!isOn) return;
    this.showSelect(FLASH / 2);
    timer.once(FLASH, this, () => this.showSelect(FLASH / 2), [], false);
    if (ended) timer.once(2 * FLASH, this, ended, [], false);
  }
}
