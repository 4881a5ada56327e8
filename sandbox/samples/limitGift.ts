/** Limited gifts, as they are offered. */
import { LimitGiftProxy } from '../../src/model/limitGift/LimitGiftProxy';

const offered =
  (...refIds: number[]) =>
  async () => {
    await LimitGiftProxy.re.sendLimitGiftCheck(refIds);
    return undefined;
  };

export const LimitGiftDialog = offered(1, 2);
export const LimitGiftDialog1 = offered(4);
