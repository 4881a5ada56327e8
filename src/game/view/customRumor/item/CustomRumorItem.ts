/** Entry for a payment title (名动江湖), in the circle of titles from which the player chooses. */
import type { CustomRumorRef } from '../../../../model/customRumor/CustomRumorRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { ChoicePlate } from '../../common/component/ChoicePlate';

export class CustomRumorItem extends ChoicePlate {
  override $varName = 'CustomRumorItem';

  /** Shows a title. The picture of a title is wider than the icons for which the base class is made. */
  showTitle({ name, title }: CustomRumorRef) {
    this.show(name, PathUtil.getTitleUrl(title));
    this.imgIcon.size(112, 34).y = 26;
  }

  copy() {
    return new CustomRumorItem();
  }
}
