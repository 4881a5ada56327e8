/**
 * Sample data with which `npm run shot` draws the screens of famous talents: characters in several cities, whom players
 * visit for rewards.
 */
import { GlobalTalentProxy } from '../../src/model/globalTalent/GlobalTalentProxy';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // This dialog closes by itself, so it has no close button.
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
