/** Dialog where the player accepts or declines the agreements. Sets the checkbox that the login screen requires. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { CommonPrivacyOkDialogUI } from '../../../gen/ui/ui/common/CommonPrivacyOkDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { openAgreement } from './agreementPages';

export class CommonPrivacyOkDialog extends BaseMediator<CommonPrivacyOkDialogUI> {
  static override readonly NAME = 'CommonPrivacyOkDialog';
  override readonly layout = CommonPrivacyOkDialogUI;

  override onInitUI() {
    const { lblAgree1, lblAgree2, btnConfirm, btnCancel } = this.view;
    // Reading either agreement neither answers the question nor closes this dialog.
    lblAgree1.on(NodeEvent.Tap, this, () => openAgreement('user'));
    lblAgree2.on(NodeEvent.Tap, this, () => openAgreement('privacy'));
    btnConfirm.on(NodeEvent.Tap, this, () => this.answer(true));
    btnCancel.on(NodeEvent.Tap, this, () => this.answer(false));
  }

  /**
   * Stores the choice before closing, because the notification in `finalClose` carries no answer
   * and its listeners must find the new value in the store. Declining also overwrites an earlier
   * acceptance.
   */
  private answer(isAgreed: boolean) {
    UserLocalStore.setAgreeStatementCheck(isAgreed);
    this.destroy();
  }

  /**
   * Tells the login screen's side that the stored choice may have changed.
   */
  override finalClose() {
    EventCenter.eventAll(NotifyName.PrivacyOk);
  }
}
