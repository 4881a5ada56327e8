/** Dialog with the furniture that the player has just won in a prize draw (家具赏). A button repeats the draw. */
import { Lang } from '../../../core/text/Lang';
import type { PointerEvent } from '../../../engine';
import type { WishTreeBtnItemUI } from '../../../gen/ui/ui/wishtree/item/WishTreeBtnItemUI';
import type { RewardOrigin } from '../../../mg/view/tips/rewards';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { FurnitureLotteryProxy } from '../../../model/furnitureLottery/FurnitureLotteryProxy';
import type { ItemVO } from '../../../model/item/ItemVO';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { DrawAgainDialog } from '../common/dialog/DrawAgainDialog';
import { openFurnitureGifts, tellFurnitureShortage } from './furnitureGifts';

declare global {
  interface ScreenArgs {
    FurnitureLotteryDressDetailDialog: readonly [
      items: ItemVO[],
      close: null,
      refId: number,
      isSingle: boolean,
      extraText: null,
      unused: null,
      extraHeight: null,
      activityId: string,
    ];
  }
}

export class FurnitureLotteryDressDetailDialog extends DrawAgainDialog {
  static override readonly NAME = 'FurnitureLotteryDressDetailDialog';

  private again: (() => unknown) | null = null;

  /**
   * In the base class, the third argument of the screen is `origin`. Here, it is the id of a prize pool, so `origin` is
   * empty.
   */
  protected override get origin(): RewardOrigin {
    return {};
  }

  private get drawn() {
    const [, , refId, isSingle, , , , activityId] = this.getArgs<'FurnitureLotteryDressDetailDialog'>();
    return { activityId, refId, isSingle };
  }

  private get price() {
    const { activityId, refId, isSingle } = this.drawn;
    return FurnitureLotteryProxy.re.getFurnitureLotteryVO().getPrice(activityId, refId, isSingle);
  }

  protected override fillStrip(strip: WishTreeBtnItemUI) {
    const { price } = this;
    strip.lbAgain.text = this.drawn.isSingle ? Lang.p846 : Lang.p847;
    if (price) this.showCosts(strip, [{ id: price.itemRefId, count: price.count }]);
  }

  protected override drawAgain({ target }: PointerEvent) {
    const { price } = this;
    const { activityId, refId, isSingle } = this.drawn;
    const { re } = FurnitureLotteryProxy;
    // There is no price if the activity has ended while the dialog was open.
    if (!price) return UIHelper.showTips(Lang.x189);
    if (!re.getFurnitureLotteryVO().getJackpotDrawRed(activityId, refId, isSingle))
      return UIHelper.showConfirmView(tellFurnitureShortage(price), () =>
        openFurnitureGifts(activityId, refId, target),
      );
    BeMgr.it.bindCode(target, CmdCode.FurnitureLottery);
    this.again = () => re.sendFurnitureLottery(activityId, refId, isSingle);
    this.destroy();
  }

  override finalClose() {
    super.finalClose();
    this.again?.();
  }
}
