/** List entry that filters suits or clothes by the suit's number of stars. 0 finds clothes that belong to no suit. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { DressSearchStarItem } from './DressSearchStarItem';

export class DressSearchSuitStarItem extends DressSearchStarItem {
  override $varName = 'DressSearchSuitStarItem';

  protected override textOf(star: number) {
    return star ? StringUtil.format(Lang.p961, star) : Lang.p962;
  }
}
