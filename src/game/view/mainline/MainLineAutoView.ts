/** Status line on the city screen while the story plays itself (超级加速). It also starts each step of the story. */
import { Second } from '../../../core/defs/Constants';
import { MainlineAutoFightState as State } from '../../../core/defs/MainlineAutoFightState';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { reportLater, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { MainLineAutoViewUI } from '../../../gen/ui/ui/mainline/MainLineAutoViewUI';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';

/** Milliseconds to wait before the first step of automatic play. */
const START = 5 * Second;
/** Minimum number of milliseconds between two steps of automatic play. */
const PAUSE = 3 * Second;
/**
 * `dots` runs from 0 to this number and then starts again, so the text has four forms.
 */
const DOTS = 3;
const [RUNNING, STOPPED] = ['#fef5c6', '#f1b257'];
const reason = (text: string) => Lang.c45 + text;
/** Icon, text and text colour for each state. */
export const autoFightLooks: Record<State, readonly [icon: number, text: string, color: string]> = {
  [State.OnGoing]: [1, Lang.c44, RUNNING],
  [State.AllFinished]: [1, Lang.c44, RUNNING],
  [State.Fail]: [2, reason(Lang.c43), '#ff4c34'],
  [State.MoneyNotEnough]: [3, reason(Lang.c42), STOPPED],
  [State.Guide]: [3, reason(Lang.c41), STOPPED],
  [State.Login]: [3, reason(Lang.c58), STOPPED],
  [State.Level]: [3, reason(Lang.p348), STOPPED],
  [State.Interrupted]: [3, reason(Lang.p523), STOPPED],
};

/**
 * `refresh` shows or hides the line and starts or stops the timers. While the line is visible,
 * `run` follows after `START` and repeats `tick` every second, which moves the dots and asks the
 * manager for the next step.
 */
export class MainLineAutoView extends MainLineAutoViewUI {
  override $varName = 'MainLineAutoView';
  private dots = 0;
  /**
   * Server time of the last request for a step, 0 before the first one.
   */
  private askedAt = 0;

  constructor() {
    super();
    // `refresh` compares `visible` with the manager's state. Starting hidden makes it start the
    // timer if automatic play is already on.
    this.visible = false;
    const { MAINLINE_AUTO_FIGHT, MAINLINE_AUTO_FIGHT_UPDATE_STATE } = NotifyName;
    for (const name of [
      MAINLINE_AUTO_FIGHT,
      MAINLINE_AUTO_FIGHT_UPDATE_STATE,
      CmdCode.MainGetCurrentStage,
      CmdCode.MainForward,
    ])
      EventCenter.ED.on(name, this, this.refresh);
    this.refresh();
  }

  private refresh() {
    const { autoFight, autoState } = MainLineAutoFightMgr.it;
    // Only a real change touches the timers. Otherwise every notification during the first five
    // seconds would start the wait again.
    if (autoFight !== this.visible) {
      this.visible = autoFight;
      timer.clearAll(this);
      if (autoFight) timer.once(START, this, this.run);
    }
    const [icon, text, color] = autoFightLooks[autoState];
    this.imgIcon.skin = `ui/main/main_icon_task_0${icon}.png`;
    // The dots belong to the states with icon 1. The current count is used here, so a notification
    // doesn't set the animation back.
    this.lbDesc.text = text + (icon === 1 ? '.'.repeat(this.dots) : '');
    this.lbDesc.color = color;
  }

  private run() {
    timer.loop(Second, this, this.tick);
  }

  private tick() {
    const auto = MainLineAutoFightMgr.it;
    if (auto.autoState === State.OnGoing) {
      this.lbDesc.text = Lang.c44 + '.'.repeat(this.dots);
      this.dots = (this.dots + 1) % (DOTS + 1);
    }
    const now = TimerUtils.serverTime;
    // The loop runs every second, but steps need a longer pause. After a request at 10,000, the
    // tick at 12,000 returns here and the one at 13,000 asks again.
    if (this.askedAt && now - this.askedAt < PAUSE) return;
    // Set before the call, so that a slow or failed step also has to wait for the pause. A failure
    // is reported and the loop goes on.
    this.askedAt = now;
    auto.checkEvent().catch(reportLater);
  }

  override destroy() {
    // The timers and the event centre hold on to this object, so both must let go of it, or
    // `refresh` and `tick` would still write to destroyed labels. The check skips this on a
    // repeated call.
    if (!this.destroyed) {
      timer.clearAll(this);
      EventCenter.ED.offAllCaller(this);
    }
    super.destroy();
  }
}
