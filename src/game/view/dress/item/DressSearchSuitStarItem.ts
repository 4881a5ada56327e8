/** Stars of a suit to search for; 0 stands for what belongs to none. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { DressSearchStarItem } from './DressSearchStarItem';

export class DressSearchSuitStarItem extends DressSearchStarItem {
  override $varName = 'DressSearchSuitStarItem';

  protected override textOf(star: number) {
    return star ? StringUtil.format(Lang.p961, star) : Lang.p962;
  }
}
