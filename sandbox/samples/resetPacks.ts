/** Packs that come back. */
import { DisBlessingsProxy } from '../../src/model/disBlessings/DisBlessingsProxy';
import { ExpertPurchaseProxy } from '../../src/model/expertPurchase/ExpertPurchaseProxy';
import { tapTab } from './support/tapTab';

export const DisBlessingsDialog = () => DisBlessingsProxy.re.sendInvestFundInfo();
export const ExpertPurchaseMain = () => ExpertPurchaseProxy.re.sendExpertPurchaseInfo();
export const DisBlessingsDialog$ever = () => void tapTab('DisBlessingsDialog', 2);
