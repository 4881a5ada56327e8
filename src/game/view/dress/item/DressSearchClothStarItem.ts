/** List entry in the search for garments: finds garments with this number of stars. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { DressSearchStarItem } from './DressSearchStarItem';

export class DressSearchClothStarItem extends DressSearchStarItem {
  override $varName = 'DressSearchClothStarItem';

  protected override textOf(star: number) {
    return StringUtil.format(Lang.p961, star);
  }
}
