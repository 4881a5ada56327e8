/** Opens the agreements: on the channel's own pages where it has some, else from the texts that come before the login. */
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

/** The same, but an address that the channel configures comes first. */
export function openAgreementAddress(which: Agreement) {
  const url = GameConfig.gameConfig().channelJsonConfigs?.[agreements[which].address];
  if (url) SdkPlatform.instance.openBrowser({ url });
  else openAgreement(which);
}

/** Shows one of the texts under its own title; one that isn't there shows nothing. */
export function showPreDesc(id: number, keepUnderscores = false) {
  const row = PreDescRefMgr.it.getDescRefById(id);
  if (row) UIHelper.showPreDescView(id, '', row.name, keepUnderscores);
}
