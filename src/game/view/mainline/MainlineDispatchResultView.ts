/** Dialog with the result of a mission in the story, and its rewards. */
import { GameUtil } from '../../../core/util/GameUtil';
import type { Callback } from '../../../engine';
import type { CmdMainTalentSelectRspMsg } from '../../../gen/proto/mainline_pb';
import { MainlineDispatchResultViewUI } from '../../../gen/ui/ui/mainline/MainlineDispatchResultViewUI';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { listGoods } from '../item/item/listGoods';
import { headOf } from './item/MainlineEnemyView';
import { MainlineCountdownView } from './MainlineCountdownView';

declare global {
  interface ScreenArgs {
    /**
     * Only the outcome and the items of the server's reply are needed, so a caller can pass any
     * object with these two fields.
     */
    MainlineDispatchResultView: readonly [
      talentRefId: number,
      reply: Pick<CmdMainTalentSelectRspMsg, 'result' | 'itemList'>,
      closed?: Callback | null,
    ];
  }
}

export class MainlineDispatchResultView extends MainlineCountdownView<MainlineDispatchResultViewUI> {
  static override readonly NAME = 'MainlineDispatchResultView';
  override readonly layout = MainlineDispatchResultViewUI;
  override readonly linesUp = true;

  override onInitUI() {
    // Must come before `setCloseTime`, because the base class saves the button's label here. The
    // countdown is then shown as that label plus the seconds, such as "(2)" at the lowest walking
    // speed.
    super.onInitUI();
    const [talentRefId, { result, itemList }, closed = null] = this.getArgs<'MainlineDispatchResultView'>();
    const { imgHead, txtInfo, txtResult, listItem } = this.view;
    // Without a config row the name is empty, and the sentence below simply starts without it.
    const name = TalentRefMgr.it.getTalentRefById(talentRefId)?.name ?? '';
    const items = ItemUtils.server2itemList(itemList);
    imgHead.skin = headOf(talentRefId);
    // A `result` of 0 counts as failure: the head turns gray and both texts change. The items
    // don't depend on it, so whatever the reply contains is listed in either case.
    imgHead.gray = !result;
    txtInfo.text = result ? '马到成功' : '未能办成';
    txtResult.text = result ? `${name}把事情办得妥妥当当` : `${name}尽力了，下次再来`;
    listGoods(listItem, items);
    GameUtil.setListItemMiddle(listItem, items.length, 3);
    // The base class runs this once in `finalClose`, whether the player or the countdown closes
    // the dialog.
    this.setCloseCallback(closed);
    if (GlobalData.player.autoForward) this.setCloseTime();
  }
}
