/** The star tower: she wins the best role, and takes what it brings. */
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eShopId } from '../../src/core/defs/eShopId';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { AUDITION, clothingScoreOf, isTime, PLAY, seasonAt, windowOf } from '../game/stars';
import { suitsOfClothes } from '../tables/support/garments';
import type { Earner } from './Earner';
import type { Earnings } from './Earnings';
import { shopping } from './store';

/** Enough to pass everybody. */
const DUELS = 60;

/** Through a week's auditions into its play. */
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
  /** Some of its clothes are for those who had a role in the season before. */
  async [eGetWay.YunXiangGe](her) {
    await audition(her);
    her.until(windowOf(her.server, PLAY).end);
    await shopping(eShopId.buildingStarShop)(her);
  },
};
