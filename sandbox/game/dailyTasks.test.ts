/** Tests the daily tasks: players can do each of them every day, and earn enough points to open all reward chests. */
import { expect, it } from 'vitest';
import type { GetAwayRef } from '../../src/core/config/GetAwayRefMgr';
import type { PlayerLevelRef } from '../../src/core/config/PlayerLevelRefMgr';
import { Day, Minute } from '../../src/core/defs/Constants';
import { eFnId } from '../../src/core/defs/eFnId';
import { eItem } from '../../src/core/defs/eItem';
import { eMonthSignlnSendState } from '../../src/core/defs/eMonthSignlnSendState';
import { eState } from '../../src/core/defs/eState';
import type { FarmSeedRef } from '../../src/model/farm/FarmSeedRefMgr';
import { FriendApplyDeed } from '../../src/model/friend/deeds';
import type { ActiveRewardRef } from '../../src/model/task/ActiveRewardRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { ChatChannel, ChatType, CmdRankType, CmdTaskType, TaskState } from '../../src/runtime/net/protocol/enums';
import { Earner } from '../earnings/Earner';
import { earnings as silkRoad } from '../earnings/silkRoad';
import { table } from '../tables';
import type { TaskRow } from '../tables/support/taskRow';
import { GameServer } from './GameServer';
import { levelOf } from './gates';
import { staffOf } from './talents';

/**
 * Months count from 0 in Date.UTC, so 2 means March. The hour is 04:00 UTC, which is noon at
 * UTC+8.
 */
const NOON = Date.UTC(2026, 2, 5, 4);
const levels = table<PlayerLevelRef>('PlayerLevelRef');
const tasks = table<TaskRow>('DailyTaskRef');
/**
 * Maps a row id to its jumpClass, which the first test passes to `levelOf` as a function id. The
 * keys are strings because a task's targetLocation is looked up here as it stands.
 */
const doors = new Map(table<GetAwayRef>('GetAwayRef').map(({ id, jumpClass }) => [String(id), jumpClass]));
/**
 * Reads the amount of item 100010 from a goods string: "1_100010_20" gives 20. A string without
 * this item gives 0, so such a reward adds nothing to the sum.
 */
const pointsIn = (goods: string) => Number(/1_100010_(\d+)/.exec(goods)?.[1] ?? 0);

it('offers enough points for the last reward chest at every player level', () => {
  const chests = table<ActiveRewardRef>('ActiveRewardRef').filter(({ type }) => type === CmdTaskType.dailyType);
  // A chest's needActive is a threshold for the total, not a price, so reaching the highest one is
  // enough for all chests.
  const needed = Math.max(...chests.map(({ needActive }) => pointsIn(needActive)));
  for (let level = levelOf(eFnId.achieve); level <= 30; level++) {
    // Counts only tasks whose target function is already open at this level. A location that isn't
    // in `doors` is looked up as function 0.
    const open = tasks.filter(({ targetLocation }) => levelOf(doors.get(targetLocation) ?? 0) <= level);
    const points = open.reduce((sum, { reward }) => sum + pointsIn(reward), 0);
    expect(points, `at level ${level}`).toBeGreaterThanOrEqual(needed);
  }
});

