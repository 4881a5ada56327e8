/**
 * Sample data with which `npm run shot` draws the screens of the ranking contests (有奖冲榜), both during a contest and
 * after its end. Players or whole guilds compete for the best ranks.
 */
import { create } from '@bufbuild/protobuf';
import { Day, Minute } from '../../src/core/defs/Constants';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { type Node, tapNode, timer } from '../../src/engine';
import { CmdDynamicActivityVOSchema } from '../../src/gen/proto/activity_pb';
import { CmdDynamicGuildMemberRankRspMsgSchema } from '../../src/gen/proto/rankActivity_pb';
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { GlobalData } from '../../src/model/player/GlobalData';
import { RankProxy } from '../../src/model/rank/RankProxy';
import { DyRankActivityProxy } from '../../src/model/rankActivity/DyRankActivityProxy';
import type { DyRankActivityVO } from '../../src/model/rankActivity/DyRankActivityVO';
import { rankHubTab } from '../../src/model/rankActivity/rankHubPages';
import { RechargeProxy } from '../../src/model/recharge/RechargeProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';
import { SocketClient } from '../../src/runtime/net/SocketClient';

const POWER_RACE = 2;
const GUILDS = 13;

/** Returns a running contest between players, after undoing what earlier samples have changed in it. */
function race() {
  // Removes the contest that `guilds()` adds under the same id. The next lines clear the guild id
  // it sets, and delete the own properties that hide the proxy's real request methods. Deleting a
  // property that isn't there does nothing, so this also works on the first run.
  SocketClient.it.event(CmdCode.DynamicActivityDelete, { activityId: 'guilds' });
  GlobalData.player.guildId = 0;
  for (const own of ['send2202', 'send2203']) Reflect.deleteProperty(RankProxy.re, own);
  const state = DyRankActivityProxy.re.getDyRankActivityVOByType(POWER_RACE)!;
  // Keeps the first end time ever seen, since 0 is replaced only once. `ended()` overwrites
  // `info.endTime` with a time in the past, and the next `race()` writes the remembered value
  // back, so the contest runs again.
  endTime ||= state.info!.endTime;
  Object.assign(state.info!, { endTime });
  return state;
}
/**
 * May stand below `race()`, because the samples call that function only after the whole module has
 * been evaluated.
 */
let endTime = 0;

/** Blocks the requests for leaderboards: their replies would replace the sample data. */
const holdBoards = () => Object.assign(RankProxy.re, { send2202: async () => {}, send2203: async () => {} });

/** Loads the leaderboard of the contest, so that the screen can show it at once. Returns the contest. */
async function fetched() {
  // Must come before the request: `race()` removes the blocking versions of `send2203`, which
  // would otherwise return without loading anything.
  const state = race();
  await RankProxy.re.send2203(state.rankType);
  return state;
}

/** Moves the end of the contest to a minute ago, and sets the player's rank in it. Returns the contest. */
async function ended(myRank: number, claim: object) {
  // The order matters. The real leaderboard is loaded first, then requests are blocked, and only
  // then is the player's rank set, so that no later request from the screen can replace it.
  const state = await fetched();
  Object.assign(state.info!, { endTime: TimerUtils.serverTime - Minute });
  // `claim` is merged into the JSON text in `extInfo`, and decides whether the reward is waiting
  // or already taken.
  const board = { myRank, myScore: 86, extInfo: JSON.stringify({ dyExtInfo: '1286', ...claim }) };
  holdBoards();
  RankProxy.re.updateMyRankVo(state.rankType, board);
  return state;
}

