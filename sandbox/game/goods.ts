/** Takes costs from players, and gives them rewards. */
import type { ItemRef } from '../../src/core/config/ItemRefMgr';
import { eItem } from '../../src/core/defs/eItem';
import type { CmdItemVO } from '../../src/gen/proto/item_pb';
import type { RewardGroupRef } from '../../src/model/item/RewardGroupRefMgr';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { table } from '../tables';
import type { Stack } from '../tables/support/stacks';
import { joined } from './allFeatures';
import { error } from './GameError';
import type { GameServer } from './GameServer';
import { collectIncome } from './income';
import type { Player } from './Player';
import { NOT_ENOUGH } from './refusals';
import { weighted } from './weighted';

/**
 * Items as an item string, such as "1_100011_5,2_7_1" (five pieces of item 100011, and one random item from reward
 * group 7), or as pairs of item id and count.
 */
export type Goods = string | readonly Stack[];
/** Items in the form that replies use for rewards. */
export type Records = Init<CmdItemVO>[];

/** In item strings, an entry that begins with this number, such as "2_7_1", means random items from a reward group. */
const REWARD_GROUP = 2;

const items = new Map(table<ItemRef>('ItemRef').map((row) => [row.refId, row]));
const groups = table<RewardGroupRef>('RewardGroupRef');

/** Takes the whole cost. If the player has too few of any item, refuses the request and takes nothing. */
export function take(server: GameServer, player: Player, costs: Goods, times = 1): Records {
  collectIncome(server, player);
  const total = new Map<number, number>();
  for (const [refId, count] of stacks(costs, times)) total.set(refId, (total.get(refId) ?? 0) + count);
  for (const [refId, count] of total) {
    if ((player.items[refId] ?? 0) < count) throw error(NOT_ENOUGH, `${items.get(refId)?.name ?? '道具'}不足`);
  }
  for (const [refId, count] of total) {
    server.stack(player, refId, -count);
    server.count(player, 'spend', count, refId);
  }
  return [...total].map(([refId, count]) => itemRecord(refId, count));
}

/**
 * Gives items to the player, and returns what the client shows as the reward. Features can export `goods` to give
 * certain items in their own way.
 */
export function give(server: GameServer, player: Player, goods: Goods, times = 1): Records {
  collectIncome(server, player);
  return stacks(goods, times).flatMap(([refId, count]) => {
    const giveKind = joined.goods[refId] ?? joined.goods[items.get(refId)?.type ?? 0];
    const shown = giveKind ? giveKind(server, player, refId, count) : server.stack(player, refId, count);
    server.count(player, 'gain', count, refId);
    return shown ?? [itemRecord(refId, count)];
  });
}

export function itemRecord(refId: number, count: number): Init<CmdItemVO> {
  return { itemRefId: refId, count: BigInt(count), itemType: items.get(refId)?.type };
}

/**
 * Returns how many pieces of an item the player has. Spirit pearls (`GOD_JADE`) are sent in hundredths, as the client
 * expects.
 */
export const bagRecord = ({ items: bag }: Player, refId: number) =>
  itemRecord(refId, (bag[refId] ?? 0) * (refId === eItem.GOD_JADE ? 100 : 1));

function stacks(goods: Goods, times: number): Stack[] {
  const all =
    typeof goods === 'string' ? parse(goods, times) : goods.map(([id, count]) => [id, count * times] as const);
  const wrong = all.find(([refId, count]) => !refId || !Number.isSafeInteger(count) || count < 0);
  if (wrong) throw new Error(`invalid item or count: ${wrong.join(' × ')} in ${JSON.stringify(goods)}`);
  return all.filter(([, count]) => count);
}

/** Reads an item string. Items that are drawn from reward groups come last. */
function parse(text: string, times: number): Stack[] {
  const named: Stack[] = [];
  const drawn: Stack[] = [];
  for (const [kind, refId, count] of entriesOf(text)) {
    if (kind === REWARD_GROUP) drawn.push(...draw(refId, count * times));
    else named.push([refId, count * times]);
  }
  return [...named, ...drawn];
}

/**
 * Splits an item string, and adds up entries of the same item. Rewards that are claimed together can contain an item
 * several times.
 */
function entriesOf(text: string) {
  const entries = new Map<string, [kind: number, refId: number, count: number]>();
  for (const entry of text.split(',').filter(Boolean)) {
    const [kind, refId, count] = entry.split('_').map(Number);
    const name = `${kind}_${refId}`;
    entries.set(name, [kind, refId, (entries.get(name)?.[2] ?? 0) + count]);
  }
  return [...entries.values()];
}

/** Returns an item string in which each item occurs only once. */
export const summed = (goods: string) =>
  entriesOf(goods)
    .map((entry) => entry.join('_'))
    .join(',');

/** Draws items from a reward group. A greater weight means a better chance. */
function draw(groupId: number, count: number): Stack[] {
  const rows = groups.filter(({ rewardGroupId }) => rewardGroupId === groupId);
  return Array.from({ length: count }, () => {
    const { itemId, amount } = weighted(rows);
    return [itemId, amount];
  });
}
