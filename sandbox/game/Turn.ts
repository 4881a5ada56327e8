/**
 * A request or an event that the server is processing. Collects what has changed, and the messages that players get at
 * the end.
 */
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
  /** True if a failure of this request or event undoes all its changes. */
  isWhole = false;
  /** True if somebody outside the game waits for the result, such as the web page on which the player pays. */
  isAwaited = false;
  private readonly items = new Map<Player, Set<number>>();
  private readonly news = new Map<Player, Message[]>();

  /** Drops a player's changes and messages, because their request has failed. */
  forget(player: Player) {
    this.items.delete(player);
    this.news.delete(player);
  }

  /** Returns the players who will get messages. */
  told() {
    return this.news.keys();
  }

  /** Remembers that the player has more or fewer of an item, so that the client gets the new number. */
  changed(player: Player, refId: number) {
    this.items.set(player, (this.items.get(player) ?? new Set()).add(refId));
  }

  tell<C extends keyof PushTypes>(player: Player, code: C, body: Init<PushTypes[C]>) {
    this.news.set(player, [...(this.news.get(player) ?? []), message(code, body)]);
  }

  /**
   * Returns a player's messages. New item counts and the player's record come first, because the client may need them
   * to process the others.
   */
  messagesFor(player: Player, session: Session, record: Record<string, unknown>): Message[] {
    const known = session.record;
    session.record = record;
    // Right after the login, the client requests all data anyway.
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

/**
 * Returns a field of the player's record in the form that the client expects, or nothing if the field is unchanged or
 * an object.
 */
function attrOf(key: string, value: unknown, known: unknown): Init<CmdPlayerAttrVO>[] {
  if (value === known) return [];
  if (typeof value === 'bigint') return [{ key, type: 'long', longValue: value }];
  if (typeof value === 'string') return [{ key, type: 'string', stringValue: value }];
  if (typeof value === 'boolean') return [{ key, type: 'bool', boolValue: value }];
  if (typeof value !== 'number') return [];
  return [(value | 0) === value ? { key, type: 'int', intValue: value } : { key, type: 'double', doubleValue: value }];
}
