/**
 * List entry for a player level. Shows the maximum level of talents (staff members) and the maximum number of workers
 * at this player level.
 */
import type { PlayerLevelRef } from '../../../../core/config/PlayerLevelRefMgr';
import { IdentitySeeItemUI } from '../../../../gen/ui/ui/identity/item/IdentitySeeItemUI';

export class IdentitySeeItem extends IdentitySeeItemUI {
  override $varName = 'IdentitySeeItem';

  setData({ level, maxTalentLevel, maxWorkerNum }: PlayerLevelRef) {
    this.lblLevel.text = `LV: ${level}`;
    this.lblTalent.text = String(maxTalentLevel || 0);
    this.lblWorker.text = String(maxWorkerNum);
  }
}
