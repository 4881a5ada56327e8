/**
 * Visits of the merchant during the welcome feast (接风宴), a timed activity. Players bargain with him to increase their
 * score, and can rob part of another player's score.
 */
import { Minute } from '../../src/core/defs/Constants';
import type { CmdReceptionBoss } from '../../src/gen/proto/reception_pb';
import type { ReceptionBossRef } from '../../src/model/feast/receptionTables';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPlayerPersonalityType } from '../../src/runtime/net/protocol/enums';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { MERCHANT_BLOOD, receptionTables as tables } from '../tables/support/receptionRound';
import { findRound, type Round } from './activities';
import type { Feature } from './Feature';
import { sendLetter } from './features/email';
import { error } from './GameError';
import type { GameServer } from './GameServer';
import { SERVERS } from './Neighbours';
import type { Player } from './Player';
import { bandOf, config, hallOf, type Log, running, SHOWN, type Visit } from './receptions';
import { BAD_REQUEST } from './refusals';
import { dayOf, hourOf, startOfDay } from './serverZone';
import { standing } from './standing';

const [TALKED_OUT, NOT_HERE] = [2142, 2143];
const { reception } = CmdEnumActivityType;

const startOf = (server: GameServer, { startTime }: ReceptionBossRef, day = dayOf(server.now())) =>
  startOfDay(day) + startTime * Minute;

export function visitOf(server: GameServer, round: Round, refId: number | undefined): Visit {
  if (!tables.receptionBossRef.some((row) => row.refId === refId)) throw error(BAD_REQUEST);
  const hall = hallOf(server, round);
  const day = dayOf(server.now());
  let visit = hall.visits.find((one) => one.refId === refId && one.day === day);
  if (!visit) {
    hall.visits = hall.visits.filter((one) => one.day >= day - 1);
    visit = {
      refId: refId as number,
      day,
      wounds: 0,
      scores: {},
      robbed: {},
      robberies: {},
      lastTalk: {},
      skipped: {},
      logs: [],
    };
    hall.visits.push(visit);
  }
  return visit;
}

export const rowOf = ({ refId }: Pick<Visit, 'refId'>) =>
  tables.receptionBossRef.find((row) => row.refId === refId) as ReceptionBossRef;

/** Returns how much of the merchant's visit is over, from 0 to 1. */
function partOf(server: GameServer, visit: Visit) {
  const row = rowOf(visit);
  const since = server.now() - startOf(server, row, visit.day);
  return Math.min(1, Math.max(0, since / (row.duration * Minute)));
}

/**
 * Share of the merchant's health, from 0 to 1, that simulated players use up during his visit. Players lower his health
 * by bargaining with him.
 */
const TOWN_PART = 0.6;
/**
 * Returns the merchant's remaining health, which players lower by bargaining. At 0, nobody can bargain with him any
 * more.
 */
export const bloodLeft = (server: GameServer, visit: Visit) =>
  Math.max(0, Math.round(MERCHANT_BLOOD * (1 - TOWN_PART * partOf(server, visit))) - visit.wounds);

/** Returns the merchant's current visit. Refuses the request if he isn't there, or has no health left. */
export function openVisit(server: GameServer, round: Round, refId: number | undefined) {
  const visit = visitOf(server, round, refId);
  const start = startOf(server, rowOf(visit));
  const isOpen = start <= server.now() && server.now() <= start + rowOf(visit).duration * Minute;
  if (!isOpen) throw error(NOT_HERE);
  if (!bloodLeft(server, visit)) throw error(TALKED_OUT);
  return visit;
}

const RIVALS = 8;

/** Returns the player's score in one visit of the merchant, including what they won or lost in robberies. */
function visitScore(server: GameServer, visit: Visit, player: Player) {
  const { playerId, level } = player;
  const talked = player.openId
    ? (visit.scores[playerId] ?? 0)
    : Math.floor(partOf(server, visit) * (150 + 30 * level) * (0.6 + ((playerId * 13 + visit.day) % 9) / 10));
  return Math.max(0, talked + (visit.robbed[playerId] ?? 0));
}

