/**
 * Sample data with which `npm run shot` draws the screens of the weekly guild feast, from the choice of a host to the
 * feast itself.
 */
import { create } from '@bufbuild/protobuf';
import { Hour, Minute } from '../../src/core/defs/Constants';
import { MainCityTab } from '../../src/core/defs/MainCityTab';
import { sleep } from '../../src/core/util/sleep';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { NodeEvent } from '../../src/engine';
import {
  CmdGuildFeastAttendVOSchema,
  CmdGuildFeastPlayerVOSchema,
  CmdGuildFeastRankRspMsgSchema,
  CmdGuildFeastTaskVOSchema,
  CmdGuildFeastVoteVOSchema,
} from '../../src/gen/proto/guildFeast_pb';
import { CmdRankInfoVOSchema } from '../../src/gen/proto/rank_pb';
import type { GuildFeastMainUI } from '../../src/gen/ui/ui/guildFeast/GuildFeastMainUI';
import type { GuildFeastVoteUI } from '../../src/gen/ui/ui/guildFeast/GuildFeastVoteUI';
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { GuildFeastRefMgr } from '../../src/model/guild/config/GuildFeastRefMgr';
import { GuildFeastProxy } from '../../src/model/guild/GuildFeastProxy';
import type { GuildFeastVO } from '../../src/model/guild/GuildFeastVO';
import { ItemProxy } from '../../src/model/item/ItemProxy';
import { GlobalData } from '../../src/model/player/GlobalData';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdGuildFeastStatus, TaskState } from '../../src/runtime/net/protocol/enums';
import { join } from './guild';
import { hideWelcome } from './support/hideWelcome';

const { Guild_Feast_Apply, Guild_Feast_Vote, Guild_Feast_Task, Guild_Feast_Open } = CmdGuildFeastStatus;

/** Ids and names of simulated players who have a manor. The last one has the largest manor. */
const people = [
  [108, '容半弦'],
  [109, '麦冬生'],
  [110, '邬停桡'],
  [111, '申屠瓦'],
] as const;

/**
 * Votes fall by 2 from 9, so five candidates have 9, 7, 5, 3 and 1. The player comes last and thus
 * appears only if `count` is 5 or more. The player's id is read at each call, because it may not
 * be known when the module loads.
 */
const candidates = (count: number) =>
  [...people, [GlobalData.player.playerId, '欧阳长风万里行'] as const]
    .slice(0, count)
    .map(([playerId, playerName], index) =>
      create(CmdGuildFeastVoteVOSchema, { playerId, playerName, num: 9 - 2 * index }),
    );

/**
 * Matches the numbers to the tasks by position; tasks without a number get 0. A task is achieved
 * once its progress reaches its count: with a count of 20, progress 20 is achieved and 13 is not.
 */
const dishes = (...progress: number[]) =>
  GuildFeastRefMgr.it.getTaskRefs().map(({ refId, count }, index) => {
    const state = (progress[index] ?? 0) >= count ? TaskState.Achieved : TaskState.Accepted;
    return create(CmdGuildFeastTaskVOSchema, { refId, progress: progress[index] ?? 0, state });
  });

const [hostId, hostName] = people[3];
const hostedBy = (playerId: number = hostId, nickname: string = hostName) =>
  create(CmdGuildFeastPlayerVOSchema, { playerId, nickname, vipLevel: 4, power: 16_390n, identityRefId: 4 });

/** Prepares the guild feast in this phase of the week. The player has donated some dishes and owns others. */
const feast =
  (status: CmdGuildFeastStatus, change: () => Partial<GuildFeastVO> = () => ({})) =>
  async () => {
    // The order matters: the server's answer comes first, then the sample values overwrite it, and
    // last the request is replaced so that a later one can't bring the server's values back.
    await join();
    const { re } = GuildFeastProxy;
    await re.sendGuildFeastInfo();
    // Compares enum values, so this relies on the phases being numbered in the order in which they
    // happen. Before the task phase the host stays as the server sent it.
    const hosted = status >= Guild_Feast_Task ? { thisCmdGuildFeastPlayerVO: hostedBy() } : {};
    const tasks = dishes(20, 27, 8, 20, 0, 13);
    const known = { status, anyMemberHomeAreaUnlock: true, voteInfos: candidates(4), tasks };
    // Later sources win, so `change` can replace the defaults, such as the four candidates with an
    // empty list. It runs after joining and loading, and can therefore use current player data and
    // server time. If there is no feast object, the values go into a throwaway object and are lost
    // without an error.
    Object.assign(re.getGuildFeastVO() ?? {}, known, hosted, change());
    Object.assign(re.getPlayerInfo() ?? {}, { voteTimes: 1, votePlayerIds: [108], donateCount: 9, rewardDonate: [1] });
    // The amount depends on the remainder of `refId`: 3 gives 0, 4 gives 4 and 5 gives 8, so the
    // player lacks some dishes.
    for (const { itemId, refId } of GuildFeastRefMgr.it.getTaskRefs()) ItemProxy.re.setItemNum(itemId, (refId % 3) * 4);
    re.sendGuildFeastInfo = async () => {
      re.sendNotification(CmdCode.GuildFeastInfo);
      // The cast only satisfies the declared type. Callers that read the reply get undefined.
      return undefined as never;
    };
  };

