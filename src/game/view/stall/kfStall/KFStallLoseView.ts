/**
 * Dialog after a lost battle for a slot at a stall in the cross-server market. Shows how much health the defenders have
 * lost.
 */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { ResultType } from '../../../../core/defs/ResultType';
import { NodeEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { KFStallLoseViewUI } from '../../../../gen/ui/ui/stall/kfStall/KFStallLoseViewUI';
import { KFStallProxy } from '../../../../model/stall/KFStallProxy';
import { MusicManager } from '../../../../runtime/assets/MusicManager';
import { BattleResult } from '../../fight/BattleResult';

export class KFStallLoseView extends BattleResult<KFStallLoseViewUI> {
  static override readonly NAME = 'KFStallLoseView';
  override readonly layout = KFStallLoseViewUI;

  protected override get isLast() {
    return !!KFStallProxy.re.curBattleInfo?.isLastResult;
  }

  override onInitUI() {
    const { view } = this;
    const fight = KFStallProxy.re.curBattleInfo;
    if (!fight) return this.destroy();
    MusicManager.ins().playSound('zhandoushibai');
    view.btnOK.on(NodeEvent.Tap, this, this.destroy);
    fight.showMyPlayerInfo(view);
    fight.showEnemyPlayerInfo(view);
    view.lblDamage.text = fight.enemyTotalDamageProp;
  }

  /** Plays the next battle of the same attack. If there is none, reports that the attack has failed. */
  override finalClose() {
    if (!KFStallProxy.re.playBattleResult()) EventCenter.eventAll(NotifyName.FIGHT_OVER, ResultType.lose);
  }
}
