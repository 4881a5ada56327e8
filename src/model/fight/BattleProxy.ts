/** Replays old battles, which the server has saved. */
import { FightType } from '../../core/defs/FightType';
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { FightProxy } from './FightProxy';

export class BattleProxy extends BaseProxy {
  static override readonly NAME = 'BattleProxy';

  static get re() {
    return registered(this);
  }

  async sendBattleReport(battleId: number | bigint) {
    const reply = await SocketClient.it.send(CmdCode.BattleReport, { battleId: BigInt(battleId) });
    const fight = FightProxy.re;
    // Not `FightType.land`, because its result screen shows ranks from the player's last arena battle.
    fight.fightType = FightType.landBattle;
    fight.fightReward = undefined;
    fight.bindFightView(reply);
    fight.postFightReport(reply.result);
  }
}
