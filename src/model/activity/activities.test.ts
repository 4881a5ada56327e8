/** Tests of timed activities: the list that the client keeps, and the player's state in each activity. */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { doneIn, roundsOf, stateIn } from '../../../sandbox/game/activities';
import { addFeature } from '../../../sandbox/game/allFeatures';
import type { GameServer } from '../../../sandbox/game/GameServer';
import { Day, Hour, Minute } from '../../core/defs/Constants';
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { eFnId } from '../../core/defs/eFnId';
import { eItem } from '../../core/defs/eItem';
import { TimerUtils } from '../../core/util/TimerUtils';
import { collectReports } from '../../engine/testing/reports';
import { EventCenter } from '../../framework/EventCenter';
import type { CmdDynamicActivityVO } from '../../gen/proto/activity_pb';
import { NetLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import type { Init } from '../../runtime/net/protocol/protocol';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { ActivityState } from './ActivityState';
import { ActivityStateProxy } from './ActivityStateProxy';
import { DyActivityUtils } from './DyActivityUtils';
import { DynamicActivityProxy } from './DynamicActivityProxy';

/** No feature has activities of these types, so the tests can use them. */
const { tailor, DoubleSeventhFestival, SpringFestival } = CmdEnumActivityType;
const names = Object.values(DynamicActivityNames);

let player: TestPlayer;
let server: GameServer;
/**
 * Events heard during the current test, as texts such as "ACTIVITY_ADD own". The array is also the
 * caller under which the listeners are registered, so a test has to empty it with `heard.length =
 * 0`. If a test assigned a new array, `afterEach` couldn't find the listeners to remove.
 */
let heard: string[] = [];

beforeAll(() => {
  const tables = { activityPumpRef: [] };
  // A round of `tailoring` fills a whole day, with 23 hours of play and 1 hour of rewards, so the
  // next round follows without a gap. A round of `quick` takes 40 minutes and a pause of 20, so
  // one starts every hour.
  addFeature('testActivities', {
    activities: {
      tailoring: {
        type: tailor,
        shown: { activityName: '裁缝大会' },
        played: Day - Hour,
        awarded: Hour,
        counts: ['letter'],
        currency: [eItem.POSTCARD],
        tables,
      },
      quick: { type: SpringFestival, shown: { activityName: '快市' }, played: 40 * Minute, pause: 20 * Minute, tables },
    },
  });
});

beforeEach(async () => {
  ({ player, server } = await game());
  heard = [];
  for (const name of names) {
    EventCenter.ED.on(name, heard, (value?: { activityId: string } | string | number) => {
      // The events carry different values: an activity, its id, or its type for
      // `ACTIVITY_REWARDING`. All are reduced to one id or type. `ACTIVITY_ALL_REFRESH` has no
      // value, so the filter below drops it, along with the events of activities that the tests
      // don't follow.
      const told = typeof value === 'object' ? value.activityId : value;
      if (told === DoubleSeventhFestival || /^(tailoring|own)/.test(String(told))) heard.push(`${name} ${told}`);
    });
  }
});

afterEach(() => EventCenter.ED.offAllCaller(heard));

/**
 * Builds an activity whose six times are one minute apart, counted from the current server time:
 * it opens after 1 minute, starts after 2, ends after 3, gives rewards from 4 to 5 and closes
 * after 6. `fields` comes last, so it can replace any of these values. The times are computed
 * again on each call.
 */
const own = (fields: Init<CmdDynamicActivityVO> = {}): Init<CmdDynamicActivityVO> => {
  const now = TimerUtils.serverTime;
  const marks = ['openTime', 'startTime', 'endTime', 'awardStartTime', 'awardEndTime', 'closeTime'];
  const times = Object.fromEntries(marks.map((mark, index) => [mark, BigInt(now + (index + 1) * Minute)]));
  return {
    activityId: 'own',
    activityName: '七夕',
    activityType: DoubleSeventhFestival,
    isOpen: true,
    ...times,
    ...fields,
  };
};

/**
 * Sends the activity as a broadcast and lets the client handle it before the test goes on. As the
 * id is 'own' by default, a second push renews the existing activity instead of adding another.
 */
async function push(fields?: Init<CmdDynamicActivityVO>) {
  server.push(player.id, CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo: own(fields) });
  await player.wait(0);
}

