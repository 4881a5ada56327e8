/** Tests the guild prefix (商会同名): members add it to their names, and get rewards for it. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { guildOf } from '../../../../sandbox/game/guilds';
import { Day, Hour, Second } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import type { Tab, TextInput } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildNameProxy } from '../../../model/guild/GuildNameProxy';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { RPGuildNamePath } from '../../../model/guild/RPGuildNamePath';
import { GlobalData } from '../../../model/player/GlobalData';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * These tests check the guild prefix from joining a guild to the end of the activity. Before a
 * test runs, a new game replaces the shared player and server, so nothing carries over from the
 * previous one. The tests send requests through the proxies or tap through the view, let game time
 * pass, and then compare labels, badges, nicknames and server data.
 */
let player: TestPlayer;
let server: GameServer;
const sameName = () => {
  player.find<Tab>('listTitle').selectedIndex = 1;
};

beforeEach(async () => {
  ({ player, server } = await game({
    open: 'MainCityView',
    player: { level: 12, items: { [eItem.DIAMONDS]: 2_000 } },
  }));
  server.give(player.record, [[eItem.VIP_EXP, 10]]);
  GuildConst.init();
});

it('gives members a reward for the size of their guild, but only once', async () => {
  await GuildProxy.re.sendGuildApplyReqMsg(2);
  await player.wait(500);
  await player.open('GuildNameView');
  // Both values must be read before the claim, because it changes the badge. The label still says
  // that there is no prefix, yet the badge for the goal is already on.
  const before = [player.text('lbGuildName'), RPMgr.isShow(RPGuildNamePath.itemPath(1, 1))];
  await GuildNameProxy.re.sendDyGuildNameReward(1);
  await player.wait(500);
  expect([before, RPMgr.isShow(RPGuildNamePath.itemPath(1, 1))]).toEqual([['暂无', true], false]);
  await expect(GuildNameProxy.re.sendDyGuildNameReward(1)).rejects.toThrow();
});

it("adds the guild's prefix to the names of simulated members until the activity ends", async () => {
  await GuildProxy.re.sendGuildApplyReqMsg(2);
  const guild = guildOf(server, player.record);
  // Looks the nicknames up on the server again at each call, so later calls see renamed members. A
  // missing guild gives an empty list, and a missing player an empty name.
  const names = () => guild?.members.map(({ playerId }) => server.world.byId(playerId)?.nickname ?? '') ?? [];
  const before = names();
  // The simulated members rename themselves during this day, so the prefix and the names are read
  // only afterwards.
  await player.wait(Day);
  const prefix = GuildNameProxy.re.prefixName;
  expect([prefix, names().filter((name) => name.startsWith(prefix)).length > 3]).toEqual([
    guild?.name.slice(0, 2),
    true,
  ]);
  await GuildNameProxy.re.sendDyGuildNameChangePlayerName(`${prefix}小满`);
  await player.wait(500);
  expect([GlobalData.player.nickname, GuildNameProxy.re.isNamed]).toEqual([`${prefix}小满`, true]);
  expect(RPMgr.isShow(RPGuildNamePath.typePath(2))).toBe(true);
  await player.wait(7 * Day);
  // The exact list shows two things: the simulated members have dropped the prefix, while the
  // player keeps the name they chose.
  expect(names().filter((name) => name.startsWith(prefix))).toEqual([`${prefix}小满`]);
  expect(before.length).toBeGreaterThan(3);
});

it("lets the president choose the guild's prefix for member names, but only once", async () => {
  await player.open('GuildCreateDialog');
  player.find<TextInput>('inputName').text = '锦绣堂';
  await player.tap('btnCreate');
  await player.wait(Hour / 60);
  await player.open('GuildNameView');
  sameName();
  // The input suggests the first two characters of the guild name, so 锦绣堂 gives 锦绣. The badge is
  // on because the president still has to choose.
  expect([player.find<TextInput>('textInput1').text, RPMgr.isShow(RPGuildNamePath.prefixPath())]).toEqual([
    '锦绣',
    true,
  ]);
  await player.tap('btn1');
  await player.wait(50);
  await player.tap('btnConfirm');
  await player.wait(Second);
  expect([player.text('lbGuildName'), player.sees('boxState2')]).toEqual(['锦绣', true]);
  await player.tap('btn2');
  await player.wait(50);
  await player.tap('btnConfirm');
  await player.wait(Second);
  expect([GlobalData.player.nickname.startsWith('锦绣'), player.text('btn2')]).toEqual([true, '已修改']);
  // The prefix was set with the first confirmation above, so even a different one is now refused.
  await expect(GuildNameProxy.re.sendDyGuildNameCheckAffix('四海')).rejects.toThrow();
});
