/** Limited gifts, as they are offered. */
import { LimitGiftProxy } from '../../src/model/limitGift/LimitGiftProxy';

/** The old price is struck out. */
const struck = { texts: ['lbOld'] };
export const meant = { LimitGiftDialog: struck, LimitGiftDialog1: struck };

const offered =
  (...refIds: number[]) =>
  async () => {
    await LimitGiftProxy.re.sendLimitGiftCheck(refIds);
    return undefined;
  };

export const LimitGiftDialog = offered(1, 2);
export const LimitGiftDialog1 = offered(4);
