/** Small icon on the city screen. Opens a feature or a timed activity. */
import type { FunctionOpenRef } from '../../../core/config/FunctionOpenRefMgr';
import type { PointerEvent } from '../../../engine';
import { MainCitySmallIconItemUI } from '../../../gen/ui/ui/mainCity/MainCitySmallIconItemUI';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { jumpFromCity } from './cityJump';
import { iconFace } from './iconFace';

export class MainCityFuncIconItem extends MainCitySmallIconItemUI {
  /** Name of the icon in the log of taps. The id of the feature is added to it. */
  protected readonly recordName: string = 'MainCityFuncIconItem';
  protected row: FunctionOpenRef | null = null;
  private activityId: string | undefined;

  constructor() {
    super();
    ClickEffect.onTap(this, this, this.onTap);
  }

  setData(row: FunctionOpenRef, activityId?: string) {
    this.row = row;
    this.activityId = activityId;
    this.$varName = `${this.recordName}${row.refId}`;
    const { skin, name } = iconFace(row, activityId);
    this.imgIcon.skin = skin;
    this.lbName.text = name;
  }

  getData() {
    return this.row;
  }

  protected onTap(event: PointerEvent) {
    if (this.row) jumpFromCity(this.row.getWayRefId, event, this.activityId);
  }
}