it("runs an activity again and again, and clears the player's data between the rounds", async () => {
  const { re } = DynamicActivityProxy;
  const first = re.getActivityVO(tailor)!;
  expect([first.activityId, first.day, re.getActivityState(first).tag]).toEqual(['tailoring_0', 1, '进行中']);
  const her = player.record;
  const [round] = roundsOf(server, tailor);
  stateIn(server, her, round, () => ({ bought: 2 }));
  server.count(her, 'letter', 3);
  expect([doneIn(server, her, round, 'letter'), her.items[eItem.POSTCARD]]).toEqual([3, 5]);

  // Play has 11 hours left when the test starts, so the extra minute leads into the hour of
  // rewards. The next wait of an hour then passes the end of the round.
  await player.wait(11 * Hour + Minute);
  expect(re.getActivityState(first).tag).toBe('领奖中');
  // Progress made while rewards are given out doesn't count, so the number stays at 3.
  server.count(her, 'letter', 1);
  expect(doneIn(server, her, round, 'letter')).toBe(3);

  heard.length = 0;
  await player.wait(Hour);
  expect([re.getActivityVO(tailor)?.activityId, re.getActivityVOs(tailor).length]).toEqual(['tailoring_1', 1]);
  expect(heard.filter((event) => event.includes('tailoring'))).toEqual(
    expect.arrayContaining(['ACTIVITY_ADD tailoring_1', 'ACTIVITY_REMOVE tailoring_0']),
  );
  const [next] = roundsOf(server, tailor);
  // The callback supplies null instead of a new state, so null here means that the player has
  // nothing stored for the new round.
  expect([stateIn(server, her, next, () => null), doneIn(server, her, round, 'letter')]).toEqual([null, 0]);
  expect(her.items[eItem.POSTCARD] ?? 0).toBe(0);
});

it('follows the server when its clock is set ahead', async () => {
  heard.length = 0;
  // Three rounds of a day each are skipped at once, so the client goes from `tailoring_0` straight
  // to `tailoring_3`. The 3 seconds of waiting leave time for the check that runs every second to
  // remove the old round.
  server.ahead(3 * Day);
  await player.wait(Minute / 20);
  expect(TimerUtils.serverTime).toBe(server.now());
  expect(DynamicActivityProxy.re.getActivityVOs(tailor).map(({ activityId }) => activityId)).toEqual(['tailoring_3']);
  expect(heard).toContain('ACTIVITY_REMOVE tailoring_0');
});

it('pauses a short activity between its rounds', async () => {
  const ids = () => DynamicActivityProxy.re.getActivityVOs(SpringFestival).map(({ activityId }) => activityId);
  const seen: string[][] = [ids()];
  // After 41 minutes the 40 minutes of play are over and the list is empty. After 61 minutes the
  // next hourly round has begun.
  for (const minutes of [41, 20]) {
    await player.wait(minutes * Minute);
    seen.push(ids());
  }
  expect(seen).toEqual([['quick_12'], [], ['quick_13']]);
});

