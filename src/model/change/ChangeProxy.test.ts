/** What changed for her: baskets that wither, and places in contests. */
import { expect, it } from 'vitest';
import { Day, Second } from '../../core/defs/Constants';
import { MainCityTab } from '../../core/defs/MainCityTab';
import type { List } from '../../engine';
import { TabArgs } from '../../mg/view/common/TabArgs';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { game } from '../../testing/game';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { ChangeProxy, ChangeType } from './ChangeProxy';

it('keeps a log of baskets that wither, and marks what is new', async () => {
  const { player, server } = await game();
  const friend = await server.join('friend');
  await friend.ask(CmdCode.BuildingFlowerSend, { playerId: player.id, buildingId: 1, count: 1 });
  await player.wait(Day + Second);
  expect(ChangeProxy.re.isNew(ChangeType.Income)).toBe(true);
  await player.open('ChangeDialog');
  expect([player.sees('lbEmpty'), player.find<List>('list').array.length]).toEqual([true, 0]);
  await player.tap('item0');
  const [log] = player.find<List>('list').array;
  expect(log.fields[0]).toBe(server.world.byId(friend.id)?.nickname);
  expect([player.sees('imgNew', { row: 0 }), ChangeProxy.re.isNew(ChangeType.Income)]).toEqual([true, false]);
});

it('tells of one lost place before all that are near, and of none in a contest that is over', async () => {
  const { player, server } = await game({
    open: 'MainCityView',
    args: TabArgs.create({ tabIndex: MainCityTab.Building }),
    player: { level: 8 },
  });
  const tell = (reduces: object[], nextRewards: object[] = []) => {
    const her = player.record;
    if (her) server.tell(her, CmdCode.ActivityRankScoreChangeBc, { reduces, nextRewards });
  };
  const running = DynamicActivityProxy.re
    .getActivityVOs(CmdEnumActivityType.RankActivity)
    .filter(({ activityId }) => DynamicActivityProxy.re.activityIsOpenAndGoing(activityId));
  const [{ activityId }] = running;
  tell([{ activityId: 'gone', oldRank: 1, nowRank: 2 }]);
  tell([{ activityId, oldRank: 3, nowRank: 7 }], [{ activityId, needScore: 5n, targetRank: 3 }]);
  await player.wait(Second);
  const seen = [player.sees('lbNews'), ChangeProxy.re.isShowTip, ChangeProxy.re.getRankInfo()];
  expect(seen).toEqual([true, true, undefined]);
  await player.wait(10 * Second);
  expect([player.sees('lbNews'), ChangeProxy.re.isShowTip]).toEqual([false, false]);
});
