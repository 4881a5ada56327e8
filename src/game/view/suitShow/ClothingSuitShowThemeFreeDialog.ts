/**
 * Dialog where the player chooses one of their own suits to put on show (服饰展). This dialog is for slots that take any
 * suit, whether it matches the theme or not.
 */
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { Compare } from '../../../core/util/Compare';
import type { Callback } from '../../../engine';
import { ClothingSuitShowThemeFreeDialogUI } from '../../../gen/ui/ui/suitShow/ClothingSuitShowThemeFreeDialogUI';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressProxy } from '../../../model/dress/DressProxy';
import { SeatDialog } from './ClothingSuitShowThemeDialog';
import { ClothingSuitShowThemeFreeItem } from './item/ClothingSuitShowThemeFreeItem';

const inOrder = Compare.start(({ refId }: ClothingSuitRef) => (DressProxy.re.isGetSuit(refId) ? 0 : 1))
  .then(({ clothingSuitFreeShowBuff }) => -clothingSuitFreeShowBuff)
  .then(({ star }) => -star)
  .then(({ refId }) => refId)
  .end();

export class ClothingSuitShowThemeFreeDialog extends SeatDialog<ClothingSuitShowThemeFreeDialogUI> {
  static override readonly NAME = 'ClothingSuitShowThemeFreeDialog';
  override readonly layout = ClothingSuitShowThemeFreeDialogUI;

  override onInitUI() {
    this.fill([...ClothingSuitRefMgr.it.getAllRefs()].sort(inOrder), ClothingSuitShowThemeFreeItem);
  }

  protected override dress({ refId }: ClothingSuitRef, ready: Callback | null) {
    DressHelper.putModelWithSuit(this.view.boxAvatar, refId, ready, true);
  }
}
