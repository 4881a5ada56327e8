/** Sample data for `npm run shot`, which draws the screens of the famous talents and their cities. */
import { GlobalTalentProxy } from '../../src/model/globalTalent/GlobalTalentProxy';

/** Faults that `npm run shot -- --tour` ignores, because they are intended. */
export const meant = {
  // Closes by itself, so it has no close button.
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
