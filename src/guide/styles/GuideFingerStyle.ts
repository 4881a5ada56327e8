/** Hand with which the new-player guide points at a control. Its finger taps the control again and again. */
import { Tween } from '../../engine';
import { GuideAniHandUI } from '../../gen/ui/ui/guide/GuideAniHandUI';
import { GuideStyle } from './GuideStyle';

const TAP = { scale: 0.84, ms: 420 };
/** Layout pixels by which the fingertip overlaps the control. */
const REACH = 20;

export class GuideFingerStyle extends GuideStyle {
  private readonly hand = new GuideAniHandUI();

  protected build() {
    this.view.addChild(this.hand);
    const { imgHand, imgLight } = this.hand;
    Tween.to(imgHand, { scaleX: TAP.scale, scaleY: TAP.scale }, TAP.ms, {
      ease: 'sineInOut',
      repeat: true,
      yoyo: true,
    });
    Tween.to(imgLight, { alpha: 1, scaleX: 1, scaleY: 1 }, TAP.ms, { ease: 'sineInOut', repeat: true, yoyo: true });
  }

  /**
   * Places the hand below the control, or above it if there is too little space. The hand only touches the edge, so
   * that the control's text stays readable.
   */
  protected place() {
    const { hand, view, area } = this;
    const reach = Math.min(REACH, area.height / 2);
    const isAbove = area.y + area.height - reach + hand.height > view.height;
    hand.pos(area.x + area.width / 2, isAbove ? area.y + reach : area.y + area.height - reach);
    hand.scaleX = hand.x + hand.width > view.width ? -1 : 1;
    hand.scaleY = isAbove ? -1 : 1;
  }

  override onDestroy() {
    super.onDestroy();
    this.hand.destroy();
  }
}
