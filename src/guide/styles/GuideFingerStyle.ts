/** Points with a finger that taps the target. */
import { Tween } from '../../engine';
import { GuideAniHandUI } from '../../gen/ui/ui/guide/GuideAniHandUI';
import { GuideStyle } from './GuideStyle';

const TAP = { scale: 0.84, ms: 420 };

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

  /** The fingertip stands on the target's middle; the hand comes from where the page has room for it. */
  protected place() {
    const { hand, view, area } = this;
    hand.pos(area.x + area.width / 2, area.y + area.height / 2);
    hand.scaleX = hand.x + hand.width > view.width ? -1 : 1;
    hand.scaleY = hand.y + hand.height > view.height ? -1 : 1;
  }

  override onDestroy() {
    super.onDestroy();
    this.hand.destroy();
  }
}
