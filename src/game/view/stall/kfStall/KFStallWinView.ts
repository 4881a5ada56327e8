/**
 * Dialog after a won battle for a slot at a stall in the cross-server market. Either another battle follows, or the
 * player gets the slot.
 */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { ResultType } from '../../../../core/defs/ResultType';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { KFStallWinViewUI } from '../../../../gen/ui/ui/stall/kfStall/KFStallWinViewUI';
import { KFStallProxy } from '../../../../model/stall/KFStallProxy';
import { MusicManager } from '../../../../runtime/assets/MusicManager';
import { BattleResult } from '../../fight/BattleResult';

/**
 * Fills the result dialog from the battle that KFStallProxy holds as the current one, and closes
 * at once if there is none. Closing also moves the sequence of battles on: finalClose() asks the
 * proxy to play the next result, and reports FIGHT_OVER only when the proxy has nothing more to
 * play.
 */
export class KFStallWinView extends BattleResult<KFStallWinViewUI> {
  static override readonly NAME = 'KFStallWinView';
  override readonly layout = KFStallWinViewUI;

  protected override get isLast() {
    return !!KFStallProxy.re.curBattleInfo?.isLastResult;
  }

  override onInitUI() {
    const { view } = this;
    const fight = KFStallProxy.re.curBattleInfo;
    // Hides both parts before the check for a battle, so that neither appears when the method
    // returns early.
    view.lblNext.visible = view.boxSuc.visible = false;
    if (!fight) return this.destroy();
    MusicManager.ins().playSound('zhandoushengli');
    view.btnOK.on(NodeEvent.Tap, this, this.destroy);
    fight.showMyPlayerInfo(view);
    fight.showEnemyPlayerInfo(view);
    // The two parts exclude each other. A last result without occupy shows neither of them.
    view.lblNext.visible = !fight.isLastResult;
    view.boxSuc.visible = fight.isLastResult && fight.occupy;
    view.lblValue.text = `${fight.income}/${Lang.p150}`;
  }

  override finalClose() {
    if (!KFStallProxy.re.playBattleResult()) EventCenter.eventAll(NotifyName.FIGHT_OVER, ResultType.win);
  }
}
