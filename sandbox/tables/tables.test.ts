import { expect, it } from 'vitest';
import { tables } from '.';

/** Every row that a reference of the sample tables misses. */
function missing(
  references: (readonly [from: string, table: string, id: unknown])[],
  ids: Record<string, Set<unknown>>,
) {
  return references.filter(([, table, id]) => !ids[table].has(id)).map((reference) => reference.join(' '));
}

const itemsOf = (text: string) =>
  text
    .split(',')
    .filter(Boolean)
    .map((entry) => Number(entry.split('_')[1]));

it('lead to each other: items to their sources, sources to functions, rewards to items', () => {
  const { ItemRef, GetAwayRef, FunctionOpenRef, FunctionForeshowRef, PlayerIdentityRef, PlayerLevelRef } = tables;
  const ids = {
    item: new Set<unknown>(ItemRef.map(({ refId }) => refId)),
    jump: new Set<unknown>(GetAwayRef.map(({ id }) => id)),
    function: new Set<unknown>([0, ...FunctionOpenRef.map(({ refId }) => refId)]),
  };
  const rewards = [
    ...FunctionForeshowRef,
    ...PlayerIdentityRef,
    ...tables.ActivityCopyPriceRef.map(({ cost }) => ({ reward: cost })),
    ...tables.ItemComposeRef.map((row) => ({ reward: `${row.consumeGoods},${row.targetGoods}` })),
    ...tables.RewardGroupRef.map(({ itemId }) => ({ reward: `1_${itemId}_1` })),
  ];
  const worn = [
    ...tables.AvatarRef.map((row) => row.avatarRefId),
    ...tables.AvatarFrameRef.map((row) => row.avatarFrameRefId),
    ...tables.ChatBubbleRef.map((row) => row.chatFaceRefId),
    ...tables.DesignationRef.map((row) => row.designationRefId),
  ];
  const references = [
    ...ItemRef.flatMap(({ name, obtainMethod }) =>
      obtainMethod.map((way) => [name, 'jump', Number.parseInt(String(way), 10)] as const),
    ),
    ...GetAwayRef.map(({ name, jumpClass }) => [name, 'function', jumpClass] as const),
    ...FunctionOpenRef.map(({ name, getWayRefId }) => [name, 'jump', getWayRefId] as const),
    ...FunctionOpenRef.map(({ name, parentId }) => [name, 'function', parentId] as const),
    ...FunctionForeshowRef.map(({ desc, refId }) => [desc, 'function', refId] as const),
    ...PlayerLevelRef.flatMap(({ level, obtainMethod }) =>
      obtainMethod.map((id) => [`level ${level}`, 'function', id] as const),
    ),
    ...rewards.flatMap(({ reward }) => itemsOf(reward).map((id) => [reward, 'item', id] as const)),
    ...worn.map((id) => ['worn', 'item', id] as const),
  ];
  expect(missing(references, ids)).toEqual([]);
});
