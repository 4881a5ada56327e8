/** The title of a daily recharge reward, in VIP experience. */
import { Lang } from '../../core/text/Lang';
import { LocalRechargeActivityDefault } from './LocalRechargeActivityDefault';

const PAID = 2;

export class LocalRechargeActivityDiamond extends LocalRechargeActivityDefault {
  static override handle(amount: number, kind = 1): string[] {
    return kind === PAID ? [Lang.x243, String(amount), Lang.y48] : [Lang.p76, String(amount), Lang.x6];
  }
}
