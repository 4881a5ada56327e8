/** List entry in the search for suits: finds suits at this upgrade step (阶). */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { DressSearchStarItem } from './DressSearchStarItem';

export class DressSearchSuitStageItem extends DressSearchStarItem {
  override $varName = 'DressSearchSuitStageItem';

  protected override textOf(stage: number) {
    return StringUtil.format(Lang.hx51, stage);
  }
}
