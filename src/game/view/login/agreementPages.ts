/** Opens the terms of use or the privacy policy: on the platform's own page if there is one, otherwise in a dialog. */
import { PreDescRefMgr } from '../../../core/config/PreDescRefMgr';
import { Localization } from '../../../login/localization/Localization';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { SdkPlatform } from '../../../sdk/SdkPlatform';

const agreements = {
  user: {
    address: 'useragreementUrl',
    page: 'showPrivacyUseragreement',
    textId: () => Localization.getAgreeStatement1(),
  },
  privacy: { address: 'privacyUrl', page: 'showPrivacyPrivacypolicy', textId: () => Localization.getAgreeStatement2() },
} as const;

export type Agreement = keyof typeof agreements;

export function openAgreement(which: Agreement) {
  const { page, textId } = agreements[which];
  if (SdkPlatform.instance[page]) SdkPlatform.instance[page]();
  else showPreDesc(textId());
}

/**
 * Opens an agreement at the web address that is configured for the platform. Without an address, calls `openAgreement`.
 */
export function openAgreementAddress(which: Agreement) {
  const url = GameConfig.gameConfig().channelJsonConfigs?.[agreements[which].address];
  if (url) SdkPlatform.instance.openBrowser({ url });
  else openAgreement(which);
}

/** Shows a text from the data table `PreDescRef` in a dialog. Does nothing if the text doesn't exist. */
export function showPreDesc(id: number, keepUnderscores = false) {
  const row = PreDescRefMgr.it.getDescRefById(id);
  if (row) UIHelper.showPreDescView(id, '', row.name, keepUnderscores);
}
