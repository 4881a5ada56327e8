/**
 * Dialog that shows the rewards for three stars in an outfit contest: a stage of a soulmate's story where the player's
 * clothes are scored.
 */
import { eDestinyPrivigeEffect } from '../../../core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../../core/defs/eFnId';
import { SoulmateRewardPreviewDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateRewardPreviewDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { rewardsOf } from '../../../model/soulmate/honeyRewards';
import type { SoulmateInfoStageInfoVO } from '../../../model/soulmate/SoulmateInfoStageInfoVO';
import { showNamedItems } from './showNamedItems';

type Args = readonly [soulmateRefId: number, stage: SoulmateInfoStageInfoVO];

declare global {
  interface ScreenArgs {
    SoulmateClearanceRewardDialog: Args;
  }
}

export class SoulmateClearanceRewardDialog extends BaseMediator<SoulmateRewardPreviewDialogUI> {
  static override readonly NAME = 'SoulmateClearanceRewardDialog';
  static override readonly fnId = eFnId.soulmate;
  override readonly layout = SoulmateRewardPreviewDialogUI;

  override onInitUI() {
    const [, { ref }] = this.getArgs<'SoulmateClearanceRewardDialog'>();
    showNamedItems(this.view.list, rewardsOf(ref?.reward, eDestinyPrivigeEffect.Privige3));
  }
}
