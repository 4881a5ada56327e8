/** Dialog that tells players who has invited them, after they have opened the game from an invitation. */
import { SystemDescRefMgr } from '../../../core/config/SystemDescRefMgr';
import { eSysType } from '../../../core/defs/eSysType';
import { WxShareTipsViewUI } from '../../../gen/ui/ui/wxShare/WxShareTipsViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { InviterRecord } from '../../../model/wxShare/WxShareProxy';
import { nameWithServer } from './nameWithServer';

/**
 * Declares the arguments that the dialog is opened with, then fills the layout from them once. It
 * listens to no messages, so what it shows stays as it was on opening.
 */
declare global {
  interface ScreenArgs {
    WxShareTipsView: { readonly data: InviterRecord };
  }
}

export class WxShareTipsView extends BaseMediator<WxShareTipsViewUI> {
  static override readonly NAME = 'WxShareTipsView';
  override readonly layout = WxShareTipsViewUI;

  override onInitUI() {
    const { viewHead, boxVip, lbName, txtDesc } = this.view;
    const { data } = this.getArgs<'WxShareTipsView'>();
    // The record may lack the avatar and its frame, and 0 is then passed as the id.
    viewHead.setDataById(data.avatar ?? 0, data.avatarFrame ?? 0);
    boxVip.visible = false;
    lbName.text = nameWithServer(data);
    // A missing description row gives an empty text instead of an error.
    txtDesc.html = SystemDescRefMgr.it.getSystemDescRefById(eSysType.wxShare)?.desc ?? '';
  }
}
