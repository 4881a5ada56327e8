/** Replays battles that the server keeps. */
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
    // As an arena's own it would show the ranks of the last challenge.
    fight.fightType = FightType.landBattle;
    fight.fightReward = undefined;
    fight.bindFightView(reply);
    fight.postFightReport(reply.result);
  }
}
