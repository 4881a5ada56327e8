/** Base class of dialogs that show the result of a battle. The replay of the battle closes after them. */
import type { Node } from '../../../engine';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';

export abstract class BattleResult<View extends Node = Node> extends BaseMediator<View> {
  /** False if the replay of another battle follows. */
  protected get isLast() {
    return true;
  }

  /** Hides the replay first. Otherwise, the player would see it again while this dialog disappears. */
  override destroy() {
    if (this.isLast) ViewMgr.it.uncover('FightView');
    super.destroy();
  }
}
