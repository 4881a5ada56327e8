/** List entry for a player who holds or has held the title of spokesman (代言人), with the number of the term. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { TextFormatUtil } from '../../../../core/util/TextFormatUtil';
import { SpokesmanPreItemUI } from '../../../../gen/ui/ui/spokesman/item/SpokesmanPreItemUI';
import type { SpokesmanHistoryVO } from '../../../../model/spokesman/SpokesmanHistoryVO';

export class SpokesmanPreItem extends SpokesmanPreItemUI {
  override $varName = 'SpokesmanPreItem';

  setData({ playerInfo, cur }: SpokesmanHistoryVO, term: number) {
    this.imgBg.skin = cur ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.imgNow.visible = cur;
    this.lbTerm.text = TextFormatUtil.format(Lang.zz79, GameUtil.numberToChinese(term));
    this.lbName.text = playerInfo?.playerName ?? '';
  }
}
