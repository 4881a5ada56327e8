/** Screen with the result of a guild war battle (商会争锋). Closing it also closes the replay. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { NodeEvent } from '../../../../engine';
import { InvestFightResultViewUI } from '../../../../gen/ui/ui/invest/fight/InvestFightResultViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { MusicManager } from '../../../../runtime/assets/MusicManager';
import type { FightSide } from './InvestFightUtils';

/**
 * Shows both sides of a finished battle, plays the sound for victory or defeat, and reports the
 * outcome when it closes. The outcome comes in with the arguments and is kept until `finalClose`
 * sends it as `InvestFightEnd`. `InvestRepel` waits for that message to close itself and, after a
 * victory, open the next dialog.
 */
declare global {
  interface NewsBodies {
    /** True if the player has won. */
    [NotifyName.InvestFightEnd]: boolean;
  }
}

declare global {
  interface ScreenArgs {
    InvestFightResultView: readonly [isWin: boolean, attacker: FightSide, defender: FightSide];
  }
}

export class InvestFightResultView extends BaseMediator<InvestFightResultViewUI> {
  static override readonly NAME = 'InvestFightResultView';
  override readonly layout = InvestFightResultViewUI;

  private isWin = false;

  override onInitUI() {
    const { viewAtk, viewDef, btnOK } = this.view;
    const [isWin, attacker, defender] = this.getArgs<'InvestFightResultView'>();
    this.isWin = isWin;
    MusicManager.ins().playSound(isWin ? 'zhandoushengli' : 'zhandoushibai');
    viewAtk.setResultHead(attacker, isWin);
    // Exactly one side wins, so the defender gets the opposite result and one of the two heads is
    // grey.
    viewDef.setResultHead(defender, !isWin);
    btnOK.on(NodeEvent.Tap, this, this.destroy);
  }

  /**
   * The replay is removed before the message goes out, because a listener may open a new dialog in
   * response.
   */
  override finalClose() {
    ViewMgr.it.popByName('InvestFightView');
    this.sendNotification(NotifyName.InvestFightEnd, this.isWin);
  }
}
