/**
 * Message that the player has collected a bell for a shop's lucky cat. It disappears by itself, so that the player can
 * tap the next bell at once.
 */
import { Tween } from '../../../engine';
import type { CmdBuildingBellRewardRspMsg } from '../../../gen/proto/building_pb';
import { LuckyCatGetBellUI } from '../../../gen/ui/ui/luckyCat/LuckyCatGetBellUI';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { showItems } from './showItems';

const SHOWN = 1200;
const RISE = 80;

export class LuckyCatGetBell extends LuckyCatGetBellUI {
  private static latest: LuckyCatGetBell | undefined;

  static show({ reward }: Pick<CmdBuildingBellRewardRspMsg, 'reward'>) {
    LuckyCatGetBell.latest?.destroy();
    const sign = new LuckyCatGetBell();
    LuckyCatGetBell.latest = sign;
    showItems(sign.listReward, ItemUtils.server2itemList(reward));
    const { tipsLayer } = LayerMgr.it;
    tipsLayer.addChild(sign);
    sign.pos((tipsLayer.width - sign.width) / 2, tipsLayer.height / 3);
    Tween.to(sign, { y: sign.y - RISE, alpha: 0 }, 300, { delay: SHOWN, complete: () => sign.destroy() });
  }

  protected override onDestroy() {
    Tween.clearAll(this);
    if (LuckyCatGetBell.latest === this) LuckyCatGetBell.latest = undefined;
    super.onDestroy();
  }
}
