/**
 * Fills a shop's panel with the details of a garment: name, stars, styles, and the attributes that it adds to talents
 * (staff members).
 */
import { type ClothingRef, ClothingRefMgr } from '../../../../core/config/ClothingRefMgr';
import { ClothingTypeRefMgr } from '../../../../core/config/ClothingTypeRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import type { Label, List } from '../../../../engine';
import { DressProxy } from '../../../../model/dress/DressProxy';
import { DressUtil } from '../../../../model/dress/DressUtil';
import { DressLabelItem } from '../item/DressLabelItem';
import type { DressStarItem } from '../item/DressStarItem';
import { DressStyleRatedItem } from '../item/DressStyleRatedItem';

/** Controls of the layout `ui/dress/sub/GarmentPanel`. */
export interface GarmentPanel {
  txtName: Label;
  viewStar: DressStarItem;
  labTypeName: Label;
  listStyle: List;
  listLabel: List;
  /**
   * The name and number labels with the same digit form a pair. `showGarment` fills the pairs in
   * the order `operate`, `minAtk`, `minHp`.
   */
  lbAttrName1: Label;
  lbAttrName2: Label;
  lbAttrName3: Label;
  lbAttrNum1: Label;
  lbAttrNum2: Label;
  lbAttrNum3: Label;
}

/** Number of styles that are highlighted. The garment's best styles come first. */
const BEST = 2;

/**
 * Writes every control of the panel on each call, with fallbacks for absent data, so nothing of
 * the garment shown before remains.
 */
export function showGarment(panel: GarmentPanel, garment: ClothingRef) {
  panel.txtName.text = garment.name;
  // A type that isn't in the configuration gives an empty label.
  panel.labTypeName.text = ClothingTypeRefMgr.it.getClothingTypeRefById(garment.typeRefId)?.name ?? '';
  DressUtil.setStar(panel.viewStar, garment, true);
  const styles = DressUtil.getSortedStyleRatedList(garment);
  // The list is sorted with the best styles first, so comparing the index is enough: rows 0 and 1
  // are highlighted.
  GameUtil.setSelectableList(panel.listStyle, styles, DressStyleRatedItem, null, (index: number) => index < BEST);
  GameUtil.setList(panel.listLabel, DressUtil.getLabelList(garment), DressLabelItem);
  // Without attribute information for this garment, level 0 is used, so the panel still shows the
  // values of that level.
  const level = DressProxy.re.getClothAttrInfo(garment.refId)?.level ?? 0;
  const row = ClothingRefMgr.it.getClothingAttrRef(garment.clothingAttrRefId, level);
  // Each entry joins two labels with the attribute's name and its numbers. The numbers are
  // undefined if the configuration has no row for this level.
  const lent: readonly (readonly [name: Label, value: Label, text: string, values?: readonly number[]])[] = [
    [panel.lbAttrName1, panel.lbAttrNum1, Lang.p404, row?.operate],
    [panel.lbAttrName2, panel.lbAttrNum2, Lang.p142, row?.minAtk],
    [panel.lbAttrName3, panel.lbAttrNum3, Lang.p143, row?.minHp],
  ];
  // Only the first number of each attribute is shown: `[30, 50]` gives 30. The two defaults turn
  // an undefined or empty list into 0.
  for (const [name, value, text, [first = 0] = []] of lent) {
    name.text = text;
    value.text = String(first);
  }
}
