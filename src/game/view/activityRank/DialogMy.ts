/** Dialog that lists what the player has recently won on the token contest's prize wheel. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { DialogMyUI } from '../../../gen/ui/ui/activityRank/DialogMyUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { ActivityRankProxy } from '../../../model/forwardRank/ActivityRankProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { ForwardPrizeLine } from './item/ForwardPrizeLine';

export class DialogMy extends BaseMediator<DialogMyUI> {
  static override readonly NAME = 'DialogMy';
  override readonly layout = DialogMyUI;

  override onInitUI() {
    // The records can include other players' prizes, so they are filtered by player id.
    const own = ActivityRankProxy.re
      .getserverRecords()
      .filter(({ playerId }) => playerId === GlobalData.player.playerId)
      .map(({ reward, time }) => {
        // An entry has room for one prize, so just the first item of the reward is listed.
        const [prize] = ItemUtils.server2itemList(reward);
        return { prize, value: TimerUtils.timeFormat(Number(time), 'MM-dd hh:mm') };
      });
    // Shows the records in the opposite order to the proxy's list. `reverse` changes the array in
    // place, which is harmless here because `filter` and `map` have already made a new one.
    GameUtil.setList(this.view.list, own.reverse(), ForwardPrizeLine);
    EmptyTip.checkTip(!own.length, Lang.m167, this.view.list);
  }
}
