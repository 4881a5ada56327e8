/** What has hatched, and a button to draw once more. */
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { PetAgainUI } from '../../../gen/ui/ui/pet/item/PetAgainUI';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { PetProxy } from '../../../model/pet/PetProxy';
import { PetUtil } from '../../../model/pet/PetUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { WishTreeCostType } from '../../../runtime/net/protocol/enums';
import { ItemRewardDialog, type RewardArgs } from '../common/dialog/ItemRewardDialog';
import { showDrawCost } from './lotteryButton';
import { tellShortage } from './tellShortage';

const { FreeSummon, OnceSummon, TenSummon } = WishTreeCostType;
const TEN = 10;

export class PetLotteryDetailDialog extends ItemRewardDialog {
  static override readonly NAME = 'PetLotteryDetailDialog';

  private again: WishTreeCostType | null = null;

  private get isSingle() {
    return !!this.getArgs<RewardArgs>()[3];
  }

  protected override fillList(extraHeight: number) {
    const button = new PetAgainUI();
    super.fillList(extraHeight + button.height);
    const { listItem, boxContainer } = this.view;
    listItem.height -= button.height;
    boxContainer.height = button.height;
    boxContainer.addChild(button).centerX = 0;
    const isFree = this.isSingle && PetProxy.re.hasPetFreeLottery();
    const cost = PetUtil.getLotteryCost(PetUtil.lotteryId, this.isSingle ? OnceSummon : TenSummon);
    button.lbAgain.text = this.isSingle ? Lang.p846 : Lang.p847;
    button.lbTip.visible = isFree;
    button.imgCostBg.visible = !isFree;
    showDrawCost(button.imgCost, button.lbCost, cost, this.isSingle ? 1 : TEN);
    button.btnAgain.on(NodeEvent.Tap, this, this.drawAgain);
  }

  private drawAgain(event: PointerEvent) {
    const costType = this.isSingle ? (PetProxy.re.hasPetFreeLottery() ? FreeSummon : OnceSummon) : TenSummon;
    const { item } = PetUtil.getLotteryCost(PetUtil.lotteryId, costType);
    if (item.count && ItemUtils.getResItemNum(eItem.DIAMONDS) < item.count) return tellShortage(item, event);
    BeMgr.it.bindCode(event.target, CmdCode.WishTree);
    this.again = costType;
    this.destroy();
  }

  override finalClose() {
    super.finalClose();
    if (this.again !== null) PetProxy.re.requestPetLottery(this.again);
  }
}
