/** Screen of the council hall (议事堂), where the player helps visitors, one after another. */
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { PlayerLevelRefMgr } from '../../../core/config/PlayerLevelRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eITEM_TYPE } from '../../../core/defs/eITEM_TYPE';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { GameUtil } from '../../../core/util/GameUtil';
import type { Point } from '../../../core/util/MathUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Node, type PointerEvent, Tween, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { LeafEventViewUI } from '../../../gen/ui/ui/leafEvent/LeafEventViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { GlobalData } from '../../../model/player/GlobalData';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { countDown } from '../common/countDown';
import { UnlockTip } from '../common/item/UnlockTip';
import { showLocked } from '../common/showLocked';
import type { MainCityView } from '../mainCity/MainCityView';

/**
 * Shows a waiting visitor, how many wait, and the time until the next one. `BuildingProxy` holds
 * the state: requests go out from the buttons, and when the replies arrive, `reactions` calls
 * `refresh()` to draw it again. The check mark `imgAuto` also serves as state, because `receive()`
 * reads it to decide between one visitor and all at once. Changes in item counts take a separate
 * path through `flyItems()`, which sends icons to the counters and slides in the one for
 * celebration points.
 */
const TIP = 'UnlockTip-LeafEvent';
const SLIDE = 200;
const GAUGE_STAYS = 2500;

export class LeafEventView extends BaseMediator<LeafEventViewUI> {
  static override readonly NAME = 'LeafEventView';
  static override readonly fnId = eFnId.LeafEvent;
  override readonly layout = LeafEventViewUI;

  private readonly unlockTip = new UnlockTip();

  override onInitUI() {
    const { view } = this;
    const on = (node: Node, tapped: (event: PointerEvent) => unknown) => ClickEffect.onTap(node, this, tapped);
    this.fitItemsTopHeight = [view.boxTop];
    on(view.btnEvent, this.receive);
    on(view.boxAuto, this.switchAuto);
    on(view.btnAdd, this.addCards);
    view.boxAuto.visible = !SdkUtils.hideRecharge;
    UIHelper.addVipUnlockItem(view.boxAuto, eFnId.leafEventAuto);
    EventCenter.ED.on(NotifyName.ITEM_COUNT_CHANGED, this, this.flyItems);
    view.viewMarketing.visible = false;
    view.viewMoney.dataSource = eItem.DOLLAR;
    view.viewCard.dataSource = eItem.LeafEventCard;
    // Draws what is already known, so the screen isn't blank while the request below is under way.
    // The reply draws it again through `reactions`.
    this.refresh();
    BuildingProxy.re.sendBuildingRandomEventInfo();
    this.showUnlockTip();
  }

  override onClose() {
    // Stops a slide that is still running, so it doesn't go on moving the counter of a closed
    // screen.
    Tween.clearAll(this.view.viewMarketing);
    super.onClose();
  }

  // ---- buttons

  private receive() {
    // Goes by the check mark on the screen, not the saved setting, so a tap right after switching
    // uses the new mode without waiting for the server.
    if (this.view.imgAuto.visible) BuildingProxy.re.sendBuildingRandomEventOneKey();
    else BuildingProxy.re.getEvent()?.openEvent();
  }

  private switchAuto(click: PointerEvent) {
    // While the function is locked, the tap ends here, and the check mark and the tip stay as they
    // are.
    if (!OpenMgr.checkTipsOpen(eFnId.leafEventAuto, click)) return;
    const { imgAuto } = this.view;
    // Flipped before the request, which sends the new value: a hidden mark becomes visible and
    // sends true.
    imgAuto.visible = !imgAuto.visible;
    this.unlockTip.hide(TIP);
    // If the request fails, the check mark shows the saved setting again.
    BuildingProxy.re.sendBuildingRandomEventSetOneKey(imgAuto.visible).catch(() => this.refresh());
  }

  private addCards() {
    // With at least one card the dialog for using it opens. Without any, the player sees where to
    // get one.
    if (ItemUtils.getResItemNum(eItem.LeafEventCard) > 0) {
      ViewMgr.it.pushByName('CommonUse1Dialog', [eItem.LeafEventCard, eFnId.leafEvent]);
    } else UIHelper.showItemGetWay(new ItemVO(eItem.LeafEventCard, 1));
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    // Redraws only the countdown, which depends on the player's `nextFixedTime` and, through
    // `most`, on their level.
    [CmdCode.PlayerBc]: () => this.showNext(),
    ...onAny(
      [CmdCode.BuildingRandomEventComplete, CmdCode.BuildingRandomEventOneKey, CmdCode.BuildingRandomEventInfo],
      () => this.refresh(),
    ),
    [CmdCode.ItemUse]: ([itemRefId]) => {
      // Using a card doesn't update the visitors by itself here. It asks for them again, and that
      // reply leads to `refresh()`.
      if (itemRefId === eItem.LeafEventCard) BuildingProxy.re.sendBuildingRandomEventInfo();
    },
    [CmdCode.FuncOpenBc]: () => this.showUnlockTip(),
  };

  // ---- waiting visitors, and the next one

