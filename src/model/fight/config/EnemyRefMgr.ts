/** Data table of opponents in battles. Each opponent belongs to a group, and players fight a whole group at once. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../../talent/FightAttributionVO';

export interface EnemyRef {
  refId: number;
  groupId: number;
  /** ID of the talent (staff member) whose picture is used for the opponent. */
  talentId: number;
  title: string;
  level: number;
  hp: number;
  /** Attack and health, each as `[attribute type, value]`. */
  effect: EffectRow[];
}

export class EnemyRefMgr {
  static get it() {
    return single(this);
  }

  private readonly groups = RefLoader.it.gainDictArr<EnemyRef>('EnemyRef', '${groupId}');

  /** Returns the opponents that belong to this group. The first one is their leader. */
  getGroup(groupId: number) {
    return this.groups.get(groupId);
  }
}
