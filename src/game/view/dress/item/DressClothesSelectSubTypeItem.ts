/** A tab of the clothes to choose from: one type of them. */
import { eRpSkinType } from '../../../../framework/RPFactory';
import { RPMgr } from '../../../../framework/RPMgr';
import { DressClothesSelectSubTypeItemUI } from '../../../../gen/ui/ui/dress/item/DressClothesSelectSubTypeItemUI';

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
    this.gray = isEmpty;
    this.imgBest.visible = hasBest;
    RPMgr.setIcon(hasNew, this, { skinType: eRpSkinType.newType });
  }
}
