/**
 * Screen with a street on the player's own server, where players take stalls (摆摊) from each other. Shows who holds each
 * stall, and has tabs for the other streets.
 */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { hearChoices } from '../../../core/util/listBinding';
import { longToNumber } from '../../../core/util/longToNumber';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Callback, type Node, NodeEvent, type PointerEvent, runCallback, Tween, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import type { CmdStallPageInfoRspMsg } from '../../../gen/proto/stall_pb';
import { StallStreetInfoView1UI } from '../../../gen/ui/ui/stall/item/StallStreetInfoView1UI';
import { StallStreetInfoView2UI } from '../../../gen/ui/ui/stall/item/StallStreetInfoView2UI';
import { StallStreetInfoView3UI } from '../../../gen/ui/ui/stall/item/StallStreetInfoView3UI';
import { StallStreetInfoViewUI } from '../../../gen/ui/ui/stall/item/StallStreetInfoViewUI';
import { StallStreetViewUI } from '../../../gen/ui/ui/stall/StallStreetViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { controlOf } from '../../../mg/view/common/controlOf';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GlobalData } from '../../../model/player/GlobalData';
import { StallProxy } from '../../../model/stall/StallProxy';
import { type StallRef, StallRefMgr } from '../../../model/stall/StallRefMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import type { StallSpotItem } from './item/StallSpotItem';
import { StallStreetNameItem } from './item/StallStreetNameItem';
import { buildStallPage } from './StallPage';

declare global {
  interface ScreenArgs {
    /**
     * If `street` is missing, opens the first street where the player has a team. `then` runs once the street is
     * loaded.
     */
    StallStreetView: readonly [areaId: number, street?: number, then?: Callback];
  }
}

const REPORTS = 2;
const SPOTS = 10;
const FADE = 100;
const DETAILS = 'StallDetailsView';
/** Layouts of a street. The column `stallBGType` of the data table chooses one of them, and counts from 1. */
const layouts = [StallStreetInfoViewUI, StallStreetInfoView1UI, StallStreetInfoView2UI, StallStreetInfoView3UI];
/** Pictures behind the name of the street, by area ID. */
const plates = ['bt_02_1', 'bt_02_1', 'bt_02_2', 'bt_02_3'];
/** Number of tabs that fit into the row, width of a tab, and X of the row when it is full. */
const [TABS, TAB, EDGE] = [4, 133, 77];

export class StallStreetView extends BaseMediator<StallStreetViewUI> {
  static override readonly NAME = 'StallStreetView';
  static override readonly fnId = eFnId.stall;
  override readonly layout = StallStreetViewUI;

