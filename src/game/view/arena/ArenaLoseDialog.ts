/** Dialog after a lost arena battle: the player keeps their rank and gets a small reward. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { ResultType } from '../../../core/defs/ResultType';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { ArenaLoseDialogUI } from '../../../gen/ui/ui/arena/ArenaLoseDialogUI';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ArenaProxy } from '../../../model/arena/ArenaProxy';
import { FightProxy } from '../../../model/fight/FightProxy';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { BattleResult } from '../fight/BattleResult';
import { showArenaResult } from './showArenaResult';

/**
 * Opening plays the defeat sound and lets `showArenaResult` fill the view; most of the work
 * happens on closing. `finalClose` then removes the battle screen, tells listeners such as
 * `ArenaMainDialog` that the fight is over, drops the stored reward and requests new opponents.
 */
export class ArenaLoseDialog extends BattleResult<ArenaLoseDialogUI> {
  static override readonly NAME = 'ArenaLoseDialog';
  override readonly layout = ArenaLoseDialogUI;

  override onInitUI() {
    MusicManager.ins().playSound('zhandoushibai');
    this.view.btnOK.on(NodeEvent.Tap, this, this.destroy);
    showArenaResult(this.view);
  }

  override finalClose() {
    ViewMgr.it.popByName('FightView');
    EventCenter.eventAll(NotifyName.FIGHT_OVER, ResultType.lose);
    FightProxy.re.fightReward = undefined;
    // The answer arrives as `ArenaMatch`, on which `ArenaMainDialog` shows its opponent list again
    // after `ArenaChallenge` had hidden it.
    ArenaProxy.re.send2105(ArenaProxy.re.curRefId, true);
  }
}
