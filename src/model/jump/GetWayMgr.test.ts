/** Tests links to other screens: which screen opens, and which message the player sees if none does. */
import { beforeEach, expect, it, vi } from 'vitest';
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { ActivityEntry } from '../activity/ActivityEntry';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { activityWays } from './activityWays';
import { featureWays } from './featureWays';
import { GetWayMgr } from './GetWayMgr';

/**
 * Has no row in the table below, so the manager returns false before it can show a message.
 */
const UNKNOWN = 9999;
/**
 * The values of a numeric TypeScript enum also include the names of its members, so only the
 * numbers are kept.
 */
const ids = Object.values(eGetWay).filter((id) => typeof id === 'number');
/** In these tests, this link leads to `achieve`, which is still locked because the player is only at level 1. */
const jumpClass: Record<number, number> = { [eGetWay.DyFirstRecharge]: eFnId.achieve };

let player: TestPlayer;

beforeEach(async () => {
  // A `jumpClass` of 0 skips the manager's own check for locked features. Except for the link in
  // `jumpClass`, a refusal therefore comes from the function of the link or from its absence.
  const GetAwayRef = ids.map((id) => ({ id, name: '', jumpClass: jumpClass[id] ?? 0, showJump: 1 }));
  ({ player } = await game({ open: 'MainCityView', tables: { GetAwayRef } }));
});

/**
 * Takes the result at once, but reads the screen and the message only after a wait, so that the
 * screen has time to open.
 */
async function jump(id: number) {
  const result = GetWayMgr.it.pushMediatorOfId(id);
  await player.wait(400);
  return [result, player.screen, player.tip()];
}

/** Message that says how to unlock a feature. The tests accept any text, because it comes from the data table. */
const hint = expect.any(String);

// The result is what the link's function returns, not proof that a screen has opened: the guild
// shop gives true although the player stays in the city. Without a `tip`, no message may appear.
// `NaN` has a case of its own because its type is also "number".
it.each<[what: string, id: number, result: boolean, screen: string, tip?: string]>([
  ['a link to a screen', eGetWay.Daily_Task, true, 'TaskView'],
  ['a link to a closed feature', eGetWay.DyFirstRecharge, false, 'MainCityView', hint],
  ['a link that has no function yet', eGetWay.BAG, false, 'MainCityView', '敬请期待'],
  ['a link for guild members only', eGetWay.Guild_Shop, true, 'MainCityView', '请加入商会'],
  ['a link to the closed farm, which returns false', eGetWay.FARM, false, 'MainCityView', hint],
  ['a link to the closed zodiac, which returns true', eGetWay.Zodiac, true, 'MainCityView', hint],
  ['an unknown ID', UNKNOWN, false, 'MainCityView'],
  ['an ID that is not a number', Number.NaN, false, 'MainCityView'],
])('handles %s', async (_, id, result, screen, tip) => {
  expect(await jump(id)).toEqual([result, screen, tip]);
});

it("shows a message if a timed activity isn't running, and opens nothing", async () => {
  // The link has a `jumpClass` of 0, so the manager lets it pass, and its own function has to
  // notice that the activity is closed.
  vi.spyOn(DynamicActivityProxy.re, 'activityIsOpen').mockReturnValue(false);
  expect(await jump(eGetWay.PUCKY)).toEqual([false, 'MainCityView', '活动未开启，敬请期待']);
});

it('defines each link exactly once, except links that have no screen yet', () => {
  // Each inner list keeps one `true` for each place that defines the link, so its length is the
  // number of definitions.
  const lists = ids.map((id) => [id in featureWays, id in activityWays, !!ActivityEntry.wayOf(id)].filter(Boolean));
  // Giving one of these links a function, or adding a link without one, changes this number.
  expect(lists.filter(({ length }) => !length).length).toBe(29);
  // With two definitions, one would silently win: `ActivityEntry` comes before both tables, and
  // `activityWays` overwrites `featureWays`.
  expect(ids.filter((_, index) => lists[index].length > 1)).toEqual([]);
});

it('tells the screen of the shopping street which shop to open', async () => {
  const heard = vi.fn();
  // Must listen before the jump, or it could miss the notification.
  EventCenter.ED.on(NotifyName.BUILDING_SHOW_BUILDING_DETAIL, heard, heard);
  await jump(eGetWay.BUILDING_5);
  expect(heard).toHaveBeenCalledWith(5);
});
