/** Sample data for `npm run shot`, which draws the screens of the triggered packs. */
import { LimitGiftProxy } from '../../src/model/limitGift/LimitGiftProxy';

/** `npm run shot -- --tour` ignores that the old price is covered: it is crossed out. */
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
