/** Stands in an empty cell and invites to fill it. */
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

  /** In the pool it rests. */
  protected override onStaged(staged: boolean) {
    if (staged) this.play();
    else Tween.clearAll(this.imgAdd);
  }
}
