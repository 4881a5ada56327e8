/**
 * Flag on a stall for which players of several servers fight. It shows who has a team there: the player, an enemy or
 * another opponent.
 */
import { Lang } from '../../../../core/text/Lang';
import { KFStallFlagItemUI } from '../../../../gen/ui/ui/stall/kfItem/KFStallFlagItemUI';

export interface Flag {
  /** Who has a team at the stall. 1: an opponent, 2: the player, 3: an enemy who has taken a stall from the player. */
  type: 1 | 2 | 3;
  /**
   * Number on the flag, for example how many enemies have a team at the stall. If undefined, the flag shows no number.
   */
  value?: number;
}

const words = { 1: Lang.c124, 2: Lang.p129, 3: Lang.c125 };
const strokes = { 1: '#c674c8', 2: '#d39939', 3: '#ff4949' };

export class KFStallFlagItem extends KFStallFlagItemUI {
  setData({ type, value = 0 }: Flag) {
    this.imgFlag.skin = `ui/stall/kfbt_0${value > 0 ? 3 : 4}_${type}.png`;
    this.lbFlag.text = words[type];
    this.lbFlag.strokeColor = strokes[type];
    this.lbCount.text = value > 0 ? String(value) : '';
  }
}
