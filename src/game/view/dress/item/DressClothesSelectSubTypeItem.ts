/** Tab for one garment type, above the list of clothes on the dress-up screen. */
import { eRpSkinType } from '../../../../framework/RPFactory';
import { RPMgr } from '../../../../framework/RPMgr';
import { DressClothesSelectSubTypeItemUI } from '../../../../gen/ui/ui/dress/item/DressClothesSelectSubTypeItemUI';

/**
 * Holds the finished state of one tab, which `setData` copies to the view without consulting any
 * model. When a flag changes, the tab has to be filled again.
 */
export interface SubTypeTab {
  name: string;
  isCurrent: boolean;
  isEmpty: boolean;
  hasNew: boolean;
  hasBest: boolean;
}

export class DressClothesSelectSubTypeItem extends DressClothesSelectSubTypeItemUI {
  override $varName = 'DressClothesSelectSubTypeItem';

  setData({ name, isCurrent, isEmpty, hasNew, hasBest }: SubTypeTab) {
    this.btnTab.label = name;
    this.btnTab.selected = isCurrent;
    // This marks a type without clothes. The tab stays visible, and its label and selection are
    // still set.
    this.gray = isEmpty;
    this.imgBest.visible = hasBest;
    RPMgr.setIcon(hasNew, this, { skinType: eRpSkinType.newType });
  }
}
