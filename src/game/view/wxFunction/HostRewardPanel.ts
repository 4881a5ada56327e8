/**
 * Base class for the tab pages of the host app rewards (专属礼包). Each page gives a reward for something that the player
 * does in the app that runs this game, such as subscribing to messages.
 */
import type { WxRewardType } from '../../../core/defs/WxRewardType';
import { HostRewardPanelUI } from '../../../gen/ui/ui/wxFunction/HostRewardPanelUI';
import type { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { WxFunctionProxy } from '../../../model/wxFunction/WxFunctionProxy';
import { WxRewardRefMgr } from '../../../model/wxFunction/WxRewardRefMgr';
import { showItems } from '../luckyCat/showItems';

export abstract class HostRewardPanel extends HostRewardPanelUI {
  protected abstract readonly type: WxRewardType;
  /** Key under which the server stores when the player last opened this page. */
  protected abstract readonly seen: CommonName;

  /** Called each time the page opens. */
  onInit() {
    CommonProxy.re.dayFirstUpdate(this.seen);
    showItems(
      this.listReward,
      ItemUtils.design2itemList(WxRewardRefMgr.it.getWxRewardRefById(this.type)?.reward ?? ''),
    );
  }

  protected claim() {
    WxFunctionProxy.re.sendWxReward(this.type);
  }
}