it('moves an activity through all phases, and announces its rewards only once', async () => {
  const { re } = DynamicActivityProxy;
  await push();
  // The activity is already known, so this adds a second `ACTIVITY_ADD_UPDATE` but no second
  // `ACTIVITY_ADD`.
  await push({ activityName: '乞巧' });
  const states: string[] = [];
  for (let phase = 0; phase < 7; phase++) {
    const activity = re.getActivityVOById('own');
    // Joins the phase's label and `isUse` as 0 or 1. The first entry is just '0', because the
    // phase before `openTime` has no label. Only the third sample, taken 2 minutes after the push,
    // lies between `startTime` and `endTime`.
    states.push(activity ? `${re.getActivityState(activity).tag}${Number(activity.isUse)}` : 'gone');
    await player.wait(Minute);
  }
  expect(states).toEqual(['0', '未开启0', '进行中1', '已结束0', '领奖中0', '领奖结束0', 'gone']);
  expect(heard).toEqual([
    'ACTIVITY_ADD own',
    'ACTIVITY_ADD_UPDATE own',
    'ACTIVITY_ADD_UPDATE own',
    `ACTIVITY_REWARDING ${DoubleSeventhFestival}`,
    'ACTIVITY_REMOVE own',
  ]);
});

it("skips an activity's unreadable data tables, and finds activities by id only if they are switched on", async () => {
  const { re } = DynamicActivityProxy;
  // `extJsons` is JSON whose values are JSON texts themselves. The table's name is the key up to
  // the first dot, so 'activityPumpRef.json' and a plain 'empty' both work.
  const extJsons = JSON.stringify({ 'activityPumpRef.json': '[{"refId":7}]', empty: '[]' });
  await push({ extJsons, isOpen: false });
  const activity = re.getActivityVO(DoubleSeventhFestival)!;
  expect([activity.refs, activity.rows('travelMerchantGiftRef')]).toEqual([
    { activityPumpRef: [{ refId: 7 }], empty: [] },
    [],
  ]);
  expect([re.getActivityVOById('own'), re.activityIsOpen(DoubleSeventhFestival)]).toEqual([null, false]);
  const broken = vi.spyOn(NetLog, 'error').mockReturnValue();
  // Tables are parsed when `refs` is first read, and each push discards the parsed ones. The text
  // '{' is therefore replaced before anything reads it, and the single error comes from
  // 'bad.json'. In 'good', the row null is dropped because it isn't an object.
  for (const text of ['{', '{"bad.json":"[{","good":"[{},null]"}']) await push({ extJsons: text, isOpen: true });
  const [{ refs }] = re.getActivityVOs(DoubleSeventhFestival);
  expect([refs, refs, broken.mock.calls.length]).toEqual([{ bad: [], good: [{}] }, refs, 1]);
});

it('ignores an activity with impossible times, and keeps the list if the server sends an empty one', async () => {
  const { re } = DynamicActivityProxy;
  // The start is moved to the closing time, 6 minutes ahead, which is later than the start of the
  // rewards at 4 minutes. The whole activity is then left out of the list, while the valid one in
  // the same reply is kept.
  const bad = own({ activityId: 'own2', startTime: own().closeTime });
  server.answer(CmdCode.GetDynamicActivityInfo, { dynamicActivityInfo: [own(), bad] });
  await re.dealOClock();
  expect([re.getActivityVOById('own')?.activityName, re.getActivityVOById('own2')]).toEqual(['七夕', null]);
  server.answer(CmdCode.GetDynamicActivityInfo, {});
  await re.dealOClock();
  expect(re.getActivityVOById('own')).toBeTruthy();
});

it("counts an activity's days by the server's calendar, and finds the activity that belongs to an icon", async () => {
  const { re } = DynamicActivityProxy;
  const now = TimerUtils.serverTime;
  const dayOf = async (startTime: number) => {
    // A start a day ahead lies after `closeTime`, yet the activity is accepted, because the order
    // of the times is checked for the full list but not for a single update.
    await push({ startTime: BigInt(startTime), endTime: BigInt(now + 9 * Day) });
    return DyActivityUtils.getTaskCurrDays(re.getActivityVO(DoubleSeventhFestival)!);
  };
  // Whole calendar days count, not periods of 24 hours. A start later today gives 0 and one
  // tomorrow gives -1. A start 13 hours ago was yesterday, so today is day 2. The calls run in
  // this order, and the last one leaves the activity on day 2 for the next check.
  expect([await dayOf(now + Hour), await dayOf(now + Day), await dayOf(now - 13 * Hour)]).toEqual([0, -1, 2]);
  expect([2, 3].map((day) => DyActivityUtils.isDayOpen(day, DoubleSeventhFestival))).toEqual([true, false]);
  // This icon can stand for several activities, so without an activity id there is no result.
  expect([re.getActivityVOByOpenId(eFnId.BigGift), re.getActivityVOByOpenId(eFnId.BigGift, 'own')?.activityId]).toEqual(
    [null, 'own'],
  );
});

