/** Lets a test player play the stalls feature (摆摊), to check which items players can earn there and in its shop. */
import { Hour } from '../../src/core/defs/Constants';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eShopId } from '../../src/core/defs/eShopId';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { staffOf } from '../game/talents';
import type { Earner } from './Earner';
import type { Earnings } from './Earnings';
import { shopping } from './store';

const TEAM_SIZE = 6;

/**
 * Sends the player's strongest talents (staff members) against the guards of stalls that no player holds, until they
 * win a stall. Returns the stall's ID, or 0 if all guards win.
 */
async function takeStall(her: Earner) {
  const { talents } = staffOf(her.server, her.player);
  const talentRefId = [...talents]
    .sort((a, b) => b.level - a.level)
    .slice(0, TEAM_SIZE)
    .map((talent) => talent.talentRefId);
  const page = await her.ask(CmdCode.StallPageInfo, { stallArenaRefId: 1, stallPage: 1 });
  for (const { stallRefId, playerId } of page?.infos ?? []) {
    if (playerId) continue;
    const fight = await her.ask(CmdCode.StallBattle, { stallRefId, talentRefId });
    if (fight?.result?.isVictory) return stallRefId;
  }
  return 0;
}

export const earnings: Earnings = {
  async [eGetWay.STALL](her) {
    const stallRefId = await takeStall(her);
    her.server.ahead(Hour / 30);
    await her.ask(CmdCode.StallReward, { stallRefId, finish: true });
  },
  [eGetWay.STALL_SHOP]: shopping(eShopId.StallShop),
};
