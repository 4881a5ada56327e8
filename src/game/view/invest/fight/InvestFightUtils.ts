/** Prepares the replay of a guild war battle (商会争锋) from the server's reply. */
import type { CmdInvestBattleLogVO, CmdInvestPlayerVO, CmdInvestRepelRspMsg } from '../../../../gen/proto/invest_pb';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { InvestUtils } from '../../../../model/invest/InvestUtils';
import { teamOf, type WarTalent } from '../../../../model/invest/warRecords';

/** One side of a battle. It fights with its coins as health: `hpBefore` and `hpAfter` are numbers of coins. */
export interface FightSide {
  playInfo: CmdInvestPlayerVO;
  hpBefore: number;
  hpAfter: number;
  talents: WarTalent[];
  atk: number;
  isAtk: boolean;
}

export class InvestFightUtils {
  static repelFight(reply: CmdInvestRepelRspMsg) {
    const args = InvestFightUtils.sidesOf(reply);
    if (args) ViewMgr.it.pushByName('InvestFightView', args);
  }

  /** Returns the arguments of the replay screen, or null if the reply contains no battle. */
  static sidesOf({ battleLog, atkTeam, defTeam }: CmdInvestRepelRspMsg): ScreenArgs['InvestFightView'] | null {
    if (!battleLog?.atkInfo || !battleLog.defInfo) return null;
    const { win, atkInfo, defInfo, atkCoin, atkLossCoin, defCoin, defLossCoin } = battleLog;
    const sideOf = (playInfo: CmdInvestPlayerVO, team: typeof atkTeam, before: bigint, loss: bigint): FightSide => {
      const talents = team ? teamOf(team).talents : [];
      const coins = { hpBefore: Number(before), hpAfter: Number(before - loss) };
      return { playInfo, ...coins, talents, atk: InvestUtils.getOperate(talents), isAtk: playInfo === atkInfo };
    };
    const attacker = sideOf(atkInfo, atkTeam, atkCoin, atkLossCoin);
    const defender = sideOf(defInfo, defTeam, defCoin, defLossCoin);
    return [win, battleLog, attacker, defender];
  }

  /** Returns how many coins each side loses in each turn. In a turn, one staff member fights for each side. */
  static genHpResultByBattleLog(
    { turns }: CmdInvestBattleLogVO,
    atkTalents: readonly WarTalent[],
    defTalents: readonly WarTalent[],
  ) {
    const fought = turns.slice(0, Math.min(atkTalents.length, defTalents.length));
    return {
      atkResult: fought.map(({ atkLoss }) => Number(atkLoss)),
      defResult: fought.map(({ defLoss }) => Number(defLoss)),
      length: fought.length,
    };
  }
}
