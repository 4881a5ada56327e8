/** Data tables of destiny (天命), where players buy lasting bonuses, suits and packs with diamonds. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

/** Lasting bonus that players can buy. */
export interface DestinyPrivigeRef {
  refId: number;
  name: string;
  clothingIcon: string;
  /** Suit that the character on the screen wears while this bonus is selected. */
  clothingSuitRefId: number;
  /** Description, which may contain markup. */
  desc: string;
  /** Items that the player gets with the purchase, and again every day. */
  reward: string;
  cost: string;
  /** IDs of the bonus's effects, separated by "#". */
  effect: string;
}

/** Suit that players can buy. */
export interface DestinyStoreRef {
  refId: number;
  clothingSuitRefId: number;
  /** Name of the background picture, in the folder "single/destiny". */
  imgBg: string;
  /** How many times the suit can be bought. */
  count: number;
  cost: string;
}

/** Pack that players can buy. */
export interface DestinyComeRef {
  refId: number;
  name: string;
  order: number;
  clothingSuitRefId: number;
  reward: string;
  cost: string;
  /** How many times the pack can be bought. */
  count: number;
  /** ID of the pack that the player must buy first, or 0 if there is none. */
  unlockRefId: number;
  effect: string;
}

/**
 * Effect of a bonus or pack that players can buy, such as more attempts per day. `refId` is a value of
 * `eDestinyPrivigeEffect`.
 */
export interface DestinyPrivigeEffectRef {
  refId: number;
  /** How much the effect adds to a value in another feature, such as a daily limit. */
  addEffectNum: number;
}

export class DestinyRefMgr {
  static get it() {
    return single(this);
  }

  private readonly privileges = RefLoader.it.gainDict<DestinyPrivigeRef>('DestinyPrivigeRef');
  private readonly stores = RefLoader.it.gainDict<DestinyStoreRef>('DestinyStoreRef');
  private readonly comes = RefLoader.it.gainDict<DestinyComeRef>('DestinyComeRef');
  private readonly effects = RefLoader.it.gainDict<DestinyPrivigeEffectRef>('DestinyPrivigeEffectRef');

  getDestinyPrivigeRef(refId: number) {
    return this.privileges.get(refId);
  }

  getDestinyPrivigeRefs() {
    return [...this.privileges.values()];
  }

  getDestinyStoreRef(refId: number) {
    return this.stores.get(refId);
  }

  getDestinyStoreRefs() {
    return [...this.stores.values()];
  }

  getDestinyComeRef(refId: number) {
    return this.comes.get(refId);
  }

  getDestinyComeRefs() {
    return [...this.comes.values()];
  }

  getDestinyPrivigeEffectRef(refId: number) {
    return this.effects.get(refId);
  }
}
