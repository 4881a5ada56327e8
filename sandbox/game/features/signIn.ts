/**
 * Server side of the sign-in rewards: players can claim one every day, in periods of thirty days. They also get rewards
 * for their first seven login days.
 */
import type { ActivityCopyPriceRef } from '../../../src/core/config/ActivityCopyPriceRefMgr';
import { eActivityCopyPrice } from '../../../src/core/defs/eActivityCopyPrice';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eMonthSignlnSendState } from '../../../src/core/defs/eMonthSignlnSendState';
import { eMonthSignlnSignInAgain } from '../../../src/core/defs/eMonthSignlnSignInAgain';
import type { MonthSignInRef } from '../../../src/model/welfare/MonthSignInRefMgr';
import type { SevenSignRef } from '../../../src/model/welfare/SevenSignRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, CLOSED } from '../refusals';
import { dayOf } from '../serverZone';
import { isOpen } from './funcOpen';
import { countDay } from './login';

declare global {
  interface Deeds {
    /** Counts the daily sign-in rewards that the player has claimed. */
    signIn: true;
  }
}

const SIGNED = 2501;
const NOTHING_MISSED = 2502;
const SIGN_FIRST = 2503;
const NOT_PAID = 2504;
const TOO_EARLY = 2505;

/** How many days one period of daily sign-in rewards lasts. */
const ROUND = 30;
const AGAIN = 'signInAgain';

const days = table<MonthSignInRef>('MonthSignInRef');
const firstDays = table<SevenSignRef>('SevenSignRef');
const prices = table<ActivityCopyPriceRef>('ActivityCopyPriceRef').filter(
  ({ type }) => type === eActivityCopyPrice.signIn,
);

interface SignIns {
  round: number;
  /** Id in `MonthSignInRef` of the latest reward that the player has claimed in this period, or 0 if there is none. */
  last: number;
  /** Day on which the player last claimed the daily reward. Rewards for missed days don't count. */
  date: number;
  /** Id in `MonthSignInRef` of the reward that the player claimed on the day in `date`. */
  today: number;
  /** Day of the player's last payment. */
  paid: number;
}

export const handlers: Handlers = {
  [CmdCode.MonthSignInInfo]: (_, call) => {
    const { month, signIn, progress, next } = monthOf(call.server, call.player);
    const isPaid = month.paid === dayOf(call.now);
    return {
      signIn,
      todayRefId: signIn ? month.today : next,
      currRefId: month.last,
      progressRefId: progress,
      signInAgain: call.used(AGAIN)
        ? eMonthSignlnSignInAgain.YI_CHECK_IN
        : isPaid
          ? eMonthSignlnSignInAgain.IS_CHECK_IN
          : 0,
    };
  },

  [CmdCode.MonthSignIn]({ type }, call) {
    if (!isOpen(call.server, call.player, eFnId.monthSignIn)) throw error(CLOSED);
    const signs = { [FREE_CHECK_IN]: signToday, [SUPPLEMENTARY_SIGNATURE]: makeUp, [ONCE_AGAIN]: signAgain };
    const sign = signs[type as eMonthSignlnSendState];
    if (!sign) throw error(BAD_REQUEST);
    const refId = sign(call);
    call.server.count(call.player, 'signIn');
    return { type, reward: call.give(days.find((day) => day.refId === refId)?.reward ?? '') };
  },

  [CmdCode.SevenDaySignInfo](_, call) {
    // After a reconnection, this request can arrive before the first heartbeat, which usually counts the login day.
    countDay(call.server, call.player);
    return { cumulativeLoginDays: call.server.sum(call.player, 'loginDay'), receivedRefId: fetched(call) };
  },

  [CmdCode.SevenDaySign]({ refId }, call) {
    const row = firstDays.find((day) => day.refId === refId);
    if (!isOpen(call.server, call.player, eFnId.sevenDaySign)) throw error(CLOSED);
    if (!row) throw error(BAD_REQUEST);
    if (row.refId > call.server.sum(call.player, 'loginDay')) throw error(TOO_EARLY);
    const receivedRefId = fetched(call);
    if (receivedRefId.includes(row.refId)) throw error(CLAIMED);
    receivedRefId.push(row.refId);
    return { receivedRefId, reward: call.give(row.reward) };
  },
};

/** After a payment, the player can claim the day's sign-in reward a second time. */
export const onCount: Feature['onCount'] = (server, player, kind) => {
  if (kind !== 'pay') return;
  monthOf(server, player).month.paid = dayOf(server.now());
  if (!server.used(player, AGAIN)) server.tell(player, CmdCode.MonthSignInAgainBc, {});
};

const { FREE_CHECK_IN, SUPPLEMENTARY_SIGNATURE, ONCE_AGAIN } = eMonthSignlnSendState;
const fetched = (call: Call) => call.state<number[]>('sevenDaySign', () => []);

/**
 * Returns the player's current period of sign-in rewards. A new period begins every `ROUND` days, counted from the day
 * when the player registered. Until a period ends, players can make up for missed days.
 */
function monthOf(server: GameServer, player: Player) {
  const today = dayOf(server.now());
  const passed = today - dayOf(player.registerTime);
  const round = Math.floor(passed / ROUND);
  const month = server.stateOf<SignIns>(player, 'monthSignIn', () => ({ round, last: 0, date: 0, today: 0, paid: 0 }));
  if (month.round !== round) Object.assign(month, { round, last: 0 });
  const start = (round * ROUND) % days.length;
  return {
    month,
    signIn: month.date === today,
    progress: start + (passed % ROUND) + 1,
    next: (month.last || start) + 1,
  };
}

function signToday({ server, player, now }: Call) {
  const { month, signIn, next } = monthOf(server, player);
  if (signIn) throw error(SIGNED);
  Object.assign(month, { last: next, today: next, date: dayOf(now) });
  return next;
}

function makeUp(call: Call) {
  const { month, signIn, progress, next } = monthOf(call.server, call.player);
  if (!signIn) throw error(SIGN_FIRST);
  if (month.last >= progress) throw error(NOTHING_MISSED);
  const { cost } = prices[Math.min(month.last - month.today, prices.length - 1)];
  call.take(cost);
  month.last = next;
  return next;
}

function signAgain(call: Call) {
  const { month, signIn } = monthOf(call.server, call.player);
  if (!signIn) throw error(SIGN_FIRST);
  if (month.paid !== dayOf(call.now)) throw error(NOT_PAID);
  call.use(AGAIN, 1);
  return month.today;
}
