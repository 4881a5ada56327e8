/**
 * Tab page with the prize draws of the sky gift. The player chooses a reward (wish), and is sure to get it after a
 * certain number of draws.
 */
import { MathUtil } from '../../../core/util/MathUtil';
import { type Image, type Label, NodeEvent, type PointerEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { SkyGiftDrawMainViewUI } from '../../../gen/ui/ui/skyGift/SkyGiftDrawMainViewUI';
import { opens } from '../../../mg/view/common/opens';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { KFChallengeRankProxy } from '../../../model/kfRankActivity/KFChallengeRankProxy';
import type { SkyGiftActivityVO } from '../../../model/skyGift/SkyGiftActivityVO';
import { SkyGiftProxy } from '../../../model/skyGift/SkyGiftProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdBuyType } from '../../../runtime/net/protocol/enums';
import { openContest } from '../activity/openContest';
import { placePicture } from '../activity/placePicture';
import { listGoods } from '../item/item/listGoods';
import { SkyGiftPage } from './SkyGiftPage';

/**
 * Sets up two draw buttons, a wish button and a ranking button once, in `build`, and keeps the
 * chosen wish and the remaining draw count current in `show`. Taps only send requests; nothing on
 * the page changes until a draw or wish reply arrives and `reactions` calls `refresh`, which runs
 * `show` with fresh data.
 */
export class SkyGiftDrawMainView extends SkyGiftPage<SkyGiftDrawMainViewUI> {
  static override readonly NAME = 'SkyGiftDrawMainView';
  override readonly layout = SkyGiftDrawMainViewUI;

  protected override build(state: SkyGiftActivityVO) {
    const { view, activityId } = this;
    // Each reward text can hold several items, but only the first one is listed.
    const rewards = state.getSkyGiftLotteryRefs().map(({ reward }) => ItemUtils.design2itemList(reward)[0]);
    const config = state.getSkyGiftDrawConfigRef();
    listGoods(view.listReward, rewards);
    this.prepare(view.btnOne, view.imgOne, view.lblOne, config?.oneItemCost, CmdBuyType.One_Times);
    this.prepare(view.btnTen, view.imgTen, view.lblTen, config?.tenItemCost, CmdBuyType.Ten_Times);
    placePicture(view.imgBig, config?.spine ?? '', config?.pos ?? '');
    const wish = (refId: number) => SkyGiftProxy.re.sendSkyGiftWishAdd(activityId, refId);
    // The dialog gets `wish` as its `chosen` callback and calls it with the `refId` of the tapped
    // reward, so the request is sent from here and not from the dialog.
    opens(view.btnWish, 'SkyGiftDrawRewardPreviewDialog', () => [activityId, wish]);
    view.btnRank.on(NodeEvent.Tap, this, () =>
      openContest(KFChallengeRankProxy.re.getDynamicActivityRank(config?.kfRefId ?? 0)),
    );
  }

  /**
   * Connects one draw button with its price. A missing config makes `cost` undefined, which the
   * default turns into an empty text. The tap handler keeps the parsed `item`, so the price shown
   * and the price checked are the same.
   */
  private prepare(button: SkyGiftDrawMainViewUI['btnOne'], icon: Image, label: Label, cost = '', type: CmdBuyType) {
    const [item] = ItemUtils.design2itemList(cost);
    icon.skin = item?.getItemIcon() ?? '';
    label.text = MathUtil.brief(item?.count ?? 0);
    button.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      // Without a parsed price no draw is sent, so a missing config can't lead to a draw without
      // the check for enough items.
      if (!item || !ItemUtils.checkAndShowConsumeEnoughWithLog([item], event)) return;
      SkyGiftProxy.re.sendSkyGiftDraw(this.activityId, type);
    });
  }

  protected override show(state: SkyGiftActivityVO) {
    const { boxWish, itemWish, lbLeft } = this.view;
    const draw = state.getSkyGiftDrawInfoVo();
    const wish = state.getSkyGiftWishRewardRef(draw?.refId ?? 0);
    boxWish.visible = !!wish;
    if (wish) itemWish.setData(ItemUtils.design2itemList(wish.reward)[0]);
    // Draws left until the wished reward is certain: with a `wishCount` of 80 in the config and 30
    // in the player's draw data, the label shows 50. Without draw data the full 80 is shown.
    lbLeft.text = String((state.getSkyGiftDrawConfigRef()?.wishCount ?? 0) - (draw?.wishCount ?? 0));
  }

  protected override readonly reactions = onAny([CmdCode.SkyGiftDraw, CmdCode.SkyGiftWish], () => this.refresh());
}
