/** Animated egg from which a pet hatches. It sends a notification when the pet should appear, and one at the end. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { timer } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { PetEggItemUI } from '../../../../gen/ui/ui/pet/item/PetEggItemUI';
import { EffectHelper } from '../../../../mg/effect/EffectHelper';
import { EffectParams } from '../../../../mg/effect/EffectParams';

/** Milliseconds until the pet appears. The shell is still breaking then. */
const SHOWN_AFTER = 600;
/** Position of the flash, in the middle of the egg. */
const FLASH = { x: 30, y: 30 };

export class PetEggItem extends PetEggItemUI {
  override $varName = 'PetEggItem';
  private index = 0;
  private order = 1;

  setData(index: number, order: number) {
    this.index = index;
    this.order = order;
  }

  play() {
    const { boxEgg, order } = this;
    timer.once(SHOWN_AFTER, this, this.tell, [NotifyName.PET_LOTTERY_SHOW_ITEM]);
    EffectHelper.playOnceAtlas(EffectParams.create('pet/petFlash', FLASH), boxEgg);
    EffectHelper.playOnceAtlas(EffectParams.create(`pet/pet${order}`, { x: 0, y: 0 }), boxEgg, () => {
      if (!this.destroyed) this.tell(NotifyName.PET_LOTTERY_SHOW_END);
    });
  }

  private tell(name: typeof NotifyName.PET_LOTTERY_SHOW_ITEM | typeof NotifyName.PET_LOTTERY_SHOW_END) {
    AppFacade.it.sendNotification(name, this.index);
  }

  dispose() {
    timer.clearAll(this);
  }
}
