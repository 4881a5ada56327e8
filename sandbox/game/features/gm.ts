/**
 * Server side of the test console (GM), where testers run commands. The server checks the account, too, because a
 * manipulated client could skip its own check.
 */
import { Hour } from '../../../src/core/defs/Constants';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import { products } from '../offers';
import { outfit } from '../outfit';
import { BAD_REQUEST } from '../refusals';
import { sendLetter } from './email';
import { pay, handlers as payments } from './recharge';

/**
 * A GM request passes the account check in the handler, is looked up by name in `commands`, and
 * hands its text arguments to that command, which parses them itself. Each command refuses bad
 * arguments before it changes anything. `addHours` is the one that works in two steps: it
 * schedules `gm.ahead`, and `due` then moves the clock.
 */
const NO_GM = 2341;
const BAD_ARGUMENTS = 2342;
const [MOST_ITEMS, MOST_PAYMENTS, MOST_HOURS] = [1_000_000_000, 100, 24 * 31];

/** Reads a whole number from 1 to `most`. Refuses anything else. */
function count(text: string | undefined, most: number) {
  // A missing argument becomes NaN and an empty one 0, so both are refused below. Text such as
  // '1e3' passes as 1000.
  const value = Number(text);
  if (!Number.isInteger(value) || value < 1 || value > most) throw error(BAD_ARGUMENTS);
  return value;
}

const isKnown = (refId: number) => table<{ refId: number }>('ItemRef').some((row) => row.refId === refId);

const commands: Record<string, (call: Call, args: readonly string[]) => void> = {
  addItem(call, [refId, amount]) {
    if (!isKnown(Number(refId))) throw error(BAD_ARGUMENTS);
    call.give([[Number(refId), count(amount, MOST_ITEMS)]]);
  },

  setLevel({ server, player }, [text]) {
    // The number of rows in the table is the highest level accepted.
    const level = count(text, table('PlayerLevelRef').length);
    outfit(server, player.openId, { level });
  },

  pay(call, [productId, times]) {
    const product = products().find(({ id }) => id === Number(productId));
    if (!product) throw error(BAD_ARGUMENTS);
    const { payType, id, price } = product;
    // `count` runs once, before the first round, so a bad number is refused before any order
    // exists. With '3', `left` runs 3, 2, 1, and each round pays for an order of its own.
    for (let left = count(times, MOST_PAYMENTS); left; left--) {
      const order = payments[CmdCode.GetGameOrderId]?.({ payType, productId: id }, call);
      pay(call.server, order?.gameOrderId ?? '', price);
    }
  },

  sendMail({ server, player }, [title, text = '', ...goods]) {
    // An entry looks like '1_205_10'. The middle number must be a known `refId`, and the last
    // can't begin with 0, so '1_205_0' is refused.
    const isItem = (entry: string) => /^1_\d+_[1-9]\d*$/.test(entry) && isKnown(Number(entry.split('_')[1]));
    if (!title || !goods.every(isItem)) throw error(BAD_ARGUMENTS);
    sendLetter(server, player, { title, text: '{0}', values: [text], goods: goods.join(',') });
  },

  /** Sets the server's clock forward by some hours, but only after this request has been answered. */
  addHours({ server, player, now }, [hours]) {
    server.later(now, 'gm.ahead', player, count(hours, MOST_HOURS));
  },

  triggerGuideFuncBC({ server, player, now }, [text]) {
    const refId = count(text, Number.MAX_SAFE_INTEGER);
    if (!table<{ refId: number }>('FunctionOpenRef').some((row) => row.refId === refId)) throw error(BAD_ARGUMENTS);
    server.tell(player, CmdCode.FuncOpenBc, { openTime: [{ refId, openTime: BigInt(now) }] });
  },
};

export const handlers: Handlers = {
  [CmdCode.GmCommand]({ command = '', arg = [] }, call) {
    if (!call.server.isGm(call.player.openId)) throw error(NO_GM);
    // Looks only at the object's own keys, because a plain lookup would also find inherited names
    // such as 'toString'.
    if (!Object.hasOwn(commands, command)) throw error(BAD_REQUEST);
    commands[command](call, arg);
    return {};
  },
};

export const due: Feature['due'] = {
  ahead: (server, _player, hours: number) => server.ahead(hours * Hour),
};
