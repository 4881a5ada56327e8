/** Lets a test player donate to a guild and buy in its shop, to check which items players can earn there. */
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eShopId } from '../../src/core/defs/eShopId';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { guildOf, raise } from '../game/guilds';
import type { Earner } from './Earner';
import type { Earning, Earnings } from './Earnings';
import { shopping } from './store';

/** Joins a guild, and raises its level so that all its features are open. */
async function join(her: Earner) {
  await her.ask(CmdCode.GuildApply);
  const guild = guildOf(her.server, her.player);
  if (guild) raise(her.server, guild, 200_000);
}

/** Returns a function that lets the test player join a guild, and then runs `earn`. */
export const asMember =
  (earn: Earning): Earning =>
  async (her) => {
    await join(her);
    await earn(her);
  };

export const earnings: Earnings = {
  [eGetWay.Guild_Juanxian]: asMember(async (her) => {
    for (const refId of [1, 2, 3]) await her.exhaust(() => her.ask(CmdCode.GuildConstruct, { refId }));
    for (const boxRefId of [1, 2, 3, 4, 5]) await her.ask(CmdCode.GuildConstructBoxReward, { boxRefId });
  }),
  [eGetWay.Guild_Shop]: asMember(shopping(eShopId.GuildShop)),
};
