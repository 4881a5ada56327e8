/** Data tables of privilege cards (特权令), which players buy once for daily rewards and lasting bonuses. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface PrivilegeCardRef {
  refId: number;
  name: string;
  order: number;
  /** Feature that the player must unlock before they can buy this card. */
  fnrefid: number;
  /** Day from which the card is available, counted from the opening of the server. The first day is 1. */
  opendays: number;
  /** Ids of the card's bonuses, separated by "#". */
  effect: string;
  /** Rewards that the player gets with the purchase, such as "1_100002_50" for 50 diamonds. */
  reward: string;
  /** Rewards that the player can claim every day, such as "1_100002_50" for 50 diamonds. */
  dailyReward: string;
  productId: number;
}

export interface PrivilegeEffectRef {
  refId: number;
  /** Size of the bonus, for example 3 if the player can buy 3 more items a day. */
  addEffect: number;
  /** Text of the bonus. It may contain markup. */
  desc: string;
  /** Kind of the bonus. The code finds a bonus by its kind and `effectId`, or by `refId` if the kind is 0. */
  type: number;
  /** Id that says what the bonus applies to. Its meaning depends on `type`. 0 for none. */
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
