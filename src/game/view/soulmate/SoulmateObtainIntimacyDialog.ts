/** Dialog that explains how to raise the intimacy with a soulmate, with links to other screens. */
import { eFnId } from '../../../core/defs/eFnId';
import type { eObtainType } from '../../../core/defs/eObtainType';
import { GameUtil } from '../../../core/util/GameUtil';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { SoulmateObtainIntimacyDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateObtainIntimacyDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { SoulmateObtainRefMgr } from '../../../model/soulmate/config/SoulmateObtainRefMgr';
import { GetWayItem } from '../common/item/GetWayItem';

/**
 * Looks up one way of gaining intimacy by its type, the single entry of the screen argument, and
 * shows that row's description and its list of jump targets. The dialog is filled once on opening
 * and keeps no state of its own.
 */
type Args = readonly [type: eObtainType];

declare global {
  interface ScreenArgs {
    SoulmateObtainIntimacyDialog: Args;
  }
}

export class SoulmateObtainIntimacyDialog extends BaseMediator<SoulmateObtainIntimacyDialogUI> {
  static override readonly NAME = 'SoulmateObtainIntimacyDialog';
  static override readonly fnId = eFnId.soulmate;
  override readonly layout = SoulmateObtainIntimacyDialogUI;

  override onInitUI() {
    const row = SoulmateObtainRefMgr.it.getSoulmateObtainRefById(this.getArgs<'SoulmateObtainIntimacyDialog'>()[0]);
    // Without a row for this type, the description stays blank and the list below stays empty.
    ToolHtmlText.setHtml(this.view.labDesc, row?.desc ?? '');
    GameUtil.setList(this.view.listChannel, row?.JumpId ?? [], GetWayItem);
  }
}
