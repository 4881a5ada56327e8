/**
 * Shows an arrow and a fade at the end of a list or panel while it can be scrolled further. Add this script to the list
 * in the layout.
 */
import { Component, type List, type Panel, timer } from '../../../engine';
import { ScrollHintUI } from '../../../gen/ui/ui/common/ScrollHintUI';
import { FitRows } from './FitRows';

/** Milliseconds between two checks whether the list can be scrolled further. */
const LOOK_EVERY = 100;
/** Remaining scroll distance, in layout pixels, at which the hint disappears. The rest of the list is only a margin. */
const MARGIN = 12;

export class ScrollHint extends Component {
  /** Picture into which the last visible entries fade. */
  fade = 'ui/common/fade.png';
  arrow = true;
  /** True if the dialog or panel around the list shrinks to fit its entries. See `FitRows`. */
  fits = false;
  private sign: ScrollHintUI | null = null;

  private get target() {
    return this.owner as List | Panel;
  }

  override onAwake() {
    if (this.fits) this.owner.addComponent(FitRows);
  }

  override onEnable() {
    timer.loop(LOOK_EVERY, this, this.update);
    timer.callLater(this, this.update);
  }

  override onDisable() {
    timer.clearAll(this);
    if (this.sign) this.sign.visible = false;
  }

  private update() {
    const { target, bar } = this;
    const goesOn = target.visible && bar.max - bar.value > MARGIN;
    if (goesOn) this.place(this.sign ?? this.newSign());
    if (this.sign) this.sign.visible = goesOn;
  }

  private get bar() {
    const { target } = this;
    if ('scrollBar' in target) return target.scrollBar;
    return target.direction === 'horizontal' ? target.hScrollBar : target.vScrollBar;
  }

  private newSign(): ScrollHintUI {
    this.sign = new ScrollHintUI();
    this.sign.imgFade.skin = this.fade;
    this.sign.imgArrow.visible = this.arrow;
    this.sign.mouseEnabled = false;
    return this.sign;
  }

  /** Places the scroll hint over the end of the list. */
  private place(sign: ScrollHintUI) {
    const { parent, x, y, scaleX, scaleY } = this.target;
    if (!parent) return;
    const [width, height] = [this.target.width * scaleX, this.target.height * scaleY];
    if (sign.parent !== parent) parent.addChildAt(sign, parent.children.indexOf(this.target) + 1);
    if (this.bar.isVertical) {
      sign.width = width;
      sign.pos(x, y + height - sign.height);
    } else {
      // In a horizontal list, the hint is turned and placed at the right end.
      sign.rotation = -90;
      sign.width = height;
      sign.pos(x + width - sign.height, y + height);
    }
  }

  override onDestroy() {
    timer.clearAll(this);
    this.sign?.destroy();
  }
}
