/** List entry for the pet eggs that the player can claim after reaching a certain level. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { SendWanChongItemUI } from '../../../../gen/ui/ui/sendWanChong/item/SendWanChongItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { SendWanChongProxy } from '../../../../model/sendWanChong/SendWanChongProxy';
import type { SendWanChongRef } from '../../../../model/sendWanChong/SendWanChongRefMgr';

const CLAIMED_ALPHA = 0.6;

export class SendWanChongItem extends SendWanChongItemUI {
  private row!: SendWanChongRef;

  constructor() {
    super();
    this.btnClaim.on(NodeEvent.Tap, this, this.claim);
  }

  setData(row: SendWanChongRef) {
    this.row = row;
    const { re } = SendWanChongProxy;
    const [canClaim, isClaimed] = [re.canClaim(row), re.isClaimed(row)];
    const [gift] = ItemUtils.design2itemList(row.reward);
    this.lbLevel.text = StringUtil.format(Lang.x202, row.requirementLevel);
    this.lbCount.text = StringUtil.format(Lang.x205, gift.count);
    this.boxItem.setData(gift);
    this.imgBg.skin = canClaim ? 'ui/sendWanChong/swc_02.png' : 'ui/sendWanChong/swc_01.png';
    this.alpha = isClaimed ? CLAIMED_ALPHA : 1;
    this.imgClaimed.visible = isClaimed;
    this.btnClaim.visible = !isClaimed;
    this.btnClaim.label = canClaim ? Lang.x203 : Lang.x204;
    this.btnClaim.gray = !canClaim;
    RPMgr.setIcon(canClaim, this.btnClaim);
  }

  /** Sends the request even if the player's level is too low. The server's error message then says so. */
  private claim() {
    SendWanChongProxy.re.sendSendWanChongRewardMsg(this.row.refId);
  }
}
