/**
 * Screen for feasts in the observatory (观星), a timed activity where players win a suit. Players who own the whole suit
 * can hold a feast, where each guest gets a gift.
 */
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { ECommonState } from '../../../core/defs/ECommonState';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import type { Notification } from '../../../framework/Notification';
import { RPMgr } from '../../../framework/RPMgr';
import { ObservatoryBuildingUI } from '../../../gen/ui/ui/observatory/ObservatoryBuildingUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ObservatoryProxy } from '../../../model/observatory/ObservatoryProxy';
import { ObservatoryUtils } from '../../../model/observatory/ObservatoryUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { ObservatoryBuildingItem } from './item/ObservatoryBuildingItem';

/**
 * Works out whether the player can hold a feast, has one running or has already held it, and lists
 * the feasts that the proxy knows for the activity. `showAction` makes that choice and keeps it in
 * `action`, which `act` reads on a tap, so the button's label and its effect agree. A new feast
 * goes through the dressing screen, whose chosen clothes are sent to the server; the reply closes
 * that screen and works out the button again.
 */
declare global {
  interface ScreenArgs {
    /** Id of the observatory's activity. */
    ObservatoryBuilding: string;
  }
}

/**
 * Colors for the number of owned pieces, while some are missing and once the suit is complete.
 */
const [TOO_FEW, COMPLETE] = ['#ff4e4e', '#59af4e'];

export class ObservatoryBuilding extends BaseActivityMediator<ObservatoryBuildingUI> {
  static override readonly NAME = 'ObservatoryBuilding';
  override readonly layout = ObservatoryBuildingUI;
  override readonly opensAnew = true;

  /**
   * What a tap on `btnAction` does: `Already` opens the player's running feast, `Can` starts a new
   * one, and `No` has no effect.
   */
  private action = ECommonState.No;

  override getActivityType() {
    return CmdEnumActivityType.observatory;
  }

  override getActivityId() {
    return this.getArgs<'ObservatoryBuilding'>() ?? '';
  }

  private get state() {
    return ObservatoryProxy.re.getObservatoryVO(this.getActivityId());
  }

  /**
   * The player's own feast in this activity, if the proxy has one. It may be over, so `showAction`
   * also asks `isOpening`.
   */
  private get ownFeast() {
    return ObservatoryProxy.re.getFeastVO(GlobalData.player.playerId, this.getActivityId());
  }

  override onInitUI() {
    const { view, state } = this;
    const theme = state?.refMgr.getConfigRef()?.type;
    view.boxPage.visible = !!theme;
    if (!theme) return;
    for (const image of [view.imgBg, view.imgTime]) ObservatoryUtils.setViewSkin(theme, image);
    view.viewDiamond.dataSource = eItem.DIAMONDS;
    view.btnAction.on(NodeEvent.Tap, this, this.act);
    this.showAction();
    this.showFeasts();
    // Requests the list of feasts again, because the server doesn't report every new guest.
    void ObservatoryProxy.re.sendObservatoryFeastList(this.getActivityId());
  }

  // ---- player's own feast

  private showAction() {
    const { view, state, ownFeast } = this;
    // Everything is reset first, because each branch below turns on only what it needs. Otherwise
    // a button that an earlier call disabled would stay disabled.
    view.btnAction.visible = view.boxProgress.visible = view.boxTime.visible = false;
    view.btnAction.disabled = view.btnAction.gray = false;
    this.action = ECommonState.No;
    if (ownFeast?.isOpening()) {
      this.action = ECommonState.Already;
      view.btnAction.visible = view.boxTime.visible = true;
      view.btnAction.label = Lang.m102;
      // When the time is up, the method runs again. If the feast no longer counts as open by then,
      // the next branch shows the disabled button.
      countDown(view.lbTime, ownFeast.getEndTime(), () => this.showAction());
    } else if (ownFeast || state?.feastOpen) {
      // Reached when the player's feast exists but isn't open, or when only `feastOpen` tells that
      // there was one. `action` stays `No`.
      view.btnAction.visible = view.btnAction.disabled = view.btnAction.gray = true;
      view.btnAction.label = Lang.p181;
    } else this.showSuit();
    // Comes last because `canBegin` depends on `action`, which the branches above, or `showSuit`,
    // have just set. The badge is lit only when the player can start a feast.
    RPMgr.setIcon(this.canBegin, view.btnAction);
  }

