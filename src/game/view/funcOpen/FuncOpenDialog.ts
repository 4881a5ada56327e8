/**
 * Dialog that presents a feature that has just opened. Then the feature's icon flies to its location in the main city.
 */
import { type FunctionOpenRef, FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { NotifyName } from '../../../core/defs/NotifyName';
import type { Point } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, Skeleton, Tween } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { FuncOpenDialogUI } from '../../../gen/ui/ui/funcOpen/FuncOpenDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';

/** Screen that can return the position of a feature's icon, in coordinates of the stage. */
type IconHolder = BaseMediator & { funcPoint?(row: FunctionOpenRef): Point | null | undefined };

const ICON = 'ui/system/icon/{0}.png';
const EFFECT = 'effect/xgnkq_1/xgnkq_1.sk';
/** Duration of the icon's flight to its location in the main city, in milliseconds. */
const FLIGHT = 1000;
/** Location to which the icon flies if the main city shows no icon for the feature. */
const CORNER = { x: 750, y: 0 };

declare global {
  interface ScreenArgs {
    FuncOpenDialog: number;
  }
}

export class FuncOpenDialog extends BaseMediator<FuncOpenDialogUI> {
  static override readonly NAME = 'FuncOpenDialog';
  override readonly layout = FuncOpenDialogUI;
  /** Nearly opaque, because the dialog has no frame: its texts would be hard to read over the screen below. */
  override maskAlpha = 0.88;

  private isFinishing = false;

  override onInitUI() {
    const { imgMainItem, lbName, effectBox } = this.view;
    imgMainItem.skin = StringUtil.format(ICON, this.row?.icon || this.row?.icon2);
    lbName.text = this.row?.name ?? '';
    const effect = new Skeleton(EFFECT).pos(356, 411);
    effect.play(0, false);
    effectBox.addChild(effect);
    this.view.on(NodeEvent.Tap, this, this.finish);
    if (MainLineAutoFightMgr.it.canAutoFight) this.autoClose(1000);
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, FuncOpenDialog.NAME);
  }

  private get row() {
    return FunctionOpenRefMgr.it.getFunctionOpenRefById(this.getArgs<'FuncOpenDialog'>());
  }

  private finish() {
    if (this.isFinishing) return;
    this.isFinishing = true;
    const { imgOpenFunc, lbDesc, imgMainItem } = this.view;
    imgOpenFunc.visible = lbDesc.visible = false;
    const place = this.iconPlace();
    const { x, y } = place ? this.view.toLocal(place) : CORNER;
    Tween.to(imgMainItem, { x, y, scaleX: 0, scaleY: 0 }, FLIGHT, { ease: 'cubicIn' });
    this.autoClose(FLIGHT);
  }

  private iconPlace(): Point | null | undefined {
    const [city, hall] = ['MainCityView', 'MainHallView'].map((name) => ViewMgr.it.getMediator<IconHolder>(name));
    if (!city) return { x: 0, y: 0 };
    return this.row && (city.funcPoint?.(this.row) ?? hall?.funcPoint?.(this.row));
  }
}
