/** Button on a player card for one action, such as giving flowers to that player. */
import type { Node } from '../../../../engine';
import { PlayerActionItemUI } from '../../../../gen/ui/ui/friend/item/PlayerActionItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';

export interface PlayerAction {
  name: string;
  /** Path of the button's picture. */
  sign: string;
  /** Text that says how often the action is still possible, or that it has been done. */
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
