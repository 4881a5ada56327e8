/**
 * Dialog where the player enters a gift code to get its rewards. It stays open, so that the player can enter another
 * one.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { UserCDKeyDialogUI } from '../../../gen/ui/ui/setUp/UserCDKeyDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { PlayerProxy } from '../../../model/player/PlayerProxy';

export class UserCDKeyDialog extends BaseMediator<UserCDKeyDialogUI> {
  static override readonly NAME = 'UserCDKeyDialog';
  static override readonly fnId = eFnId.exchangeCode;
  override readonly layout = UserCDKeyDialogUI;

  override onInitUI() {
    const { btnSure, textInputCode } = this.view;
    btnSure.on(NodeEvent.Tap, this, () => {
      if (!textInputCode.text) return UIHelper.showTips(Lang.p311);
      PlayerProxy.re.sendUserCDKey(textInputCode.text);
    });
  }
}
