/** The incidents of the street and of the council hall, as their rows tell them. */
import { RefLoader } from '../../../core/config/RefLoader';
import type { eBUILDING_RANDOM_EVENT_TYP } from '../../../core/defs/eBUILDING_RANDOM_EVENT_TYP';
import { single } from '../../../framework/single';

export interface BuildingRandomEventRef {
  id: number;
  /** 4 for one that stands in the street. */
  type: eBUILDING_RANDOM_EVENT_TYP | 4;
  title: string;
  /** Whose painting shows. */
  npc: string;
  text1: string;
  text2: string;
  /** As item strings; an empty one costs nothing. */
  cost1: string;
  cost2: string;
  result1: string;
  result2: string;
  /** 0 for any, as with the country. */
  gender: number;
  country: number;
  /** The attribute that decides. */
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
