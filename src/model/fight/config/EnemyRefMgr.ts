/** The enemies that tables name by their group. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../../talent/FightAttributionVO';

export interface EnemyRef {
  refId: number;
  groupId: number;
  /** Whose picture it has. */
  talentId: number;
  title: string;
  level: number;
  hp: number;
  /** Its fight values, measured like those of talents. */
  effect: EffectRow[];
}

export class EnemyRefMgr {
  static get it() {
    return single(this);
  }

  private readonly groups = RefLoader.it.gainDictArr<EnemyRef>('EnemyRef', '${groupId}');

  /** The leader first. */
  getGroup(groupId: number) {
    return this.groups.get(groupId);
  }
}
