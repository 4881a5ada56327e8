/**
 * Cover that hides one piece of a picture. Once a payment allows the player to remove the cover, its lock grows and
 * shrinks.
 */
import { Tween } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { PayPuzzleCoverUI } from '../../../../gen/ui/ui/payPuzzle/item/PayPuzzleCoverUI';

const BEAT = 500;
const FADE = 200;

export class PayPuzzleCover extends PayPuzzleCoverUI {
  override $varName = 'PayPuzzleCover';

  show(piece: number, isReady: boolean, isCovered: boolean) {
    this.stop();
    this.visible = isCovered;
    this.imgCover.skin = `ui/payPuzzle/lcpt_img_zz_0${piece}${isReady ? '_1' : ''}.png`;
    RPMgr.setIcon(isReady, this.imgLock);
    if (isReady && isCovered) Tween.to(this.imgLock, { scaleX: 1.5, scaleY: 1.5 }, BEAT, { repeat: true, yoyo: true });
  }

  uncover() {
    this.stop();
    Tween.to<PayPuzzleCover>(this, { alpha: 0 }, FADE);
  }

  private stop() {
    Tween.clearAll(this);
    Tween.clearAll(this.imgLock);
    this.alpha = 1;
    this.imgLock.scale.set(1);
  }

  protected override onDestroy() {
    Tween.clearAll(this);
    Tween.clearAll(this.imgLock);
  }
}
