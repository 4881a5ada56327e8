/**
 * Boss battle of the story (故事), decided by the server. The player watches a replay, and can try again after a defeat.
 * Pop-ups wait until the replay is closed and, at the end of a stage, until the stage's rewards have been shown.
 */
import { FightType } from '../../../core/defs/FightType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { FightProxy } from '../../fight/FightProxy';
import type { ItemVO } from '../../item/ItemVO';
import { ResultsLagMgr } from '../../session/ResultsLagMgr';
import { MainlineEventBase } from '../MainlineEventBase';
import { MainlineProxy } from '../MainlineProxy';

export class MainlineEventBoss extends MainlineEventBase {
  protected override async onStart() {
    const fight = FightProxy.re;
    fight.isRequestFight = true;
    ResultsLagMgr.it.launch();
    try {
      const reply = await SocketClient.it.send(CmdCode.MainBossBattle);
      EventCenter.ED.on(NotifyName.DIALOG_CLOSE, this, (screen: string) => {
        if (screen === 'FightView') this.onFinish(reply.result?.isVictory);
      });
      fight.hand(FightType.mainline, reply, reply.reward);
    } catch {
      fight.isRequestFight = false;
      this.onRefused();
    }
  }

  override onFinish(success = true, rewards: readonly ItemVO[] = []) {
    if (!success || !MainlineProxy.re.isAtEnd()) ResultsLagMgr.it.settle();
    super.onFinish(success, rewards);
  }
}
