/** The skills that pets bring along. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../../talent/FightAttributionVO';

export interface PetSkillRef {
  refId: number;
  name: string;
  /** Markup. */
  desc: string;
  icon: string;
  level: number;
  /** 1 helps everybody, 2 certain talents, 3 those of certain countries. */
  type: number;
  /** Talents or countries, joined by "#". */
  targetId: string;
  effect: EffectRow[];
}

export class PetSkillRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<PetSkillRef>('PetSkillRef', '${refId}');

  getSkillRef(skillId: number) {
    return this.rows.get(skillId);
  }
}
