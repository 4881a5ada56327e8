/** Screen where the player hatches pets (灵宠) from eggs: one a day for free, others for tickets or diamonds. */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { meansToPay } from '../../../core/util/meansToPay';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { PetLotteryViewUI } from '../../../gen/ui/ui/pet/PetLotteryViewUI';
import { EffectHelper } from '../../../mg/effect/EffectHelper';
import { EffectParams } from '../../../mg/effect/EffectParams';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyDialog } from '../../../mg/view/common/EmptyDialog';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { PoolInfoRefMgr } from '../../../model/lottery/PoolInfoRefMgr';
import { PoolRefMgr } from '../../../model/lottery/PoolRefMgr';
import { PetProxy } from '../../../model/pet/PetProxy';
import { PetUtil } from '../../../model/pet/PetUtil';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { WishTreeCostType } from '../../../runtime/net/protocol/enums';
import { countDown, stopCountDown } from '../common/countDown';
import { showDrawCost } from './lotteryButton';
import { tellShortage } from './tellShortage';

declare global {
  interface NewsBodies {
    [NotifyName.PET_LOTTERY_AGAIN]: WishTreeCostType;
  }
}

const { FreeSummon, OnceSummon, TenSummon } = WishTreeCostType;
const DRAWS_AT_ONCE = 10;
const BIG_EGG = { x: 0, y: 125 };

type Draw = readonly [costType: WishTreeCostType, items: ItemVO[]];

/**
 * The buttons lead to send, either through the checks in draw or, for a free egg, straight or
 * after an animation. The server's reply arrives as the WishTree notification, which refreshes the
 * prices and passes the new pets to showHatched. The screen never shows pets before that reply.
 */
export class PetLotteryView extends BaseMediator<PetLotteryViewUI> {
  static override readonly NAME = 'PetLotteryView';
  static override readonly fnId = eFnId.pet;
  override readonly layout = PetLotteryViewUI;

