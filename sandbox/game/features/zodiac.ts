/**
 * Server side of the zodiac (生肖守护): each sign has several boards, one for each country. Players upgrade the points on a
 * board to strengthen that country's talents (staff members).
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import { groupBy } from '../../../src/core/util/groupBy';
import { FightAttributionVO } from '../../../src/model/talent/FightAttributionVO';
import type {
  ZodiacCountryRef,
  ZodiacPointEffectRef,
  ZodiacPointRef,
  ZodiacRef,
} from '../../../src/model/zodiac/ZodiacMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import type { Player } from '../Player';
import { rowOf } from '../talents';

declare global {
  interface Deeds {
    /** Counts how often the player has upgraded a point on a zodiac board, in total and by board id. */
    zodiac: true;
  }
}

const LOCKED = 7170;
const TOP = 7171;

/** Levels of the points that the player has upgraded. The key "3_12" means point 12 on board 3. */
type Levels = Record<string, number>;

const signs = new Map(table<ZodiacRef>('ZodiacRef').map((row) => [row.refId, row]));
const boards = table<ZodiacCountryRef>('ZodiacCountryRef');
const points = table<ZodiacPointRef>('ZodiacPointRef');
const effects = new Map(table<ZodiacPointEffectRef>('ZodiacPointEffectRef').map((row) => [keyOf(row), row]));

function keyOf({ refId, level }: Pick<ZodiacPointEffectRef, 'refId' | 'level'>) {
  return `${refId}_${level}`;
}

export const startItems: Feature['startItems'] = { 200125: 10, 200126: 4 };

/** All points on zodiac boards, grouped by the country whose talents (staff members) they strengthen. */
const pointsFor = groupBy(points, ({ refId }) => boards.find((board) => board.refId === refId)?.country);

export const strength: Feature['strength'] = (server, player, { talentRefId }) => {
  const levels = levelsOf(server, player);
  const raised = (pointsFor.get(rowOf(talentRefId).country) ?? []).filter((point) => levelOf(levels, point));
  const rows = raised.map((point) => effectOf(levels, point)?.effect);
  return { zodiac: FightAttributionVO.sum(rows.map((effect) => FightAttributionVO.parseByArr(effect))) };
};

export const handlers: Handlers = {
  [CmdCode.ZodiacInfo](_, { server, player }) {
    const levels = levelsOf(server, player);
    const raised = points.filter((point) => levelOf(levels, point));
    const list = boards.map(({ refId }) => ({
      refId,
      points: raised
        .filter((point) => point.refId === refId)
        .map((point) => ({ pointRefId: point.pointRefId, level: levelOf(levels, point) })),
    }));
    return { list: list.filter((board) => board.points.length) };
  },

  [CmdCode.ZodiacPointLevelUp]({ refId = 0, pointRefId = 0 }, call) {
    requireLevelOf(call.player, eFnId.Zodiac);
    const levels = levelsOf(call.server, call.player);
    const point = points.find((row) => row.refId === refId && row.pointRefId === pointRefId);
    const board = boards.find((row) => row.refId === refId);
    if (!point || !board || !isOpen(levels, board.zodiacId)) throw error(LOCKED);
    const [before, level] = point.prePointLevel.split('_').map(Number);
    if (before > 0 && (levels[`${refId}_${before}`] ?? 0) < level) throw error(LOCKED);
    const cost = effectOf(levels, point)?.cost;
    if (!cost) throw error(TOP);
    call.take(cost);
    const key = `${refId}_${pointRefId}`;
    levels[key] = levelOf(levels, point) + 1;
    call.server.count(call.player, 'zodiac', 1, refId);
    return { refId, pointRefId, level: levels[key] };
  },
};

const levelsOf = (server: GameServer, player: Player) => server.stateOf<Levels>(player, 'zodiac', () => ({}));
const levelOf = (levels: Levels, { refId, pointRefId }: ZodiacPointRef) => levels[`${refId}_${pointRefId}`] ?? 0;
const effectOf = (levels: Levels, point: ZodiacPointRef) =>
  effects.get(keyOf({ refId: point.effectId, level: levelOf(levels, point) }));

/** Returns true if the player has completed enough boards of the previous sign to unlock this sign. */
function isOpen(levels: Levels, zodiacId: number) {
  const complete = boards.filter(
    ({ refId, zodiacId: sign }) =>
      sign === zodiacId - 1 && points.every((point) => point.refId !== refId || !effectOf(levels, point)?.cost),
  );
  return complete.length >= (signs.get(zodiacId)?.unlock ?? 0);
}
