/**
 * Data table of the stars that players unlock to raise the attributes of a talent (staff member). The game calls these
 * stars the talent's potential (潜能).
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../FightAttributionVO';

export interface TalentProficiencyRef {
  /** Position of this star in the order in which players unlock the stars. Positions begin at 0 and have no gaps. */
  level: number;
  /** Id of the star map on which the star is shown. */
  starMap: number;
  /** Type of the star, from `eTalentPotentialType`. */
  type: number;
  name: string;
  /** Price of this star, such as "1_100002_50" for 50 diamonds. */
  cost: string;
  /** How many of the talent's own fragments this star costs, besides the items in `cost`. */
  costFragment: number;
  /** Attributes that this star gives. The attributes from earlier stars aren't included. */
  effect: EffectRow[];
}

export class TalentProficiencyRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<TalentProficiencyRef>(
    'TalentProficiencyRef',
    '${level}',
    (a, b) => a.level - b.level,
  );
  private readonly maps = RefLoader.it.formatRefD1(this.rows.values(), 'starMap', true);

  getTalentProficiencyRefById(level: number) {
    return this.rows.get(level);
  }

  /** Returns the data rows of all stars on a star map, in the order in which players unlock the stars. */
  getTalentProficiencyRefByMapId(starMap: number) {
    return this.maps.get(starMap);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
