/** Dialog with the leaderboard of the battle pass. It loads more ranks when the player scrolls to the end. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import type { Reactions } from '../../../framework/Mediator';
import { EasyPassRankDialogUI } from '../../../gen/ui/ui/easyPass/EasyPassRankDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { EasyPassProxy } from '../../../model/easyPass/EasyPassProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { EasyPassRankItem } from './item/EasyPassRankItem';

/**
 * Shows ranks that are kept in EasyPassProxy, not in the dialog. Opening it empties the list and
 * sends the first request, and reaching the end of the scroll bar sends another. The replies
 * aren't read where the requests are sent: their notification runs showRanks, which rebuilds the
 * list and the player's own line from the proxy.
 */
export class EasyPassRankDialog extends BaseMediator<EasyPassRankDialogUI> {
  static override readonly NAME = 'EasyPassRankDialog';
  override readonly layout = EasyPassRankDialogUI;

  override onInitUI() {
    const { lbTitle, lbHeadValue, list } = this.view;
    lbTitle.text = Lang.p363;
    lbHeadValue.text = Lang.p364;
    list.array = [];
    list.scrollBar.changeHandler = (value: number) => {
      // Without the length check, an empty list whose scroll bar has both value and maximum at 0
      // would request more ranks before the first ones arrive.
      if (value >= list.scrollBar.max && list.array.length) EasyPassProxy.re.sendDynamicEasyPassRankListInfo(false);
    };
    EasyPassProxy.re.sendDynamicEasyPassRankListInfo(true);
  }

  protected override readonly reactions: Reactions = { [CmdCode.DynamicEasyPassRankListInfo]: () => this.showRanks() };

  private showRanks() {
    const { list, lbRank, lbName, lbValue } = this.view;
    const { re } = EasyPassProxy;
    // The rank is the position in the proxy's list, so the entry at index 0 gets rank 1.
    const places = re.getRankInfo().map((info, index) => ({ rank: index + 1, info }));
    GameUtil.setList(list, places, EasyPassRankItem);
    EmptyTip.checkTip(!places.length, '榜上还空着，升一级便能上榜', list);
    // A rank of -1 means that the player isn't ranked, and is also used when the proxy has no data
    // about the player.
    const { myRank, myScore } = re.getMyRank() ?? { myRank: -1, myScore: 0 };
    lbRank.text = myRank === -1 ? Lang.p638 : StringUtil.format(Lang.p508, myRank);
    lbName.text = GlobalData.player.nickname;
    lbValue.text = MathUtil.brief(myScore);
  }
}
