/** Screen that plays a story scene (dialogue). The player can skip it, let it run by itself, or read earlier lines. */
import { loader, NodeEvent, runCallback, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { NewPlotDialogUI } from '../../../gen/ui/ui/plot/NewPlotDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { type DialogueRef, DialogueRefMgr } from '../../../model/plot/config/DialogueRefMgr';
import type { PlotArgs } from '../../../model/plot/PlotUtil';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { PlotItem } from './item/PlotItem';
import { PlotModelCache } from './PlotModelCache';
import { PlotReviewDialog } from './PlotReviewDialog';
import { PlotSoundCache } from './PlotSoundCache';

declare global {
  interface ScreenArgs {
    NewPlotDialog: PlotArgs;
  }
}

const PORTRAIT = 1;
/** Milliseconds after which the first line is shown, even if pictures are still loading. */
const LONGEST_WAIT = 1500;

export class NewPlotDialog extends BaseMediator<NewPlotDialogUI> {
  static override readonly NAME = 'NewPlotDialog';
  static readonly STATUS_START = 1;
  static readonly STATUS_SKIP = 2;
  static readonly STATUS_FINISH = 3;
  override readonly layout = NewPlotDialogUI;

  status = NewPlotDialog.STATUS_START;
  private readonly models = new PlotModelCache();
  private readonly sounds = new PlotSoundCache((id, loop) => this.setMusic(id, loop));
  private readonly played: DialogueRef[] = [];
  private item: PlotItem | null = null;
  private isAuto = false;
  private plot: PlotArgs | null = null;

  override onInitUI() {
    const { btnSkip, btnAuto, btnReview, boxButtons } = this.view;
    this.fitItemsTopHeight = [boxButtons];
    btnSkip.on(NodeEvent.Tap, this, this.skip);
    btnAuto.on(NodeEvent.Tap, this, this.toggleAuto);
    btnReview.on(NodeEvent.Tap, this, this.review);
    this.plot = this.getArgs<'NewPlotDialog'>();
    if (this.plot.music) this.setMusic(this.plot.music);
    if (this.isRun) this.toggleAuto();
    void this.begin(this.plot);
  }

  /** True if the scene is part of the main story, and automatic play (超级加速) is running. */
  private get isRun() {
    return !!this.plot?.notification && MainLineAutoFightMgr.it.canAutoFight;
  }

  private async begin({ groupId }: PlotArgs) {
    const lines = DialogueRefMgr.it.getDialogueRefsByGroupId(groupId) ?? [];
    timer.once(LONGEST_WAIT, this, this.start, [lines[0]?.dialogueId]);
    await loader.loadAsync([...new Set(lines.flatMap(picturesOf))]);
    if (!this._isClose) this.start(lines[0]?.dialogueId);
  }

  private start(dialogueId = 0) {
    timer.clear(this, this.start);
    if (!this.item) this.playLine(dialogueId);
  }

  /** Shows a line of the dialogue. The previous line stays visible until the background of the new one has appeared. */
  private playLine(dialogueId: number) {
    const row = DialogueRefMgr.it.getDialogueRefById(dialogueId);
    if (!row) {
      this.status = NewPlotDialog.STATUS_FINISH;
      return this.destroy();
    }
    const last = this.item;
    this.played.push(row);
    const goOn = (next: number) => {
      this.models.npcIcon = row.iconType === PORTRAIT ? row.icon : '';
      this.playLine(next);
    };
    const item = new PlotItem(dialogueId, this.models, this.sounds, false, goOn, null, this.plot?.onOption ?? null);
    this.item = item;
    this.view.boxLines.addChild(item);
    item.chooses = this.isRun;
    item.autoPlay(this.isAuto);
    item.setResLoaded();
    item.showBackgroundEnter(Number.parseInt(row.bgInMove, 10) || 0, () => {
      last?.destroy();
      item.play();
    });
    return undefined;
  }

  // ---- buttons

  private skip() {
    this.status = NewPlotDialog.STATUS_SKIP;
    this.destroy();
  }

  private toggleAuto() {
    this.isAuto = !this.isAuto;
    this.view.btnAuto.label = this.isAuto ? '停 止' : '自 动';
    this.item?.autoPlay(this.isAuto);
  }

  /** Opens the list of earlier lines. Until it is closed, the scene doesn't continue by itself. */
  private review() {
    this.item?.autoPlay(false);
    ViewMgr.it.push(PlotReviewDialog, [[...this.played], () => !this._isClose && this.item?.autoPlay(this.isAuto)]);
  }

  // ---- end of the story scene

  override onClose() {
    super.onClose();
    this.item?.destroy();
    this.models.dispose();
    this.sounds.dispose();
  }

  /** Runs the callbacks for the end of the scene, once, however it was closed. After a logout they don't run. */
  override finalClose() {
    const { plot } = this;
    this.plot = null;
    if (!plot || !GlobalData.isPlayer) return;
    const { groupId, stageRefId = 0, notification, onEnd } = plot;
    runCallback(onEnd);
    if (notification) EventCenter.eventAll(notification, { groupId, stageRefId });
  }
}

const picturesOf = ({ bg, iconType, icon }: DialogueRef) => [
  ...(bg ? [PathUtil.getBgJpg(bg)] : []),
  ...(iconType === PORTRAIT && icon ? [PathUtil.getPaintingLargeBase(icon, true)] : []),
];
