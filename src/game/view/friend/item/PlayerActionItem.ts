/** One thing to do with another player. */
import type { Node } from '../../../../engine';
import { PlayerActionItemUI } from '../../../../gen/ui/ui/friend/item/PlayerActionItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';

export interface PlayerAction {
  name: string;
  /** The picture's path. */
  sign: string;
  /** How often it can still be done, or that it has been. */
  count?: string;
  run(from: Node): unknown;
}

export class PlayerActionItem extends PlayerActionItemUI {
  constructor() {
    super();
    ClickEffect.register(this);
  }

  setData({ name, sign, count = '' }: PlayerAction) {
    this.lbName.text = name;
    this.imgSign.skin = sign;
    this.lbCount.text = count;
  }
}
