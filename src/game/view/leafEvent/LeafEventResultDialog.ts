/** Dialog that tells how the player's help for a visitor of the council hall (议事堂) ended, and shows the rewards. */
import { GameUtil } from '../../../core/util/GameUtil';
import type { CmdItemVO } from '../../../gen/proto/item_pb';
import { LeafEventResultDialogUI } from '../../../gen/ui/ui/leafEvent/LeafEventResultDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ChooseEvent, type LeafEvent } from '../../../model/building/visitors';
import type { ItemVO } from '../../../model/item/ItemVO';
import { showErrand } from './showErrand';

/**
 * Picks the closing text for a finished visit, and lets `showErrand()` fill the view with it and
 * with the rewards. The item list that comes back is kept until the dialog closes, when the icons
 * fly to their counters.
 */
declare global {
  interface ScreenArgs {
    LeafEventResultDialog: readonly [
      event: LeafEvent,
      success: boolean,
      chooseRefId: number,
      reward: readonly CmdItemVO[],
    ];
  }
}

export class LeafEventResultDialog extends BaseMediator<LeafEventResultDialogUI> {
  static override readonly NAME = 'LeafEventResultDialog';
  override readonly layout = LeafEventResultDialogUI;
  override readonly linesUp = true;

  private rewards: ItemVO[] = [];

  override onInitUI() {
    const [event, success, choice, reward] = this.getArgs<'LeafEventResultDialog'>();
    // Keeps the returned list, not `reward`: manager experience is already taken out, so it
    // doesn't fly on closing either.
    this.rewards = showErrand(this.view, resultOf(event, success, choice), success, reward);
  }

  override onClose() {
    GameUtil.showItemCountFlyEffectByItemVO(this.rewards);
    super.onClose();
  }
}

/**
 * For a choice event the option decides, not `success`: choice 2 gives `result2` even if `success`
 * is false. Choice 0, or another kind of event, falls back to `text1` or `text2` by success.
 */
function resultOf(event: LeafEvent, success: boolean, choice: number) {
  const { text1, text2, result1, result2 } = event.eventRef;
  if (event instanceof ChooseEvent && choice) return choice === 1 ? result1 : result2;
  return success ? text1 : text2;
}