  /**
   * Remembers which button was tapped last, for the dialog that showHatched opens when animations
   * are skipped. Draws repeated from that dialog don't pass through the buttons, but they keep the
   * same kind, so the value still fits.
   */
  private isSingle = true;
  /**
   * True from the start of the free egg's animation to its end. While it is true, the EmptyDialog
   * opened by hatch is still up and has to be hidden by whoever ends the animation.
   */
  private isHatching = false;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid195, this.view.btnOne);
  }

  override onInitUI() {
    const { view } = this;
    const { re } = PetProxy;
    view.imgGou.selected = UserLocalStore.getPetLotterySkip();
    // The second resource is skipped on purpose by the empty slot in the pattern. If the pool is
    // missing, both views get 0 instead of failing.
    const [first, , third] = this.pool?.consumeResources ?? [];
    view.viewRes.dataSource = first ?? 0;
    view.viewRes1.dataSource = third ?? 0;
    view.btnGift.visible = OpenMgr.checkOpenId(eFnId.dyLimitBuyGift3688);
    view.btnOne.on(NodeEvent.Tap, this, this.drawOne);
    view.btnTen.on(NodeEvent.Tap, this, this.drawTen);
    view.imgSkip.on(NodeEvent.Tap, this, this.switchSkip);
    view.btnProbability.on(NodeEvent.Tap, this, () => UIHelper.showSysDescView(eSysType.probability157, '', Lang.z8));
    view.btnGift.on(NodeEvent.Tap, this, this.openGift);
    opens(view.btnBook, 'PetBookView');
    opens(view.btnBag, 'PetBag');
    RPMgr.setNode(view.btnOne, re.getRPPathLotteryOne());
    RPMgr.setNode(view.btnBook, re.getRPPathLotteryBook());
    RPMgr.setNode(view.btnBag, re.getRPPathLotteryBag());
    // Fills the screen from the data already held, so it isn't blank while waiting. The reply to
    // the request below triggers update again through the WishTreeInfo notification.
    this.update();
    re.requestPetLotteryInfo();
    if (re.hasTenTicket()) CommonProxy.re.dayFirstUpdate(CommonName.PetLottery);
  }

  override onClose() {
    // Needed when the screen closes during the animation: the animation's callback then returns
    // early and wouldn't hide the EmptyDialog.
    if (this.isHatching) EmptyDialog.ins().hide();
    super.onClose();
  }

  /**
   * Looked up anew at each use, and possibly undefined. Callers therefore fall back to an empty
   * list or a limit of 0.
   */
  private get pool() {
    return PoolInfoRefMgr.it.getPoolInfoRefById(PetUtil.lotteryId);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...drawsAt([CmdCode.WishTreeInfo, CmdCode.ItemBc], () => this.update()),
    [CmdCode.WishTree]: (reply) => {
      this.update();
      // The wish tree and recruiting send this notification, too, but with other data.
      if (reply?.length === 2) this.showHatched(reply);
    },
    // No tap stands behind this notification, so draw runs without an event. That is why its event
    // parameter is optional.
    [NotifyName.PET_LOTTERY_AGAIN]: (costType) => this.draw(costType),
  };

  /**
   * With animations skipped, the list opens directly. Otherwise PetLotteryResultView plays them
   * and opens the same list itself at the end; isSkipped is false in that branch, so it does load
   * the animations.
   */
  private showHatched([costType, items]: Draw) {
    const isSkipped = UserLocalStore.getPetLotterySkip();
    if (isSkipped) ViewMgr.it.pushByName('PetLotteryDetailDialog', [items, null, null, this.isSingle]);
    else ViewMgr.it.pushByName('PetLotteryResultView', [costType, items, isSkipped]);
  }

  // ---- prices, animation switch and pack

  private update() {
    const { view } = this;
    const { re } = PetProxy;
    const isFree = re.hasPetFreeLottery();
    const costOf = (costType: WishTreeCostType) => PetUtil.getLotteryCost(PetUtil.lotteryId, costType);
    view.txtFreeOne.visible = isFree;
    view.viewCostOne.visible = view.txtFreeTime.visible = !isFree;
    // The single price is filled in even while a free egg hides it, so it is ready when
    // viewCostOne is shown again.
    showDrawCost(view.viewCostOneIcon, view.viewCostOneCount, costOf(OnceSummon), 1);
    showDrawCost(view.viewCostTenIcon, view.viewCostTenCount, costOf(TenSummon), DRAWS_AT_ONCE);
    const sureAfter = PoolRefMgr.it.getPoolRefById(PetUtil.lotteryPoolId)?.specialTimes ?? 0;
    // Counts the current draw as well: with specialTimes 10 and a lottery count of 3, the result
    // is 8, shown as 08. If the pool's row is missing, specialTimes counts as 0.
    view.txtLack.text = String(sureAfter - re.getLotteryCount() + 1).padStart(2, '0');
    RPMgr.setIcon(re.hasTenTicket(), view.btnTen);
    // Shows what is left of the limit that draw enforces. With maxNum 100 and 30 used, it shows
    // 70.
    view.lbDiamondNum.text = StringUtil.format(Lang.x234, (this.pool?.maxNum ?? 0) - re.getDiamondNum());
    // This has to come before the early return. Otherwise a countdown from an earlier update could
    // go on in the hidden label after an egg has become free.
    stopCountDown(view.txtFreeTime);
    if (isFree) return;
    // When the time is up, a full update checks again whether an egg is free and switches the
    // price and the countdown over.
    const ended = () => this.update();
    countDown(view.txtFreeTime, re.getLotteryFreeTime(), ended, (left) => TimerUtils.leftTime(left) + Lang.p906);
  }

  /**
   * The stored setting is the one that counts: drawOne and showHatched read it afresh, while the
   * tick merely mirrors it. A change therefore applies from the next read, even if a draw is
   * already under way.
   */
  private switchSkip() {
    const skips = !UserLocalStore.getPetLotterySkip();
    UserLocalStore.setPetLotterySkip(skips);
    this.view.imgGou.selected = skips;
  }

  private openGift(event: PointerEvent) {
    const way = FunctionOpenRefMgr.it.getFunctionOpenRefById(eFnId.dyLimitBuyGift3688)?.getWayRefId;
    // Without a configured way there is nowhere to go, so the tap has no effect.
    if (way) GetWayMgr.it.pushMediatorOfId(way, PetLotteryView.NAME, event);
  }

  // ---- hatching pets from eggs

  private drawOne(event: PointerEvent) {
    // Set before any request goes out, because the reply is shown according to this flag.
    this.isSingle = true;
    // A free egg bypasses draw, and with it the checks of diamonds and of the limit.
    if (!PetProxy.re.hasPetFreeLottery()) return this.draw(OnceSummon, event);
    BeMgr.it.bindCode(event.target, CmdCode.WishTree);
    if (UserLocalStore.getPetLotterySkip()) return this.send(FreeSummon);
    this.hatch();
  }

  /** Plays the animation of the free egg, then requests the new pet. */
  private hatch() {
    this.isHatching = true;
    // Goes up before the animation starts and stays until its callback or onClose hides it. The
    // two must agree through isHatching, or it would be left standing.
    EmptyDialog.ins().show();
    const { imgNest } = this.view;
    const egg = EffectParams.create('pet/petBigEgg', BIG_EGG);
    // The same animation is played twice at the same spot, this time with the additive blend mode
    // lighter, which brightens the egg. Only the plain copy gets a callback, so the request is
    // sent once.
    const light = EffectParams.create('pet/petBigEgg', BIG_EGG, 'lighter');
    EffectHelper.playOnceAtlas(light, imgNest);
    EffectHelper.playOnceAtlas(egg, imgNest, () => {
      // If the player has closed the screen during the animation, no pet is requested.
      if (!this.isHatching || this.view.destroyed) return;
      this.isHatching = false;
      EmptyDialog.ins().hide();
      this.send(FreeSummon);
    });
  }

  private drawTen(event: PointerEvent) {
    this.isSingle = false;
    this.draw(TenSummon, event);
  }

  /**
   * Checks a paid draw before sending it. If the item count is 0, nothing but tickets is needed,
   * and both the diamond check and the limit are skipped.
   */
  private draw(costType: WishTreeCostType, event?: PointerEvent) {
    const { item } = PetUtil.getLotteryCost(PetUtil.lotteryId, costType);
    if (item.count) {
      if (!meansToPay(item.id)) return;
      if (ItemUtils.getResItemNum(eItem.DIAMONDS) < item.count) {
        // Besides telling the player, the shortage is announced to other parts of the game, with
        // the id of the missing item.
        tellShortage(item, event);
        this.sendNotification(NotifyName.ITEM_NOT_ENOUGH, item.id);
        return;
      }
      const draws = costType === TenSummon ? DRAWS_AT_ONCE : 1;
      // Reaching the limit exactly is allowed. With maxNum 100 and 95 used, a single draw gives 96
      // and passes, but ten give 105 and are refused with a tip. If the pool is missing, the limit
      // is 0 and any draw that costs the item is refused.
      if (PetProxy.re.getDiamondNum() + draws > (this.pool?.maxNum ?? 0)) return UIHelper.showTips(Lang.x235);
    }
    this.send(costType);
  }

  private send(costType: WishTreeCostType) {
    PetProxy.re.requestPetLottery(costType);
  }
}
