/** List entry where the player chooses how many copies of a garment to take apart. */
import type { ClothingRef } from '../../../../core/config/ClothingRefMgr';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { NodeEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { DressDecomposeItemUI } from '../../../../gen/ui/ui/dress/item/DressDecomposeItemUI';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { DressUtil } from '../../../../model/dress/DressUtil';
import { ItemUtils } from '../../../../model/item/ItemUtils';

/** Returns how many copies of a garment can be taken apart. The player always keeps one. */
export const surplusOf = ({ refId }: ClothingRef) => Math.max(0, ItemUtils.getResItemNum(refId) - 1);

/**
 * Keeps `count` between 0 and `most`. Buttons and the select methods go through `choose`, which
 * limits the number and reports changes, while `draw` only stores and shows it.
 */
export class DressDecomposeItem extends DressDecomposeItemUI {
  override $varName = 'DressDecomposeItem';
  private garment: ClothingRef | null = null;
  private most = 0;
  private count = 0;

  constructor() {
    super();
    // A tap on the picture switches between all and none. With `most` 3, a count of 1 becomes 3,
    // and the next tap makes it 0.
    this.boxIcon.on(NodeEvent.Tap, this, () => this.choose(this.count < this.most ? this.most : 0));
    this.btnLess.on(NodeEvent.Tap, this, () => this.choose(this.count - 1));
    this.btnMore.on(NodeEvent.Tap, this, () => this.choose(this.count + 1));
  }

  setData(garment: ClothingRef) {
    this.garment = garment;
    this.most = surplusOf(garment);
    this.lbName.text = garment.name;
    this.lbOwned.text = `×${this.most}`;
    DressUtil.setStar(this.viewStar, garment, true);
    DressHelper.putClothes(garment.refId, this.boxIcon);
    // Resets the count without an event, so whoever adds up the counts must reset its own total
    // when it refills the entry.
    this.draw(0);
  }

  selectAll() {
    this.choose(this.most);
  }

  selectNone() {
    this.choose(0);
  }

  private choose(count: number) {
    // With `most` 3, a wanted 4 becomes 3 and -1 becomes 0. At a limit the result equals the
    // current count, so the next line returns and no event is sent.
    const wanted = Math.min(Math.max(0, count), this.most);
    if (!this.garment || wanted === this.count) return;
    this.draw(wanted);
    // Carries the new count, not the difference from the old one.
    EventCenter.event(NotifyName.DRESS_DECOMPOSE_CHANGE_SELECT_NUM, this.garment.refId, wanted);
  }

  private draw(count: number) {
    this.count = count;
    this.lbNum.text = String(count);
    this.imgSelect.visible = count > 0;
    this.btnLess.gray = count === 0;
    // With no surplus, `most` is 0 and both buttons are gray.
    this.btnMore.gray = count === this.most;
  }
}
