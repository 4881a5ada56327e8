/**
 * List entry for a suit that is sold piece by piece (织梦阁, 云想阁). Shows how many pieces the player owns, or how to unlock
 * the suit.
 */
import { ClothingSuitRefMgr } from '../../../../core/config/ClothingSuitRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { type Callback, runCallback, Tween } from '../../../../engine';
import { DreamSuitItemUI } from '../../../../gen/ui/ui/dream/item/DreamSuitItemUI';
import { type DreamRef, DreamRefMgr } from '../../../../model/dream/DreamRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

const FADE = 400;
const SLIDE = 300;
const GAP = 10;

export class DreamSuitItem extends DreamSuitItemUI {
  override $varName = 'DreamSuitItem';
  private suitId = 0;

  setData(row: DreamRef) {
    const { suitId, suitIdNum, shopItems } = row;
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId);
    const isOpen = DreamRefMgr.it.isOpen(row);
    this.suitId = suitId;
    this.imgIcon.skin = suit ? PathUtil.getDressSuitIconPathByRef(suit) : '';
    this.imgIcon.gray = !isOpen;
    this.imgLock.visible = !isOpen;
    this.lbName.text = suit?.name ?? '';
    this.lbState.text = isOpen
      ? `${DreamRefMgr.it.purNum(suitId)}/${shopItems.split('#').length}`
      : StringUtil.format(Lang.x132, suitIdNum);
  }

  setSelect(suitId: number) {
    this.imgSelect.visible = suitId === this.suitId;
  }

  /** Fades out when the player has completed the suit. */
  setAlpha(ended: Callback) {
    Tween.to<DreamSuitItem>(this, { alpha: 0 }, FADE, { complete: () => runCallback(ended) });
  }

  /** Moves this entry one slot to the left, because the suit before it has disappeared. */
  moveX(ended?: Callback) {
    const complete = () => runCallback(ended ?? null);
    Tween.to<DreamSuitItem>(this, { x: this.x - this.width - GAP }, SLIDE, { complete });
  }
}
