/**
 * List entry for a present that the player can give to a soulmate. The last entry shows other ways to raise the
 * intimacy.
 */
import { eObtainType } from '../../../../core/defs/eObtainType';
import { type List, NodeEvent, type PointerEvent } from '../../../../engine';
import { SoulmateGiftItemUI } from '../../../../gen/ui/ui/soulmate/item/SoulmateGiftItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { SoulmateGiftRefMgr } from '../../../../model/soulmate/config/SoulmateGiftRefMgr';
import { MORE_WAYS, SoulmateUtil } from '../../../../model/soulmate/SoulmateUtil';

/**
 * Shows one gift and opens a dialog for it on tap. `listGifts` connects a list to this class, and
 * the list then calls `setGift` for each cell. The cell keeps the gift and the soulmate's id,
 * because the tap handler needs both later.
 */
export class SoulmateGiftItem extends SoulmateGiftItemUI {
  private gift: ItemVO | null = null;
  private soulmateRefId = 0;

  constructor() {
    super();
    this.uiItem.showTipsEnable = false;
    this.on(NodeEvent.Tap, this, this.onTap);
  }

  setGift(gift: ItemVO, soulmateRefId: number) {
    this.gift = gift;
    this.soulmateRefId = soulmateRefId;
    const row = SoulmateGiftRefMgr.it.getSoulmateGiftRefById(gift.itemRefId);
    this.uiItem.setData(gift);
    // A gift with a count of 0 turns grey. The `MORE_WAYS` entry is exempt, as it stands for a
    // link and not for something the player owns.
    this.uiItem.gray = gift.itemRefId !== MORE_WAYS && !gift.count;
    // A gift without a config row gives undefined here, which `!!` turns into a plain false.
    this.uiJian.visible = !!row?.soulmateIds.includes(soulmateRefId);
  }

  private onTap({ target }: PointerEvent) {
    const { gift } = this;
    if (!gift) return;
    if (gift.itemRefId === MORE_WAYS) ViewMgr.it.pushFrom(target, 'SoulmateObtainIntimacyDialog', [eObtainType.gift]);
    else ViewMgr.it.pushFrom(target, 'SoulmateUseItemDialog', [gift, this.soulmateRefId]);
  }
}

/** Fills a list with all presents for a soulmate. */
export function listGifts(list: List, soulmateRefId: number) {
  // The handler looks gifts up by index in this same array, so both must stay in the same order.
  // The array is assigned last, when the cell class and handler are already set.
  const gifts = SoulmateUtil.giftList(soulmateRefId);
  list.itemRender = SoulmateGiftItem;
  list.renderHandler = (cell: SoulmateGiftItem, index: number) => cell.setGift(gifts[index], soulmateRefId);
  list.array = gifts;
}
