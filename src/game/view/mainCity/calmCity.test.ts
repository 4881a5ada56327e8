/** Tests that the main street isn't crowded: at most a dozen icons, and none over a building's name plate. */
import { expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { outfit } from '../../../../sandbox/game/outfit';
import { offerNewHandGift } from '../../../../sandbox/samples/support/newHandGift';
import { Day, Hour } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { Image, type Node } from '../../../engine';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { GuildFeastProxy } from '../../../model/guild/GuildFeastProxy';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { LimitGiftProxy } from '../../../model/limitGift/LimitGiftProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { isShown, within } from '../../../testing/controls';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import type { MainCityView } from './MainCityView';

const MOST = 12;
const LAST_LEVEL = 16;
const GUILD_LEVEL = 8;
const ICONS = /^ui\/(mainItem\/|limitGift\/icon|newHandGift\/icon)/;

/** Returns the top and the bottom of a node in stage coordinates. */
const edges = (node: Node) => [0, node.height].map((y) => node.toGlobal({ x: 0, y }).y);

/** Closes all pop-ups over the city. */
async function closeNews(player: TestPlayer) {
  await player.wait(1000);
  while (player.screen !== 'MainCityView') {
    ViewMgr.it.popAllWithoutMainUI();
    await player.wait(1000);
  }
}

/** Creates a guild for the player, sets the time of its feast, and offers the player two packs of items. */
async function joinIn(player: TestPlayer, server: GameServer, untilFeast: number) {
  server.give(player.record, [[eItem.VIP_EXP, 10]]);
  await GuildProxy.re.sendGuildCreateReqMsg(1, '青梅社', '煮酒论价', false);
  // Wait until the guild's screen has opened and loaded the time of the feast. Otherwise the loaded time could replace
  // the one that is sent below.
  await player.wait(1000);
  await GuildFeastProxy.re.sendGuildFeastInfo();
  server.push(player.id, CmdCode.GuildFeastSetTimeBc, { openTime: BigInt(server.now() + untilFeast) });
  await LimitGiftProxy.re.sendLimitGiftCheck([2]);
  offerNewHandGift();
}

it.each([
  { who: 'a player without a guild', from: 1, untilFeast: 0 },
  { who: 'a guild member with two offers', from: GUILD_LEVEL, untilFeast: 3 * Day },
  { who: 'a guild member with two offers on the day of the guild feast', from: GUILD_LEVEL, untilFeast: 8 * Hour },
])('shows at most a dozen icons, and none over a name plate, to $who', async (one) => {
  const args = TabArgs.create({ tabIndex: MainCityTab.Building });
  const items = { [eItem.DIAMONDS]: 2_000, [eItem.GOLD]: 5_000 };
  const { player, server } = await game({ open: 'MainCityView', args, player: { level: one.from, items } });
  const city = ViewMgr.it.getMediator<MainCityView>('MainCityView')?.getViewComponent() as MainCityView['view'];
  const street = player.find('mainPanel');
  const signs = [...within(street)].filter(({ $varName = '' }) => /^box\w+Bg$/.test($varName)).map(edges);
  const isIcon = (node: Node) => node instanceof Image && ICONS.test(node.skin) && isShown(node);
  const apart = [street, city.boxTop, city.vTabBtnComponent].flatMap((node) => [...within(node)]);
  const counts: number[] = [];
  const covering: string[] = [];
  if (one.untilFeast) await joinIn(player, server, one.untilFeast);
  for (let level = one.from; level <= LAST_LEVEL; level++) {
    outfit(server, 'tester', { level });
    await closeNews(player);
    const icons = [...within(city)].filter((node) => isIcon(node) && !apart.includes(node));
    counts.push(icons.length);
    for (const node of [...icons, city.uiRolling, city.viewRedpacket].filter(isShown)) {
      const [top, bottom] = edges(node);
      if (signs.some(([from, to]) => top < to && bottom > from)) covering.push(`${level}: ${node.$varName}`);
    }
  }
  expect(covering).toEqual([]);
  expect(Math.max(...counts)).toBeLessThanOrEqual(MOST);
  // The higher the level, the more icons there are.
  expect(counts[0]).toBeLessThan(counts[LAST_LEVEL - one.from]);
  if (!one.untilFeast) return;
  // Buttons with a countdown are never hidden to make room for others.
  const gifts = ['limitGiftIconItem', 'newHandGiftIcon'];
  expect([...gifts, 'viewGuildFeast'].map((name) => player.sees(name))).toEqual([true, true, one.untilFeast < Day]);
});
