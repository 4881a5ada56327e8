/** A bell was picked up in the shop: it flies into the bag. */
import { timer } from '../../../engine';
import type { CmdBuildingBellRewardRspMsg } from '../../../gen/proto/building_pb';
import { LuckyCatGetBellUI } from '../../../gen/ui/ui/luckyCat/LuckyCatGetBellUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { showItems } from './showItems';

declare global {
  interface ScreenArgs {
    LuckyCatGetBell: Pick<CmdBuildingBellRewardRspMsg, 'reward'>;
  }
}

const SHOWN = 1500;

export class LuckyCatGetBell extends BaseMediator<LuckyCatGetBellUI> {
  static override readonly NAME = 'LuckyCatGetBell';

  override init() {
    this.toDialog();
    this.setViewComponent(new LuckyCatGetBellUI());
  }

  override onInitUI() {
    const { reward } = this.getArgs<ScreenArgs['LuckyCatGetBell']>();
    showItems(this.view.listReward, ItemUtils.server2itemList(reward));
    // Several bells lie about: none shall hold her up.
    timer.once(SHOWN, this, this.destroy);
  }
}
