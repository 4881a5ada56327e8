/** One furnished room to look at from near and far; nothing can be moved in it. */
import { Tween, timer } from '../../../../engine';
import { ManorLayoutPreviewUI } from '../../../../gen/ui/ui/manor/ManorLayoutPreviewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { type ManorLayoutRef, ManorRefMgr } from '../../../../model/manor/config/ManorRefMgr';
import { ManorProxy } from '../../../../model/manor/ManorProxy';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';
import { ManorRoom } from './ManorRoom';
import { bringToMiddle, middleOf } from './middle';

declare global {
  interface ScreenArgs {
    ManorLayoutPreview: Pick<ManorLayoutRef, 'area' | 'layout' | 'name'>;
  }
}

const MAX_SCALE = 2;
const MIDDLE = 50;
const EVALUATION = 500;

export class ManorLayoutPreview extends BaseMediator<ManorLayoutPreviewUI> {
  static override readonly NAME = 'ManorLayoutPreview';
  override readonly layout = ManorLayoutPreviewUI;

  private _minScale = 1;
  private readonly _maxScale = MAX_SCALE;
  private _curScale = 1;
  private _isWait = false;
  private _relativePos: { x: number; y: number } | null = null;

  private get bars() {
    return [this.view.panel.hScrollBar, this.view.panel.vScrollBar];
  }

  override onInitUI() {
    const { panel, base, slider, txtName, container, boxTitle } = this.view;
    this.fitItemsTopHeight = [boxTitle, slider];
    ManorFurnitureUtil.init();
    this._minScale = panel.width / base.width;
    for (const bar of this.bars) bar.changeHandler = () => this.onScroll();
    slider.changeHandler = () => this.setScale(slider.value);
    const { area, layout, name } = this.getArgs<'ManorLayoutPreview'>();
    const row = ManorRefMgr.it.getHomeAreaRef(area);
    txtName.text = name;
    if (!row) return;
    const decoration = ManorProxy.re.setManorDecoration(row);
    decoration.updateDecoration(area, layout);
    new ManorRoom(area, container, true).draw(decoration);
    slider.value = MIDDLE;
    this.locate(base.width / 2, base.height / 2);
  }

  override onClose() {
    for (const bar of this.bars) Tween.clearAll(bar);
    super.onClose();
  }

  private setScale(value: number) {
    this._curScale = this._minScale + ((this._maxScale - this._minScale) * value) / 100;
    this.view.base.scale.set(this._curScale);
    this.view.panel.refresh();
    if (this._relativePos) this.locate(this._relativePos.x, this._relativePos.y, false);
  }

  private locate(x: number, y: number, tween = true) {
    bringToMiddle(this.view.panel, this._curScale, { x, y }, tween);
  }

  private onScroll() {
    if (this._isWait) return;
    this._isWait = true;
    timer.once(EVALUATION, this, this.keepMiddle);
  }

  private keepMiddle() {
    this._isWait = false;
    this._relativePos = middleOf(this.view.panel, this._curScale);
  }
}
