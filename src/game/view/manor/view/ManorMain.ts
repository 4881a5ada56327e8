/**
 * Screen for the manor (家园). Players furnish their own rooms. In other manors, they give likes, play pranks or remove
 * garbage.
 */
import { CGuideUid } from '../../../../core/defs/CGuideUid';
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { KeyboardUtils } from '../../../../core/util/KeyboardUtils';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { type Callback, type Node, NodeEvent, type PointerEvent, runCallback, stage } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { ERPIconType } from '../../../../framework/RPFactory';
import { RPMgr } from '../../../../framework/RPMgr';
import { ScreenAdapter } from '../../../../framework/ScreenAdapter';
import { ManorMainUI } from '../../../../gen/ui/ui/manor/ManorMainUI';
import { GuideMgr } from '../../../../guide/GuideMgr';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { opens } from '../../../../mg/view/common/opens';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ViewTipsHelper } from '../../../../mg/view/tips/ViewTipsHelper';
import { DynamicActivityProxy } from '../../../../model/activity/DynamicActivityProxy';
import { FriendProxy } from '../../../../model/friend/FriendProxy';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { FurnitureLotteryProxy } from '../../../../model/furnitureLottery/FurnitureLotteryProxy';
import { ManorRefMgr } from '../../../../model/manor/config/ManorRefMgr';
import { ManorProxy } from '../../../../model/manor/ManorProxy';
import { SoulmateRefMgr } from '../../../../model/soulmate/config/SoulmateRefMgr';
import { SoulmateProxy } from '../../../../model/soulmate/SoulmateProxy';
import { RPPathMgr } from '../../../../redpoint/RPPathMgr';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { KeLog } from '../../../../runtime/log/loggers';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../../runtime/net/protocol/enums';
import { MaleConfidantManager } from './MaleConfidantManager';
import { ManorChatFace } from './ManorChatFace';
import { ManorFurnitureManager } from './ManorFurnitureManager';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';
import { ManorMapScene } from './ManorMapScene';

declare global {
  interface ScreenArgs {
    /**
     * Without `playerId`, the player's own manor opens. `arrived` is called when the own manor has loaded, but never on
     * a visit.
     */
    ManorMain:
      | readonly [playerId?: number | null, isFeast?: boolean, arrived?: Callback | null, serverId?: number]
      | null
      | undefined;
  }
}

/**
 * Kind of operation that `prank` sends to the server with `requestHomeOperate`.
 */
const PRANK = 2;
/**
 * If `manor.openViewMark` has this value, `comeHome` opens the ranking again and passes it the id
 * of the player just visited.
 */
const RANK_OPEN = 2;
/** Value of the zoom slider when the manor opens. */
const MIDDLE = 50;
/** Height of the furnishing panel, in layout pixels. */
const PANEL = 420;
/** Value of the zoom slider in browse mode. */
const CLOSEST = 100;
/**
 * Place of the panel with the chat faces. `toggleFaces` copies both values onto the panel before
 * adding it to the view.
 */
const FACES = { right: 32, bottom: 206 };
/**
 * When the furnishing panel closes, it sends a number. `ASK` asks the player whether to save the changes. Any other
 * number saves them.
 */
const ASK = 0;

/**
 * One layout serves the own manor, visits, furnishing and browse mode, and the methods switch
 * between them by showing and hiding groups of controls. `isDirectVisibleOther` tells how the
 * screen was opened and doesn't change after `begin`, while `manor.isInMyHome()` tells where the
 * player is now. The two differ when a player opens their own manor and goes on a visit from
 * there, so check which of them a change needs.
 */
export class ManorMain extends BaseMediator<ManorMainUI> {
  static override readonly NAME = 'ManorMain';
  static override readonly fnId = eFnId.manor;
  override readonly layout = ManorMainUI;
  protected override _isEventSwitch = true;
  override readonly opensAnew = true;

