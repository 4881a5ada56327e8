/** Tab page with finished products, on the screen where the player develops another one. */
import { SubProduct } from './SubProduct';

export class SubProduct1 extends SubProduct {
  static override readonly NAME = 'SubProduct1';
}
