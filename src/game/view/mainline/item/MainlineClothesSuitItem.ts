/** List entry for a suit that the story's stages give piece by piece, with the number of collected pieces. */
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../../../core/config/ClothingSuitRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { MainlineClothesSuitItemUI } from '../../../../gen/ui/ui/mainline/MainlineClothesSuitItemUI';
import { MainlineRewardClothesRefMgr, PartState } from '../../../../model/mainline/config/MainlineRewardClothesRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * Pairs a suit's id with the state of its parts, and turns both into the entry's counter, lock and
 * lock text. The collected number comes from these pairs, but the total comes from the suit's own
 * configuration. `update` also stores the lock text that `getLockStr` returns, so this text is
 * current only after `setData`.
 */
export interface SuitTab {
  suitId: number;
  partIds: readonly (readonly [clothingRefId: number, state: PartState])[];
}

export const collectedOf = ({ partIds }: SuitTab) =>
  partIds.filter(([, state]) => state === PartState.Collected).length;

export class MainlineClothesSuitItem extends MainlineClothesSuitItemUI {
  private lockText = '';

  setData(tab: SuitTab) {
    this.dataSource = tab;
    this.update();
  }

  update() {
    const tab: SuitTab = this.dataSource;
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(tab.suitId) as ClothingSuitRef;
    // With 3 of 5 pieces, the texts become "3" and "/5". With 5 of 5, both are emptied and `lbHas`
    // appears instead.
    const [collected, total] = [collectedOf(tab), suit.clothingRefIds.length];
    const isWhole = collected === total;
    this.imgIcon.skin = PathUtil.getDressSuitIconPathByRef(suit);
    this.imgStar.skin = `ui/common/newStar_v_0${suit.star}.png`;
    this.txtName.text = suit.name;
    this.lbHas.visible = isWhole;
    this.txtCount.text = isWhole ? '' : String(collected);
    this.txtTotal.text = isWhole ? '' : `/${total}`;
    this.imgLock.visible = !collected;
    const chapter = MainlineRewardClothesRefMgr.it.getChapterIdBySuitId(tab.suitId);
    // The first collected piece empties the text, by the same condition that hides the lock.
    this.lockText = collected ? '' : StringUtil.format(Lang.zz100, chapter);
  }

  getLockStr() {
    return this.lockText;
  }

  selected(isSelected: boolean) {
    // The selection isn't stored, so `update` leaves the background as it is.
    this.imgBg.skin = `ui/plot/clothes/jq_sjtz_0${isSelected ? 3 : 2}.png`;
  }
}
