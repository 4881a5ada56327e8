/** Dialog with rewards from somebody whom the player has helped during a search for ingredients. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { FeastHelpRewardDialogUI } from '../../../gen/ui/ui/feast/FeastHelpRewardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import type { ItemVO } from '../../../model/item/ItemVO';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { ItemNameBox } from '../item/item/ItemNameBox';

/**
 * Thanks the player in the name of the person they helped and lists what they got. The caller
 * passes both the rewards and the id of the event, and the dialog uses that id to look up the name
 * and portrait. It sends nothing to the server: it only displays the rewards, notifies other views
 * and closes on a tap.
 */
declare global {
  interface ScreenArgs {
    FeastHelpRewardDialog: readonly [rewards: readonly ItemVO[], eventRefId: number];
  }
}

/**
 * Number of rewards in a full row, needed to centre the list.
 */
const A_ROW = 4;

export class FeastHelpRewardDialog extends BaseMediator<FeastHelpRewardDialogUI> {
  static override readonly NAME = 'FeastHelpRewardDialog';
  override readonly layout = FeastHelpRewardDialogUI;
  override readonly linesUp = true;

  override onInitUI() {
    const { view } = this;
    const [rewards, eventRefId] = this.getArgs<'FeastHelpRewardDialog'>();
    const event = FeastProxy.re.getEventRef(eventRefId);
    view.imgHead.skin = PathUtil.getPaintingHeadBase(event?.imgTalentBg);
    // If the event has no row, the name is left out and the text starts with the colon.
    view.lbThanks.text = `${event?.name ?? ''}：多亏有您！这些您一定收下。`;
    // The list gets a copy, because the rewards in the arguments are read-only.
    GameUtil.setList(view.list, [...rewards], ItemNameBox);
    GameUtil.setListItemMiddle(view.list, rewards.length, A_ROW);
    // Updates the badges, because the rewards can be ingredients that the player can donate.
    this.sendNotification(NotifyName.FeastReward);
    view.btnOK.on(NodeEvent.Tap, this, this.destroy);
  }
}
