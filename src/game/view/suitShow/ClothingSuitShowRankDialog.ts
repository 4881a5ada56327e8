/**
 * Dialog with the leaderboards of the suit show (服饰展): players whose suits on show earn the most, for the current theme
 * and for the previous one.
 */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import type { Reactions } from '../../../framework/Mediator';
import { ClothingSuitShowRankDialogUI } from '../../../gen/ui/ui/suitShow/ClothingSuitShowRankDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { ClothingSuitShowProxy } from '../../../model/suitShow/ClothingSuitShowProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CommonTagBtn5 } from '../common/item/CommonTagBtn5';
import { ClothingSuitShowRankItem } from './item/ClothingSuitShowRankItem';

/** Index of the tab for the previous theme. */
const LAST = 1;

/**
 * Each tab choice only sends a request. The list is drawn when the ClothingSuitShowRankInfo reply
 * arrives, and showRanks then reads the rows and the player's own entry from
 * ClothingSuitShowProxy. The dialog doesn't remember the chosen tab, so what appears is whatever
 * the proxy holds at that moment.
 */
export class ClothingSuitShowRankDialog extends BaseMediator<ClothingSuitShowRankDialogUI> {
  static override readonly NAME = 'ClothingSuitShowRankDialog';
  override readonly layout = ClothingSuitShowRankDialogUI;

  override onInitUI() {
    const { listTab } = this.view;
    GameUtil.setSelectableList(listTab, Lang.clothingRankTagName, CommonTagBtn5, (index: number) =>
      ClothingSuitShowProxy.re.sendCmdClothingSuitShowRankInfoReqMsg(index === LAST),
    );
    // Must come after setSelectableList has registered the callback, because choosing tab 0 is
    // what requests the first leaderboard. Index 0 sends false, and index 1 sends true.
    listTab.selectedIndex = 0;
  }

  protected override readonly reactions: Reactions = { [CmdCode.ClothingSuitShowRankInfo]: () => this.showRanks() };

  private showRanks() {
    const { list, labRank, labMinute } = this.view;
    const ranks = ClothingSuitShowProxy.re.getRanks();
    const { myRankVO } = ClothingSuitShowProxy.re;
    GameUtil.setList(list, ranks, ClothingSuitShowRankItem);
    // An empty leaderboard only affects the list and its hint. The two labels below still show the
    // player's own entry.
    EmptyTip.checkTip(!ranks.length, '还没有人上榜', list);
    labRank.text = myRankVO.getRankDesc();
    labMinute.text = myRankVO.myScore() + Lang.hx58;
  }
}
