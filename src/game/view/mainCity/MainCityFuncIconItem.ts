/** The icon of a function in the city's foldable right column. */
import type { FunctionOpenRef } from '../../../core/config/FunctionOpenRefMgr';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { MainCitySmallIconItemUI } from '../../../gen/ui/ui/mainCity/MainCitySmallIconItemUI';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { jumpFromCity } from './cityJump';

export class MainCityFuncIconItem extends MainCitySmallIconItemUI {
  /** What the records of taps call it, with the function's id behind. */
  protected readonly recordName: string = 'MainCityFuncIconItem';
  protected row: FunctionOpenRef | null = null;

  constructor() {
    super();
    ClickEffect.register(this);
    this.on(NodeEvent.Tap, this, this.onTap);
  }

  setData(row: FunctionOpenRef) {
    this.row = row;
    this.$varName = `${this.recordName}${row.refId}`;
    this.imgIcon.skin = PathUtil.getMainIcon2(row);
    this.lbName.text = row.name;
  }

  getData() {
    return this.row;
  }

  protected onTap(event: PointerEvent) {
    if (this.row) jumpFromCity(this.row.getWayRefId, event);
  }
}
