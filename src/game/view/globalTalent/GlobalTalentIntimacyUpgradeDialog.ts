/**
 * Dialog that appears when the player reaches a new level of intimacy with a famous talent, a character whom they
 * visit.
 */
import { eFnId } from '../../../core/defs/eFnId';
import type { CmdGlobalTalentVO } from '../../../gen/proto/globalTalent_pb';
import { GlobalTalentIntimacyUpgradeDialogUI } from '../../../gen/ui/ui/globalTalent/GlobalTalentIntimacyUpgradeDialogUI';
import { EffectHelper } from '../../../mg/effect/EffectHelper';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { PathUtil } from '../../../runtime/assets/PathUtil';

/**
 * Fills itself once from the talent record in the screen arguments and follows no server messages,
 * so what it shows stays as it was on opening. When several talents rise together, each gets a
 * dialog of its own, and these appear one after another.
 */
declare global {
  interface ScreenArgs {
    GlobalTalentIntimacyUpgradeDialog: readonly [talent: CmdGlobalTalentVO];
  }
}

export class GlobalTalentIntimacyUpgradeDialog extends BaseMediator<GlobalTalentIntimacyUpgradeDialogUI> {
  static override readonly NAME = 'GlobalTalentIntimacyUpgradeDialog';
  static override readonly fnId = eFnId.globalTalent;
  override readonly layout = GlobalTalentIntimacyUpgradeDialogUI;
  override readonly linesUp = true;

  override onInitUI() {
    const { imgHead, lbLevel, boxEffect, width } = this.view;
    const [talent] = this.getArgs<'GlobalTalentIntimacyUpgradeDialog'>();
    imgHead.skin = PathUtil.getPaintingHeadBase(talent.refId);
    // There is no fallback for the level, so whoever opens the dialog must pass a record that has
    // its levelVO.
    lbLevel.text = `LV.${talent.levelVO?.level}`;
    EffectHelper.showUpgradeTitleEffect(width / 2, 0, boxEffect);
  }
}