  private areaId = 0;
  private street = 0;
  private streets: number[] = [];
  private page: CmdStallPageInfoRspMsg | undefined;
  private places: Node | undefined;
  private waiting: Callback | undefined;
  /** Server time at which the next team leaves this street. */
  private nextEnd = Infinity;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid171, () => this.getEmptyStall());
    this.setGuideUI(CGuideUid.uid172, () => this.getTeam());
  }

  getTeam() {
    return this.view.viewState.btnHandle;
  }

  getEmptyStall() {
    return this.view.viewState.getFirstStall();
  }

  override onInitUI() {
    const { view } = this;
    this.setTitle(FunctionOpenRefMgr.it.getFunctionOpenRefById(eFnId.stall)?.name ?? '');
    buildStallPage(view, StallStreetView.NAME, REPORTS);
    view.imgStreet.bottom = -ScreenAdapter.footH;
    view.btnLeft.on(NodeEvent.Tap, this, () => this.step(-1));
    view.btnRight.on(NodeEvent.Tap, this, () => this.step(1));
    view.listStreet.itemRender = StallStreetNameItem;
    view.listStreet.renderHandler = (cell: StallStreetNameItem, index: number) =>
      cell.setData(this.areaId, this.streets[index], this.streets[index] === this.street);
    hearChoices(view.listStreet, (index) => this.visit(this.streets[index]));
    this.begin();
  }

  override onReopen() {
    this.begin();
  }

  private begin() {
    const [areaId, street, then] = this.getArgs<'StallStreetView'>() ?? [0];
    this.areaId = areaId;
    this.waiting = then;
    this.visit(street || this.ownStreets()[0] || 1);
  }

  override onClose() {
    super.onClose();
    Tween.clearAll(this.view.imgStreet);
  }

  /** Returns the numbers of this area's streets where the player has teams, in ascending order. */
  private ownStreets() {
    const stalls = StallProxy.re.teams.map(({ stallRefId }) => StallRefMgr.it.getStallRefById(stallRefId));
    const here = stalls.flatMap((row) => (row?.stallAreaRefId === this.areaId ? row.stallPage : []));
    return here.sort((a, b) => a - b);
  }

  private visit(street: number) {
    void StallProxy.re.sendCmdStallPageInfoReqMsg(this.areaId, street);
  }

  /** Loads the street again. Does nothing while the first street is still loading. */
  private renew() {
    if (this.street) this.visit(this.street);
  }

  private step(by: number) {
    const next = this.streets[this.streets.indexOf(this.street) + by];
    if (next) this.visit(next);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.StallPageInfo]: ([page, then]) => this.show(page, then),
    [CmdCode.StallStreetUpdateBc]: () => this.renew(),
    ...onAny([CmdCode.StallDelayBuy, CmdCode.StallBattleInfo, CmdCode.PlayerBc, CmdCode.PrivilegeCardPayBc], () =>
      this.view.viewState.update(),
    ),
    ...onAny([CmdCode.StallBattle, CmdCode.StallReward], () => {
      this.renew();
      return StallProxy.re.sendCmdStallBattleInfoReqMsg(GlobalData.player.playerId);
    }),
  };

  // ---- selected street and its stalls

  private show(page: CmdStallPageInfoRspMsg, then?: Callback) {
    const { view } = this;
    const { places, page: last } = this;
    const isSame = page.stallPage === last?.stallPage && page.stallArenaRefId === last?.stallArenaRefId;
    const isOther = !places || !isSame;
    timer.clear(this, this.tick);
    this.page = page;
    this.areaId = page.stallArenaRefId;
    this.street = page.stallPage;
    view.viewState.update();
    view.lbStreet.text = StallProxy.re.getStreetName(this.areaId, this.street);
    view.imgArea.skin = `ui/stall/${plates[this.areaId] ?? plates[0]}.png`;
    this.showTabs(isOther);
    if (isOther) {
      Tween.clearAll(view.imgStreet);
      Tween.to(view.imgStreet, { alpha: 0 }, FADE, { complete: () => this.build() });
    } else this.fill();
    const first = this.waiting;
    this.waiting = undefined;
    for (const next of [first, then]) if (next) runCallback(next);
  }

  /** Draws the tabs for the streets. Scrolls to the current street's tab only if the player has changed the street. */
  private showTabs(isOther: boolean) {
    const { listStreet, btnLeft, btnRight } = this.view;
    const pages = StallRefMgr.it.getAllRefs().filter(({ stallAreaRefId }) => stallAreaRefId === this.areaId);
    this.streets = [...new Set(pages.map(({ stallPage }) => stallPage))];
    const { length } = this.streets;
    const index = this.streets.indexOf(this.street);
    listStreet.x = length < TABS ? (750 - TAB * length) / 2 + 10 : EDGE;
    listStreet.array = this.streets;
    if (isOther) listStreet.scrollTo(Math.max(0, index - 1));
    btnLeft.visible = index > 0;
    btnRight.visible = index < length - 1;
  }

  /** Replaces the background picture and the layout with those of the new street. */
  private build() {
    const { view, page } = this;
    const row = StallRefMgr.it.getStallRefById(page?.infos[0]?.stallRefId ?? 0);
    if (!row || view.destroyed) return;
    view.imgStreet.skin = PathUtil.getBgJpg(row.stallBG);
    this.places?.destroy();
    const Layout = layouts[row.stallBGType - 1] ?? StallStreetInfoViewUI;
    this.places = view.boxStreet.addChild(new Layout());
    for (let rank = 1; rank <= SPOTS; rank++)
      this.spot(rank).on(NodeEvent.Tap, this, (event: PointerEvent) => this.enterStall(rank, event));
    this.fill();
    Tween.to(view.imgStreet, { alpha: 1 }, FADE);
  }

  /** Returns the control for a stall in this street, by the stall's number from 1 to 10. */
  private spot(rank: number) {
    return controlOf<StallSpotItem>(this.places!, `spot${rank}`);
  }

  private entryAt(rank: number) {
    const isThere = (row: StallRef | null) => row?.rank === rank;
    return this.page?.infos.find(({ stallRefId }) => isThere(StallRefMgr.it.getStallRefById(stallRefId)));
  }

  private fill() {
    if (!this.places) return;
    for (let rank = 1; rank <= SPOTS; rank++) {
      const entry = this.entryAt(rank);
      const row = entry && StallRefMgr.it.getStallRefById(entry.stallRefId);
      this.spot(rank).visible = !!row;
      if (row && entry) this.spot(rank).setData(row, entry);
    }
    const ends = this.page?.infos.map(({ stallInfo }) => longToNumber(stallInfo?.endTime ?? 0)) ?? [];
    this.nextEnd = Math.min(...ends.filter((time) => time > TimerUtils.serverTime), Infinity);
    timer.loop(Second, this, this.tick);
  }

  private tick() {
    for (let rank = 1; rank <= SPOTS; rank++) this.spot(rank).tick();
    if (TimerUtils.serverTime < this.nextEnd) return;
    this.nextEnd = Infinity;
    this.visit(this.street);
  }

  /** Opens the dialog for a stall. If a member of the player's guild holds it, the player has to confirm first. */
  enterStall(rank: number, event?: PointerEvent) {
    const entry = this.entryAt(rank);
    if (!entry) return;
    const { playerId, guildId, stallRefId } = entry;
    const target = event?.target;
    const enter = () => ViewMgr.it.pushFrom(target, DETAILS, [stallRefId]);
    const isFriend = guildId > 0 && guildId === Number(GlobalData.player.guildId);
    if (isFriend && playerId !== GlobalData.player.playerId) UIHelper.showConfirmView(Lang.y212, enter);
    else enter();
  }
}
