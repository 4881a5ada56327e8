/** Shows what a location in the guild war (商会争锋) produces and costs per minute. */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import type { Image, Label } from '../../../../engine';
import type { InvestPointRef } from '../../../../model/invest/InvestTables';
import { InvestUtils } from '../../../../model/invest/InvestUtils';
import { ItemUtils } from '../../../../model/item/ItemUtils';

/** Returns the item that a location produces, with a count of 0. */
export function productOf({ output }: InvestPointRef) {
  const [product] = ItemUtils.design2itemList(output);
  product.count = 0;
  return product;
}

export function showOutput({ imgOutput, lblOutput }: { imgOutput: Image; lblOutput: Label }, point: InvestPointRef) {
  imgOutput.skin = productOf(point).getItemIcon();
  lblOutput.text = InvestUtils.investOutput(point.refId) + Lang.hx58;
}

export const costText = (pointRefId: number) =>
  `-${MathUtil.brief(InvestUtils.investCostCoin(pointRefId))}${Lang.hx58}`;
