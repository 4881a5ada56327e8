/** Sample data with which `npm run shot` draws the screens where players buy big packs with real money. */
import { eFnId } from '../../src/core/defs/eFnId';
import { BigGiftProxy } from '../../src/model/bigGift/BigGiftProxy';

export const BigGiftView = () => eFnId.BigGift;
export const BigGiftView$unlocked = () => {
  const state = BigGiftProxy.re.getRefMgrByfnId(eFnId.BigGift);
  state?.setDate({ infos: [{ refId: 1, buyCount: 1 }] } as never);
  return eFnId.BigGift;
};
export const BigGiftView$stable = () => eFnId.BigGift1;
