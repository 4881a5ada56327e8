/** Tests the icons on the city's main street: which ones are shown, in which order, and when they are hidden. */
import { expect, it, onTestFinished, vi } from 'vitest';
import type { FunctionOpenRef } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import type { List, Node } from '../../../engine';
import { device, runOn } from '../../../engine/device/current';
import { RPMgr } from '../../../framework/RPMgr';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { FuncOpenProxy } from '../../../model/funcOpen/FuncOpenProxy';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { game } from '../../../testing/game';
import type { MainCityView } from './MainCityView';

/**
 * Builds a feature row that `visibleIcons` accepts once it is unlocked: `type` 1 and a
 * `mainPosition` above 0. `fields` is spread last, so a test can override any default, and the
 * cast covers the columns that are left out.
 */
const icon = (refId: number, mainPosition: number, order: number, fields: Partial<FunctionOpenRef> = {}) =>
  ({
    refId,
    name: `${refId}`,
    icon: `${refId}`,
    type: 1,
    mainPosition,
    order,
    parentId: 0,
    getWayRefId: 0,
    dialog: 0,
    ...fields,
  }) as FunctionOpenRef;

/**
 * The order differs from the expected one on purpose. Sorting by `order` moves 111 behind 1 and
 * 1702; those two both have order 1, so the stable sort keeps them as listed: 1, 1702, 111.
 */
const rows = [
  icon(111, 1, 2),
  icon(1, 1, 1),
  icon(1702, 1, 1),
  icon(1305, 2, 3),
  // `MainCityIconCustomChecker` always hides this icon.
  icon(2603, 2, 1),
  // Position 0: this icon is shown inside a menu only.
  icon(9000, 0, 1),
  // Type 0: this feature has no icon.
  icon(9001, 1, 1, { type: 0 }),
];

/**
 * A hidden list keeps its `array`, so visibility has to be checked first. Each entry is a tuple
 * that starts with the row.
 */
const shown = (list: List) => (list.visible ? list.array.map(([row]: [FunctionOpenRef]) => row.refId) : []);
/**
 * Uses the same formula as `CityIcons.funcPoint`, so equal points mean that the icon flies to this
 * node.
 */
const middleOf = (node: Node) => node.toGlobal({ x: node.width / 2, y: node.height / 2 });

it('shows the icons of unlocked features in the right order, and only on the main street', async () => {
  const args = TabArgs.create({ tabIndex: MainCityTab.Building });
  const { player, server } = await game({ open: 'MainCityView', args, player: {}, tables: { FunctionOpenRef: rows } });
  const lists = () => ['listRight', 'listLeft'].map((name) => shown(player.find<List>(name)));
  // Unlocks every row, even those that must stay hidden, so that a missing icon can't be explained
  // by a locked feature.
  const openTime = rows.map(({ refId }) => ({ refId, openTime: 1n }));
  server.push(player.id, CmdCode.FuncOpenBc, { openTime });
  await player.wait(400);
  const inStreet = lists();
  // Every notification updates the icons. Icons that are already in place must not slide in again.
  server.push(player.id, CmdCode.FuncOpenBc, { openTime: [] });
  // Waits only briefly, so that a slide started by the second notification would still be running
  // and `alpha` would be below 1.
  await player.wait(40);
  expect(player.find('panelLeft').alpha).toBe(1);
  await player.tap('btnMainShop');
  expect([inStreet, lists()]).toEqual([
    [[1, 1702, 111], [1305]],
    [[], []],
  ]);
});

it('keeps the button for the guild feast in place when the player changes tabs and returns', async () => {
  const args = TabArgs.create({ tabIndex: MainCityTab.Building });
  const { player } = await game({ open: 'MainCityView', args });
  const feast = player.find('viewGuildFeast');
  // The height is compared too, because a node that kept both `top` and `bottom` would be
  // stretched.
  const before = [feast.y, feast.height];
  for (const tab of ['btnMainShop', 'btnMainCity']) await player.tap(tab);
  expect([feast.y, feast.height]).toEqual(before);
});

it('lets the icon of a new feature fly to its own place, to its menu, or to the tab with its building', async () => {
  const menu = icon(eFnId.WeekendFrenzy, 2, 1);
  const [war, market, farm] = [eFnId.Invest, eFnId.kfStall, eFnId.farm];
  // The feature `war` has position 0 and thus no icon of its own. Only its `parentId` leads to the
  // menu.
  const tables = { FunctionOpenRef: [...rows, menu, icon(war, 0, 1, { parentId: menu.refId })] };
  const args = TabArgs.create({ tabIndex: MainCityTab.Building });
  const { player, server } = await game({ open: 'MainCityView', args, player: {}, tables });
  const openTime = [1305, menu.refId, war].map((refId) => ({ refId, openTime: 1n }));
  vi.spyOn(InvestProxy.re, 'getInvestInfoVO').mockReturnValue({ isActOpen: () => true } as never);
  server.push(player.id, CmdCode.FuncOpenBc, { openTime });
  await player.wait(400);
  const city = ViewMgr.it.getMediator<MainCityView>('MainCityView') as MainCityView;
  const [first, second] = player.find<List>('listLeft').cells;
  // `funcPoint` works from the ids in the row it is given, so these rows needn't be in the table.
  const point = (refId: number, parentId = 0) => city.funcPoint(icon(refId, 0, 1, { parentId }));
  // The menu has order 1 and 1305 has order 3, so they are the first and second cells. `war` is
  // found through its parent, in the first cell.
  expect([point(war, menu.refId), point(1305)]).toEqual([first, second].map(middleOf));
  // Neither the feature nor its parent is in a list here, so `doorOf` goes on to `cityDoors`,
  // which leads to the city tab.
  expect(point(market, eFnId.stall)).toEqual(middleOf(player.find('btnMainCity')));
  expect(point(farm)).toEqual(middleOf(player.find('btnHome')));
});

