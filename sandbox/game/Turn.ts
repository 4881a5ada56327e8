/** What happens at once on the server, such as a request. At its end everybody who is there hears what it changed. */
import type { CmdPlayerAttrVO } from '../../src/gen/proto/player_pb';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { encodePush, type Init, type PushTypes } from '../../src/runtime/net/protocol/protocol';
import { bagRecord } from './goods';
import type { Player } from './Player';
import type { Session } from './Session';

export interface Message {
  id: number;
  data: Uint8Array;
}

export class Turn {
  /** What is happening is taken back where it fails. */
  isWhole = false;
  private readonly items = new Map<Player, Set<number>>();
  private readonly news = new Map<Player, Message[]>();

  /** What fails or is refused halfway has changed nothing for who asked. */
  forget(player: Player) {
    this.items.delete(player);
    this.news.delete(player);
  }

  /** Who hears of something. */
  told() {
    return this.news.keys();
  }

  /** The player has more or less of an item. */
  changed(player: Player, refId: number) {
    this.items.set(player, (this.items.get(player) ?? new Set()).add(refId));
  }

  tell<C extends keyof PushTypes>(player: Player, code: C, body: Init<PushTypes[C]>) {
    this.news.set(player, [...(this.news.get(player) ?? []), message(code, body)]);
  }

  /** What a player has to hear: her new totals and record first, as the news may read them. */
  messagesFor(player: Player, session: Session, record: Record<string, unknown>): Message[] {
    const known = session.record;
    session.record = record;
    // This was her login: she asks for everything now.
    if (!known) return [];
    const ids = [...(this.items.get(player) ?? [])];
    const attr = Object.keys(record).flatMap((key) => attrOf(key, record[key], known[key]));
    return [
      ...(ids.length ? [message(CmdCode.ItemBc, { itemList: ids.map((id) => bagRecord(player, id)) })] : []),
      ...(attr.length ? [message(CmdCode.PlayerBc, { attr })] : []),
      ...(this.news.get(player) ?? []),
    ];
  }
}

function message<C extends keyof PushTypes>(code: C, body: Init<PushTypes[C]>): Message {
  return { id: Number(code), data: encodePush(code, body) };
}

/** Nothing for what is unchanged, or no plain value. */
function attrOf(key: string, value: unknown, known: unknown): Init<CmdPlayerAttrVO>[] {
  if (value === known) return [];
  if (typeof value === 'bigint') return [{ key, type: 'long', longValue: value }];
  if (typeof value === 'string') return [{ key, type: 'string', stringValue: value }];
  if (typeof value === 'boolean') return [{ key, type: 'bool', boolValue: value }];
  if (typeof value !== 'number') return [];
  return [(value | 0) === value ? { key, type: 'int', intValue: value } : { key, type: 'double', doubleValue: value }];
}
