/** The finished products beside a project that takes money. */
import { SubProduct } from './SubProduct';

export class SubProduct1 extends SubProduct {
  static override readonly NAME = 'SubProduct1';
}
