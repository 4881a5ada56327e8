/**
 * Dialog that lists all rewards for points in the seven-day festival (七日庆典), where tasks and packs give points. Claimed
 * rewards are last.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import type { Reactions } from '../../../framework/Mediator';
import { SevenDayActivityAllGiftViewUI } from '../../../gen/ui/ui/sevenDayActivity/SevenDayActivityAllGiftViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { SevenDayActivityDyProxy } from '../../../model/sevenDayActivity/SevenDayActivityDyProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SevenDayActivityAllGiftItem } from './item/SevenDayActivityAllGiftItem';

/**
 * Builds its list from the shared festival state, with unclaimed rewards in front. When the server
 * confirms a claim, `onInitUI` runs again and the claimed row moves to the end, so that method
 * must remain safe to repeat and shouldn't add listeners.
 */
export class SevenDayActivityAllGiftView extends BaseMediator<SevenDayActivityAllGiftViewUI> {
  static override readonly NAME = 'SevenDayActivityAllGiftView';
  static override readonly fnId = eFnId.sevenDayActivity;
  override readonly layout = SevenDayActivityAllGiftViewUI;

  override onInitUI() {
    const state = SevenDayActivityDyProxy.re.getSevenDayVO();
    // Turns the claimed state into a sort key: 0 for unclaimed, 1 for claimed.
    const place = (refId: number) => Number(state.isTakePhaseReward(refId));
    const rows = state.getSevenDayActiveRewardRefs();
    // The id decides between rows with the same state. If reward 1 of 3 is claimed, the order is
    // 2, 3, 1.
    rows.sort((a, b) => place(a.refId) - place(b.refId) || a.refId - b.refId);
    GameUtil.setList(this.view.list, rows, SevenDayActivityAllGiftItem);
  }

  protected override readonly reactions: Reactions = { [CmdCode.SevenDayActivityActiveReward]: () => this.onInitUI() };
}