/** Adds a contest between guilds to the client, with leaderboards. The name of the best guild is very long. */
function guilds(): DyRankActivityVO {
  holdBoards();
  const now = TimerUtils.serverTime;
  const times = { openTime: now, startTime: now, endTime: now + 2 * Day, awardStartTime: now + 2 * Day };
  // Rows 1 to 3 each cover a single rank, and row 4 covers ranks 4 to 10. The computed amounts
  // fall with the place: `reward` goes from 500 to 200, `reward1` from 250 to 100, and the guild
  // reward from 180 to 60.
  const tables = {
    rankActivityRef: [
      {
        refId: 1,
        type: GUILDS,
        name: '商会争强',
        title: '势力增长',
        desc: '会中众人齐心，门客势力越涨越高。',
        getAway: '1',
        resources: 'rank13',
        systemDesc: 10,
        rankActivitytitleRefId: 0,
      },
    ],
    rankActivityRewardRef: [1, 2, 3, 4].map((place) => ({
      refId: place,
      rank1: place,
      rank2: place < 4 ? place : 10,
      reward: `1_100002_${600 - place * 100},1_200118_10`,
      reward1: `1_100002_${300 - place * 50},1_200118_3`,
      designation: place < 2 ? '1_1900003_1' : '',
      designation1: place < 2 ? '1_1900002_1' : '',
    })),
    rankActivityGuildRewardRef: [1, 2, 3, 4].map((place) => ({
      refId: place,
      rank1: place,
      rank2: place < 4 ? place : 10,
      reward: `1_100002_${220 - place * 40}`,
    })),
    rankStageRef: [{ refId: 1, process: 100, type: 1, desc: '全会势力增长达到100', reward: '1_100005_300' }],
  };
  // Each table becomes JSON text under a name such as `rankStageRef.json`. `extJsons` then encodes
  // the whole object once more, so the rows are encoded twice.
  const entries = Object.entries(tables).map(([name, rows]) => [`${name}.json`, JSON.stringify(rows)]);
  const dynamicActivityInfo = create(CmdDynamicActivityVOSchema, {
    activityId: 'guilds',
    activityName: '商会争强',
    activityType: CmdEnumActivityType.RankActivity,
    isOpen: true,
    ...Object.fromEntries(Object.entries(times).map(([mark, time]) => [mark, BigInt(time)])),
    awardEndTime: BigInt(now + 3 * Day),
    closeTime: BigInt(now + 3 * Day),
    extJsons: JSON.stringify(Object.fromEntries(entries)),
  });
  // Raises the event locally with a made-up message. This has to happen before the lookup on the
  // next line, which relies on the contest being registered.
  SocketClient.it.event(CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo });
  const state = DyRankActivityProxy.re.getDyRankActivityVO('guilds')!;
  const names = ['锦绣天下万宝商会', '清风会', '听雨楼', '百味堂', '云来会', '长街会'];
  const leaders = ['申屠瓦', '容半弦', '温小炉', '祝灯儿', '麦冬生', '闻人栗'];
  // Scores fall by 9,000 per guild, from 98,000 to 53,000. The fifth guild gets 98,000 - 4 × 9,000
  // = 62,000, which must agree with the player's own entry below: rank 5, badge 5 and the same
  // score.
  const entriesOf = names.map((playerName, index) => ({
    playerName,
    playerScore: BigInt(98_000 - index * 9_000),
    badgeRefId: index + 1,
    presidentName: leaders[index],
    presidentId: 101 + index,
  }));
  const own = { guildName: '云来会', presidentName: '麦冬生', badgeRefId: 5, dyExtInfo: '62000' };
  RankProxy.re.setRankDataInfo(entriesOf as never, state.rankType);
  RankProxy.re.updateMyRankVo(state.rankType, { myRank: 5, myScore: 62_000, extInfo: JSON.stringify(own) });
  // `race()` sets this back to 0 for the samples without guilds.
  GlobalData.player.guildId = 1;
  // Skips two leaders, so ids start at 103 and match the `presidentId` values above. The third
  // member scores 9,000 - 2 × 800 = 7,400, the same as `curRank` 3 and `score` in the reply.
  const members = leaders.slice(2).map((playerName, index) => ({
    playerId: 103 + index,
    playerName,
    playerScore: BigInt(9_000 - index * 800),
    level: 9,
    identityRefId: 2,
  }));
  const ranks = { rankInfos: members, curRank: 3, score: 7400n, historyMax: 62_000n };
  const reply = create(CmdDynamicGuildMemberRankRspMsgSchema, ranks as never);
  const { re } = DyRankActivityProxy;
  re.getInfo = () => reply;
  // Answers from the prepared reply by notification alone, without asking the server.
  re.sendGuildMemberRank = async () => re.sendNotification(CmdCode.DynamicGuildMemberRank, reply);
  return state;
}

export const DyRankActivityNewView = () => void race();
export const DyRankActivityNewView$famous = () => TabArgs.create({ tabIndex: rankHubTab('BigFourMain') });
export const DyRankActivityNewView$guilds = () => void guilds();

export const DyRankActivityDetailDialog = async () => [await fetched()];
export const DyRankActivityDetailDialog$guilds = () => [guilds()];

/** Taps a control of a screen soon after the screen has opened. */
function thenTap(screen: string, find: (view: any) => Node) {
  // The sample has to return its arguments before the screen can open, so the view is looked up
  // when the timer fires, not when the tap is scheduled.
  timer.once(300, GlobalData, () => tapNode(find(ViewMgr.it.getMediator(screen)?.getViewComponent())));
}
export const DyRankActivityDetailDialog$list = async () => {
  // Awaited before the tap is scheduled, because waiting for the leaderboard would use up the
  // timer's delay.
  const state = await fetched();
  thenTap('DyRankActivityDetailDialog', ({ btnArrow }) => btnArrow);
  return [state];
};

export const DyRankActivityRewardView = async () => [await fetched()];
export const DyRankActivityRewardView$waiting = async () => [await ended(2, { dyCanReceivedReward: true })];
export const DyRankActivityRewardView$claimed = async () => [await ended(2, { dyAlreadyReceived: true })];
export const DyRankActivityRewardView$guilds = () => [guilds()];

export const DyRankActivityRewardView$members = () => {
  // Scheduling first is fine here, since `guilds()` runs without waiting.
  thenTap('DyRankActivityRewardView', ({ tab }) => tab.items[1]);
  return [guilds()];
};

export const ChallengeRankEasyDialog = () => {
  const { rankType, activityRef, activityId } = guilds();
  return [rankType, activityRef, activityId];
};

export const DyRankActivityShopView = async () => {
  await RechargeProxy.re.requestRechargeProducts();
  return race();
};
export const DyRankActivityShopView$sold = () => {
  const state = race();
  // Sets each gift's `buyCount` to its own `count`: a gift with a count of 3 is recorded as bought
  // 3 times.
  state.updateGift(state.getGifts().map(({ ref }) => ({ refId: ref.refId, buyCount: ref.count }) as never));
  return state;
};

export const KFChallengeRankStageRewardView = () => [race().info, race().getRankStageRef(), 70];
