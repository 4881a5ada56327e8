/** Flag on a stall of the cross-server market. It shows that the player or an enemy has a team there. */
import { Lang } from '../../../../core/text/Lang';
import { KFStallFlagItemUI } from '../../../../gen/ui/ui/stall/kfItem/KFStallFlagItemUI';

export interface Flag {
  /** 1: opponent, 2: the player, 3: enemy who has taken a stall of the player. */
  type: 1 | 2 | 3;
  /** How many such players are at the stall. The flag shows no number if this is missing. */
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
