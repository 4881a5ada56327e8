/** Data tables of the factories (百味坊): what each makes, and the rewards for robbing a rival's factory. */
import { RefLoader } from '../../core/config/RefLoader';
import type { eSuperFactoryType } from '../../core/defs/eSuperFactoryType';
import { single } from '../../framework/single';

export interface SuperFactoryRef {
  refId: number;
  name: string;
  /** Player level that unlocks the factory. */
  level: number;
  /** Text that players read while the factory is locked. */
  desc: string;
  /** Id of the item that the factory makes. */
  product1: number;
}

/** Production of a factory: its time and its items. Both depend on the player's level when the production begins. */
export interface SuperFactoryRewardRef {
  level: number;
  productId: number;
  /** Seconds until the items are ready. */
  time: number;
  /** How many items the factory makes if nobody robs it. */
  resources: number;
  /** `fixed` if the number of items is the same for all player levels. */
  type: eSuperFactoryType | 0;
}

/** Reward for robbing a rival. The id is the difficulty, from 1 on. */
export interface SuperFactoryPlunderRewardRef {
  refId: number;
  /** Share of the rival's items that the player gets, in ten-thousandths. */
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