/** For each kind of daily task, a function that does the task for the player. */
const deeds: Record<string, (her: Earner, friendId: number) => Promise<unknown>> = {
  // Sends no request, because the test expects this task to be complete once the player is there.
  async loginDay() {},
  train: (her) => {
    const [{ talentRefId, level }] = staffOf(her.server, her.player).talents;
    return her.ask(CmdCode.TalentLevelUp, { talentRefId, targetLevel: level + 6 });
  },
  hire: (her) => her.ask(CmdCode.IndustryRecruitment, { buildingRefId: 1, count: 2 }),
  visitor: (her) =>
    her.exhaust(async () => {
      // The server's clock stands still otherwise, so each round moves it two minutes ahead before
      // asking for the event.
      her.server.ahead(2 * Minute);
      const [first] = (await her.ask(CmdCode.BuildingRandomEventInfo))?.info ?? [];
      // Tries choice 1 first, then each of the player's talents, and stops at the first one that
      // gets a reply.
      for (const chooseRefId of [1, ...staffOf(her.server, her.player).talents.map(({ talentRefId }) => talentRefId)])
        if (await her.ask(CmdCode.BuildingRandomEventComplete, { eventRefId: first?.eventRefId, chooseRefId })) break;
      return true;
    }, 8),
  friendGift: (her, playerId) => her.ask(CmdCode.FriendSendGift, { playerId }),
  worship: (her) => her.ask(CmdCode.RankDailyReward, { type: CmdRankType.makeMoney }),
  chat: (her) =>
    her.ask(CmdCode.SendChat, { channel: ChatChannel.World, type: ChatType.NormalMsg, msg: '今日生意兴隆' }),
  signIn: (her) => her.ask(CmdCode.MonthSignIn, { type: eMonthSignlnSendState.FREE_CHECK_IN }),
  async investment(her) {
    const [project] = (await her.ask(CmdCode.InvestmentList, { state: [eState.notAccepted] }))?.info ?? [];
    const uniqueId = project?.baseInfo?.uniqueId;
    // The order matters: the project is begun, then receives injections until `exhaust` stops, and
    // is ended last. All three steps use the uniqueId from the list.
    await her.ask(CmdCode.InvestmentBegin, { uniqueId });
    await her.exhaust(() => her.ask(CmdCode.InvestmentInjection, { uniqueId }));
    await her.ask(CmdCode.InvestmentEnd, { uniqueId });
  },
  silkSale: (her) => Promise.all(Object.values(silkRoad).map((trade) => trade(her))),
  harvest: (her) =>
    her.exhaust(async () => {
      await her.ask(CmdCode.FarmPlantTree, { index: 1, seedRefId: table<FarmSeedRef>('FarmSeedRef')[0].refId });
      // Fertilizer is used between planting and harvesting, on the same plot 1. The reply to the
      // harvest is what the outer `exhaust` gets, with 3 as its limit.
      await her.exhaust(() => her.ask(CmdCode.FarmUseFood, { index: 1, foodRefId: eItem.Fertilizer }));
      return her.ask(CmdCode.FarmHarvest, { index: 1 });
    }, 3),
};

it('lets players do every daily task on any day', async () => {
  const server = new GameServer({ now: () => NOON });
  const her = await Earner.join(server, 'daily');
  const friend = await Earner.join(server, 'friend');
  // The two must be friends before the loop starts, because `friendGift` sends its gift to this
  // player.
  await her.ask(CmdCode.FriendApply, { player: { playerId: friend.player.playerId } });
  await friend.ask(CmdCode.FriendApplyOpera, { type: FriendApplyDeed.Accept, playerId: her.player.playerId });
  // The second round repeats the same deeds after one more day, so a task that can be done only
  // once would fail here.
  for (const away of [12 * Day, Day]) {
    await her.stayAway(away);
    // Tasks can share a type, so the set runs each deed once per round. A new type in the table
    // needs an entry in `deeds`, or this call throws.
    for (const type of new Set(tasks.map(({ finishCondition }) => finishCondition.type)))
      await deeds[type](her, friend.player.playerId);
    const { taskInfo = [] } = (await her.ask(CmdCode.TaskInfoList, { type: [CmdTaskType.dailyType] })) ?? {};
    const open = taskInfo.filter(({ state }) => state !== TaskState.Achieved).map(({ taskRefId }) => taskRefId);
    // Comparing the ids instead of their number makes a failure show which tasks are still open.
    expect(open).toEqual([]);
  }
});

it('gives players a useful amount of renown for serving shop visitors, even at a high level', async () => {
  const server = new GameServer({ now: () => NOON });
  const her = await Earner.join(server, 'daily');
  // Takes two neighbouring rows: at level 10 these are indexes 8 and 9, and the difference of
  // their targets is the renown for one level. The player must be at least level 2, or the first
  // index is -1.
  const [from, to] = [1, 0].map((before) => levels[her.player.level - before - 1].targetRenown);
  const renown = her.player.items[eItem.RENOWN];
  await deeds.visitor(her, 0);
  // Serving these few visitors must give more than a tiny part of the renown that the player needs for the next level.
  expect(her.player.items[eItem.RENOWN] - renown).toBeGreaterThan((to - from) / 80);
});
