/** The log of what changed for a player: other features write into it. */
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Handlers } from '../Call';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';

/** Rows of `ChangeRef`, and the pages that show them. */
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

/** The fields are those that the client's page reads. */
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
