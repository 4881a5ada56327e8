/** Opens dialogs when the player returns to the city: for a finished main task, and for welcome gifts. */
import { clock, timer } from '../../../engine';
import { GuideNewProxy } from '../../../guide/GuideNewProxy';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';
import { EnterGameProxy } from '../../../model/enterGame/EnterGameProxy';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { TaskState } from '../../../runtime/net/protocol/enums';

/** When the player returns from one of these screens to do something in the city, no dialog opens for a while. */
const BUSY_ORIGINS = ['InvestmentStepMainMediator'];
/** Milliseconds without dialogs after the player has returned from a screen in `BUSY_ORIGINS`. */
const BUSY_TIME = 2000;
/** Milliseconds until the first dialog after the login. */
const FIRST_DELAY = 2000;
/**
 * Milliseconds between two checks whether other pop-ups are open. The main task's dialog waits until they are closed.
 */
const SOON = 300;
/** Main tasks that come with welcome gifts. The platform's settings can list other tasks instead. */
const GIFT_TASKS = [10005, 10015];

export class MainTaskOffers {
  private busySince = 0;
  private isFirst = true;
  private readonly offeredTasks = new Set<number>();

  constructor() {
    if (EnterGameProxy.re.hasGiftsForLogin) this.offerGift();
  }

  dispose() {
    timer.clearAll(this);
  }

  /** Runs when the city becomes visible again. `from` is the name of the screen from which the player comes. */
  checkAutoOpen(from: unknown) {
    if (BUSY_ORIGINS.includes(from as string)) {
      this.busySince = clock.now();
      return;
    }
    if (clock.now() - this.busySince < BUSY_TIME || this.isGuided()) return;
    timer.once(this.isFirst ? FIRST_DELAY : 0, this, this.autoOpen);
    this.isFirst = false;
  }

  /**
   * Offers the welcome gifts when the player receives a main task that is in `giftTasks`, but only once for each task.
   */
  checkGift() {
    const task = TaskProxy.re.getFirstMainTask();
    if (task?.state !== TaskState.Accepted || this.offeredTasks.has(task.taskRefId)) return;
    const setting = String(GameConfig.gameConfig().channelJsonConfigs?.enterGameTaskRefId ?? '');
    const giftTasks = setting ? setting.split('#').map(Number) : GIFT_TASKS;
    if (!giftTasks.includes(task.taskRefId)) return;
    this.offeredTasks.add(task.taskRefId);
    this.offerGift();
  }

  private isGuided() {
    const guide = GuideNewProxy.re?.getTopGroup()?.getTopGuide();
    return Number(guide?.getExEInfo().isMainTaskDialog) === 1;
  }

  /** Opens the main task's dialog after all other pop-ups, because its button leads the player away from the city. */
  private autoOpen() {
    if (DialogViewManager.ins().bringNews()) timer.once(SOON, this, this.openAfterNews);
    else TaskProxy.re.autoOpenMainTask();
  }

  private openAfterNews() {
    if (DialogViewManager.ins().isIdle) TaskProxy.re.autoOpenMainTask();
    else timer.once(SOON, this, this.openAfterNews);
  }

  private offerGift() {
    if (EnterGameProxy.re.hasGifts) timer.frameOnce(2, this, this.openGift);
  }

  private openGift() {
    DialogViewManager.ins().pushNews('EnterGameDialog', undefined, () => EnterGameProxy.re.hasGifts);
  }
}
