/**
 * Passed to the code that handles a request: reads and changes data of the player who sent the request. `GameServer`
 * has the same methods for any player.
 */
import type { CommandTypes, Init, PushTypes } from '../../src/runtime/net/protocol/protocol';
import { error } from './GameError';
import type { GameServer } from './GameServer';
import type { Goods } from './goods';
import type { Period } from './limits';
import type { Player } from './Player';
import { BAD_REQUEST } from './refusals';
import type { Session } from './Session';

/** Request handlers by command code. A handler refuses a request by throwing an error: `throw error(102, '铜钱不足')`. */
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

  /** The player who sent the request. Refuses the request if nobody has logged in. */
  get player(): Player {
    const { player } = this.session;
    if (!player) throw error(BAD_REQUEST);
    return player;
  }

  /**
   * Returns the data that a feature stores for the player; `make` creates it at first use. It is saved as JSON, so it
   * must not contain a `bigint`.
   */
  state<T>(feature: string, make: () => T): T {
    return this.server.stateOf(this.player, feature, make);
  }

  /**
   * Takes items from the player as payment; `times` multiplies the cost. Refuses the request if the player doesn't have
   * enough.
   */
  take(costs: Goods, times?: number) {
    return this.server.take(this.player, costs, times);
  }

  /**
   * Gives items to the player; `times` multiplies their numbers. Returns the items in the form that a reply's reward
   * field needs.
   */
  give(goods: Goods, times?: number) {
    return this.server.give(this.player, goods, times);
  }

  /**
   * Returns the count that `use` keeps under this name, for example how many free prize draws the player has made
   * today.
   */
  used(name: string, period?: Period) {
    return this.server.used(this.player, name, period);
  }

  /**
   * Counts something that players may do only a few times, such as a free prize draw. Refuses the request if the limit
   * is reached.
   */
  use(name: string, limit: number, period?: Period, times?: number) {
    return this.server.use(this.player, name, limit, period, times);
  }

  /** Sends the player a push together with the reply. */
  tell<C extends keyof PushTypes>(code: C, body: Init<PushTypes[C]>) {
    this.server.tell(this.player, code, body);
  }
}
