/** The picture of a soulmate's card. */
import { SoulmateMeetCardBaseItemUI } from '../../../../gen/ui/ui/soulmateMeet/SoulmateMeetCardBaseItemUI';
import { SoulmateCardVO } from '../../../../model/soulmate/SoulmateCardVO';

export class SoulmateMeetCardBaseItem extends SoulmateMeetCardBaseItemUI {
  /** With the flag the other picture, where there is one. */
  setData(cardRefId: number, colorEggFlag = false) {
    this.imgCard.skin = SoulmateCardVO.skinOf(cardRefId, colorEggFlag);
  }
}
