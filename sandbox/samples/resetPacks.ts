/** Packs that come back, with one of them bought. */
import { DisBlessingsProxy } from '../../src/model/disBlessings/DisBlessingsProxy';
import { ExpertPurchaseProxy } from '../../src/model/expertPurchase/ExpertPurchaseProxy';

export const DisBlessingsDialog = () => DisBlessingsProxy.re.sendInvestFundInfo();
export const ExpertPurchaseMain = () => ExpertPurchaseProxy.re.sendExpertPurchaseInfo();
