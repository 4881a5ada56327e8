/** Talents' skills, level by level. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../FightAttributionVO';

export interface SkillConfigRef {
  id: number;
  level: number;
  name: string;
  /** Markup. */
  desc: string;
  icon: string;
  /** What leads to the next level, as an item string; empty at the last. */
  cost: string;
  /** The power that it counts for by itself. */
  combat: number;
  effect: EffectRow[];
  /** 1 for its owner, 2 for everybody. */
  target: number;
  /** "0" and more for all talents; what else stands here lends nothing. */
  targetType: string;
  /** How many it reaches, 0 for all. */
  targetNum: number;
}

export class SkillConfigRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SkillConfigRef>('SkillConfigRef', '${id}_${level}');

  getAllRefs() {
    return this.rows.values();
  }

  getSkillConfigRefById(skillId: number, level: number) {
    return this.rows.get(`${skillId}_${level}`);
  }
}
