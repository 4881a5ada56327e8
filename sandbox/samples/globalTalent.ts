/** Famous talents: their cities, and one of them up close. */
import { GlobalTalentProxy } from '../../src/model/globalTalent/GlobalTalentProxy';

export const meant = {
  // It goes by itself.
  GlobalTalentGiveDialog: { stays: true },
};

const HOST = 900003;

async function followed() {
  await GlobalTalentProxy.re?.sendGlobalTalentFocus(HOST, true).catch(() => {});
  return null;
}

export const GlobalTalentView = () => null;
export const GlobalTalentCityView = () => 1;
export const GlobalTalentFollowDialog = followed;
export const GlobalTalentGiveGiftDialog = () => [HOST];
export const GlobalTalentBuyGift = () => HOST;
export const GlobalTalentIntimacyUpgradeDialog = () => [{ refId: HOST, levelVO: { level: 2, intimacy: 60 } }];
export const GlobalTalentGiveDialog = () => [HOST];
