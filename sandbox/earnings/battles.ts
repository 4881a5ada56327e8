/**
 * Lets a test player fight in the arena and play the bargaining feature, to check which items players can earn there.
 */
import { Hour } from '../../src/core/defs/Constants';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import type { Earner } from './Earner';
import type { Earnings } from './Earnings';

/**
 * How many arena battles and bargaining stages the test player plays, and how often they collect a passed stage's
 * rewards without playing it again. The last number is high, because some rewards are rare.
 */
const [FIGHTS, RUNS, SWEEPS] = [5, 3, 300];

async function bargain(her: Earner, stageRefId: number) {
  let run = (await her.ask(CmdCode.BargainIntoStage, { stageRefId }))?.stageInfo;
  if (!run) return false;
  while (run) run = (await her.ask(CmdCode.BargainSelectTrick, { trickRefId: run.trickRefId.at(-1) }))?.stageInfo;
  return her.ask(CmdCode.BargainFinish, { attackBoss: true });
}

export const earnings: Earnings = {
  async [eGetWay.arena](her) {
    for (let fight = 0; fight < FIGHTS; fight++) {
      const [opponent] = (await her.ask(CmdCode.ArenaMatch, { refresh: true }))?.items ?? [];
      await her.ask(CmdCode.ArenaChallenge, { playerId: opponent?.playerId });
    }
    her.server.ahead(2 * Hour);
    await her.ask(CmdCode.ArenaTakeReward);
  },

  async [eGetWay.Bargain](her) {
    await her.exhaust(() => bargain(her, 1), RUNS);
    await her.ask(CmdCode.BargainFastFinish, { stageRefId: 1, count: SWEEPS });
  },
};
