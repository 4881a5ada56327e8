/** One treasure pot: what fills it, what is in it, and what went in and out. */
import type {
  CmdTreasureInfo,
  CmdTreasurePotSaveHistory,
  CmdTreasurePotTakeHistory,
} from '../../gen/proto/treasurePot_pb';
import { ActivityState } from '../activity/ActivityState';

export class CornucopiaVO extends ActivityState {
  pot: CmdTreasureInfo | null = null;
  /** Both oldest first. */
  saves: readonly CmdTreasurePotSaveHistory[] = [];
  takes: readonly CmdTreasurePotTakeHistory[] = [];

  get refs() {
    return this.rows('treasurePotRef');
  }

  get isBuy() {
    return this.pot?.isBuy ?? false;
  }

  get diamond() {
    return Number(this.pot?.diamond ?? 0);
  }

  get totalCount() {
    return Number(this.pot?.totalCount ?? 0);
  }
}