  private get canBegin() {
    return this.action === ECommonState.Can;
  }

  /** Shows how many pieces of the suit the player owns, or the button to hold a feast if the suit is complete. */
  private showSuit() {
    const { view, state } = this;
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(state?.refMgr.getConfigRef()?.suitRefId ?? 0);
    const pieces = suit?.clothingRefIds ?? [];
    const owned = pieces.filter((refId) => ItemProxy.re.hasItem(refId)).length;
    // The test for at least one piece is needed for an unknown suit: 0 of 0 pieces would otherwise
    // count as complete, and the button would appear. With 5 of 8 pieces, the progress "5" and
    // "/8" is shown instead of the button.
    const isComplete = pieces.length > 0 && owned === pieces.length;
    view.lbSuit.text = suit?.name ?? '';
    view.lbOwned.text = String(owned);
    view.lbOwned.color = isComplete ? COMPLETE : TOO_FEW;
    view.lbPieces.text = `/${pieces.length}`;
    view.btnAction.visible = isComplete;
    view.boxProgress.visible = !isComplete;
    if (!isComplete) return;
    view.btnAction.label = Lang.m101;
    this.action = ECommonState.Can;
  }

  private act({ target }: PointerEvent) {
    if (this.action === ECommonState.Already) {
      // The feast isn't opened from here directly. The notification carries it to whoever handles
      // `ObservatoryFeastOpen`.
      this.sendNotification(NotifyName.ObservatoryFeastOpen, this.ownFeast);
    } else if (this.canBegin) {
      if (!this.state?.isActivity()) return UIHelper.showTips(Lang.p510);
      BeMgr.it.bindView('DressMainView', BeTransVO.create(target));
      // Read now and kept for the callback, which runs only after the player has chosen the
      // clothes.
      const activityId = this.getActivityId();
      DressUtil.openDressMainViewObservatory(ObservatoryBuilding.NAME, (clothes: readonly number[]) =>
        ObservatoryProxy.re.sendObservatoryFeastStart(activityId, clothes),
      );
    }
  }

  // ---- feasts of other players

  private showFeasts() {
    const { view, state } = this;
    const feasts = ObservatoryProxy.re.getFeastVOs(this.getActivityId());
    GameUtil.setList(view.list, feasts, ObservatoryBuildingItem);
    EmptyTip.checkTip(!feasts.length, Lang.m103, view.list);
    const most = state?.refMgr.getConfigRef()?.giftGetCount ?? 0;
    // Gifts that the player can still take, from a limit that covers the whole activity. With a
    // limit of 10 and 3 taken, the labels read "7" and "/10".
    view.lbGifts.text = String(Math.max(0, most - (state?.feastGiftCount ?? 0)));
    view.lbMost.text = `/${most}`;
  }

  // ---- notifications

  override handleNotification(notification: Notification) {
    // Drops notifications while the proxy has no state for this activity, so the reactions below
    // don't redraw a page without data.
    if (this.state) super.handleNotification(notification);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ObservatoryFeastStart]: () => {
      // The player started the feast from the dressing screen, so that screen is closed before the
      // button changes to the running feast.
      ViewMgr.it.popByName('DressMainView');
      this.showAction();
    },
    ...onAny(
      [
        CmdCode.ObservatoryFeastGetGift,
        CmdCode.ObservatoryFeastGetBc,
        CmdCode.ObservatoryFeastStartBc,
        CmdCode.ObservatoryFeastList,
        NotifyName.ObservatoryFeastEnd,
      ],
      () => this.showFeasts(),
    ),
    // A changed item can be a piece of the suit, which may complete it and bring up the button.
    [CmdCode.ItemBc]: () => this.showAction(),
  };
}