  /**
   * True if the screen was opened for a visit. Then a failed request closes the screen, and so
   * does the close button, instead of leading back to the player's own manor.
   */
  isDirectVisibleOther = false;
  private _isFeast = false;
  private _handler: Callback | null = null;
  private _serverId = 0;
  /**
   * Id of the room that is being furnished, or null. It is tested for truthiness, which works
   * because room ids start at 1. `manor.curManageArea` is set and cleared together with it.
   */
  private _curManageArea: number | null = null;
  /**
   * Zoom from before browse mode, which `exitBrowse` restores.
   */
  private _sliderValue = MIDDLE;
  private _chatFace: ManorChatFace | null = null;

  private get manor() {
    return ManorProxy.re;
  }

  private get boxMan() {
    const { boxMan0, boxMan1, boxMan2, boxMan3 } = this.view;
    return [boxMan0, boxMan1, boxMan2, boxMan3];
  }

  private get scene() {
    return ViewTipsHelper.regScript(this.view.map, ManorMapScene);
  }

  // ---- opening

  override onInitUI() {
    const { view } = this;
    const ofVisits = [view.playerInfo, view.playerInfo1, view.btnExitBrowse];
    this.fitItemsTopHeight = [view.boxTitle, view.boxRes, view.boxTop, view.boxLeft, view.boxRight, ...ofVisits];
    this.fitItemsBottomHeight = [view.boxBottom];
    ManorFurnitureUtil.init();
    view.resDiamond.dataSource = eItem.JADE;
    view.resPlank.dataSource = eItem.PLANK;
    view.slider.changeHandler = () => this.scene?.setSceneScale(view.slider.value);
    this.bindButtons();
    this.setBadges();
    // The furnishing panel reports its closing through the event centre, not through `reactions`,
    // so `onClose` has to remove this listener with `offAllCaller`.
    EventCenter.ED.on(NotifyName.MANOR_CLOSE_MANAGE_VIEW, this, this.onPanelClose);
    KeyboardUtils.it.addKeyDown(this.onKey, this);
    this.showDraw();
    // Comes last, so that buttons and handlers are in place before the manor is requested.
    this.begin();
  }

  /** Logs the layout of the current room when a developer presses 1. Sample layouts are made from this text. */
  private onKey(code: string) {
    if (code === 'Digit1') KeLog.info(String(this.room));
  }

  /** Loads the player's own manor, or the one that they visit. */
  private begin() {
    // The screen can open without arguments, which gives the own manor on server 0. The default
    // values replace undefined but not null, so `playerId` can still be null in the test below.
    const [playerId, isFeast = false, handler = null, serverId = 0] = this.getArgs<'ManorMain'>() ?? [];
    this._isFeast = isFeast;
    this._handler = handler;
    this._serverId = serverId;
    this.isDirectVisibleOther = !!playerId && playerId > 0;
    // Hides the own controls at once, so that they don't show while the visit is still loading.
    if (this.isDirectVisibleOther) this.hideOwn();
    this.applyLookOnly();
    // If the player left a manor before the server confirmed the visit, the client still treats the player as a visitor
    // there. This ends the visit.
    this.manor.backToMyHome();
    // The promises only deal with failure: `visitOther` resolves to a falsy value if the visit
    // isn't possible, and a rejection goes to `onRefused`. The manor itself is drawn by
    // `reactions`, through `onOwnArrived` or `showVisit`.
    const asked = this.isDirectVisibleOther
      ? this.manor.visitOther(playerId as number, serverId).then((isThere) => !isThere && this.destroy())
      : this.manor.requestHomeInfo();
    asked.catch(() => this.onRefused());
  }

  /**
   * Closes the screen if a visit fails. If the player's own manor can't be loaded, shows it with the data from the
   * login.
   */
  private onRefused() {
    // The request can fail after the player has closed the screen, when there is no view left to
    // update.
    if (this._isClose) return;
    if (this.isDirectVisibleOther) this.destroy();
    else this.arrive();
  }

