/** Data table of opponents in battles. Other tables refer to a whole group of them. */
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
  /** Attack and health, in the same format as the values of talents. */
  effect: EffectRow[];
}

export class EnemyRefMgr {
  static get it() {
    return single(this);
  }

  private readonly groups = RefLoader.it.gainDictArr<EnemyRef>('EnemyRef', '${groupId}');

  /** Returns the opponents of a group, the leader first. */
  getGroup(groupId: number) {
    return this.groups.get(groupId);
  }
}
