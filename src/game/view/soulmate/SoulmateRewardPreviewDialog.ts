/** Dialog that shows the rewards for winning all stars in a chapter of a soulmate's story. */
import { eDestinyPrivigeEffect } from '../../../core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../../core/defs/eFnId';
import { SoulmateRewardPreviewDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateRewardPreviewDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { ItemVO } from '../../../model/item/ItemVO';
import { SoulmateChapterRefMgr } from '../../../model/soulmate/config/SoulmateChapterRefMgr';
import { rewardsOf } from '../../../model/soulmate/honeyRewards';
import { showNamedItems } from './showNamedItems';

/**
 * Lists chapter rewards in a single list and has no controls of its own beyond that. The caller
 * passes a chapter id and may add a ready list of items. Without that list, the rewards come from
 * the chapter's row in the config.
 */
type Args = readonly [chapterRefId: number, items?: readonly ItemVO[]];

declare global {
  interface ScreenArgs {
    SoulmateRewardPreviewDialog: Args;
  }
}

export class SoulmateRewardPreviewDialog extends BaseMediator<SoulmateRewardPreviewDialogUI> {
  static override readonly NAME = 'SoulmateRewardPreviewDialog';
  static override readonly fnId = eFnId.soulmate;
  override readonly layout = SoulmateRewardPreviewDialogUI;

  override onInitUI() {
    const [chapterRefId, items] = this.getArgs<'SoulmateRewardPreviewDialog'>();
    const row = SoulmateChapterRefMgr.it.getSoulmateChapterRefById(chapterRefId);
    // `??` falls back only when `items` is missing, so an empty array stays empty on screen. An
    // unknown chapter id hands undefined to `rewardsOf`.
    showNamedItems(this.view.list, items ?? rewardsOf(row?.reward, eDestinyPrivigeEffect.Privige4));
  }
}
