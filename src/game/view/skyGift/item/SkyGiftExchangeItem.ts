/** List entry where the player exchanges petals for a reward of the sky gift. */
import { ColorConsts } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { meansToPay } from '../../../../core/util/meansToPay';
import { NodeEvent } from '../../../../engine';
import { SkyGiftExchangeItemUI } from '../../../../gen/ui/ui/skyGift/item/SkyGiftExchangeItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { SkyGiftProxy } from '../../../../model/skyGift/SkyGiftProxy';
import type { SkyGiftExchangeRef } from '../../../../model/skyGift/skyGiftTables';
import { showReward } from '../../activity/claimRow';

export class SkyGiftExchangeItem extends SkyGiftExchangeItemUI {
  override $varName = 'SkyGiftExchangeItem';
  private refId = 0;
  private activityId = '';

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.exchange);
  }

  private exchange() {
    // `meansToPay` detects double taps: if the first tap uses up a list entry, the second tap must not pay for the
    // entry that takes its place.
    if (meansToPay(this.refId)) SkyGiftProxy.re.sendSkyGiftExchange(this.activityId, this.refId, 1);
  }

  setExchangeData({ refId, maxNum, costReward, reward }: SkyGiftExchangeRef, activityId: string) {
    this.refId = refId;
    this.activityId = activityId;
    const [cost] = ItemUtils.design2itemList(costReward);
    const [thing] = ItemUtils.design2itemList(reward);
    const count = SkyGiftProxy.re.getSkyGiftActivityVO(activityId)?.getSkyGiftEchangeInfoeEchangeCount(refId) ?? 0;
    const isUsedUp = maxNum <= count;
    showReward(this, thing?.itemName ?? '', reward);
    this.lbVip.text = `${Math.min(count, maxNum)}/${maxNum}`;
    this.lbVip.color = isUsedUp ? ColorConsts.GREEN1 : ColorConsts.QUALITY_RED;
    this.imgPrice.skin = cost?.getItemIcon() ?? '';
    this.lbPrice.text = String(cost?.count ?? '');
    this.lbPrice.color = cost?.isEnough ? '#5a3a22' : '#b23a22';
    this.imgDone.skin = 'ui/common/seal_got.png';
    this.imgDone.visible = isUsedUp;
    this.btnGo.visible = false;
    this.btnTake.visible = !isUsedUp;
    this.btnTake.label = Lang.p351;
  }
}
