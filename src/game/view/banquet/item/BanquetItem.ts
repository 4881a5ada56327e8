/** Place at the winners' banquet for the winner of one ranking contest, with a button to ask them for advice. */
import { ClothingSuitRefMgr } from '../../../../core/config/ClothingSuitRefMgr';
import type { PointerEvent } from '../../../../engine';
import { BanquetItemUI } from '../../../../gen/ui/ui/banquet/item/BanquetItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import type { BanquetItemVO } from '../../../../model/banquet/BanquetItemVO';
import { BanquetProxy } from '../../../../model/banquet/BanquetProxy';
import { RankActivityTitleRefMgr } from '../../../../model/banquet/RankActivityTitleRefMgr';
import { DressHelper } from '../../../../model/dress/DressHelper';

/**
 * BanquetView calls setData after each banquet reply, and seat() then redraws the place if its
 * data object is new. A tap on the button requests the reward for this contest and, if there is a
 * winner to show, opens the dialog with the same data object.
 */
const PORTRAIT = 'BanquetDialog';

export class BanquetItem extends BanquetItemUI {
  override $varName = 'BanquetItem';
  private place: BanquetItemVO | null = null;

  constructor() {
    super();
    ClickEffect.onTap(this.btnConsult, this, this.consult);
  }

  /**
   * Shows a contest winner. Hides the button if the player has already asked a winner for advice today (`consulted`
   * isn't 0).
   */
  setData(place: BanquetItemVO, consulted: number) {
    // `consulted` is the index from the reply, not a flag for this place: a 3 hides the button
    // here even if this is contest 1.
    this.btnConsult.visible = consulted <= 0;
    // Compares object identity. BanquetView builds new objects when a reply has `info` and
    // otherwise passes the old ones, so a reply to the reward request doesn't load the model
    // again.
    if (place !== this.place) this.seat(place);
    this.place = place;
  }

  private seat({ index, name, clothingRefId }: BanquetItemVO) {
    const title = RankActivityTitleRefMgr.it.getRankActivityTitleRefById(index);
    const isThere = clothingRefId.length > 0;
    const suit = title?.isPic && ClothingSuitRefMgr.it.getClothingSuitRefById(title.refId);
    this.lbTitle.text = title?.name ?? '';
    this.lbName.text = name;
    this.lbName.visible = isThere;
    this.imgEmpty.visible = !isThere;
    this.boxModel.visible = false;
    if (!isThere) return;
    DressHelper.putModelWithClothes(this.boxModel, suit ? suit.clothingRefIds : clothingRefId, () => {
      // The model arrives later, perhaps after this item has been destroyed.
      if (!this.destroyed) this.boxModel.visible = true;
    });
  }

  private consult({ target }: PointerEvent) {
    const { place } = this;
    if (!place) return;
    // Sent before the check for clothes, so a place without a winner also gives the daily reward.
    // Just the dialog is left out.
    BanquetProxy.re.sendBanquetTakeReward(place.index);
    if (!place.clothingRefId.length) return;
    ViewMgr.it.pushFrom(target, PORTRAIT, [place]);
  }
}
