/** Screen with the opening story: an animation that new players see before they enter the main city. */
import { Global } from '../core/defs/Global';
import { isKsMiniGame } from '../core/defs/HostConstants';
import { NotifyName } from '../core/defs/NotifyName';
import { Lang } from '../core/text/Lang';
import { FrameAnimation, loader, NodeEvent } from '../engine';
import { EventCenter } from '../framework/EventCenter';
import { OpeningViewUI } from '../gen/ui/ui/guide/OpeningViewUI';
import { BaseMediator } from '../mg/view/common/BaseMediator';
import { Loading } from '../mg/view/common/Loading';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { CommonAlertDialog } from '../mg/view/tips/CommonAlertDialog';
import { UIHelper } from '../mg/view/tips/UIHelper';
import { LoadManager, OPENING_ANIMATION } from '../runtime/assets/LoadManager';
import { MusicManager } from '../runtime/assets/MusicManager';
import { LogEvent } from '../runtime/log/LogEvent';
import { LogEventConst } from '../runtime/log/LogEventConst';

const MIDDLE = { x: 375, y: 666 };
const PAGE_HEIGHT = 1334;
/** Layout pixels by which the continue button moves down inside a host app, which has its own buttons at the top. */
const KS_OFFSET = 30;
/** Milliseconds of waiting for the story's pictures before a turning wheel appears. */
const WHEEL_DELAY = 400;

export class OpeningView2 extends BaseMediator<OpeningViewUI> {
  static override readonly NAME = 'OpeningView2';
  override readonly layout = OpeningViewUI;

  private animation: FrameAnimation | null = null;
  /** Turning wheel, visible until the story begins. It doesn't block taps, so that the player can skip the story. */
  private readonly wheel = new Loading(false, WHEEL_DELAY);
  private isAsking = false;

  /** The animation covers the whole screen, so it needs no background. */
  override addDefaultBg() {}

  override onInitUI() {
    const { imgContinue, panel } = this.view;
    this.fitItemsTopHeight = [imgContinue];
    if (isKsMiniGame) imgContinue.top = (imgContinue.top ?? 0) + KS_OFFSET;
    imgContinue.on(NodeEvent.Tap, this, this.finish);
    panel.on(NodeEvent.Tap, this, this.askToSkip);
    panel.addChild(this.wheel).show(true);
    LogEvent.plotAniStart1();
    void LoadManager.ins()
      .loadStory()
      .then(() => this.play());
  }

  private play() {
    // The screen may have closed while its pictures were loading.
    if (!this.viewComponent || this.view.destroyed) return;
    const { boxContent, panel } = this.view;
    boxContent.y = (panel.height - PAGE_HEIGHT) / 2;
    this.animation = new FrameAnimation(OPENING_ANIMATION);
    this.animation.pos(MIDDLE.x, MIDDLE.y);
    this.animation.scaleY = 1 / Global.adaptScreenScale;
    boxContent.addChild(this.animation);
    this.animation.once(NodeEvent.Loaded, this.wheel, this.wheel.clear);
    this.animation.playOnce(() => this.finish());
    // Loads the city's backgrounds during the animation, because the player may skip it at any time.
    void LoadManager.ins().loadGrounds();
  }

  private askToSkip() {
    this.isAsking = true;
    const goOn = () => {
      this.isAsking = false;
    };
    UIHelper.showConfirmView(Lang.x134, () => this.destroy(), goOn);
  }

  private finish() {
    ViewMgr.it.addDefaultBg();
    this.destroy();
  }

  override onClose() {
    super.onClose();
    this.animation?.destroy();
    this.animation = null;
    // Closes the dialog that asks whether to skip the story, because the story has ended.
    if (this.isAsking) ViewMgr.it.popByName(CommonAlertDialog.NAME);
  }

  override finalClose() {
    MusicManager.ins().stopMusic();
    LogEvent.plotAniCompleted1();
    ViewMgr.it.getMediator('NewPlotDialog')?.setVisible(true);
    LoadManager.ins().clearOpeningRes();
    loader.drop(OPENING_ANIMATION);
    // After a logout, the main city must stay closed.
    if (!Global.isLogin) return;
    EventCenter.eventAll(NotifyName.GUIDE_OPENING_VIEW2);
    if (!ViewMgr.it.getMediator(LogEventConst.MAIN_CITY_VIEW)) ViewMgr.it.pushByName(LogEventConst.MAIN_CITY_VIEW);
  }
}