  private bindButtons() {
    const { view } = this;
    for (const button of [view.btnRename, view.btnBook, view.btnRank, view.btnMake, view.imgCopy])
      ClickEffect.register(button);
    opens(view.btnRename, 'ManorRenameView');
    opens(view.btnBook, 'ManorBookMain');
    opens(view.btnRank, 'ManorRankView');
    opens(view.btnMake, 'MakeView');
    // The room is passed as a function and not as a value, because the current room changes while
    // the screen is open.
    opens(view.imgCopy, 'ManorPlayerTemplate', () => this.manor.getCurAreaId());
    this.hear(view.btnDraw, (event) => this.openDraw(event));
    this.hear(view.btnFond, () => this.markFavourite());
    this.hear(view.btnManage, () => this.enterManage());
    this.hear(view.btnVisitNext, () => void this.manor.requestHomeVisitOther());
    this.hear(view.btnLike, () => this.like());
    this.hear(view.boxHelp, () => this.clean());
    this.hear(view.boxPrank, () => this.prank());
    this.hear(view.btnBrowse, () => this.enterBrowse());
    this.hear(view.btnExitBrowse, () => this.exitBrowse());
    this.hear(view.btnEmote, (event) => this.toggleFaces(event));
    this.hear(view.imgPre, () => this.stepArea(-1));
    this.hear(view.imgNext, () => this.stepArea(1));
    for (const [index, box] of this.boxMan.entries()) this.hear(box, () => this.onMan(index));
  }

  private hear(button: Node, tapped: (event: PointerEvent & { target: any }) => void) {
    ClickEffect.onTap(button, this, tapped);
  }

  private setBadges() {
    const { btnManage, btnMake, btnBook } = this.view;
    const path = RPPathMgr.prePath(eFnId.manor);
    RPMgr.setNode(btnManage, this.manor.getRPManagePath(), ERPIconType.NewIcon);
    RPMgr.setNode(btnManage, RPPathMgr.p2(path, 'Manage'));
    RPMgr.setNode(btnMake, RPPathMgr.p2(path, 'make'));
    RPMgr.setNode(btnBook, RPPathMgr.p2(path, 'book'));
  }

  /**
   * List cells and the confirm button are passed as functions because they may not exist yet when
   * this method runs; `getOperationView()`, for example, can return nothing. `enterManage` calls
   * the method again once the furnishing panel is open.
   */
  override collectGuideNode() {
    const { btnManage, viewManage } = this.view;
    this.setGuideUI(CGuideUid.uid121, btnManage);
    this.setGuideUI(CGuideUid.uid170, btnManage);
    this.setGuideUI(CGuideUid.uid171, () => viewManage.listParentType.getCell(4));
    this.setGuideUI(CGuideUid.uid172, () => viewManage.listFurniture.getCell(0));
    this.setGuideUI(CGuideUid.uid173, () => ManorFurnitureManager.ins().getOperationView()?.btnConfirm);
    this.setGuideUI(CGuideUid.uid186, viewManage.btnOK);
  }

  // ---- furniture draw, which is a timed activity