  private refresh() {
    const { view } = this;
    // A failed request in `switchAuto()` can call this after the screen is closed, when its nodes
    // must no longer be touched.
    if (view.destroyed) return;
    const event = BuildingProxy.re.getEvent();
    const count = BuildingProxy.re.getEventLength();
    view.btnEvent.disabled = !event;
    // Without a visitor the last picture stays set, but the image and the speech bubble are hidden
    // below.
    if (event) view.imgVisitor.skin = PathUtil.getPaintingLargeBase(event.eventRef.npc, true);
    view.imgVisitor.hideOld();
    view.imgVisitor.visible = view.boxTalk.visible = !!event;
    view.lbTalk.text = event?.eventRef.title ?? '';
    view.boxEmpty.visible = !event;
    view.lbCount.text = String(count);
    view.lbMost.text = `/${this.most}`;
    view.imgBadge.visible = !!event && count > 0;
    // Needs both the unlocked function and the saved setting. If it is locked, the mark stays
    // hidden, so `receive()` opens visitors one by one.
    view.imgAuto.visible = OpenMgr.checkOpenId(eFnId.leafEventAuto) && BuildingProxy.re.getOneKey();
    this.showNext();
  }

  /** How many visitors can wait at the same time. */
  private get most() {
    return PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.count ?? 0;
  }

  private showUnlockTip() {
    const { boxAuto } = this.view;
    const isOpen = OpenMgr.checkOpenId(eFnId.leafEventAuto);
    showLocked(boxAuto, !isOpen);
    if (!isOpen) return;
    // There is one tip object for the whole screen, so a later call places the same tip again
    // instead of adding another. With a box 300 wide, x is 300 / 2 - 140 = 10.
    boxAuto.addChild(this.unlockTip).pos(boxAuto.width / 2 - 140, -65);
    this.unlockTip.show(TIP);
  }

  private showNext() {
    const { boxNext, lbNext } = this.view;
    const ended = () => Object.assign(boxNext, { visible: false });
    // An earlier countdown may have hidden the box through `ended`, so it has to be shown again
    // before a new one starts.
    boxNext.visible = true;
    // No countdown if the council hall is full: `nextFixedTime` is then the time of the next visitor to a shop.
    const isFull = BuildingProxy.re.getEventLength() >= this.most;
    // With `most` at 5, 4 waiting visitors give the real time and 5 give 0. If no row exists for
    // the player's level, `most` is 0 and the hall counts as full.
    countDown(lbNext, isFull ? 0 : GlobalData.player.nextFixedTime, ended, (left) =>
      TimerUtils.leftTimer(left, 'hh:mm:ss'),
    );
  }

  // ---- rewards that fly to their counters

  private flyItems(changes: readonly { itemId: number; value: number }[]) {
    // While another view is on top, nothing flies from here. `LeafEventResultDialog` and
    // `ThankDialog` start the effect for their rewards themselves when they close.
    if (ViewMgr.it.getTop() !== this) return;
    GameUtil.showBatchItemCountFlyEffect(
      changes,
      (itemId: number) => this.targetOf(itemId),
      false,
      () => this.view.viewMarketing.scroll(),
    );
  }

  /** Returns where the icon of a reward flies: to its counter on this screen, or to the bag on the city screen. */
  private targetOf(itemId: number): Point | null {
    const { viewCard, viewMoney, viewMarketing } = this.view;
    const counters: Record<number, Node> = {
      [eItem.LeafEventCard]: viewCard,
      [eItem.DOLLAR]: viewMoney,
      [eItem.MARKETING_POINT]: viewMarketing,
    };
    const isPlain = ItemRefMgr.it.getItemRef(itemId)?.type === eITEM_TYPE.item;
    const city = isPlain ? ViewMgr.it.getMediator<MainCityView>('MainCityView') : null;
    // A counter on this screen wins over the bag. An item with no counter gets no target if it
    // isn't a plain item or the city screen isn't there.
    const node = counters[itemId] ?? city?.getBagItem();
    // The position has to be read before `showGauge()` moves the counter.
    const target = node ? GameUtil.localToGlobal(node, node.width / 2, node.height / 2) : null;
    if (itemId === eItem.MARKETING_POINT) this.showGauge();
    return target;
  }

  /** Shows the counter for celebration points (庆典值) for a moment. */
  private showGauge() {
    const { viewMarketing: gauge } = this.view;
    const { x } = gauge;
    // While the counter is visible, `x` may be a position in the middle of a slide, so a second
    // call must not start from it. More points in that time don't prolong the stay.
    if (gauge.visible) return;
    gauge.reScroll();
    gauge.visible = true;
    // With x 20 and width 180, the counter starts at -160 and slides to 20.
    gauge.x = x - gauge.width;
    Tween.to(gauge, { x }, SLIDE, { ease: 'quadIn' });
    // The timer starts together with the slide, so the slide's 200 is added to 2500 to keep the
    // full stay after arrival.
    timer.once(GAUGE_STAYS + SLIDE, this, () =>
      Tween.to(gauge, { x: x - gauge.width }, SLIDE, {
        ease: 'quadOut',
        // Puts x back to 20 once hidden. If it stayed at -160, the next call would take that for
        // the resting place.
        complete: () => Object.assign(gauge, { visible: false, x }),
      }),
    );
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid70, this.view.btnEvent);
  }
}
