/** Asks the player to accept the agreements at the first startup, then starts the platform's SDK. */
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

/** Starts the platform's SDK. If the player has accepted the agreements, also ticks their box on the login screen. */
function onConsent(isGiven: boolean) {
  if (isGiven) UserLocalStore.setAgreeStatementCheck(true);
  GameProcedure.sdkInit();
}