  private get lottery() {
    return DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.FurnitureLottery);
  }

  private showDraw() {
    // A truthy result of `checkOpen` hides the button, and so does a missing activity. The badge
    // is updated afterwards because it depends on the button's visibility.
    this.view.btnDraw.visible = !OpenMgr.checkOpen(eFnId.FurnitureLottery) && !!this.lottery;
    this.showDrawBadge();
  }

  private showDrawBadge() {
    const state = FurnitureLotteryProxy.re.getFurnitureLotteryVO();
    this.view.imgFurnitureLotteryRed.visible = this.view.btnDraw.visible && !!state?.getAllRed();
  }

  private openDraw({ target }: { target: Node }) {
    // The button's visibility is only set when the screen opens, so the activity may have ended by
    // the time the player taps.
    if (!this.lottery) {
      UIHelper.showTips(Lang.xf93);
      return;
    }
    ViewMgr.it.pushFrom(target, 'FurnitureLotteryMainView');
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.HomeInfo]: () => this.onOwnArrived(),
    ...onAny([CmdCode.HomeVisitOther, CmdCode.RemoteHomeVisitOther], () => this.showVisit()),
    [CmdCode.HomeSave]: () => {
      this.showName();
      this.showMen();
    },
    ...onAny([CmdCode.HomeLikeOther, CmdCode.HomeOperate], () => this.showCounts()),
    [NotifyName.ManorAreaSwitch]: () => this.showArea(),
    [CmdCode.HomeLikeArea]: () => this.showFavourite(),
    [CmdCode.HomeProsperityBc]: () => this.showProsperity(),
    [NotifyName.ManorArrowRedPoint]: (flags) => this.showArrows(flags),
    [NotifyName.ManorChatFace]: () => this.hideFaces(),
    ...onAny([CmdCode.HomeFurnitureNew, CmdCode.HomeFurnitureNewClick], () => this.showNew()),
    [CmdCode.HomeFurnitureNewBc]: () => {
      this.showNew();
      this.listPieces();
    },
    [CmdCode.HomeUnlockArea]: () => this.showOwnButtons(),
    [CmdCode.ItemBc]: () => this.showDrawBadge(),
    [NotifyName.MANOR_REFRESH_MANAGE_VIEW]: () => this.listPieces(),
  };

  /** Updates the list of furniture, for example when the player gets a new piece while they furnish a room. */
  private listPieces() {
    if (this._curManageArea) this.view.viewManage.refresh();
  }

  private onOwnArrived() {
    // Other features request the manor's data, too. Ignores the reply during a visit, or while the player furnishes a
    // room.
    if (!this.manor.isInMyHome() || this._curManageArea) return;
    this.arrive();
    const handler = this._handler;
    // Cleared before the call, so that a later reply with the manor's data doesn't run the
    // callback a second time.
    this._handler = null;
    runCallback(handler);
  }

  private arrive() {
    this.showOwn();
    const { unfinished } = this.manor;
    // Taken out of the proxy first, so that the same unfinished layout is offered only once,
    // whether or not it still differs from the saved one.
    this.manor.unfinished = null;
    // The server may have saved the layout, although its reply didn't arrive before the manor closed.
    if (!unfinished || !this.manor.getMyDecoration(unfinished.areaId)?.isFurnitureDifference(unfinished)) return;
    // Furnishing starts first, which puts the room's manager into manage mode. Then the unfinished
    // layout is handed to that manager in its text form and replaces the saved one on the screen.
    this.enterManage(unfinished.areaId);
    ManorFurnitureManager.ins(unfinished.areaId).setCustomDecoration(String(unfinished));
  }

  // ---- own manor and visits

  private showManor() {
    ViewTipsHelper.regScriptFlush(this.view.map, ManorMapScene);
    // The scale is also passed to the scene directly, so the scene gets it even if the slider
    // already stands at this value.
    this.view.slider.value = MIDDLE;
    this.scene?.setSceneScale(MIDDLE);
  }

  private showOwn(isBack = false) {
    // `isBack` is true when the player returns from a visit that began on this screen. Then the
    // map keeps its zoom and is only flushed at the end, after the labels and buttons. Otherwise
    // the map is set up first with the middle zoom.
    if (!isBack) this.showManor();
    const { boxBrowse, boxOther, boxLeft, boxBottom, boxRight, boxRes, viewManage } = this.view;
    this.setTitle(Lang.m211);
    for (const hidden of [boxBrowse, boxOther, viewManage]) hidden.visible = false;
    for (const shown of [boxLeft, boxBottom, boxRight, boxRes]) shown.visible = true;
    this.showArea();
    this.showProsperity();
    this.showMen();
    if (isBack) this.scene?.flush();
  }

  /** Hides all that players only need in their own manor. */
  private hideOwn() {
    const { boxLeft, boxBottom, viewManage, btnRename, boxRes } = this.view;
    this.setTitle(Lang.w72);
    for (const hidden of [boxLeft, boxBottom, viewManage, btnRename, boxRes]) hidden.visible = false;
  }

  private showVisit() {
    const { boxOther, boxRight, playerInfo } = this.view;
    const host = this.manor.getOtherPlayerInfo();
    // Without data about the host there is nothing to draw, so the screen stays as it is.
    if (!host) return;
    this.hideOwn();
    for (const shown of [boxOther, boxRight]) shown.visible = true;
    playerInfo.setData(host);
    this.showManor();
    this.showArea();
    this.showProsperity();
    this.showCounts();
    this.applyLookOnly();
  }

  /** Hides the buttons for likes, pranks and cleaning during a guild feast and on other servers. */
  private applyLookOnly() {
    // Server id 0 means that no server was given, and counts as the player's own server.
    const isFar = !!this._serverId && !FriendProxy.re.isSameServer(this._serverId);
    if (!this._isFeast && !isFar) return;
    const { boxLeft, boxBottom, viewManage, btnLike, btnVisitNext, boxHelp, boxPrank } = this.view;
    // This method hides controls but doesn't show them again in other cases. `exitBrowse`
    // therefore calls it once more after making its boxes visible.
    for (const hidden of [boxLeft, boxBottom, viewManage, btnLike, btnVisitNext, boxHelp, boxPrank])
      hidden.visible = false;
  }

  private showArea() {
    this.showName();
    this.showFavourite();
    this.showOwnButtons();
    this.showCounts();
  }

  private showName() {
    this.view.txtName.text = this.manor.getName(this.manor.getCurAreaId());
  }

  private showProsperity() {
    this.view.lblProsperity.text = Lang.m209 + MathUtil.brief(this.manor.getProsperity());
  }

  private showFavourite() {
    const { btnFond, imgFond } = this.view;
    const isOwn = this.manor.isInMyHome() && !this.manor.browseModel;
    // At most one of the two is visible. If the favourite is room 3, the button appears in room 2
    // and the picture in room 3. On a visit and in browse mode, both are hidden.
    btnFond.visible = isOwn && this.manor.getCurAreaId() !== this.manor.getLikeArea();
    imgFond.visible = isOwn && !btnFond.visible;
  }

  private showOwnButtons() {
    const { btnRename, btnManage } = this.view;
    const isOwn = this.manor.isInMyHome() && this.manor.isAreaUnlock(this.manor.getCurAreaId());
    btnManage.visible = isOwn;
    // Furnishing hides the rename button through `besidePanel`. Without the second condition, a
    // switch of rooms or an unlock during furnishing would bring it back.
    btnRename.visible = isOwn && !this._curManageArea;
    // Has to follow the lines above, because the mark for new furniture is only shown while
    // `btnManage` is visible.
    this.showNew();
  }

  private showNew() {
    const { imgNew, btnManage } = this.view;
    imgNew.visible = btnManage.visible && this.manor.checkHasNewFurniture();
  }

  private showArrows([left, right]: readonly [boolean, boolean]) {
    RPMgr.setIcon(left, this.view.imgPre, null, { top: 10 });
    RPMgr.setIcon(right, this.view.imgNext, null, { top: 4 });
  }

  private showCounts() {
    const counts = this.manor.getOtherCountInfo();
    // `showArea` calls this method in the player's own manor too, where there are no such counts
    // to show.
    if (this.manor.isInMyHome() || !counts) return;
    const { txtLike, txtHelp, txtPrank, boxHelp } = this.view;
    // Writes what is left against the limit from the constants: 3 left with a limit of 5 gives
    // "3/5".
    const left = (most: string, count: number) => `${count}/${GameUtil.getConstantRefNumber(most)}`;
    txtLike.text = String(counts.totalLikeCount);
    txtHelp.text = left('HOME_HELP_CLEAN_COUNT', this.manor.getLackHelpCount());
    txtPrank.text = left('HOME_PRANK_COUNT', this.manor.getLackPrankCount());
    // Depends on the current room and not on the whole manor, so the box turns gray in a room
    // without garbage. `showArea` updates it whenever the room changes.
    boxHelp.gray = !this.room?.getPrankNum();
  }

  private get room() {
    return this.manor.getDecoration(this.manor.getCurAreaId());
  }

  // ---- next, previous and favourite room

  private stepArea(step: number) {
    const count = ManorRefMgr.it.getHomeAreaRefs().length;
    // Room ids run from 1 to `count`, and the steps wrap around at both ends. With 5 rooms, a step
    // back from room 1 gives (1 - 1 - 1 + 5) % 5 + 1 = 5, and a step forward from room 5 gives (5
    // + 1 - 1 + 5) % 5 + 1 = 1. Adding `count` keeps the left side of % from being negative.
    const area = ((this.manor.getCurAreaId() + step - 1 + count) % count) + 1;
    // Only asks for the move. The name and buttons change when `ManorAreaSwitch` arrives.
    if (ManorRefMgr.it.getHomeAreaRef(area)) this.sendNotification(NotifyName.ManorAreaLocation, area);
  }

  private markFavourite() {
    const area = this.manor.getCurAreaId();
    if (this.manor.isAreaUnlock(area)) void this.manor.sendHomeLikeArea(area);
    else UIHelper.showTips(Lang.m204);
  }

  // ---- soulmates who live in the manor

  private showMen() {
    // Box and table row belong together by index, and `onMan` passes the same index on to the
    // managers. With 3 rows, the fourth box is hidden, so it can't be tapped for a row that
    // doesn't exist.
    const rows = SoulmateRefMgr.it.getAllRefs();
    for (const [index, box] of this.boxMan.entries()) {
      box.visible = !!rows[index];
      if (rows[index]) box.setData(rows[index], index);
    }
  }

  /** Removes a soulmate from the room where they live. If they don't live in any room, adds them to this one. */
  private onMan(index: number) {
    const area = this.manor.getCurAreaId();
    if (!SoulmateProxy.re.isHasSoulmate(SoulmateRefMgr.it.getAllRefs()[index].refId)) {
      UIHelper.showTips(Lang.p589);
      return;
    }
    // Also stops a removal: while a locked room is on the screen, a tap doesn't take a soulmate
    // out of another room.
    if (!this.manor.isAreaUnlock(area)) {
      UIHelper.showTips(Lang.m204);
      return;
    }
    // Id of the room where the soulmate lives, or a falsy value if there is none. It may differ
    // from the current room, so the removal below uses `home` and not `area`.
    const home = this.manor.hasShowNpc(index);
    if (home) {
      // The room's manager and the proxy both have to learn of the change. When a soulmate is
      // added, the proxy is told only if the manager accepts; otherwise a tip appears.
      MaleConfidantManager.ins(home).removeMaleConfidant(index);
      this.manor.removeShowNpc(home, index);
    } else if (MaleConfidantManager.ins(area).addMaleConfidant(index)) this.manor.addShowNpc(area, index);
    else UIHelper.showTips(Lang.p590);
    this.showMen();
  }

  // ---- likes, pranks and removing garbage

  private like() {
    const counts = this.manor.getOtherCountInfo();
    // Picks the first reason that applies: the player has already liked this manor, the host has
    // reached today's limit, or the player has no likes left. If none applies, the result is false
    // and the request goes out. Missing counts are treated as 0.
    const refusal = counts?.isLiked
      ? Lang.p592
      : (counts?.todayLikeCount ?? 0) >= GameUtil.getConstantRefNumber('HOME_MAX_BE_LIKE_COUNT')
        ? Lang.p593
        : this.manor.getLackLikeCount() <= 0 && Lang.p594;
    if (refusal) {
      UIHelper.showTips(refusal);
      return;
    }
    void this.manor.requestHomeLikeOther();
  }

  private prank() {
    const refusal = this.prankRefusal();
    if (refusal) {
      UIHelper.showTips(refusal);
      return;
    }
    void this.manor.requestHomeOperate(this.manor.getCurAreaId(), PRANK);
  }

  /**
   * Returns the text of the first rule that forbids a prank, or an empty text if it is allowed.
   * The limits are checked before the waiting time, so the player isn't told to wait for a prank
   * that would be refused anyway.
   */
  private prankRefusal() {
    const counts = this.manor.getOtherCountInfo();
    const most = (key: string) => GameUtil.getConstantRefNumber(key);
    if ((this.room?.getPrankNum() ?? 0) >= most('HOME_GARBAGE_MAX_COUNT')) return Lang.p595;
    if ((counts?.todayPrankCount ?? 0) >= most('HOME_BE_PRANK_MAX_COUNT')) return Lang.p596;
    if (this.manor.getLackPrankCount() <= 0) return Lang.p597;
    // Remaining waiting time in milliseconds. With a waiting time of 60000 and a last prank 45000
    // ago, 15000 remain and the tip says 15. If there was no prank yet, the time stamp counts as 0
    // and the result is far below zero, so no wait applies.
    const wait = most('HOME_PRANK_CD') - (TimerUtils.serverTime - (counts?.lastPrankTs ?? 0));
    return wait > 0 ? StringUtil.format(Lang.p598, Math.floor(wait / 1000)) : '';
  }

  private clean() {
    ManorFurnitureManager.ins(this.manor.getCurAreaId()).handleCleanPrank();
  }

  // ---- furnishing

  private get besidePanel() {
    // One list for both directions: `enterManage` hides these controls and `endManage` shows them.
    // A control added here needs no other change, unless its visibility also depends on the room.
    const { boxLeft, boxBottom, imgPre, imgNext, imgProsperity, boxFond, btnRename, btnBrowse } = this.view;
    return [boxLeft, boxBottom, imgPre, imgNext, imgProsperity, boxFond, btnRename, btnBrowse];
  }

  private enterManage(area = this.manor.getCurAreaId()) {
    if (!this.manor.isAreaUnlock(area)) {
      UIHelper.showTips(Lang.m204);
      return;
    }
    // The map is still invisible if the player taps the button before the manor's data has arrived.
    if (!this.view.map.visible) this.showManor();
    // Set before the panel opens, because `listPieces` and `showOwnButtons` read it to find out
    // whether a room is being furnished.
    this.manor.curManageArea = this._curManageArea = area;
    for (const control of this.besidePanel) control.visible = false;
    // The soulmates in this room pause during furnishing; `endManage` lets them go on.
    MaleConfidantManager.ins(area).setPause(true);
    ManorFurnitureManager.ins(area).enterManageMode();
    this.view.viewManage.open();
    this.showAbove(PANEL, area);
    this.collectGuideNode();
  }

  /** Leaves space for the furnishing panel below the map, and scrolls to the room. */
  private showAbove(height: number, area: number) {
    this.view.map.bottom = height;
    this.scene?.locationSceneByAreaId(area);
  }

  private onPanelClose(flag: number) {
    // The event can arrive when no room is being furnished, and then there is nothing to leave.
    if (!this._curManageArea) return;
    const manager = ManorFurnitureManager.ins(this._curManageArea);
    if (flag === ASK) manager.checkFurnitureDifference((saves: boolean) => this.leaveManage(saves));
    else void this.leaveManage(true);
  }

  private async leaveManage(saves: boolean) {
    const area = this._curManageArea;
    if (!area) return;
    const manager = ManorFurnitureManager.ins(area);
    // A piece that the player still holds has to be put down before saving. If it can't be placed,
    // furnishing continues and a tip appears. When the changes are dropped, the held piece doesn't
    // matter.
    if (saves && manager.isHasPickUpFurniture() && !manager.handlePlaceFurniture()) {
      UIHelper.showTips(Lang.p574);
      return;
    }
    await manager.exitManageMode(saves);
    // Two things can happen during the wait: the screen may have closed, or the manager may still
    // be in manage mode. In both cases the panel and the controls must not be reset.
    if (this._isClose || manager.isInManageMode()) return;
    this.endManage(area);
    GuideMgr.it.businessClickNext([CGuideUid.uid186]);
  }

  private endManage(area: number) {
    MaleConfidantManager.ins(area).setPause(false);
    this.manor.preventMode = false;
    // Has to be null before `showArea` runs at the end, or the rename button would stay hidden.
    this.manor.curManageArea = this._curManageArea = null;
    this.view.viewManage.visible = false;
    this.showAbove(0, area);
    for (const control of this.besidePanel) control.visible = true;
    // The loop above shows each control regardless of the room. This call then hides those that
    // don't fit, such as the rename button in a room that isn't unlocked.
    this.showArea();
  }

  // ---- browse mode: the player walks with a joystick

  private enterBrowse() {
    const { boxBrowse, btnFond, imgFond, boxLeft, boxRight, boxBottom, boxOther, viewManage, slider } = this.view;
    const { boxTitle, boxRes, boxTop, playerInfo1 } = this.view;
    this.manor.browseModel = true;
    boxBrowse.visible = true;
    for (const hidden of [btnFond, imgFond, boxLeft, boxRight, boxBottom, boxOther, viewManage]) hidden.visible = false;
    for (const hidden of [boxTitle, boxRes, boxTop]) hidden.visible = false;
    // The bar at the bottom is hidden now, so the map also fills the space behind the phone's home bar.
    this.view.map.bottom = -ScreenAdapter.footH;
    // Stored before the slider jumps to the closest zoom, or the old value would be lost.
    this._sliderValue = slider.value;
    slider.value = CLOSEST;
    this.scene?.enterBrowseModel();
    const host = this.manor.getOtherPlayerInfo();
    playerInfo1.visible = !!host;
    if (host) playerInfo1.setData(host);
  }

  private exitBrowse() {
    const { boxBrowse, viewManage, boxRight, boxLeft, boxBottom, boxOther, slider } = this.view;
    const { boxTitle, boxRes, boxTop } = this.view;
    const isOwn = this.manor.isInMyHome();
    this.manor.browseModel = false;
    this.hideFaces();
    boxBrowse.visible = viewManage.visible = false;
    boxRight.visible = boxTitle.visible = boxTop.visible = true;
    // These boxes belong to the own manor and `boxOther` to a visit, so the place where the player
    // is now decides which of them return.
    boxLeft.visible = boxBottom.visible = boxRes.visible = isOwn;
    boxOther.visible = !isOwn;
    this.view.map.bottom = 0;
    slider.value = this._sliderValue;
    // Needs `browseModel` to be false already, because it hides both favourite controls in browse
    // mode.
    this.showFavourite();
    this.scene?.exitBrowseModel();
    this.applyLookOnly();
  }

  private toggleFaces(event: PointerEvent) {
    // Without this, the same tap would go on to the stage, where the listener added below would
    // close the panel at once. It also means that a second tap on the button leaves an open panel
    // open.
    event.stopPropagation();
    if (this._chatFace) return;
    const faces = new ManorChatFace();
    faces.update();
    this._chatFace = this.view.addChild(Object.assign(faces, FACES));
    stage.on(NodeEvent.Tap, this, this.hideFaces);
  }

  private hideFaces() {
    // May run without an open panel, for example from `onClose`. Removing the listener and
    // destroying the panel then have no effect.
    stage.off(NodeEvent.Tap, this, this.hideFaces);
    this._chatFace?.destroy();
    this._chatFace = null;
  }

  // ---- closing

  /** In browse mode, the back key of the device only ends this mode. */
  override get waysOut() {
    return this.manor.browseModel ? [this.view.btnExitBrowse] : super.waysOut;
  }

  override onBtnClose(event?: PointerEvent) {
    this.manor.browseModel = false;
    // There are three ways out. A screen opened for a visit closes directly, a visit that began in
    // the own manor leads back there, and in the own manor unsaved changes are settled before the
    // screen closes.
    if (this.isDirectVisibleOther) {
      super.onBtnClose(event);
      return;
    }
    if (!this.manor.isInMyHome()) {
      this.comeHome();
      return;
    }
    const manager = ManorFurnitureManager.ins();
    if (event) BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(event.target as unknown as Node));
    // The log needs the button, but the event only contains it until this method returns.
    const tapped = event && { currentTarget: event.currentTarget };
    manager.checkFurnitureDifference(async (saves: boolean) => {
      if (saves && !manager.handlePlaceFurniture()) {
        UIHelper.showTips(Lang.p574);
        return;
      }
      await manager.exitManageMode(saves);
      // The manager can still be in manage mode after the wait, and then the screen stays open so
      // that the player keeps the changes.
      if (!this._isClose && !manager.isInManageMode()) super.onBtnClose(tapped);
    });
  }

  private comeHome() {
    // Read before the visit ends, because the proxy's data about the host belongs to that visit.
    const host = this.manor.getOtherPlayerInfo()?.playerId;
    this.manor.backToMyHome();
    this.showOwn(true);
    if (this.manor.openViewMark === RANK_OPEN) ViewMgr.it.pushByName('ManorRankView', host);
  }

  /**
   * Ends furnishing or a visit, however the screen was closed. If there are unsaved changes, the player continues with
   * them when the manor opens again.
   */
  override onClose() {
    this.hideFaces();
    // Runs while the room's id is still known and before the proxy's state is cleared below.
    // `arrive` picks up the unfinished layout the next time.
    if (this._curManageArea) ManorFurnitureManager.ins(this._curManageArea).interrupt();
    EventCenter.ED.offAllCaller(this);
    KeyboardUtils.it.removeKeyDown(this.onKey, this);
    this.manor.curManageArea = null;
    this.manor.browseModel = false;
    this.manor.backToMyHome();
    super.onClose();
  }
}
