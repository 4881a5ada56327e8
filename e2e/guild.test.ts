/** Two players meet in a guild and use its features. Each of them immediately sees what the other one does. */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { guildOf, raise } from '../sandbox/game/guilds';
import { outfit } from '../sandbox/game/outfit';
import { startOfWeek, weekOf } from '../sandbox/game/serverZone';
import { Day, Hour, Minute } from '../src/core/defs/Constants';
import { eFnId } from '../src/core/defs/eFnId';
import { eItem } from '../src/core/defs/eItem';
import { CmdCode } from '../src/runtime/net/CmdCode';
import type { Client } from '../src/start/door';
import { comesToTown, read, rowWith, soon, taps } from './company';
import { Player } from './Player';
import type { Sandbox } from './Stretch';
import { serveBuild } from './serveBuild';

/**
 * The variable exists only in the game's page, so only functions passed to `page.evaluate` may use
 * it.
 */
declare const client: Client;

/**
 * Both players get the same outfit, whichever of them pays for something later.
 */
const merchant = { level: 9, items: { [eItem.DIAMONDS]: 5_000, [eItem.GOLD]: 50_000 } };
/**
 * The time in base 36 gives each run its own account name. The second player's name is the same
 * with a "b" at the end.
 */
const account = `guild${Date.now().toString(36)}`;

let sandbox: Sandbox;
let president: Player;
let member: Player;

/** Sets the server's clock to Sunday evening, when the guild's night tour and feast take place. */
function waitsForSunday() {
  const { game } = sandbox;
  const evening = startOfWeek(weekOf(game.now())) + 6 * Day + 20 * Hour + 2 * Minute;
  // `ahead` takes a difference, and a negative one is avoided by going to the next week. On
  // Wednesday at 12:00, the clock moves by 4 days, 8 hours and 2 minutes. On Sunday at 21:00, the
  // evening is 58 minutes past, so it moves by 7 days minus 58 minutes.
  game.ahead(evening - game.now() + (evening < game.now() ? 7 * Day : 0));
}

beforeAll(async () => {
  sandbox = await serveBuild();
  waitsForSunday();
  // The outfit is tied to the account name, so `comesToTown` has to register exactly these two
  // names later.
  for (const name of [account, `${account}b`])
    sandbox.game.give(outfit(sandbox.game, name, merchant), [[eItem.VIP_EXP, 10]]);
  // This parameter turns off the new-player guide, which would open other screens.
  const address = `${sandbox.address}?guide=1`;
  [president, member] = await Promise.all([Player.at(address), Player.at(address)]);
});
afterAll(async () => {
  await president?.leaves();
  await member?.leaves();
  sandbox?.close();
});

/** Checks that a text on the player's screen changes when somebody else does something. */
async function sees(player: Player, name: string, act: () => Promise<unknown>) {
  // The old text has to be read before the action, or a fast change would already be part of it.
  // The control must be on the screen by now and stay there: a missing control reads as undefined,
  // which also counts as a change.
  const before = await read(player, name);
  await act();
  await expect.poll(() => read(player, name), soon).not.toBe(before);
}

/**
 * The array is built at each call, because both variables are still empty when this line runs.
 */
const both = (act: (player: Player) => Promise<unknown>) => Promise.all([president, member].map(act));

/** Returns to the guild's main screen, and closes whatever has opened meanwhile. */
const comesBack = (player: Player) => player.goesOn(['skipBtn', 'btnConfirm', 'btnClose', 'btnBack'], 'GuildMainView');

const turnsTo = (player: Player, tab: number) => player.taps(`item${tab}`);

