/** List entry for one fact about a player, such as the level. */
import { PlayerFactItemUI } from '../../../../gen/ui/ui/friend/item/PlayerFactItemUI';

/** A tap on the entry copies the text in `copied`, if there is one. */
export type PlayerFact = readonly [key: string, value: string, copied?: string];

export class PlayerFactItem extends PlayerFactItemUI {
  setData([key, value]: PlayerFact) {
    this.lbKey.text = key;
    this.lbValue.text = value;
  }
}
