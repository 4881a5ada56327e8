/** Star chart of the observatory (观星) with its stages: players win stars in outfit contests, and read story scenes. */
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { ObservatorySeekUI } from '../../../gen/ui/ui/observatory/ObservatorySeekUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ObservatoryProxy } from '../../../model/observatory/ObservatoryProxy';
import { ObservatoryUtils } from '../../../model/observatory/ObservatoryUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { ObservatoryLevelItem } from './item/ObservatoryLevelItem';
import { ticketOf } from './RPObservatoryCtrl';

/**
 * Lays seven stage nodes out on a chart, joins them with lines and shows the attempts left and a
 * bonus. Skins, label colours and node positions are set once in onInitUI, which then calls draw.
 * The commands listed in reactions call draw again, and that refreshes the stage items, the lines
 * and the counts. All of it is read from the activity's state, and both setup and drawing stop
 * early while that state is missing.
 */
declare global {
  interface ScreenArgs {
    /** Id of the observatory's activity. */
    ObservatorySeek: string;
  }
}

const [LIT, DIM] = [0xffe9a8, 0xffffff];
const PER_CENT = 100;

export class ObservatorySeek extends BaseActivityMediator<ObservatorySeekUI> {
  static override readonly NAME = 'ObservatorySeek';
  override readonly layout = ObservatorySeekUI;
  override readonly opensAnew = true;

  override getActivityType() {
    return CmdEnumActivityType.observatory;
  }

  override getActivityId() {
    return this.getArgs<'ObservatorySeek'>() ?? '';
  }

  /**
   * Looked up again at each read, so a redraw works on what the proxy holds at that moment. It can
   * be missing, and users of this getter have to allow for that.
   */
  private get state() {
    return ObservatoryProxy.re.getObservatoryVO(this.getActivityId());
  }

  /**
   * Falls back to 0 when the state or its config row is missing.
   */
  private get theme() {
    return this.state?.refMgr.getConfigRef()?.type ?? 0;
  }

  private get nodes(): Node[] {
    const { node1, node2, node3, node4, node5, node6, node7 } = this.view;
    return [node1, node2, node3, node4, node5, node6, node7];
  }

  /**
   * Splits entries of the form 'x#y' into numbers, so '120#340' becomes [120, 340]. The array is
   * built anew at each read, so take it once before a loop.
   */
  private get places() {
    return ObservatoryUtils.getLevelCoordinate(this.theme).map((place) => place.split('#').map(Number));
  }

  override onInitUI() {
    const { view, theme, state } = this;
    view.boxChart.visible = view.boxPage.visible = !!state;
    if (!state) return;
    // All observatory activities share one table of story scenes. Fills it with the scenes of this activity.
    state.refMgr.setDialogueAndStage();
    for (const image of [view.imgBg, view.imgCount]) ObservatoryUtils.setViewSkin(theme, image);
    ObservatoryUtils.setLabelColor8(theme, view.lbCount);
    ObservatoryUtils.setLabelColor9(theme, view.lbAddition);
    view.btnAddition.on(NodeEvent.Tap, this, this.openReadings);
    const { places } = this;
    // Each of the seven nodes needs its own entry in places, because reading a missing one would
    // throw. Stage rows may be fewer, since draw hides the spare nodes.
    for (const [index, node] of this.nodes.entries()) node.pos(places[index][0], places[index][1]);
    this.draw();
  }

  private draw() {
    const { state } = this;
    if (!state) return;
    const rows = state.refMgr.getStageRefs();
    for (const [index, node] of this.nodes.entries()) {
      const item = node.getComponent(ObservatoryLevelItem);
      // With five stage rows, the sixth and seventh nodes are hidden.
      node.visible = !!rows[index];
      if (!item || !rows[index]) continue;
      item.activityId = state.activityId;
      item.dataSource = rows[index];
    }
    this.drawLines();
    this.showCounts();
  }

  /** Connects the stages with lines. Lines to unlocked stages are golden and thicker. */
  private drawLines() {
    const { state, places } = this;
    const { shapeLines } = this.view;
    const rows = state?.refMgr.getStageRefs() ?? [];
    // Without this, each redraw would put its lines on top of the earlier ones.
    shapeLines.clear();
    // Rows without a place are cut off, as there is no point to draw to. The first row has no
    // predecessor and is skipped, so four rows give three lines, each styled by the stage at its
    // end.
    for (const [index, row] of rows.slice(0, places.length).entries()) {
      if (!index) continue;
      const isOpen = !!state?.isStageOpen(row.refId);
      const line = [...places[index - 1], ...places[index]];
      shapeLines.drawLines(line, isOpen ? LIT : DIM, isOpen ? 6 : 3);
    }
  }

  private showCounts() {
    const { view, state } = this;
    if (!state) return;
    const ticket = ticketOf(state);
    view.lbCount.text = String(Math.max(state.stageCount, 0));
    view.viewTicket.dataSource = ticket?.itemRefId ?? eItem.ObservatoryTicket;
    // An addition of 250 shows as +2.5. Zero gets no sign, and a negative number brings its own.
    const bonus = state.addition / PER_CENT;
    view.lbAddition.text = StringUtil.format(Lang.m105, bonus > 0 ? `+${bonus}` : bonus);
  }

  private openReadings({ target }: PointerEvent) {
    // Tested at the tap, since the activity may have ended while the chart was open.
    if (!this.state?.isActivity()) return UIHelper.showTips(Lang.p510);
    ViewMgr.it.pushFrom(target, 'AstrologyMain', this.getActivityId());
  }

  protected override readonly reactions = drawsAt(
    [
      CmdCode.ObservatoryInfo,
      CmdCode.ObservatoryStagePass,
      CmdCode.ObservatoryStageBattle,
      CmdCode.ObservatoryAstrology,
    ],
    () => this.draw(),
  );
}
