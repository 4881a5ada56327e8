/** What clothes were searched for: what the search dialog hands on, and the strip over a list shows. */
import type { ClothingLabelRef } from '../../core/config/ClothingLabelRefMgr';
import type { ClothingRef } from '../../core/config/ClothingRefMgr';
import type { ClothingStyleRef } from '../../core/config/ClothingStyleRefMgr';
import type { ClothingSuitRef } from '../../core/config/ClothingSuitRefMgr';

export enum SearchKind {
  Styles = 0,
  Labels = 1,
  /** Stars, or a name. */
  Words = 2,
}

export type SearchCondition =
  | { type: SearchKind.Styles; key: readonly ClothingStyleRef[] }
  | { type: SearchKind.Labels; key: readonly ClothingLabelRef[] }
  | { type: SearchKind.Words };

/** The arguments of who asked for the search. */
export type SearchResult = readonly [
  words: readonly string[],
  found: readonly (ClothingRef | ClothingSuitRef)[],
  isSuits: boolean,
  conditions: readonly SearchCondition[],
  styles: readonly ClothingStyleRef[],
  labels: readonly ClothingLabelRef[],
];
