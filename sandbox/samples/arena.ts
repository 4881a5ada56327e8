/**
 * Sample data with which `npm run shot` draws the screens of the arena, its battle reports and the results of battles.
 */
import { create } from '@bufbuild/protobuf';
import { FightType } from '../../src/core/defs/FightType';
import { sleep } from '../../src/core/util/sleep';
import {
  CmdArenaChallengeRspMsgSchema,
  CmdArenaFastChallengeRspMsgSchema,
  CmdArenaHistoryVOSchema,
} from '../../src/gen/proto/arena_pb';
import { CmdBattleResultSchema } from '../../src/gen/proto/battle_pb';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { ArenaChallengeHistoryVO } from '../../src/model/arena/ArenaChallengeHistoryVO';
import { ArenaProxy } from '../../src/model/arena/ArenaProxy';
import { FightProxy } from '../../src/model/fight/FightProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { SocketClient } from '../../src/runtime/net/SocketClient';

export const ArenaMainDialog = () => undefined;

const items = (...stacks: [itemRefId: number, count: number][]) =>
  stacks.map(([itemRefId, count]) => ({ itemRefId, count: BigInt(count) }));

const won = items([100027, 20], [100005, 100]);
const portrait = (refId: number) => [{ type: 1, refId }];

export const ArenaFastRewardDialog = () => [
  create(CmdArenaFastChallengeRspMsgSchema, { playerId: 1001, reward: Array(5).fill({ reward: won }) }),
];

/** Saves a won or lost battle in `ArenaProxy` and `FightProxy`, because the result screens read it from there. */
function end(isVictory: boolean, promotion = items()) {
  const [oldRank, newRank, enemyRank] = isVictory ? [34, 31, 34] : [34, 34, 31];
  const reply = create(CmdArenaChallengeRspMsgSchema, {
    rank: { oldRank, newRank, enemyRank, reward: promotion },
    refId: 4,
    reward: isVictory ? won : items([100027, 5]),
  });
  Object.assign(ArenaProxy.re, { rsp: reply, rank: reply.rank, curRefId: reply.refId });
  FightProxy.re.fightType = FightType.land;
  FightProxy.re.fightReport = create(CmdBattleResultSchema, {
    isVictory,
    selfLineup: { player: { playerId: 1, nickname: '沈云锦', playerPersonality: portrait(1_600_001) } },
    enemyLineup: { player: { playerId: 106, nickname: '闻人栗', playerPersonality: portrait(1_600_016) } },
  });
}

export const ArenaSucDialog = () => end(true);
export const ArenaSucDialog$promoted = () => end(true, items([100002, 40], [100027, 100]));
export const ArenaLoseDialog = () => end(false);

let hasFought = false;

/** Fights three battles first, so that there are reports to show. */
export const ArenaWarreportDialog = async () => {
  await ArenaProxy.re.send2105(1, true);
  // `npm run shot -- --tour` opens this dialog several times, but the player has tickets for these battles only once.
  if (hasFought) return;
  hasFought = true;
  // Fights the opponent with the worst rank first. After a victory, players can't challenge anyone with a worse rank.
  for (const { playerId } of ArenaProxy.re.arenaPlayerVOs.slice(1, 4).reverse())
    await SocketClient.it.send(CmdCode.ArenaChallenge, { playerId });
};

/** Shows reports of won and lost attacks and defences against an opponent with a long name. */
export const ArenaWarreportDialog$kinds = async () => {
  ViewMgr.it.pushByName('ArenaWarreportDialog');
  await sleep(500);
  const kinds = [
    [true, true, 34, 30],
    [true, false, 34, 34],
    [false, true, 30, 30],
    [false, false, 30, 45],
  ] as const;
  ArenaProxy.re.arenaChallengeHistoryVOs = kinds.map(([isHost, isVictory, oldRank, newRank], index) =>
    new ArenaChallengeHistoryVO().setArenaChallengeHistoryVO(
      create(CmdArenaHistoryVOSchema, {
        isHost,
        isVictory,
        oldRank,
        newRank,
        battleTime: BigInt(index),
        vo: { playerId: 106, nickname: '慕容扶摇直上九万里', playerPersonality: portrait(1_600_016) },
      }),
    ),
  );
  ArenaProxy.re.sendNotification(CmdCode.ArenaChallengeList);
  await sleep(500);
};
