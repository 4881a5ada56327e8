/**
 * Pop-up that shows the reward for subscribing to the game's messages in the host app (订阅有礼). Its button opens the
 * rewards screen, where players can subscribe.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { WelfareWeiXinPushDialogUI } from '../../../gen/ui/ui/welfare/WelfareWeiXinPushDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { WelfarePushItem } from './item/WelfarePushItem';

/**
 * Lists the configured reward and sends the player on to the page where it is earned. It claims
 * nothing itself and doesn't check whether the reward was already taken. Its closing is announced
 * with a notification of its own, so listeners need no name to recognize it.
 */
export class WelfareWeiXinPushDialog extends BaseMediator<WelfareWeiXinPushDialogUI> {
  static override readonly NAME = 'WelfareWeiXinPushDialog';
  override readonly layout = WelfareWeiXinPushDialogUI;

  override onInitUI() {
    const { listReward, btnGo } = this.view;
    const items = ItemUtils.design2itemList(GameUtil.getConstantRefValue('WeiXinPushReward'));
    GameUtil.setList(listReward, items, WelfarePushItem);
    // Centers the entries by their number, so it needs the same `items` that fill the list.
    GameUtil.setListItemMiddle(listReward, items.length);
    btnGo.on(NodeEvent.Tap, this, this.follow);
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.WEI_XIN_CLOSE);
  }

  /**
   * Opens the rewards screen at the page for subscribing, then removes the pop-up. If that page
   * isn't available, the rewards screen chooses another one by its own rules.
   */
  private follow({ target }: PointerEvent) {
    ViewMgr.it.pushFrom(target, 'WelfareDialog', [eFnId.WeiXinPush]);
    this.destroy();
  }
}
