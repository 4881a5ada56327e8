/** Pack that players get in a clothing activity (节气华裳) for free, for items or for real money. */
import { ClothingGoods } from './ClothingGoods';
import type { NormalClothingPackageRef } from './normalClothingTables';

export class NormalClothingPackageVO extends ClothingGoods<NormalClothingPackageRef> {
  get limitType() {
    return this.ref.resetType;
  }

  get name() {
    return this.ref.name;
  }

  /** True if the pack costs real money. */
  get product() {
    return this.ref.productId > 0;
  }

  /** True if the pack costs items. */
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
