/** Completes those data tables that depend on which features the sandbox has. */
import type { FunctionForeshowRef, FunctionOpenRef } from '../../../src/core/config/FunctionOpenRefMgr';
import type { PlayerLevelRef } from '../../../src/core/config/PlayerLevelRefMgr';
import { eFnId } from '../../../src/core/defs/eFnId';
import { shut } from './functions';
import { byLevel } from './gates';

/** How many new features the level-up dialog names at most. With more names, its last line would be off the screen. */
const TOLD = 3;

interface Tables {
  FunctionOpenRef?: readonly FunctionOpenRef[];
  FunctionForeshowRef?: readonly FunctionForeshowRef[];
  PlayerLevelRef?: readonly PlayerLevelRef[];
}

/**
 * Adds rows that lock all features which the sandbox doesn't have, and removes the previews of these features. For each
 * player level, also lists the most important features that it unlocks, without those that sell something.
 */
export function followFunctions({ FunctionOpenRef = [], FunctionForeshowRef = [], PlayerLevelRef = [] }: Tables) {
  const standing = new Set(FunctionOpenRef.map(({ refId }) => refId));
  const ids = new Set(Object.values(eFnId).filter((id) => typeof id === 'number'));
  const others = [...ids].filter((id) => id !== eFnId.not && !standing.has(id));
  const isTold = ({ name, parentId }: FunctionOpenRef) => name && parentId !== eFnId.SuperOneyuan;
  const told = new Set(FunctionOpenRef.filter(isTold).map(({ refId }) => refId));
  const opens = new Map(byLevel.map(([level, ids]) => [level, ids.filter((id) => told.has(id)).slice(0, TOLD)]));
  return {
    FunctionOpenRef: [...FunctionOpenRef, ...others.map(shut)],
    FunctionForeshowRef: FunctionForeshowRef.filter(({ refId }) => standing.has(refId)),
    PlayerLevelRef: PlayerLevelRef.map((row) => ({ ...row, obtainMethod: opens.get(row.level) ?? [] })),
  };
}
