/** Tab page with the player's finished products, on the screen where products are developed. */
import { SubProduct } from './SubProduct';

export class SubProduct1 extends SubProduct {
  static override readonly NAME = 'SubProduct1';
}
