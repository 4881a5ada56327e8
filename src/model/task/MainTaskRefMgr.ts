/** The main tasks, which lead a newcomer through the game one after another. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

/** What a task asks for. */
export interface FinishCondition {
  /** What the server counts. */
  type: string;
  target: number;
  /** Of which thing, where it isn't any: a shop, a stage. */
  condition?: number;
}

export interface MainTaskRef {
  id: number;
  /** The strip in the main city leaves out a number ended by ".". */
  desc: string;
  finishCondition: FinishCondition;
  /** An item string. */
  reward: string;
  /** A jump id as text, empty for none. */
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
