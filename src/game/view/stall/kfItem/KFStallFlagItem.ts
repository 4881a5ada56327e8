/** A flag on a stall: whom she has a score to settle with, or that she sits there. */
import { Lang } from '../../../../core/text/Lang';
import { KFStallFlagItemUI } from '../../../../gen/ui/ui/stall/kfItem/KFStallFlagItemUI';

export interface Flag {
  /** 1 a foe, 2 she herself, 3 an enemy of hers. */
  type: 1 | 2 | 3;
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
