/** Data table of injections (附灵): players pay to raise a pet's attributes, up to a limit for each injection level. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../../talent/FightAttributionVO';

export interface PetSoulRef {
  /** ID of the kind of pet. */
  refId: number;
  /**
   * Injection level, starting at 0. Injections (附灵) are upgrades that raise the pet's attributes up to the limits of
   * this level.
   */
  level: number;
  /** Price of one injection (附灵), such as "1_100002_50" for 50 diamonds. Injections increase the pet's attributes. */
  cost: string;
  /** Price of the next injection level, such as "1_100002_50" for 50 diamonds. */
  costNext: string;
  /** Level that the pet needs for the next injection level. */
  needLevel: number;
  // Maximum that injections can add to each attribute at this injection level
  maxOperate: number;
  maxAtk: number;
  maxHP: number;
  maxCrit: number;
  maxDef: number;
  /** Attributes that the dialog `PetInjectSucView` shows for this injection level. They aren't added to the pet. */
  effect: EffectRow[];
}

export class PetSoulRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<PetSoulRef>(
    'PetSoulRef',
    '${refId}_${level}',
    (a, b) => a.level - b.level,
  );
  private readonly lists = RefLoader.it.formatRefD1(this.rows.values(), 'refId', true);

  getPetSoulRef(itemRefId: number, stage: number) {
    return this.rows.get(`${itemRefId}_${stage}`);
  }

  getPetMaxSoul(itemRefId: number) {
    return this.lists.get(itemRefId)?.at(-1)?.level ?? 0;
  }
}
