/** Bonds between talents: each works once all whom it names are hers. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../FightAttributionVO';

export interface FettersSkillRef {
  id: number;
  name: string;
  /** Markup. */
  desc: string;
  /** Ids of talents. */
  condition: number[];
  effect: EffectRow[];
}

export class FettersSkillRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<FettersSkillRef>('FettersSkillRef', '${id}');

  getAllRefs() {
    return this.rows.values();
  }

  getFettersSkillRefById(id: number) {
    return this.rows.get(id);
  }
}
