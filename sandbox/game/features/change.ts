/**
 * Server side of the change log (变更消息), where players read what they have lost, such as an expired title. Other
 * features add the entries.
 */
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Handlers } from '../Call';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';

/** Kinds of log entries, each with the number of its tab page and the ID of its text in `ChangeRef`. */
const kinds = { titleEnds: [1, 1], basketWithers: [2, 2] } as const;
const KEPT = 50;

interface Log {
  time: number;
  refId: number;
  fields: string[];
}

const logsOf = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, Log[]>>(player, 'change', () => ({}));

const record = ({ time, ...log }: Log) => ({ ...log, time: BigInt(time) });

/** Adds an entry to the player's log. `fields` are the values that the client puts into its text. */
export function note(server: GameServer, player: Player, kind: keyof typeof kinds, fields: readonly unknown[]) {
  const [type, refId] = kinds[kind];
  const log = { time: server.now(), refId, fields: fields.map(String) };
  const logs = logsOf(server, player);
  logs[type] = [...(logs[type] ?? []), log].slice(-KEPT);
  server.tell(player, CmdCode.ChangeLogBc, { type, log: record(log) });
}

export const handlers: Handlers = {
  [CmdCode.ChangeLog]: (_, { server, player }) => ({
    infos: Object.entries(logsOf(server, player)).map(([type, logs]) => ({
      type: Number(type),
      logs: logs.map(record),
    })),
  }),
};
