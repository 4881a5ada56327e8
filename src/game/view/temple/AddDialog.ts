/** Dialog with the bonuses that all gods of the temple (五路财神) together give to each talent (staff member). */
import { AddDialogUI } from '../../../gen/ui/ui/temple/AddDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { TempleProxy } from '../../../model/temple/TempleProxy';
import { TempleRefMgr } from '../../../model/temple/TempleRefMgr';
import { TempleUtils } from '../../../model/temple/TempleUtils';
import { showGifts } from './item/giftRows';
import type { TempleItem } from './item/TempleItem';

/**
 * Updates the god figures already placed in the layout, then lists the combined bonuses, all once
 * when the dialog is set up.
 */
export class AddDialog extends BaseMediator<AddDialogUI> {
  static override readonly NAME = 'AddDialog';
  override readonly layout = AddDialogUI;

  override onInitUI() {
    const { view } = this;
    for (const god of TempleRefMgr.it.getRefs()) {
      const info = TempleProxy.re.getInfo(god.refId);
      // Figures are found by name, such as `god3` for ID 3. A god without info, or without a
      // figure of that name, is skipped.
      if (info) view.findByName<TempleItem>(`god${god.refId}`)?.update(god, info.unlock, info.stage);
    }
    const rows = TempleUtils.allTemplePropDesc();
    showGifts(view.listGift, rows);
    // The label takes the place of the list when there are no bonuses.
    view.lbEmpty.visible = !rows.length;
  }
}
