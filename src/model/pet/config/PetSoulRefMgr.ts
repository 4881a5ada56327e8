/** The stages of injections: how far each attribute can be raised there, and what leads on. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../../talent/FightAttributionVO';

export interface PetSoulRef {
  /** The kind of pet. */
  refId: number;
  /** From 0. */
  level: number;
  /** Of one injection, as an item string. */
  cost: string;
  /** Of the next stage. */
  costNext: string;
  /** The pet's level that the next stage asks for. */
  needLevel: number;
  maxOperate: number;
  maxAtk: number;
  maxHP: number;
  maxCrit: number;
  maxDef: number;
  /** What is injected when the stage begins; only shown. */
  effect: EffectRow[];
}

export class PetSoulRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<PetSoulRef>('PetSoulRef', '${refId}_${level}');
  private readonly lists = RefLoader.it.formatRefD1(this.rows.values(), 'refId', true);

  getPetSoulRef(itemRefId: number, stage: number) {
    return this.rows.get(`${itemRefId}_${stage}`);
  }

  getPetMaxSoul(itemRefId: number) {
    return this.lists.get(itemRefId)?.at(-1)?.level ?? 0;
  }
}
