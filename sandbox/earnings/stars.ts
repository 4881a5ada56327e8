/** Lets a test player win a theatre role in the star tower (造星楼), to check which items players can earn there. */
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eShopId } from '../../src/core/defs/eShopId';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { AUDITION, clothingScoreOf, isTime, PLAY, seasonAt, windowOf } from '../game/stars';
import { suitsOfClothes } from '../tables/support/garments';
import type { Earner } from './Earner';
import type { Earnings } from './Earnings';
import { shopping } from './store';

/**
 * The test player fights at most this many outfit duels in one week's auditions. This is enough to win the best role.
 */
const DUELS = 60;

/** Fights the outfit duels of a week's auditions, and waits until the theatre play begins. */
async function audition(her: Earner) {
  const { server } = her;
  if (!isTime(server, AUDITION)) her.until(windowOf(server, AUDITION, seasonAt(server) + 1).start);
  const looks = suitsOfClothes.map(({ garments }) => garments.map(({ refId }) => refId));
  const score = (look: number[]) => clothingScoreOf(look, seasonAt(server));
  const [clothingRefIds] = looks.sort((a, b) => score(b) - score(a));
  await her.ask(CmdCode.BuildingStarNewLineUpSave, { playerInfo: { clothingRefIds } });
  await her.exhaust(() => her.ask(CmdCode.BuildingStarNewPkMatch), DUELS);
  her.until(windowOf(server, PLAY).start);
}

export const earnings: Earnings = {
  async [eGetWay.BuildingStar](her) {
    await audition(her);
    await her.ask(CmdCode.BuildingStarNewGainRankReward);
  },
  /** Buys clothes in the star tower's shop. Some are only for players who had a role in the week before. */
  async [eGetWay.YunXiangGe](her) {
    await audition(her);
    her.until(windowOf(her.server, PLAY).end);
    await shopping(eShopId.buildingStarShop)(her);
  },
};
