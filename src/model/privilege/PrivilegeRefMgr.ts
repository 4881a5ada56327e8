/** The privilege cards, and what they add elsewhere. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface PrivilegeCardRef {
  refId: number;
  name: string;
  order: number;
  /** The function that must be open before she can look at it. */
  fnrefid: number;
  /** From this day of the server on; the first one is 1. */
  opendays: number;
  /** The ids of its effects, separated by "#". */
  effect: string;
  /** What comes with the purchase, and what comes every day, as item strings. */
  reward: string;
  dailyReward: string;
  productId: number;
}

export interface PrivilegeEffectRef {
  refId: number;
  addEffect: number;
  /** May hold markup. */
  desc: string;
  /** What kind it is, and for what: 0 for those that are asked for by their id. */
  type: number;
  effectId: number;
}

export class PrivilegeRefMgr {
  static get it() {
    return single(this);
  }

  private readonly cards = RefLoader.it.gainDict<PrivilegeCardRef>('PrivilegeCardRef');
  private readonly effects = RefLoader.it.gainDict<PrivilegeEffectRef>('PrivilegeEffectRef');

  getCardRefs() {
    return [...this.cards.values()];
  }

  getCardRef(refId: number) {
    return this.cards.get(refId);
  }

  getPrivilegeEffectRefs() {
    return [...this.effects.values()];
  }

  getEffectRef(refId: number) {
    return this.effects.get(refId);
  }

  getEffectRefs(refIds: readonly number[]) {
    return refIds.flatMap((refId) => this.getEffectRef(refId) ?? []);
  }

  getTypeEffect(type: number, effectId: number) {
    return this.getPrivilegeEffectRefs().find((row) => row.type === type && row.effectId === effectId);
  }
}
