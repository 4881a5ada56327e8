/** Placeholder in an empty cell: a pulsing picture that invites the player to add an item. */
import { Tween } from '../../../../engine';
import { ItemBoxAddBgUI } from '../../../../gen/ui/ui/item/item/ItemBoxAddBgUI';

const BEAT = 700;

export class ItemBoxAddBg extends ItemBoxAddBgUI {
  play() {
    const { imgAdd } = this;
    if (Tween.isTweening(imgAdd)) return;
    imgAdd.scale.set(1);
    Tween.to(imgAdd, { scaleX: 0.84, scaleY: 0.84 }, BEAT, { ease: 'sineInOut', repeat: true, yoyo: true });
  }

  /** Stops the animation while the placeholder is in the pool, where it waits until another cell needs it. */
  protected override onStaged(staged: boolean) {
    if (staged) this.play();
    else Tween.clearAll(this.imgAdd);
  }
}