export function scoresIn(server: GameServer, visit: Visit) {
  const rivals = SERVERS.flatMap((serverId) => server.neighbours.strangers(RIVALS, serverId));
  const players = server.world.players.filter(({ openId, playerId }) => openId && visit.scores[playerId]);
  return [...rivals, ...players]
    .map((player) => ({ player, score: visitScore(server, visit, player) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score);
}

const avatarOf = ({ personality }: Player) =>
  personality.find(({ type }) => type === CmdPlayerPersonalityType.avatar)?.refId ?? 0;

export function bossRecord(server: GameServer, player: Player, visit: Visit): Init<CmdReceptionBoss> {
  const places = scoresIn(server, visit);
  const rank = places.findIndex((place) => place.player === player) + 1;
  return {
    refId: visit.refId,
    hp: bloodLeft(server, visit),
    hpMax: MERCHANT_BLOOD,
    rank: rank || -1,
    score: visitScore(server, visit, player),
    scores: places.slice(0, SHOWN).map(({ player: one, score }, index) => ({
      rank: index + 1,
      playerId: one.playerId,
      playerName: one.nickname,
      serverId: one.serverId,
      score,
      avatar: avatarOf(one),
      power: Math.floor(standing(server, one, 'power')),
      lootCount: robberiesOf(visit, one),
    })),
    logs: visit.logs.filter(({ atkId, defId }) => [atkId, defId].includes(player.playerId)).map(logRecord),
    lootCount: server.used(player, lootName(visit)),
    atkCDCount: visit.skipped[player.playerId] ?? 0,
    lastAtkTime: BigInt(visit.lastTalk[player.playerId] ?? 0),
  };
}

export const lootName = ({ refId, day }: Visit) => `reception loot ${day} ${refId}`;
export const robberiesOf = (visit: Visit, { playerId }: Player) => visit.robberies[playerId] ?? 0;
export const logRecord = ({ time, ...log }: Log) => ({ ...log, logTime: BigInt(time) });

export const [TALK, LOOT] = [1, 2];

export function noteVisit(
  server: GameServer,
  round: Round,
  visit: Visit,
  type: number,
  from: Player,
  to?: Player,
  score = 0,
) {
  const hall = hallOf(server, round);
  hall.lastId++;
  const log: Log = {
    uuid: `l${hall.lastId}`,
    type,
    score,
    srcUuid: '',
    revenge: false,
    time: server.now(),
    atkId: from.playerId,
    atkName: from.nickname,
    atkAvatar: avatarOf(from),
    defId: to?.playerId ?? 0,
    defName: to?.nickname ?? '',
  };
  visit.logs.push(log);
  return log;
}

/** Records a robbery. If the robber (`from`) has won, moves part of the robbed player's (`to`) score to the robber. */
export function rob(server: GameServer, round: Round, visit: Visit, from: Player, to: Player, isVictory: boolean) {
  const taken = isVictory ? Math.floor((visitScore(server, visit, to) * config.lootPercent) / 100) : 0;
  for (const [one, amount] of [
    [from, taken],
    [to, -taken],
  ] as const)
    visit.robbed[one.playerId] = (visit.robbed[one.playerId] ?? 0) + amount;
  visit.robberies[to.playerId] = robberiesOf(visit, to) + Number(isVictory);
  return noteVisit(server, round, visit, LOOT, from, to, taken);
}

// ---- visits of the merchant

type VisitId = [activityId: string, refId: number, day: number];

function visitById(server: GameServer, [activityId, refId, day]: VisitId) {
  const round = findRound(server, reception, activityId);
  return round && hallOf(server, round).visits.find((one) => one.refId === refId && one.day === day);
}

const NEWS = 5 * Minute;

/**
 * Sends all players who are online their scores from bargaining with the merchant, and his remaining health. Repeats
 * this every few minutes until he leaves.
 */
function tellOf(server: GameServer, visit: Visit, id: VisitId) {
  for (const player of server.world.players)
    if (player.openId && server.hears(player.playerId))
      server.tell(player, CmdCode.ReceptionBossInfoBc, { vo: bossRecord(server, player, visit) });
  if (partOf(server, visit) < 1) server.later(server.now() + NEWS, 'reception.visit', null, id);
}

/** Begins a visit of the merchant if one is due at this hour. */
export function receive(server: GameServer, round: Round) {
  const row = tables.receptionBossRef.find(({ startTime }) => startTime === 60 * hourOf(server.now()));
  if (!row) return;
  const visit = visitOf(server, round, row.refId);
  const end = startOf(server, row) + row.duration * Minute;
  const id: VisitId = [round.activityId, row.refId, visit.day];
  server.later(end, 'reception.leaves', null, id);
  tellOf(server, visit, id);
}

export const merchantDue: Feature['due'] = {
  visit(server, _, id: VisitId) {
    const visit = visitById(server, id);
    if (visit) tellOf(server, visit, id);
  },

  /** Lets a simulated player rob this player, some minutes after the player has bargained with the merchant. */
  rob(server, player, [activityId, refId]: [string, number]) {
    const round = running(server);
    if (round?.activityId !== activityId) return;
    const visit = visitOf(server, round, refId);
    const isOver = partOf(server, visit) >= 1 || robberiesOf(visit, player) >= config.lootCount;
    const rivals = scoresIn(server, visit).filter((place) => !place.player.openId);
    if (isOver || !rivals.length || !visitScore(server, visit, player)) return;
    const rival = rivals[(player.playerId + visit.logs.length) % rivals.length].player;
    rob(server, round, visit, rival, player, visit.logs.length % 3 !== 2);
    server.tell(player, CmdCode.ReceptionBossInfoBc, { vo: bossRecord(server, player, visit) });
  },

  /** Ends the merchant's visit, and sends the rewards for all ranks by mail. */
  leaves(server, _, id: VisitId) {
    const visit = visitById(server, id);
    if (!visit) return;
    for (const [index, { player }] of scoresIn(server, visit).entries()) {
      const goods = player.openId ? bandOf(tables.receptionBossRankRef, index + 1) : '';
      if (goods)
        sendLetter(server, player, {
          title: '神秘商人',
          text: '商人临走时记得您，名列第{0}，这是他留下的谢礼。',
          values: [String(index + 1)],
          goods,
        });
    }
  },
};
