/** What differs from edition to edition: screens hand over a control, and the strategy in the edition's slot sets it up. */
import { eSysType } from '../../core/defs/eSysType';
import { Global } from '../../core/defs/Global';
import type { Image, Node } from '../../engine';
import { settings } from '../../runtime/boot/settings';
import { LocalAgeRemindDefault } from './LocalAgeRemindDefault';
import { LocalAgreeStatementDefault } from './LocalAgreeStatementDefault';
import { LocalBoxAgreeStatementDefault } from './LocalBoxAgreeStatementDefault';
import { LocalFcmDefault } from './LocalFcmDefault';
import { LocalHidden } from './LocalHidden';
import { LocalISBNCustom } from './LocalISBNCustom';
import type { LocalizationBase } from './LocalizationBase';
import { LocalLoginBgDefault } from './LocalLoginBgDefault';
import { LocalLogoDefault } from './LocalLogoDefault';
import { LocalLogoEj } from './LocalLogoEj';
import { LocalLogoLoginEj } from './LocalLogoLoginEj';
import { LocalMainCityKefuDefault } from './LocalMainCityKefuDefault';
import { LocalMainCityKefuPvCn } from './LocalMainCityKefuPvCn';
import { LocalRechargeActivityDefault } from './LocalRechargeActivityDefault';
import { LocalRechargeActivityDiamond } from './LocalRechargeActivityDiamond';
import { LocalRechargeVipExpDefault } from './LocalRechargeVipExpDefault';
import { LocalUserCenterDefault } from './LocalUserCenterDefault';
import { ResetIsSuccessReceiveDefault } from './ResetIsSuccessReceiveDefault';

/** A strategy's class; its one instance does the work. */
interface Slot<View extends Node = any> {
  ins(): LocalizationBase<View>;
}

export class Localization {
  static LocalLogoFun: Slot = LocalLogoDefault;
  static LocalLoginBgFun: Slot = LocalLoginBgDefault;
  /** The logo while the game loads. */
  static LocalLoginBgHouFun: Slot = LocalLoginBgDefault;
  static LocalFcm: Slot = LocalFcmDefault;
  static LocalAgeRemind: Slot = LocalAgeRemindDefault;
  static LocalISBN: Slot = LocalISBNCustom;
  static LocalAgreeStatement: Slot = LocalAgreeStatementDefault;
  static LocalBoxAgreeStatement: Slot = LocalBoxAgreeStatementDefault;
  static LocalUserCenter: Slot = LocalUserCenterDefault;
  static LocalMainCityKefu: Slot = LocalMainCityKefuDefault;
  static ResetIsSuccessReceive: typeof ResetIsSuccessReceiveDefault = ResetIsSuccessReceiveDefault;
  static LocalRechargeActivity: typeof LocalRechargeActivityDefault = LocalRechargeActivityDiamond;
  static LocalRechargeVipExp: typeof LocalRechargeVipExpDefault = LocalRechargeVipExpDefault;
  /** The summary, the user agreement, the privacy policy, and further texts. */
  static LocalAgreeStatementIds: readonly number[] = [
    eSysType.agreeStatement1002,
    eSysType.agreeStatement1003,
    eSysType.agreeStatement1004,
  ];
  /** The settings have a button to the game's guidance. */
  static setUpShowKefu = false;

  // ---- editions: which strategies they put into the slots

  static ejRules() {
    Localization.LocalLogoFun = LocalLogoEj;
    Localization.LocalLoginBgHouFun = LocalLogoLoginEj;
  }

  static pvCnRules() {
    Localization.LocalMainCityKefu = LocalMainCityKefuPvCn;
  }

  static pvTextCnRules() {
    Localization.LocalRechargeActivity = LocalRechargeActivityDefault;
  }

  /** The notices that mainland players must see are not asked for there. */
  static hkCnRules() {
    Localization.LocalFcm = Localization.LocalAgeRemind = Localization.LocalISBN = LocalHidden;
  }

  /** The partner's page shows the health advice itself. */
  static kbH5Rules() {
    Localization.LocalFcm = LocalHidden;
  }

  /** Players write to the operator's staff from their settings. */
  static customerServiceRules() {
    Localization.setUpShowKefu = true;
  }

  static initAgreeStatementIds(channelPackage: string) {
    Localization.LocalAgreeStatementIds = settings.agreements[channelPackage] ?? Localization.LocalAgreeStatementIds;
  }

  // ---- the login

  static showLoginBg(image: Image) {
    apply(Localization.LocalLoginBgFun, image);
  }

  static showLogo(image: Image) {
    apply(Localization.LocalLogoFun, image);
  }

  static showLogoHou(image: Image) {
    apply(Localization.LocalLoginBgHouFun, image);
  }

  static showFcmTips(box: Node) {
    apply(Localization.LocalFcm, box);
  }

  static showAgeRemind(image: Node) {
    apply(Localization.LocalAgeRemind, image);
  }

  static showISBN(box: Node) {
    apply(Localization.LocalISBN, box);
  }

  static showBoxAgreeStatement(box: Node) {
    apply(Localization.LocalBoxAgreeStatement, box);
  }

  /** Leads on to the start of the channel's SDK. */
  static showAgreeStatement() {
    apply(Localization.LocalAgreeStatement);
  }

  static getAgreeStatement0 = () => Localization.LocalAgreeStatementIds[0];
  static getAgreeStatement1 = () => Localization.LocalAgreeStatementIds[1];
  static getAgreeStatement2 = () => Localization.LocalAgreeStatementIds[2];
  static getAgreeStatement3 = (): number | undefined => Localization.LocalAgreeStatementIds[3];
  static getAgreeStatement4 = (): number | undefined => Localization.LocalAgreeStatementIds[4];

  /** Whether a login counts as checked when the next check is sent. */
  static resetIsSuccessReceive(isSuccess: boolean) {
    return Localization.ResetIsSuccessReceive.handle(isSuccess);
  }

  // ---- the game

  static showUserCenter(button: Node) {
    apply(Localization.LocalUserCenter, button);
  }

  static showMainCityKefu(view: Node) {
    apply(Localization.LocalMainCityKefu, view);
  }

  static getLocalRechargeActivityTitle(target: number, kind?: number) {
    return Localization.LocalRechargeActivity.handle(target, kind);
  }

  static getLocalRechargeVipExp(points: number) {
    return Localization.LocalRechargeVipExp.handle(points);
  }
}

function apply(slot: Slot, view?: Node) {
  const strategy = slot.ins();
  if (Global.isAudit) strategy.handleAudit(view);
  else strategy.handleNormal(view);
}
