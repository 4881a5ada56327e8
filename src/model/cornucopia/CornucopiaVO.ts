/**
 * State of one treasure pot (聚宝盆), which fills with diamonds: how many were added, and how many the player has taken
 * out.
 */
import type {
  CmdTreasureInfo,
  CmdTreasurePotSaveHistory,
  CmdTreasurePotTakeHistory,
} from '../../gen/proto/treasurePot_pb';
import { ActivityState } from '../activity/ActivityState';

export class CornucopiaVO extends ActivityState {
  pot: CmdTreasureInfo | null = null;
  /** Diamonds that were added to the pot, the oldest entry first. */
  saves: readonly CmdTreasurePotSaveHistory[] = [];
  /** Diamonds that the player took out of the pot, the oldest entry first. */
  takes: readonly CmdTreasurePotTakeHistory[] = [];

  get refs() {
    return this.rows('treasurePotRef');
  }

  /** True if the player has bought the pot, and can take out its diamonds. */
  get isBuy() {
    return this.pot?.isBuy ?? false;
  }

  get diamond() {
    return Number(this.pot?.diamond ?? 0);
  }

  /** Returns how many diamonds were added to the pot in total. */
  get totalCount() {
    return Number(this.pot?.totalCount ?? 0);
  }
}
