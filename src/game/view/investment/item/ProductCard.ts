/** Picture, quality and name of a product, for all screens of product development. */
import { InvestmentItemColor } from '../../../../core/defs/Colors';
import { InvestmentItemQuality } from '../../../../core/defs/Images';
import { ProductCardUI } from '../../../../gen/ui/ui/investment/item/ProductCardUI';
import type { InvestmentBaseInfoVO } from '../../../../model/investment/InvestmentBaseInfoVO';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * `picturesOf` derives three image paths from the quality and data row of a product, and
 * `ProductCard` applies them together with the name. The function is separate so that
 * `InvestmentAutoSettleItem` can put the same pictures on its own images, without a card.
 */
export const picturesOf = ({ investmentOrder, investmentOrderRef }: InvestmentBaseInfoVO) => ({
  background: `ui/investment/iconbg_yz_0${investmentOrder}.png`,
  grade: InvestmentItemQuality[investmentOrder],
  icon: investmentOrderRef ? PathUtil.getInvestment(investmentOrderRef.imgIcon) : '',
});

export class ProductCard extends ProductCardUI {
  override $varName = 'ProductCard';

  setData(product: InvestmentBaseInfoVO) {
    // The quality follows a fixed 0 in the background path, so it has to be a single digit:
    // quality 3 gives `iconbg_yz_03.png`.
    const { background, grade, icon } = picturesOf(product);
    this.imgQuality.skin = background;
    this.imgTxt.skin = grade;
    this.imgIcon.skin = icon;
    this.lblName.text = product.ref?.name ?? '';
    this.lblName.color = InvestmentItemColor[product.investmentOrder];
  }
}
