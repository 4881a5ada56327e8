/** Plays a dialogue line by line, with ways to skip it, to let it run, and to read again what was said. */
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
/** After that it begins with what has come. */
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

  /** The automatic run plays the story's scenes as well. */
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

  /** The line before stays below until this one's place is there. */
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

  // ---- the buttons

  private skip() {
    this.status = NewPlotDialog.STATUS_SKIP;
    this.destroy();
  }

  private toggleAuto() {
    this.isAuto = !this.isAuto;
    this.view.btnAuto.label = this.isAuto ? '停 止' : '自 动';
    this.item?.autoPlay(this.isAuto);
  }

  /** The dialogue waits meanwhile. */
  private review() {
    this.item?.autoPlay(false);
    ViewMgr.it.push(PlotReviewDialog, [[...this.played], () => !this._isClose && this.item?.autoPlay(this.isAuto)]);
  }

  // ---- the end

  override onClose() {
    super.onClose();
    this.item?.destroy();
    this.models.dispose();
    this.sounds.dispose();
  }

  /** However it ended, and once. At logout nobody goes on. */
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
