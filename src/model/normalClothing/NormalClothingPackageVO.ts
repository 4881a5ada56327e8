/** A pack of a clothing activity. */
import { ClothingGoods } from './ClothingGoods';
import type { NormalClothingPackageRef } from './normalClothingTables';

export class NormalClothingPackageVO extends ClothingGoods<NormalClothingPackageRef> {
  get limitType() {
    return this.ref.resetType;
  }

  get name() {
    return this.ref.name;
  }

  /** Sold for money. */
  get product() {
    return this.ref.productId > 0;
  }

  /** Bought with items. */
  get costExchange() {
    return !!this.ref.cost && !this.product;
  }

  get free() {
    return !this.ref.cost && !this.product;
  }

  get showRp() {
    return this.free && !this.sellout;
  }
}
