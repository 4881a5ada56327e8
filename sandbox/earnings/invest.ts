/** Lets a test player play the guild war (商会争锋), to check which items players can earn there and in its shop. */
import { Hour } from '../../src/core/defs/Constants';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eShopId } from '../../src/core/defs/eShopId';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { InvestState } from '../../src/runtime/net/protocol/enums';
import { config, phaseAt, refs, warOf } from '../game/war';
import type { Earnings } from './Earnings';
import { shopping } from './store';

const FIGHTS = 2;

export const earnings: Earnings = {
  async [eGetWay.Invest](her) {
    await her.ask(CmdCode.GuildApply);
    // Sets the clock ahead to a time at which teams can fight, and still can `FIGHTS` hours later.
    while (
      phaseAt(her.server.now()) !== InvestState.fight ||
      phaseAt(her.server.now() + FIGHTS * Hour) !== InvestState.fight
    )
      her.server.ahead(Hour);
    const { talentInfos = [] } = (await her.ask(CmdCode.InvestInfo)) ?? {};
    const id = BigInt(her.player.playerId * 1000 + 1);
    const talentId = talentInfos.slice(0, config.teamLimit).map((talent) => talent.talentId);
    await her.ask(CmdCode.InvestSaveTeam, { id, talentId });
    await her.ask(CmdCode.InvestCityPointInfo);
    for (const { refId: cityId } of refs.getCityRefs()) {
      const free = refs.getPointRefByCityId(cityId).find(({ refId }) => !warOf(her.server).posts[refId]);
      const place = { pointId: free?.refId, teamId: id, coin: 100n };
      await her.ask(CmdCode.InvestOccupy, place);
      her.server.ahead(Hour / 3);
      await her.ask(CmdCode.InvestEvacuation, { pointId: free?.refId });
      await her.ask(CmdCode.InvestBuyAtkCount);
    }
  },
  [eGetWay.InvestShop]: shopping(eShopId.InvestShop),
};
