/** List entry with the reward for a range of ranks on the player leaderboard of the welcome feast. */
import { RewardItem1UI } from '../../../../gen/ui/ui/feast/item/RewardItem1UI';
import type { ReceptionBand } from '../../../../model/feast/receptionTables';
import { showBand } from '../rankFace';

export class RewardItem1 extends RewardItem1UI {
  override $varName = 'RewardItem1';

  update(band: ReceptionBand) {
    showBand(this, band);
  }
}
