/** What a handler can do besides answering: read and change the player, and tell players more than the reply. */
import {
  type CommandTypes,
  encodePush,
  type Init,
  type PushTypes,
  type ServerCmdData,
} from '../../src/runtime/net/protocol/protocol';
import { error } from './GameError';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import type { Session } from './Session';

/** Answers requests, by command code. A refusal is thrown: `throw error(102, '铜钱')`. */
export type Handlers = {
  [C in keyof CommandTypes]?: (request: CommandTypes[C]['req'], call: Call) => Init<CommandTypes[C]['rsp']>;
};

type AppendItem = NonNullable<ServerCmdData['appendData']>['appendItem'][number];

const BAD_REQUEST = 2;

export class Call {
  /** Messages that travel with the reply. */
  readonly appended: Init<AppendItem>[] = [];

  constructor(
    readonly server: GameServer,
    readonly session: Session,
  ) {}

  get now() {
    return this.server.now();
  }

  /** Whose request it is; refuses when nobody has logged in. */
  get player(): Player {
    if (!this.session.player) throw error(BAD_REQUEST);
    return this.session.player;
  }

  /** What a feature keeps for the player, made at its first use: plain data without 64-bit values. */
  state<T>(feature: string, make: () => T): T {
    this.player.features[feature] ??= make();
    return this.player.features[feature];
  }

  /** Tells the player something together with the reply. */
  append<C extends keyof PushTypes>(code: C, body: Init<PushTypes[C]>) {
    this.appended.push({ id: Number(code), data: encodePush(code, body) });
  }
}
