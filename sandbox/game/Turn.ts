/** What happens at once on the server, such as a request. At its end everybody who is there hears what it changed. */
import type { CmdPlayerAttrVO } from '../../src/gen/proto/player_pb';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { encodePush, type Init, type PushTypes } from '../../src/runtime/net/protocol/protocol';
import { itemRecord } from './goods';
import type { Player } from './Player';
import type { Session } from './Session';

export interface Message {
  id: number;
  data: Uint8Array;
}

export class Turn {
  private readonly items = new Map<Player, Set<number>>();
  private readonly news = new Map<Player, Message[]>();
  /** Whose request runs, and what she had of all that it has had in hand. */
  private asking: Player | null = null;
  private readonly before = new Map<string, string | undefined>();

  /** What fails or is refused halfway has changed nothing for who asked. */
  wholly<T>(player: Player | null, run: () => T): T {
    if (!player) return run();
    const { features, ...own } = player;
    const before = JSON.stringify(own);
    this.asking = player;
    try {
      return run();
    } catch (error) {
      Object.assign(player, JSON.parse(before));
      for (const [name, text] of this.before) {
        if (text === undefined) delete features[name];
        else features[name] = JSON.parse(text);
      }
      this.items.delete(player);
      this.news.delete(player);
      throw error;
    } finally {
      this.asking = null;
    }
  }

  /** A feature is about to be handed out, and may change. */
  handOut(player: Player, feature: string) {
    if (player === this.asking && !this.before.has(feature))
      this.before.set(feature, JSON.stringify(player.features[feature]));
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
      ...(ids.length ? [message(CmdCode.ItemBc, { itemList: ids.map((id) => itemRecord(id, player.items[id])) })] : []),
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
