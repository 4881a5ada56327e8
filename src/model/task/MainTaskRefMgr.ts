/** Data table of main tasks (主线任务). They guide new players through the game in a fixed order. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

/** Says what the player has to do for a task. */
export interface FinishCondition {
  /** What this task measures: an action of the player such as "recruit", or a value such as "shopLevel". */
  type: string;
  /** Number that completes the task, such as 5 recruited talents or level 2 of a shop. */
  target: number;
  /** Id of the shop or stage that the task is about. If it is missing, all of them count. */
  condition?: number;
}

export interface MainTaskRef {
  id: number;
  /** Text such as "3.Open a shop". The city screen shows it without the number. */
  desc: string;
  finishCondition: FinishCondition;
  /** Item string, such as "1_100002_50" for 50 diamonds. */
  reward: string;
  /** Id of the link (`eGetWay`) to the screen where the player does the task, as text. Empty for no link. */
  targetLocation: string;
}

export class MainTaskRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<MainTaskRef>('MainTaskRef', '${id}');

  getMainTaskRefById(id: number) {
    return this.rows.get(id);
  }
}
