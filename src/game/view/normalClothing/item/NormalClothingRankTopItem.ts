/** List entry with the rewards for the best player in a clothing activity (节气华裳). The rewards include a title. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { NormalClothingActivityVO } from '../../../../model/normalClothing/NormalClothingActivityVO';
import type { NormalClothingRankRef } from '../../../../model/normalClothing/normalClothingTables';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { NormalClothingRankItem } from './NormalClothingRankItem';

/**
 * Extends the ordinary rank entry with its own rank text and the image of the title. The base
 * `setData` has to run first: it writes the plain rank text and hides the image, and would
 * otherwise undo both changes. If the row's `designation` yields no item, the image stays hidden.
 */
export class NormalClothingRankTopItem extends NormalClothingRankItem {
  override $varName = 'NormalClothingRankTopItem';

  override setData(row: NormalClothingRankRef, state: NormalClothingActivityVO, place: number) {
    super.setData(row, state, place);
    const [title] = ItemUtils.design2itemList(row.designation);
    this.lbPlace.text = StringUtil.format(Lang.p508, row.rank1);
    this.imgTitle.visible = !!title;
    if (title) this.imgTitle.skin = PathUtil.getTitleUrl(title.itemRefId);
  }
}
