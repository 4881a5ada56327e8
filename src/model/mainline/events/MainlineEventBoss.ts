/** A boss: the server fights the battle, and the event ends when its replay closes. A lost one can be fought again. */
import { FightType } from '../../../core/defs/FightType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { FightProxy } from '../../fight/FightProxy';
import { MainlineEventBase } from '../MainlineEventBase';

export class MainlineEventBoss extends MainlineEventBase {
  protected override async onStart() {
    const fight = FightProxy.re;
    fight.isRequestFight = true;
    try {
      const reply = await SocketClient.it.send(CmdCode.MainBossBattle);
      EventCenter.ED.on(NotifyName.DIALOG_CLOSE, this, (screen: string) => {
        if (screen === 'FightView') this.onFinish(reply.result?.isVictory);
      });
      fight.hand(FightType.mainline, reply, reply.reward);
    } catch {
      fight.isRequestFight = false;
      this.onFinish(false);
    }
  }
}
