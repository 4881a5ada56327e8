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
    this.imgBg.skin = `ui/common/com_btn_option_0${isCurrent ? 2 : 1}.png`;
    this.lbName.text = name;
    this.lbName.color = isCurrent ? '#b77f61' : '#ffffff';
    this.lbName.strokeColor = '#5a2a12';
    this.lbName.stroke = isCurrent ? 0 : 6;
    this.gray = isEmpty;
    this.imgBest.visible = hasBest;
    RPMgr.setIcon(hasNew, this, { skinType: eRpSkinType.newType });
  }
}
