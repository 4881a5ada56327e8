/** List entry that finds suits with a number of stars, or their garments. 0 finds garments that belong to no suit. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { DressSearchStarItem } from './DressSearchStarItem';

export class DressSearchSuitStarItem extends DressSearchStarItem {
  override $varName = 'DressSearchSuitStarItem';

  protected override textOf(star: number) {
    return star ? StringUtil.format(Lang.p961, star) : Lang.p962;
  }
}
