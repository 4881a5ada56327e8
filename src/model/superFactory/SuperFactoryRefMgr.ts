/** The factories, what their runs yield, and what plundering others' brings. */
import { RefLoader } from '../../core/config/RefLoader';
import type { eSuperFactoryType } from '../../core/defs/eSuperFactoryType';
import { single } from '../../framework/single';

export interface SuperFactoryRef {
  refId: number;
  name: string;
  /** The player's that opens it. */
  level: number;
  /** What is told of a locked one. */
  desc: string;
  /** The item that it makes. */
  product1: number;
}

/** Of a run that began at a player's level. */
export interface SuperFactoryRewardRef {
  level: number;
  productId: number;
  /** In seconds. */
  time: number;
  /** What a whole run yields that nobody plundered. */
  resources: number;
  /** Any other than `fixed` grows with the level. */
  type: eSuperFactoryType | 0;
}

/** By how hard it is, from 1. */
export interface SuperFactoryPlunderRewardRef {
  refId: number;
  /** Of a whole run's yield, in ten-thousandths. */
  share: number;
  renown: number;
}

export class SuperFactoryRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SuperFactoryRef>('SuperFactoryRef');
  private readonly rewards = RefLoader.it.gainDict<SuperFactoryRewardRef>(
    'SuperFactoryRewardRef',
    '${level}_${productId}',
  );
  private readonly plunders = RefLoader.it.gainDict<SuperFactoryPlunderRewardRef>('SuperFactoryPlunderRewardRef');

  getAllRefs() {
    return this.rows.values();
  }

  getRef(refId: number) {
    return this.rows.get(refId);
  }

  getReward(level: number, productId: number) {
    return this.rewards.get(`${level}_${productId}`);
  }

  getPlunderReward(refId: number) {
    return this.plunders.get(refId);
  }
}
