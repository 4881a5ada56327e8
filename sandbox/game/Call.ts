/** What a handler can do besides answering, for the player who asks; the server does the same for anybody. */
import type { CommandTypes, Init, PushTypes } from '../../src/runtime/net/protocol/protocol';
import { error } from './GameError';
import type { GameServer } from './GameServer';
import type { Goods } from './goods';
import type { Period } from './limits';
import type { Player } from './Player';
import { BAD_REQUEST } from './refusals';
import type { Session } from './Session';

/** Answers requests, by command code. To refuse a request, throw an error: `throw error(102, '铜钱不足')`. */
export type Handlers = {
  [C in keyof CommandTypes]?: (request: CommandTypes[C]['req'], call: Call) => Init<CommandTypes[C]['rsp']>;
};

export class Call {
  constructor(
    readonly server: GameServer,
    readonly session: Session,
  ) {}

  get now() {
    return this.server.now();
  }

  /** Whose request it is; refuses when nobody has logged in. */
  get player(): Player {
    const { player } = this.session;
    if (!player) throw error(BAD_REQUEST);
    return player;
  }

  /** What a feature keeps for the player, made at its first use: plain data without 64-bit values. */
  state<T>(feature: string, make: () => T): T {
    return this.server.stateOf(this.player, feature, make);
  }

  /** Takes a cost, so many times, or refuses the request: then nothing has changed for the player. */
  take(costs: Goods, times?: number) {
    return this.server.take(this.player, costs, times);
  }

  /** Gives goods, so many times; the answer is for the reply's reward field. */
  give(goods: Goods, times?: number) {
    return this.server.give(this.player, goods, times);
  }

  /** How often the player did it in this period. */
  used(name: string, period?: Period) {
    return this.server.used(this.player, name, period);
  }

  /** Counts it, or refuses the request when the limit is reached. */
  use(name: string, limit: number, period?: Period, times?: number) {
    return this.server.use(this.player, name, limit, period, times);
  }

  /** Tells the player something together with the reply. */
  tell<C extends keyof PushTypes>(code: C, body: Init<PushTypes[C]>) {
    this.server.tell(this.player, code, body);
  }
}
