/** Asks for consent to the agreements at the first start, then goes on with the channel's start. */
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UserLocalStore } from '../../model/player/UserLocalStore';
import { GameProcedure } from '../../model/session/GameProcedure';
import { LocalizationBase } from './LocalizationBase';

export class LocalAgreeStatementDefault extends LocalizationBase {
  override handleAudit() {
    this.handleNormal();
  }

  override handleNormal() {
    const isAsked = !UserLocalStore.getAgreeStatement() && ViewMgr.it.pushByName('AgreeStatementDialog', onConsent);
    if (!isAsked) GameProcedure.sdkInit();
  }
}

/** Who has just agreed to all of it needn't tick the same box on the login screen. */
function onConsent(isGiven: boolean) {
  if (isGiven) UserLocalStore.setAgreeStatementCheck(true);
  GameProcedure.sdkInit();
}
