/** One thing that a card tells of a player. */
import { PlayerFactItemUI } from '../../../../gen/ui/ui/friend/item/PlayerFactItemUI';

/** A tap copies the last one. */
export type PlayerFact = readonly [key: string, value: string, copied?: string];

export class PlayerFactItem extends PlayerFactItemUI {
  setData([key, value]: PlayerFact) {
    this.lbKey.text = key;
    this.lbValue.text = value;
  }
}