it('immediately shows each member what the other one does', async () => {
  await both(async (player) => {
    await comesToTown(player, player === president ? account : `${account}b`);
    await player.goesBy(['btnMainCity', 'boxGuild'], 'GuildListDialog');
    await expect.poll(() => read(player, 'lbName', { list: 'listGuild', row: 0 })).toBeDefined();
  });
  // This is the member, not the president. The lists in the guild show nicknames, so the rows are
  // looked up by this name and not by the account.
  const her = sandbox.game.world.byOpenId(`${account}b`);
  const name = her?.nickname ?? '';

  await president.opens('btnCreateGuild', 'GuildCreateDialog');
  await president.types('inputName', '双桨社');
  await president.opens('btnCreate', 'GuildMainView');
  await president.opens('btnHall', 'GuildHallDialog');
  // The president opens the list of applications first, so the member's application has to appear
  // in a list that is already open.
  await turnsTo(president, 2);

  await member.types('inputSearch', '双桨社');
  await member.opens('btnSearch', 'GuildDetailedInfoDialog');
  await member.taps('btnJoin');
  await taps(president, 'btnAccept', { list: 'listApply', row: await rowWith(president, 'listApply', name) });
  await member.sees('GuildMainView');

  await turnsTo(president, 1);
  await taps(president, 'btnAppoint', { list: 'listMember', row: await rowWith(president, 'listMember', name) });
  await president.sees('GuildAppointDialog');
  await sees(member, 'lbJob', () => president.taps('item2'));
  // The dialog and the hall both have controls named `item` with a number, so the hall must be in
  // front again before a tab is tapped.
  await president.sees('GuildHallDialog');
  await turnsTo(president, 0);
  await member.opens('imgBuild', 'GuildBuildDialog');
  await sees(president, 'lbExp', () => taps(member, 'btnDonate', { list: 'listBuild', row: 0 }));
  // Rows count from 0, so row 3 exists once the log has at least four entries.
  const logs = () => president.page.evaluate(() => !!client.find('lbText', { list: 'listLog', row: 3 }));
  await expect.poll(logs, soon).toBe(true);
  await both(comesBack);

  const guild = her && guildOf(sandbox.game, her);
  if (guild) raise(sandbox.game, guild, 1000);
  // Allows the member to skip battles. Players usually have to get further in the story for that.
  const skipping = { openTime: [{ refId: eFnId.skipBattle, openTime: 1n }] };
  if (her) sandbox.game.push(her.playerId, CmdCode.FuncOpenBc, skipping);
  // The president's screen is open before the member acts, so the new value can't come from
  // opening the screen. The bargain and the night tour below follow the same order.
  await both((player) => player.opens('imgTrial', 'GuildDungeonView'));
  await sees(president, 'lblValue', () => member.taps('btnChanllenge'));
  await both(comesBack);

  await both((player) => player.opens('boxGuildBargain1', 'LocalGuildBargainView'));
  await sees(president, 'lbCurPrice', () => member.taps('imgBuy'));
  await both(comesBack);

  await both((player) => player.opens('imgNoctivagant', 'GuildNoctivagantMainView'));
  await member.opens('btnJoin', 'DressMainView');
  await member.taps('btnAuto');
  await sees(president, 'lblNum', () => member.taps('btnSave'));
  await both(comesBack);

  await both((player) => player.opens('imgFeast', 'GuildFeastMain'));
  await both((player) => player.opens('btnEnter', 'ManorGuildFeastView'));
  await member.opens('btnFirework', 'GuildFeastFireworks');
  await member.taps('btnLight');
  await president.sees('ItemRewardDialog');
  // Only the president goes back. The member stays at the feast, so the last step has to bring the
  // member's screen to the city from there.
  await comesBack(president);

  await president.opens('btnHall', 'GuildHallDialog');
  await turnsTo(president, 1);
  await taps(president, 'btnAppoint', { list: 'listMember', row: await rowWith(president, 'listMember', name) });
  await president.sees('GuildAppointDialog');
  await president.taps('item4');
  await president.taps('btnConfirm');
  // A reward dialog may lie over the city, so either screen is accepted, and `comesHome` then
  // closes what is left.
  await expect.poll(() => member.screen(), soon).toMatch(/MainCityView|ItemRewardDialog/);
  await member.comesHome();
  expect([...president.errors, ...member.errors]).toEqual([]);
});
