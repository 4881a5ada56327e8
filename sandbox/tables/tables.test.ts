import { expect, it } from 'vitest';
import { ActivityCopyPriceRef } from './ActivityCopyPriceRef';
import { AvatarFrameRef, AvatarRef, ChatBubbleRef } from './AvatarRef';
import { DesignationRef } from './DesignationRef';
import { FunctionForeshowRef } from './FunctionForeshowRef';
import { FunctionOpenRef } from './FunctionOpenRef';
import { GetAwayRef } from './GetAwayRef';
import { ItemComposeRef } from './ItemComposeRef';
import { ItemRef } from './ItemRef';
import { PlayerIdentityRef } from './PlayerIdentityRef';
import { PlayerLevelRef } from './PlayerLevelRef';
import { RewardGroupRef } from './RewardGroupRef';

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
  const ids = {
    item: new Set<unknown>(ItemRef.map(({ refId }) => refId)),
    jump: new Set<unknown>(GetAwayRef.map(({ id }) => id)),
    function: new Set<unknown>([0, ...FunctionOpenRef.map(({ refId }) => refId)]),
  };
  const rewards = [
    ...FunctionForeshowRef,
    ...PlayerIdentityRef,
    ...ActivityCopyPriceRef.map(({ cost }) => ({ reward: cost })),
    ...ItemComposeRef.map((row) => ({ reward: `${row.consumeGoods},${row.targetGoods}` })),
    ...RewardGroupRef.map(({ itemId }) => ({ reward: `1_${itemId}_1` })),
  ];
  const worn = [
    ...AvatarRef.map((row) => row.avatarRefId),
    ...AvatarFrameRef.map((row) => row.avatarFrameRefId),
    ...ChatBubbleRef.map((row) => row.chatFaceRefId),
    ...DesignationRef.map((row) => row.designationRefId),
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
