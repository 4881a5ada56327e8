/** Costs and rewards: reads them in the forms in which tables and features have them, takes them and hands them out. */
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

/** An item string, such as "1_100011_5,2_7_1" (five of an item and one draw from group 7), or pairs of item and count. */
export type Goods = string | readonly Stack[];
/** As replies have them in their reward fields. */
export type Records = Init<CmdItemVO>[];

const REWARD_GROUP = 2;

const items = new Map(table<ItemRef>('ItemRef').map((row) => [row.refId, row]));
const groups = table<RewardGroupRef>('RewardGroupRef');

/** Takes all of it, or refuses the request and takes nothing. */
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

/** Hands all of it out, each kind of goods in its own way. */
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

/** What the bag holds of an item: players' bags count this one in hundredths. */
export const bagRecord = ({ items: bag }: Player, refId: number) =>
  itemRecord(refId, (bag[refId] ?? 0) * (refId === eItem.GOD_JADE ? 100 : 1));

function stacks(goods: Goods, times: number): Stack[] {
  const all =
    typeof goods === 'string' ? parse(goods, times) : goods.map(([id, count]) => [id, count * times] as const);
  const wrong = all.find(([refId, count]) => !refId || !Number.isSafeInteger(count) || count < 0);
  if (wrong) throw new Error(`no goods: ${wrong.join(' × ')} in ${JSON.stringify(goods)}`);
  return all.filter(([, count]) => count);
}

/** What it names comes before what is drawn. */
function parse(text: string, times: number): Stack[] {
  const named: Stack[] = [];
  const drawn: Stack[] = [];
  for (const [kind, refId, count] of entriesOf(text)) {
    if (kind === REWARD_GROUP) drawn.push(...draw(refId, count * times));
    else named.push([refId, count * times]);
  }
  return [...named, ...drawn];
}

/** What a text names more than once comes as one stack, as where several rewards are claimed together. */
function entriesOf(text: string) {
  const entries = new Map<string, [kind: number, refId: number, count: number]>();
  for (const entry of text.split(',').filter(Boolean)) {
    const [kind, refId, count] = entry.split('_').map(Number);
    const name = `${kind}_${refId}`;
    entries.set(name, [kind, refId, (entries.get(name)?.[2] ?? 0) + count]);
  }
  return [...entries.values()];
}

/** The same goods, each named once. */
export const summed = (goods: string) =>
  entriesOf(goods)
    .map((entry) => entry.join('_'))
    .join(',');

/** Draws rows of a reward group by their weight. */
function draw(groupId: number, count: number): Stack[] {
  const rows = groups.filter(({ rewardGroupId }) => rewardGroupId === groupId);
  return Array.from({ length: count }, () => {
    const { itemId, amount } = weighted(rows);
    return [itemId, amount];
  });
}
