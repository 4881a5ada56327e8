/**
 * Sample data with which `npm run shot` draws the dialogs for triggered packs. These are offered for a short time, for
 * example after a lost battle.
 */
import { LimitGiftProxy } from '../../src/model/limitGift/LimitGiftProxy';

/** The old price is crossed out, so `npm run shot -- --tour` must not report that something covers this text. */
const struck = { texts: ['lbOld'] };
export const meant = { LimitGiftDialog: struck, LimitGiftDialog1: struck };

/** Makes the server offer these packs to the player. */
const offered =
  (...refIds: number[]) =>
  async () => {
    await LimitGiftProxy.re.sendLimitGiftCheck(refIds);
    return undefined;
  };

export const LimitGiftDialog = offered(1, 2);
export const LimitGiftDialog1 = offered(4);
