/**
 * Server side of recruiting: players draw talents (staff members) and pets, and choose two talents that they wish to
 * win. Requests for the wish tree, a prize draw for clothes, arrive here, too.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import { ITEM_QUALITY } from '../../../src/core/defs/ITEM_QUALITY';
import { WishType } from '../../../src/core/defs/WishType';
import type { PoolItemRef } from '../../../src/model/lottery/PoolItemRefMgr';
import type { TalentRef } from '../../../src/model/talent/config/TalentRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import { stack, stackOf } from '../../tables/support/stacks';
import type { Call, Handlers } from '../Call';
import { draw, poolIds, poolRecord } from '../draws';
import { error } from '../GameError';
import { requireLevelOf } from '../gates';
import { CLOSED } from '../refusals';
import { dayOf, weekdayOf } from '../serverZone';
import { findTalent, rowOf } from '../talents';
import { isOpen } from './funcOpen';
import { wish } from './wishTree';

declare global {
  interface Deeds {
    /** Counts the pets that the player has hatched from eggs. */
    hatch: true;
    /** Counts the talents that the player has recruited. */
    recruit: true;
  }
}

const NOT_OFFERED = 1213;
const RECRUITED_TODAY = 1214;
const SLOTS = 2;
/**
 * Class of the guaranteed prizes in `PoolItemRef`. Players get one of these prizes after a certain number of draws at
 * the latest. They can also wish for a certain talent (staff member) of this class.
 */
const SURE = 508;
/** Talents (staff members) up to this quality count as common. */
const PLAIN = 2;

interface Wish {
  refId: number;
  /** Time when this wish came true, 0 if it hasn't yet. */
  time: number;
}

/**
 * Weekdays on which players can wish for a certain talent (staff member) as a prize, by talent id. An empty list means
 * every day.
 */
const offered = new Map(
  table<PoolItemRef>('PoolItemRef')
    .filter(({ classRefId }) => classRefId === SURE)
    .map(({ itemRefId, option }) => [stackOf(itemRefId)[0], option] as const)
    .filter(([talentRefId]) => rowOf(talentRefId).order === ITEM_QUALITY.RED),
);

function isOffered(refId: number, now: number) {
  const days = offered.get(refId);
  return !!days && (!days.length || days.includes(weekdayOf(now)));
}

/**
 * Returns the talents (staff members) that the player wishes to win in prize draws. Clears wishes that came true on an
 * earlier day, so that the player can make new ones.
 */
function wishesOf(call: Call) {
  const wishes = call.state<Wish[]>('wishes', () => Array.from({ length: SLOTS }, () => ({ refId: 0, time: 0 })));
  for (const wish of wishes) {
    if (wish.time && dayOf(wish.time) !== dayOf(call.now)) Object.assign(wish, { refId: 0, time: 0 });
  }
  return wishes;
}

const records = (call: Call) =>
  wishesOf(call).map(({ refId, time }, index) => ({ index, refId, status: Number(time > 0), time: BigInt(time) }));

/** Picks a common talent that the player doesn't have yet, as the first prize that the player ever draws. */
function somebodyNew({ server, player }: Call) {
  const strangers = table<TalentRef>('TalentRef').filter(
    ({ talentId, order }) => order <= PLAIN && !findTalent(server, player, talentId),
  );
  const one = strangers[Math.floor(Math.random() * strangers.length)];
  return one && stack(one.talentId, 1);
}

export const handlers: Handlers = {
  /**
   * Returns the player's progress in one prize pool (a list of prizes to draw from), or in all pools if the request has
   * no id.
   */
  [CmdCode.WishTreeInfo]: ({ refId = 0 }, call) => ({
    infos: (refId ? [refId] : poolIds).map((id) => poolRecord(call, id)),
  }),

  [CmdCode.WishTree]({ refId = 0, costType = 1 }, call) {
    if (refId <= WishType.CARD) return wish(call, refId, costType);
    const count = costType === 3 ? 10 : 1;
    if (refId === WishType.PET) {
      requireLevelOf(call.player, eFnId.petLottery);
      const reward = draw(call, refId, costType);
      call.server.count(call.player, 'hatch', count);
      return { ...poolRecord(call, refId), costType, reward };
    }
    requireLevelOf(call.player, eFnId.talentRecruit);
    const fulfil = () => {
      const wish = wishesOf(call).find((other) => other.refId && !other.time);
      if (!wish) return undefined;
      wish.time = call.now;
      call.tell(CmdCode.WishListBc, { items: records(call) });
      return stack(wish.refId, 1);
    };
    const isFirst = !call.server.sum(call.player, 'recruit');
    const reward = draw(call, refId, costType, fulfil, isFirst ? somebodyNew(call) : undefined);
    call.server.count(call.player, 'recruit', count);
    return { ...poolRecord(call, refId), costType, reward };
  },

  [CmdCode.WishListInfo]: (_, call) => ({ items: records(call) }),

  [CmdCode.WishListChange]({ items = [] }, call) {
    if (!isOpen(call.server, call.player, eFnId.talentRecruitWish)) throw error(CLOSED);
    const wishes = wishesOf(call);
    for (const { index = 0, refId = 0 } of items) {
      const wish = wishes[index];
      const isNew = refId && refId !== wish?.refId;
      if (!wish || (isNew && !isOffered(refId, call.now))) throw error(NOT_OFFERED);
      if (wish.time && wish.refId !== refId) throw error(RECRUITED_TODAY);
      wish.refId = refId;
    }
    const wished = wishes.flatMap(({ refId }) => refId || []);
    if (new Set(wished).size < wished.length) throw error(NOT_OFFERED);
    return { items: records(call) };
  },
};
