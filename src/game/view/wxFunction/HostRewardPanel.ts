/** A page of the host's functions: what one brings, the way to it, and the claim. */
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
  /** Under this name the server keeps when she last looked. */
  protected abstract readonly seen: CommonName;

  /** The page opens. */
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
