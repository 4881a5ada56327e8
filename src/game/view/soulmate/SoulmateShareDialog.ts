/**
 * Dialog with a picture that a player has shared in the chat: a soulmate and the player side by side. Opens when
 * somebody taps the chat message.
 */
import { SoulmateShareDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateShareDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DressHelper } from '../../../model/dress/DressHelper';
import { SoulmateRefMgr } from '../../../model/soulmate/config/SoulmateRefMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';

type Args = readonly [soulmateRefId: number, clothingRefId: number, clothingRefIds: readonly number[]];

declare global {
  interface ScreenArgs {
    SoulmateShareDialog: Args;
  }
}

export class SoulmateShareDialog extends BaseMediator<SoulmateShareDialogUI> {
  static override readonly NAME = 'SoulmateShareDialog';
  override readonly layout = SoulmateShareDialogUI;

  override onInitUI() {
    const { imgBg, boxMale, boxFemale, lbName } = this.view;
    const [soulmateRefId, clothingRefId, clothes] = this.getArgs<'SoulmateShareDialog'>();
    const row = SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId);
    imgBg.skin = PathUtil.getBgJpg(row?.bg ?? '');
    lbName.text = row?.name ?? '';
    DressHelper.putMaleModel(clothingRefId || (row?.clothingRefId ?? 0), boxMale);
    if (clothes?.length) DressHelper.putModelWithClothes(boxFemale, clothes);
  }
}
