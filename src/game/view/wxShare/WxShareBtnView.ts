/**
 * Button for sharing something that the player has just got, such as a soulmate or a pet. Its name in the layout
 * chooses the text that is shared.
 */
import { NodeEvent, type PointerEvent } from '../../../engine';
import { WxShareBtnViewUI } from '../../../gen/ui/ui/wxShare/WxShareBtnViewUI';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { WxShareMgr } from '../../../model/wxShare/WxShareMgr';
import { WxShareProxy } from '../../../model/wxShare/WxShareProxy';
import { CmdShareType } from '../../../runtime/net/protocol/enums';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { showStack } from '../common/component/showStack';

const { NewGetShare } = CmdShareType;
const variants: Record<string, number> = { shareSoulmate: 1, sharePet: 2 };

export class WxShareBtnView extends WxShareBtnViewUI {
  constructor() {
    super();
    this.btnShare.on(NodeEvent.Tap, this, this.share);
    this.onUpdateItem();
  }

  /** Hides the button if the host app can't share, or if the daily limit is reached. */
  onUpdateItem() {
    const row = WxShareMgr.it.getShareConfigRef(NewGetShare);
    const count = WxShareMgr.it.getShareVO(NewGetShare)?.count ?? 0;
    const isShown = SdkPlatform.hostCan('enterInvite') && !!row && count < row.shareCount;
    this.btnShare.visible = this.boxReward.visible = isShown;
    const [reward] = isShown ? ItemUtils.design2itemList(row.reward) : [];
    if (!reward) {
      this.boxReward.visible = false;
      return;
    }
    showStack(this.imgReward, this.lbReward, reward);
  }

  private share(event: PointerEvent) {
    event.stopPropagation();
    WxShareProxy.re.doShare(NewGetShare, variants[this.name] ?? 0);
    this.btnShare.visible = this.boxReward.visible = false;
  }
}
