/** A title, or a pack, on a wheel to choose from. */
import type { CustomRumorRef } from '../../../../model/customRumor/CustomRumorRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { ChoicePlate } from '../../common/component/ChoicePlate';

export class CustomRumorItem extends ChoicePlate {
  override $varName = 'CustomRumorItem';

  /** A title is as wide as the plate. */
  showTitle({ name, title }: CustomRumorRef) {
    this.show(name, PathUtil.getTitleUrl(title));
    this.imgIcon.size(112, 34).y = 26;
  }

  copy() {
    return new CustomRumorItem();
  }
}
