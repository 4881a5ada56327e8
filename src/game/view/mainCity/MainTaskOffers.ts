/** Opens the main task's dialog by itself when she comes back to the city, and the welcome gifts with the tasks that go with them. */
import { clock, timer } from '../../../engine';
import { GuideNewProxy } from '../../../guide/GuideNewProxy';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';
import { EnterGameProxy } from '../../../model/enterGame/EnterGameProxy';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { TaskState } from '../../../runtime/net/protocol/enums';

/** Whoever comes from there goes on with something else. */
const BUSY_ORIGINS = ['InvestmentStepMainMediator'];
const BUSY_TIME = 2000;
const FIRST_DELAY = 2000;
const SOON = 300;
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

  /** The city is in sight again; `from` is where she comes from. */
  checkAutoOpen(from: unknown) {
    if (BUSY_ORIGINS.includes(from as string)) {
      this.busySince = clock.now();
      return;
    }
    if (clock.now() - this.busySince < BUSY_TIME || this.isGuided()) return;
    timer.once(this.isFirst ? FIRST_DELAY : 0, this, this.autoOpen);
    this.isFirst = false;
  }

  /** The welcome gifts come with some of the first main tasks, once each. */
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

  /** From the task's dialog she goes on elsewhere: news that she was spared would never get its turn after it. */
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
