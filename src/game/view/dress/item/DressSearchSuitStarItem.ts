/** List entry in a search for clothes or suits by the stars of a suit. 0 finds garments that belong to no suit. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { DressSearchStarItem } from './DressSearchStarItem';

export class DressSearchSuitStarItem extends DressSearchStarItem {
  override $varName = 'DressSearchSuitStarItem';

  protected override textOf(star: number) {
    return star ? StringUtil.format(Lang.p961, star) : Lang.p962;
  }
}
