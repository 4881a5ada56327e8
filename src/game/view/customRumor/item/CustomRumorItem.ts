/**
 * Cell of a `CircularSelector`. Shows a title that players get for payments (名动江湖), or a pack that they buy with real
 * money (行家甄选).
 */
import type { CustomRumorRef } from '../../../../model/customRumor/CustomRumorRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { ChoicePlate } from '../../common/component/ChoicePlate';

export class CustomRumorItem extends ChoicePlate {
  override $varName = 'CustomRumorItem';

  /** Shows a title that players get for payments. Its picture is wider than the usual icons of a `ChoicePlate`. */
  showTitle({ name, title }: CustomRumorRef) {
    this.show(name, PathUtil.getTitleUrl(title));
    this.imgIcon.size(112, 34).y = 26;
  }

  copy() {
    return new CustomRumorItem();
  }
}
