/** Tests the log of changes in the player's power and income, and the messages about the player's ranks in contests. */
import { expect, it } from 'vitest';
import { Day, Second } from '../../core/defs/Constants';
import { MainCityTab } from '../../core/defs/MainCityTab';
import type { List } from '../../engine';
import { TabArgs } from '../../mg/view/common/TabArgs';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { game } from '../../testing/game';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { ChangeProxy, ChangeType, RankNews } from './ChangeProxy';

it("logs that a flower basket in the player's shop has withered, and marks the log entry as new", async () => {
  const { player, server } = await game();
  const friend = await server.join('friend');
  await friend.ask(CmdCode.BuildingFlowerSend, { playerId: player.id, buildingId: 1, count: 1 });
  // The extra second takes the clock past the full day, so that the basket has withered and its
  // log entry has arrived.
  await player.wait(Day + Second);
  expect(ChangeProxy.re.isNew(ChangeType.Income)).toBe(true);
  await player.open('ChangeDialog');
  // The list is empty until the tap on `item0`, although the income log already has an entry.
  expect([player.sees('lbEmpty'), player.find<List>('list').array.length]).toEqual([true, 0]);
  await player.tap('item0');
  const [log] = player.find<List>('list').array;
  expect(log.fields[0]).toBe(server.world.byId(friend.id)?.nickname);
  // Showing the entry saves the current server time as the read mark, so `isNew` turns false, but
  // the row on screen keeps its "new" picture.
  expect([player.sees('imgNew', { row: 0 }), ChangeProxy.re.isNew(ChangeType.Income)]).toEqual([true, false]);
});

it('shows a notice about a lost rank instead of one about the next reward, and ignores contests that are over', async () => {
  const { player, server } = await game({
    open: 'MainCityView',
    args: TabArgs.create({ tabIndex: MainCityTab.Building }),
    player: { level: 8 },
  });
  const tell = (reduces: object[], nextRewards: object[] = []) => {
    const her = player.record;
    if (her) server.tell(her, CmdCode.ActivityRankScoreChangeBc, { reduces, nextRewards });
  };
  // The contest must be running, because `showRankTip` first drops notices whose activity is not
  // open.
  const running = DynamicActivityProxy.re
    .getActivityVOs(CmdEnumActivityType.RankActivity)
    .filter(({ activityId }) => DynamicActivityProxy.re.activityIsOpenAndGoing(activityId));
  const [{ activityId }] = running;
  // No activity has the id "gone", so its notice is deleted before the banner is called.
  tell([{ activityId: 'gone', oldRank: 1, nowRank: 2 }]);
  // Both lists name the same contest. `onRanks` stores the lost rank first and then skips the next
  // reward for that id.
  tell([{ activityId, oldRank: 3, nowRank: 7 }], [{ activityId, needScore: 5n, targetRank: 3 }]);
  await player.wait(Second);
  // `getRankInfo` removes what it returns. Undefined means that the banner has already taken the
  // lost rank and that no other notice was queued.
  const seen = [player.sees('lbNews'), ChangeProxy.re.isShowTip, ChangeProxy.re.getRankInfo()];
  expect(seen).toEqual([true, true, undefined]);
  await player.wait(10 * Second);
  expect([player.sees('lbNews'), ChangeProxy.re.isShowTip]).toEqual([false, false]);
});

it('drops notices about ranks that the player has reached in the meantime', async () => {
  const { player, server } = await game({ open: 'MainCityView', player: { level: 8 } });
  const her = player.record;
  // With another view on top of the city screen, `onRanks` doesn't start the banner, so the
  // notices stay queued.
  await player.open('BagView');
  server.tell(her, CmdCode.ActivityRankScoreChangeBc, {
    reduces: [{ activityId: 'recruitRace_0', oldRank: 3, nowRank: 7 }],
    nextRewards: ['serversPower_0', 'powerRace_0', 'serversIncome_0'].map((activityId) => {
      return { activityId, needScore: 5n, targetRank: 10 };
    }),
  });
  // A notice goes once the current place is at least as good as its rank: 3 or better for
  // "recruitRace_0", 10 or better for the two power contests. Income isn't raised, so that notice
  // stays.
  server.count(her, 'recruit', 5_000);
  server.figure(her, 'power', 5_000_000);
  await player.wait(Second);
  // Lost ranks come first, then the oldest near ones. "serversIncome_0" was queued last, so any
  // notice left by mistake would come out before it.
  const left = [ChangeProxy.re.getRankInfo(), ChangeProxy.re.getRankInfo()];
  expect(left).toEqual([[RankNews.Near, 'serversIncome_0', 5, 10], undefined]);
});
