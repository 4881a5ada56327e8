/** Draws on a soulmate's card how close he is: the level, its name and a heart. */
import type { Label, Node } from '../../../engine';
import { SMediator } from '../../../mg/view/common/SMediator';
import { SoulmateIntimacyLevelRefMgr } from '../../../model/soulmate/config/SoulmateIntimacyLevelRefMgr';
import { intimacyItemOf } from '../../../model/soulmate/intimacyItemOf';
import type { SoulmateIntimacyItem } from './view/item/SoulmateIntimacyItem';

export class SoulmateIntimacyScript extends SMediator {
  static override readonly NAME = 'SoulmateIntimacyScript';

  /** Without a level, as for somebody whom she hasn't met, both texts are empty. */
  override flush(soulmateRefId: number, level = 0, intimacy = 0) {
    const labLevel = this.child<Label>('level');
    const labName = this.child<Label>('name');
    if (!labLevel || !labName) return;
    const row = SoulmateIntimacyLevelRefMgr.it.getSoulmateIntimacyLevelRefById(level);
    labLevel.text = row ? String(row.refId) : '';
    labName.text = row?.name ?? '';
    const gauge = this.child<SoulmateIntimacyItem>('intimacy');
    if (!gauge || !intimacyItemOf(soulmateRefId)) return;
    // Of all that the next level asks for, as his page counts it: on a new level the heart isn't empty.
    const [, next] = SoulmateIntimacyLevelRefMgr.it.findRefOfIntimacyCount(intimacy);
    gauge.update(intimacy / next.targetIntimacy, false);
  }

  private child<T extends Node>(name: string) {
    return this.view?.getChildByName(name) as T | undefined;
  }
}
