/** Data table of the visitors who come to the council hall (议事堂) for the player's help, or wait in front of a shop. */
import { RefLoader } from '../../../core/config/RefLoader';
import type { eBUILDING_RANDOM_EVENT_TYP } from '../../../core/defs/eBUILDING_RANDOM_EVENT_TYP';
import { single } from '../../../framework/single';

export interface BuildingRandomEventRef {
  id: number;
  /** Type of the visitor. Visitors with type 4 are in front of a shop, all others in the council hall. */
  type: eBUILDING_RANDOM_EVENT_TYP | 4;
  title: string;
  /** Id of the character whose picture is shown. */
  npc: string;
  /**
   * If the visitor asks a question, these are the two answers. Otherwise, `text1` is shown if the player's help
   * succeeds, and `text2` if it fails.
   */
  text1: string;
  text2: string;
  /** What the answers `text1` and `text2` cost, as item strings such as "1_100002_50". Empty if the answer is free. */
  cost1: string;
  cost2: string;
  /** Texts that the player reads after choosing the first or the second answer. */
  result1: string;
  result2: string;
  /** Gender of the talents (staff members) who can help this visitor, 0 for any. */
  gender: number;
  /** Country of the talents (staff members) who can help this visitor, 0 for any. */
  country: number;
  /** Attribute of talents (staff members) that increases their chance to help the visitor, 0 for none. */
  configType: number;
}

export class BuildingRandomEventRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<BuildingRandomEventRef>('BuildingRandomEventRef', '${id}');

  getBuildingRandomEventRefById(id: number) {
    return this.rows.get(id);
  }
}