it('shows a badge on the arrow while an icon with a badge is hidden', async () => {
  const args = TabArgs.create({ tabIndex: MainCityTab.Building });
  const { player, server } = await game({ open: 'MainCityView', args, player: {}, tables: { FunctionOpenRef: rows } });
  server.push(player.id, CmdCode.FuncOpenBc, { openTime: [{ refId: 1305, openTime: 1n }] });
  RPMgr.show(RPPathMgr.prePath(1305));
  await player.wait(400);
  const arrow = player.find('btnLeftListArrow');
  const told = [RPMgr.isShowByNode(arrow)];
  // The first tap folds the icons and the second unfolds them. `toggle` checks the badge itself,
  // so the test needn't wait for the timer that repeats the check every minute.
  for (const _ of [1, 2]) {
    await player.tap('boxLeftListArrow');
    told.push(RPMgr.isShowByNode(arrow));
  }
  expect(told).toEqual([false, true, false]);
});

it('knows the icons and badges of the main street as soon as the player comes from another tab', async () => {
  const page = device;
  // The browser is never idle, so nothing has filled the lists when the player changes the tab.
  runOn({ ...page, whenIdle: () => {} });
  // Must come before the view opens, because `CityIcons` reads the stored state when it is
  // constructed.
  const folded = vi.spyOn(UserLocalStore, 'getCityIconsFolded').mockReturnValue(true);
  // Registered before the game starts, so that the device and the spy are restored even if an
  // expectation fails.
  onTestFinished(() => {
    runOn(page);
    folded.mockRestore();
  });
  const tables = { FunctionOpenRef: [icon(1305, 2, 1), icon(111, 4, 1)] };
  const { player, server } = await game({ open: 'MainCityView', player: {}, tables });
  server.push(player.id, CmdCode.FuncOpenBc, { openTime: [1305, 111].map((refId) => ({ refId, openTime: 1n })) });
  RPMgr.show(RPPathMgr.prePath(111));
  await player.wait(400);
  const city = ViewMgr.it.getMediator<MainCityView>('MainCityView') as MainCityView;
  // `funcPoint` has to fill the waiting lists itself to find 1305. Its cell isn't on the open tab,
  // so the point is on the tab button instead.
  expect(city.funcPoint(icon(1305, 2, 1))).toEqual(middleOf(player.find('btnMainCity')));
  await player.tap('btnMainCity');
  // 111 has position 4, the list at the right edge. The arrow takes its badge from the list's
  // data, so it is correct before any cell is drawn.
  expect(player.hasBadge('rightArrow')).toBe(true);
});

it('keeps the icons folded away after the next login', async () => {
  const args = TabArgs.create({ tabIndex: MainCityTab.Building });
  const { player, server } = await game({ open: 'MainCityView', args, player: {}, tables: { FunctionOpenRef: rows } });
  server.push(player.id, CmdCode.FuncOpenBc, { openTime: [{ refId: 1305, openTime: 1n }] });
  await player.wait(400);
  await player.tap('boxLeftListArrow');
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView', args);
  server.push(player.id, CmdCode.FuncOpenBc, { openTime: [{ refId: 1305, openTime: 1n }] });
  await player.wait(400);
  expect(player.find('panelLeft').alpha).toBe(0);
  // Also proves that the folded state was loaded: had the icons counted as open, this tap would
  // fold them and `alpha` would stay 0.
  await player.tap('boxLeftListArrow');
  await player.wait(400);
  expect(player.find('panelLeft').alpha).toBe(1);
});

it('shows a badge on a menu only for unlocked features inside it', async () => {
  // `badgePaths` looks at the features inside an icon only if its id is in `MENUS`. Other icons
  // use their own path.
  const [menu, open, closed] = [3821, 9001, 9002];
  const below = { parentId: menu };
  const FunctionOpenRef = [
    icon(menu, 2, 1),
    icon(open, 0, 1, below),
    icon(closed, 0, 2, { ...below, desc: '敬请期待' }),
  ];
  const args = TabArgs.create({ tabIndex: MainCityTab.Building });
  const { player, server } = await game({ open: 'MainCityView', args, player: {}, tables: { FunctionOpenRef } });
  // `closed` is left out and so stays locked.
  server.push(player.id, CmdCode.FuncOpenBc, { openTime: [menu, open].map((refId) => ({ refId, openTime: 1n })) });
  await player.wait(400);
  const seen: boolean[] = [];
  // The locked feature comes first, because its badge stays on. In the reverse order, the badge of
  // `open` would already be on the menu and hide the difference.
  for (const fnId of [closed, open]) {
    RPMgr.show(RPPathMgr.prePath(fnId));
    await player.wait(100);
    seen.push(player.hasBadge(`MainCityIconItem${menu}`));
  }
  expect(seen).toEqual([false, true]);
});

it('hides all offers while an app store reviews the game', async () => {
  await game({ player: { level: 16 } });
  // A function, so that the features are counted again after the getter is replaced.
  const offers = () => FuncOpenProxy.re.getOpenSubFnIds(eFnId.SuperOneyuan).length;
  const before = offers();
  vi.spyOn(SdkUtils, 'hideRecharge', 'get').mockReturnValue(true);
  // `before > 0` makes sure that the menu had offers at this level. Otherwise, the 0 would prove
  // nothing.
  expect([before > 0, offers()]).toEqual([true, 0]);
});
