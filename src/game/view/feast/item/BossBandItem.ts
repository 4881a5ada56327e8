/**
 * List entry with the reward for a range of ranks. Players who bargain with the merchant of the welcome feast are
 * ranked by score.
 */
import { BossBandItemUI } from '../../../../gen/ui/ui/feast/item/BossBandItemUI';
import type { ReceptionBand } from '../../../../model/feast/receptionTables';
import { showBand } from '../rankFace';

export class BossBandItem extends BossBandItemUI {
  override $varName = 'BossBandItem';

  setData(band: ReceptionBand) {
    showBand(this, band);
  }
}