const SEAM = 7;

class Seam extends ActivityState {
  override get fnId() {
    return SEAM;
  }
}

/**
 * Proxy whose requests the tests control: `asked` records the id of each request, and `answer`
 * decides whether it succeeds, fails or stays pending. `answer` is read at each request, so
 * replacing it doesn't affect requests already sent.
 */
class SeamProxy extends ActivityStateProxy<Seam> {
  static override readonly NAME = 'SeamProxy';
  protected override readonly types = [DoubleSeventhFestival];
  readonly asked: string[] = [];
  answer: Promise<unknown> = Promise.resolve();

  protected override make(id: string) {
    return new Seam(id);
  }

  protected override request(id: string) {
    this.asked.push(id);
    return this.answer;
  }
}

it("keeps the player's state in an activity until the activity disappears", async () => {
  collectReports();
  const proxy = new SeamProxy();
  proxy.onRegister();
  await push();
  const state = proxy.activityMap.get('own')!;
  await push({ activityName: '乞巧' });
  // The client renews the activity in place, so the state that was kept from before shows the new
  // name.
  expect([proxy.activityMap.get('own') === state, state.info?.activityName]).toEqual([true, '乞巧']);
  await proxy.dealOClock();
  // One request for each of the two pushes, and one for the new day.
  expect(proxy.asked).toEqual(['own', 'own', 'own']);
  await push({ isOpen: false });
  expect(proxy.activityMap.size).toBe(0);
  await push();
  server.push(player.id, CmdCode.DynamicActivityDelete, { activityId: 'own' });
  await player.wait(0);
  expect([proxy.activityMap.size, state.isGoing]).toEqual([0, false]);
  // The test registered this proxy itself, so it also has to remove the listeners. Otherwise they
  // would react to activities in later tests.
  EventCenter.ED.offAllCaller(proxy);
});

it('sends no second request while one is waiting, except at midnight and after an error', async () => {
  const proxy = new SeamProxy();
  proxy.onRegister();
  // This promise never settles, so the first request stays open and the second push must not send
  // another.
  proxy.answer = new Promise(() => {});
  await push();
  await push();
  expect(proxy.asked.length).toBe(1);
  proxy.answer = Promise.reject(-1);
  await expect(proxy.dealOClock()).rejects.toBe(-1);
  expect(proxy.asked.length).toBe(2);
  await expect(proxy.dealOClock()).rejects.toBe(-1);
  proxy.answer = Promise.resolve();
  await push();
  // The four requests are the first push, the two calls of `dealOClock` and the last push. That
  // last one shows that a failed request doesn't block later ones.
  expect(proxy.asked.length).toBe(4);
  EventCenter.ED.offAllCaller(proxy);
});

it('finds the activity of a feature from its start until it closes', async () => {
  const proxy = new SeamProxy();
  proxy.onRegister();
  await push();
  const open: boolean[] = [];
  for (let phase = 0; phase < 7; phase++) {
    open.push(proxy.isOpen(SEAM));
    await player.wait(Minute);
  }
  // The samples are a minute apart. The feature opens with the start at 2 minutes, stays open
  // through the end of play and the rewards, and is closed at 6 minutes.
  expect(open).toEqual([false, false, true, true, true, true, false]);
  expect(proxy.isOpen(SEAM + 1)).toBe(false);
  EventCenter.ED.offAllCaller(proxy);
});
