/**
 * Shows on a soulmate's portrait how close this character is to the player: the intimacy level, its name, and a heart
 * that fills.
 */
import type { Label, Node } from '../../../engine';
import { SMediator } from '../../../mg/view/common/SMediator';
import { SoulmateIntimacyLevelRefMgr } from '../../../model/soulmate/config/SoulmateIntimacyLevelRefMgr';
import { intimacyItemOf } from '../../../model/soulmate/intimacyItemOf';
import type { SoulmateIntimacyItem } from './view/item/SoulmateIntimacyItem';

export class SoulmateIntimacyScript extends SMediator {
  static override readonly NAME = 'SoulmateIntimacyScript';

  /**
   * Updates the intimacy level, its name and the heart. At level 0, the player hasn't met the soulmate yet, so the
   * level and its name stay empty.
   */
  override flush(soulmateRefId: number, level = 0, intimacy = 0) {
    const labLevel = this.child<Label>('level');
    const labName = this.child<Label>('name');
    if (!labLevel || !labName) return;
    const row = SoulmateIntimacyLevelRefMgr.it.getSoulmateIntimacyLevelRefById(level);
    labLevel.text = row ? String(row.refId) : '';
    labName.text = row?.name ?? '';
    const gauge = this.child<SoulmateIntimacyItem>('intimacy');
    if (!gauge || !intimacyItemOf(soulmateRefId)) return;
    // The heart shows the total intimacy, not the progress since the last level. So it isn't empty after a new level.
    const [, next] = SoulmateIntimacyLevelRefMgr.it.findRefOfIntimacyCount(intimacy);
    gauge.update(intimacy / next.targetIntimacy, false);
  }

  private child<T extends Node>(name: string) {
    return this.view?.getChildByName(name) as T | undefined;
  }
}
