/** Title of a reward for one day's payments. It contains the amount in yuan or in VIP experience. */
import { Lang } from '../../core/text/Lang';
import { LocalRechargeActivityDefault } from './LocalRechargeActivityDefault';

/** Value of `kind` for activities that count payments in yuan. Other activities count VIP experience. */
const PAID = 2;

export class LocalRechargeActivityDiamond extends LocalRechargeActivityDefault {
  static override handle(amount: number, kind = 1): string[] {
    return kind === PAID ? [Lang.x243, String(amount), Lang.y48] : [Lang.p76, String(amount), Lang.x6];
  }
}
