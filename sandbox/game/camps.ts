/** Players' talents (staff members) and teams in the guild war (商会争锋), and a log of what happened to the teams. */
import { Minute } from '../../src/core/defs/Constants';
import type { CmdInvestLogVO, CmdInvestTalentVO } from '../../src/gen/proto/invest_pb';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import type { GameServer } from './GameServer';
import { itemRecord } from './goods';
import type { Player } from './Player';
import { dayOf, weekOf } from './serverZone';
import { figuresOf, staffOf } from './talents';
import { type Battle, config, goodsAt, playerRecord, pointOf, postsOf } from './war';

/** How many log entries and how many battles are kept for each player. */
export const RECORDS = 50;

export interface Troop {
  /** Power of the talent, which decides battles. */
  operate: number;
  level: number;
  /** How many times the talent can still attack. */
  atkCount: number;
  /** When the talent ran out of attacks. They get a new attack after some time. */
  startResetTime: number;
}

export interface Team {
  id: number;
  talentIds: number[];
}

interface Entry {
  type: number;
  pointId: number;
  time: number;
  coin: number;
  totalTime: number;
  output: number;
  rivalId: number;
  win: boolean;
  subCoin: number;
  read: boolean;
}

interface Camp {
  /**
   * Day on which `troops` was last updated with the talents' current level and power. This happens once a day, when the
   * fighting begins.
   */
  day: number;
  troops: Record<number, Troop>;
  teams: Team[];
  entries: Entry[];
  battles: Battle[];
  /** Earliest time at which simulated players challenge one of the player's teams again. */
  restedAt: number;
  /**
   * Location and team of the player's last battle, if they won it. The team can then occupy the location without using
   * another attack.
   */
  won: { pointId: number; teamId: number } | null;
  /** Week to which the following fields belong. They are reset each week. */
  week: number;
  enemies: Record<number, number>;
  bought: Record<number, number>;
  hasReward: boolean;
  hasGuildReward: boolean;
}

const newWeek = (week: number) => ({ week, enemies: {}, bought: {}, hasReward: false, hasGuildReward: false });

export function campOf(server: GameServer, player: Player): Camp {
  const now = server.now();
  const camp = server.stateOf<Camp>(player, 'invest', () => ({
    day: 0,
    troops: {},
    teams: [],
    entries: [],
    battles: [],
    restedAt: 0,
    won: null,
    ...newWeek(weekOf(now)),
  }));
  if (camp.week !== weekOf(now)) Object.assign(camp, newWeek(weekOf(now)));
  return camp;
}

/**
 * Returns the player's talents with the level and power that they had when today's fighting began. Talents who joined
 * later are added as they are.
 */
export function troopsOf(server: GameServer, player: Player) {
  const camp = campOf(server, player);
  const now = server.now();
  const day = dayOf(now - config.end * Minute);
  const isNew = camp.day !== day;
  const figures = figuresOf(server, player);
  const known = camp.troops;
  camp.day = day;
  camp.troops = Object.fromEntries(
    staffOf(server, player).talents.map(({ talentRefId, level }) => {
      const troop = !isNew && known[talentRefId];
      const operate = Math.floor(figures.get(talentRefId)?.power ?? 0);
      return [talentRefId, troop || { operate, level, atkCount: config.atkCount, startResetTime: 0 }];
    }),
  );
  for (const troop of Object.values(camp.troops))
    if (troop.atkCount <= 0 && troop.startResetTime + config.atkRecCD * Minute <= now) troop.atkCount = 1;
  return camp.troops;
}

/** Lowers the number of remaining attacks of each talent in the team by one. */
export function tire(troops: Record<number, Troop>, { talentIds }: Team, now: number) {
  for (const id of talentIds) {
    const troop = troops[id];
    troop.atkCount--;
    if (troop.atkCount <= 0) troop.startResetTime = now;
  }
}

export const teamById = (camp: Camp, id: number) => camp.teams.find((team) => team.id === id);
export const postOfTeam = (server: GameServer, player: Player, teamId: number) =>
  postsOf(server, player).find((post) => post.teamId === teamId);

export function talentRecords(server: GameServer, player: Player): Init<CmdInvestTalentVO>[] {
  const troops = troopsOf(server, player);
  const { teams } = campOf(server, player);
  const posts = new Map(postsOf(server, player).map((post) => [post.teamId, post.pointId]));
  return Object.entries(troops).map(([id, { operate, startResetTime, ...troop }]) => {
    const teamId = teams.find(({ talentIds }) => talentIds.includes(Number(id)))?.id ?? 0;
    const longs = { operate: BigInt(operate), teamId: BigInt(teamId), startResetTime: BigInt(startResetTime) };
    return { talentId: Number(id), pointId: posts.get(teamId) ?? 0, ...troop, ...longs };
  });
}

export const teamRecords = (server: GameServer, player: Player) => {
  const talents = new Map(talentRecords(server, player).map((record) => [record.talentId, record]));
  return campOf(server, player).teams.map(({ id, talentIds }) => ({
    id: BigInt(id),
    talents: talentIds.map((talentId) => talents.get(talentId) ?? { talentId }),
  }));
};

/** Adds an entry to the log of the player's teams. */
export function note(server: GameServer, player: Player, entry: Pick<Entry, 'type' | 'pointId'> & Partial<Entry>) {
  const camp = campOf(server, player);
  const blank = { coin: 0, totalTime: 0, output: 0, rivalId: 0, win: false, subCoin: 0, read: false };
  camp.entries = [{ ...blank, time: server.now(), ...entry }, ...camp.entries].slice(0, RECORDS);
}

export function entryRecord(server: GameServer, { rivalId, output, ...entry }: Entry): Init<CmdInvestLogVO> {
  const { coin, subCoin, time, totalTime, pointId } = entry;
  return {
    ...entry,
    coin: BigInt(coin),
    subCoin: BigInt(subCoin),
    time: BigInt(time),
    totalTime: BigInt(totalTime),
    cityId: pointOf(pointId).cityId,
    output: goodsAt({ pointId, output }).map(([refId, count]) => itemRecord(refId, count)),
    otherPlayer: rivalId ? playerRecord(server, rivalId) : undefined,
  };
}
