/** What follows in the tables from the functions that stand. */
import type { FunctionForeshowRef, FunctionOpenRef } from '../../../src/core/config/FunctionOpenRefMgr';
import type { PlayerLevelRef } from '../../../src/core/config/PlayerLevelRefMgr';
import { eFnId } from '../../../src/core/defs/eFnId';
import { shut } from './functions';

interface Tables {
  FunctionOpenRef?: readonly FunctionOpenRef[];
  FunctionForeshowRef?: readonly FunctionForeshowRef[];
  PlayerLevelRef?: readonly PlayerLevelRef[];
}

/** All other functions are shut, none of them is announced, and each level names what it opens. */
export function followFunctions({ FunctionOpenRef = [], FunctionForeshowRef = [], PlayerLevelRef = [] }: Tables) {
  const standing = new Set(FunctionOpenRef.map(({ refId }) => refId));
  const ids = new Set(Object.values(eFnId).filter((id) => typeof id === 'number'));
  const others = [...ids].filter((id) => id !== eFnId.not && !standing.has(id));
  const opens = (level: number) =>
    FunctionOpenRef.filter(({ name, openCondition }) => name && (openCondition?.target ?? 1) === level);
  return {
    FunctionOpenRef: [...FunctionOpenRef, ...others.map(shut)],
    FunctionForeshowRef: FunctionForeshowRef.filter(({ refId }) => standing.has(refId)),
    PlayerLevelRef: PlayerLevelRef.map((row) => ({ ...row, obtainMethod: opens(row.level).map(({ refId }) => refId) })),
  };
}
