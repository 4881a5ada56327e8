/** List entry with the reward for a range of ranks on the guild leaderboard of the welcome feast. */
import { RewardItem2UI } from '../../../../gen/ui/ui/feast/item/RewardItem2UI';
import type { ReceptionBand } from '../../../../model/feast/receptionTables';
import { showBand } from '../rankFace';

export class RewardItem2 extends RewardItem2UI {
  override $varName = 'RewardItem2';

  update(band: ReceptionBand) {
    showBand(this, band);
  }
}
