/** How a visit ended, and what it brought. */
import { eItem } from '../../../core/defs/eItem';
import { GameUtil } from '../../../core/util/GameUtil';
import type { CmdItemVO } from '../../../gen/proto/item_pb';
import { LeafEventResultDialogUI } from '../../../gen/ui/ui/leafEvent/LeafEventResultDialogUI';
import { EffectHelper } from '../../../mg/effect/EffectHelper';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ChooseEvent, type LeafEvent } from '../../../model/building/visitors';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { ItemBox } from '../item/item/ItemBox';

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

  private rewards: ItemVO[] = [];

  override init() {
    this.toDialog();
    this.setViewComponent(new LeafEventResultDialogUI());
  }

  override onInitUI() {
    const { view } = this;
    const [event, success, choice, reward] = this.getArgs<ScreenArgs['LeafEventResultDialog']>();
    view.lbResult.text = resultOf(event, success, choice);
    this.rewards = ItemUtils.server2itemList(reward);
    // The experience of managers is not a thing to hold.
    const experience = this.rewards.findIndex(({ itemRefId }) => itemRefId === eItem.MANAGER_EXP);
    if (experience >= 0) this.rewards.splice(experience, 1);
    GameUtil.setList(view.listReward, this.rewards, ItemBox);
    GameUtil.setListItemMiddle(view.listReward, this.rewards.length);
    const { x, y } = view.imgStamp;
    if (success) EffectHelper.showSuccessStampEffect({ x, y }, view);
    else EffectHelper.showFailStampEffect({ x, y }, view);
  }

  override onClose() {
    GameUtil.showItemCountFlyEffectByItemVO(this.rewards);
    super.onClose();
  }
}

function resultOf(event: LeafEvent, success: boolean, choice: number) {
  const { text1, text2, result1, result2 } = event.eventRef;
  if (event instanceof ChooseEvent && choice) return choice === 1 ? result1 : result2;
  return success ? text1 : text2;
}
