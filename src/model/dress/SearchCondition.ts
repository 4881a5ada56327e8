/**
 * Types for the search for clothes: search conditions, and the result that the search dialog passes to its callback.
 */
import type { ClothingLabelRef } from '../../core/config/ClothingLabelRefMgr';
import type { ClothingRef } from '../../core/config/ClothingRefMgr';
import type { ClothingStyleRef } from '../../core/config/ClothingStyleRefMgr';
import type { ClothingSuitRef } from '../../core/config/ClothingSuitRefMgr';

export enum SearchKind {
  Styles = 0,
  Labels = 1,
  /** The player searches for a name, or for a number of stars. */
  Words = 2,
}

export type SearchCondition =
  | { type: SearchKind.Styles; key: readonly ClothingStyleRef[] }
  | { type: SearchKind.Labels; key: readonly ClothingLabelRef[] }
  | { type: SearchKind.Words };

/** Arguments of the callback that gets the search result. */
export type SearchResult = readonly [
  words: readonly string[],
  found: readonly (ClothingRef | ClothingSuitRef)[],
  isSuits: boolean,
  conditions: readonly SearchCondition[],
  styles: readonly ClothingStyleRef[],
  labels: readonly ClothingLabelRef[],
];
