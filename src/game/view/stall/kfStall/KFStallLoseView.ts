/** A lost fight for a seat of the market: what it has cost those who hold it all the same. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { ResultType } from '../../../../core/defs/ResultType';
import { NodeEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { KFStallLoseViewUI } from '../../../../gen/ui/ui/stall/kfStall/KFStallLoseViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { KFStallProxy } from '../../../../model/stall/KFStallProxy';
import { MusicManager } from '../../../../runtime/assets/MusicManager';

export class KFStallLoseView extends BaseMediator<KFStallLoseViewUI> {
  static override readonly NAME = 'KFStallLoseView';
  override readonly layout = KFStallLoseViewUI;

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

  /** After the last fight the replay closes. */
  override finalClose() {
    if (!KFStallProxy.re.playBattleResult()) EventCenter.eventAll(NotifyName.FIGHT_OVER, ResultType.lose);
  }
}
