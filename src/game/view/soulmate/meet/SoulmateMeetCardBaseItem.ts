/** Picture of a soulmate card. Players collect these cards to read a character's memories and get bonuses. */
import { SoulmateMeetCardBaseItemUI } from '../../../../gen/ui/ui/soulmateMeet/SoulmateMeetCardBaseItemUI';
import { SoulmateCardVO } from '../../../../model/soulmate/SoulmateCardVO';

export class SoulmateMeetCardBaseItem extends SoulmateMeetCardBaseItemUI {
  /** Shows the card's second picture if `colorEggFlag` is true. */
  setData(cardRefId: number, colorEggFlag = false) {
    this.imgCard.skin = SoulmateCardVO.skinOf(cardRefId, colorEggFlag);
  }
}
