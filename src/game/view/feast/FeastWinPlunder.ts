/**
 * Dialog after the player has won a battle at the welcome feast: shows how much score they have stolen from the rival.
 */
import { NodeEvent } from '../../../engine';
import { FeastWinPlunderUI } from '../../../gen/ui/ui/feast/FeastWinPlunderUI';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { BattleResult } from '../fight/BattleResult';
import { endTalk } from './endTalk';

declare global {
  interface ScreenArgs {
    FeastWinPlunder: readonly [score: number];
  }
}

export class FeastWinPlunder extends BattleResult<FeastWinPlunderUI> {
  static override readonly NAME = 'FeastWinPlunder';
  override readonly layout = FeastWinPlunderUI;

  override onInitUI() {
    MusicManager.ins().playSound('zhandoushengli');
    this.view.lbScore.text = `+${this.getArgs<'FeastWinPlunder'>()[0]}`;
    this.view.btnOK.on(NodeEvent.Tap, this, this.destroy);
  }

  override finalClose() {
    endTalk();
  }
}