export const GuildFeastMain = feast(Guild_Feast_Apply);
export const GuildFeastMain$nobodyYet = feast(Guild_Feast_Apply, () => ({ voteInfos: [] }));
/**
 * The fifth candidate is the player, with a single vote.
 */
export const GuildFeastMain$vote = feast(Guild_Feast_Vote, () => ({ voteInfos: candidates(5) }));
export const GuildFeastMain$detailed = async () => {
  // Prepares the data before the screen opens. The tap needs a live control, so this sample opens
  // the screen itself.
  await GuildFeastMain$vote();
  ViewMgr.it.pushByName('GuildFeastMain');
  const view = () => ViewMgr.it.getMediator('GuildFeastMain')?.getViewComponent() as GuildFeastMainUI | undefined;
  const vote = () => view()?.boxSub.children[0] as GuildFeastVoteUI | undefined;
  // The panel may appear late, so this checks for it up to 50 times, 100 ms apart, about 5 seconds
  // in all. If it never appears, the tap is skipped without an error.
  for (let waits = 0; !vote() && waits < 50; waits++) await sleep(100);
  vote()?.lbDetailed.event(NodeEvent.Tap);
  await sleep(1000);
};
export const GuildFeastMain$noCandidates = feast(Guild_Feast_Vote, () => ({ voteInfos: [] }));
export const GuildFeastMain$noManor = feast(Guild_Feast_Vote, () => ({ anyMemberHomeAreaUnlock: false }));
export const GuildFeastMain$dishes = feast(Guild_Feast_Task);
export const GuildFeastMain$host = feast(Guild_Feast_Open, () => ({
  thisCmdGuildFeastPlayerVO: hostedBy(GlobalData.player.playerId, '欧阳长风万里行'),
  openTime: TimerUtils.serverTime + 3 * Hour,
}));
/**
 * A function, so that the feast began four minutes before the sample runs, not before the module
 * loaded.
 */
const isOn = () => ({ openTime: TimerUtils.serverTime - 4 * Minute, setOpen: true });
export const GuildFeastMain$open = feast(Guild_Feast_Open, isOn);

/** Shows the main city while the guild feast takes place, with the button that opens the feast. */
export const MainCityView$feast = async () => {
  await feast(Guild_Feast_Open, isOn)();
  // Tells listeners that already exist about the new state, which `feast` has written without
  // notifying them.
  GuildFeastProxy.re.sendNotification(CmdCode.GuildFeastInfo);
  hideWelcome();
  return TabArgs.create({ tabIndex: MainCityTab.Building });
};

export const GuildFeastReward = feast(Guild_Feast_Task);
export const GuildFeastDonateRewardDialog = feast(Guild_Feast_Task);
/**
 * `index` is a position in the task list, the same one that `dishes` uses: position 4 has progress
 * 0, position 0 has progress 20.
 */
const bringing = (index: number) => async () => {
  await feast(Guild_Feast_Task)();
  return [GuildFeastRefMgr.it.getTaskRefs()[index]];
};
export const GuildFeastBuySingleDialog = bringing(4);
export const GuildFeastBuySingleDialog$done = bringing(0);
export const GuildFeastRank = async () => {
  await feast(Guild_Feast_Vote)();
  const { re } = GuildFeastProxy;
  // Reuses the votes as scores. The player is fifth with 1 vote, which `myRank` below must match.
  const rankInfos = candidates(5).map(({ playerId, playerName, num }) =>
    create(CmdRankInfoVOSchema, { playerId, playerName, playerScore: BigInt(num), vipLevel: 2 }),
  );
  // Delivers the same reply twice, as a notification and as the return value, so both listeners
  // and callers get it.
  re.sendGuildFeastRank = async () => {
    const reply = create(CmdGuildFeastRankRspMsgSchema, { rankInfos, myRank: { myRank: 5, myScore: 1n } });
    re.sendNotification(CmdCode.GuildFeastRank, reply);
    return reply as never;
  };
};
export const GuildFeastRank$empty = feast(Guild_Feast_Vote);
export const GuildFeastFireworks = feast(Guild_Feast_Open, isOn);

/**
 * Seats five guests, the player first. The default host is the last of `people` and so is a guest
 * too; with the player as host, the guests stay the same.
 */
const seated = (host = hostedBy()) => ({
  ...isOn(),
  thisCmdGuildFeastPlayerVO: host,
  attendPlayers: [[GlobalData.player.playerId, GlobalData.player.nickname] as const, ...people].map(
    ([playerId, nickname]) => create(CmdGuildFeastAttendVOSchema, { playerId, nickname }),
  ),
});
export const ManorGuildFeastView = feast(Guild_Feast_Open, () => seated());
/** Shows the feast in the player's own manor. */
export const ManorGuildFeastView$own = feast(Guild_Feast_Open, () =>
  seated(hostedBy(GlobalData.player.playerId, '欧阳长风万里行')),
);
