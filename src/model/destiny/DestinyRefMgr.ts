/** What destiny sells: privileges, suits and packs, and how much their effects add elsewhere. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface DestinyPrivigeRef {
  refId: number;
  name: string;
  clothingIcon: string;
  /** What the figure wears. */
  clothingSuitRefId: number;
  /** May hold markup. */
  desc: string;
  /** With the purchase, and again every day. */
  reward: string;
  cost: string;
  /** The ids of its effects, separated by "#". */
  effect: string;
}

export interface DestinyStoreRef {
  refId: number;
  clothingSuitRefId: number;
  /** What it stands before, a file of its folder. */
  imgBg: string;
  /** So many can be bought. */
  count: number;
  cost: string;
}

export interface DestinyComeRef {
  refId: number;
  name: string;
  order: number;
  clothingSuitRefId: number;
  reward: string;
  cost: string;
  count: number;
  /** The pack that comes before it, 0 for none. */
  unlockRefId: number;
  effect: string;
}

export interface DestinyPrivigeEffectRef {
  refId: number;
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
