/**
 * Sample data with which `npm run shot` draws the screens of the blessing packs (福泽特惠) and the expert packs (行家甄选).
 * Both sell daily, weekly and one-time packs.
 */
import { DisBlessingsProxy } from '../../src/model/disBlessings/DisBlessingsProxy';
import { ExpertPurchaseProxy } from '../../src/model/expertPurchase/ExpertPurchaseProxy';
import { tapTab } from './support/tapTab';

export const DisBlessingsDialog = () => DisBlessingsProxy.re.sendInvestFundInfo();
export const ExpertPurchaseMain = () => ExpertPurchaseProxy.re.sendExpertPurchaseInfo();
export const DisBlessingsDialog$ever = () => void tapTab('DisBlessingsDialog', 2);
