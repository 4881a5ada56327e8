/** Differences between the editions of the game. Each edition has its own classes that set up controls of a screen. */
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

/** Class whose single instance sets up one control. */
interface Slot<View extends Node = any> {
  ins(): LocalizationBase<View>;
}

export class Localization {
  static LocalLogoFun: Slot = LocalLogoDefault;
  static LocalLoginBgFun: Slot = LocalLoginBgDefault;
  /** Logo while the game loads. */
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
  /** Ids of the texts to which players agree: summary, user agreement, privacy policy, and up to two others. */
  static LocalAgreeStatementIds: readonly number[] = [
    eSysType.agreeStatement1002,
    eSysType.agreeStatement1003,
    eSysType.agreeStatement1004,
  ];
  /** True if the settings have a button for customer service. */
  static setUpShowKefu = false;

  // ---- editions: `GameConfig` calls these methods by their names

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

  /** Hides notices that are only required in mainland China. */
  static hkCnRules() {
    Localization.LocalFcm = Localization.LocalAgeRemind = Localization.LocalISBN = LocalHidden;
  }

  /** Hides the health advice, because the partner's web page around the game already shows it. */
  static kbH5Rules() {
    Localization.LocalFcm = LocalHidden;
  }

  /** Shows a button for customer service in the settings. */
  static customerServiceRules() {
    Localization.setUpShowKefu = true;
  }

  static initAgreeStatementIds(channelPackage: string) {
    Localization.LocalAgreeStatementIds = settings.agreements[channelPackage] ?? Localization.LocalAgreeStatementIds;
  }

  // ---- controls of the login screen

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

  /** Asks the player to accept the agreements if necessary, then starts the platform's SDK. */
  static showAgreeStatement() {
    apply(Localization.LocalAgreeStatement);
  }

  static getAgreeStatement0 = () => Localization.LocalAgreeStatementIds[0];
  static getAgreeStatement1 = () => Localization.LocalAgreeStatementIds[1];
  static getAgreeStatement2 = () => Localization.LocalAgreeStatementIds[2];
  static getAgreeStatement3 = (): number | undefined => Localization.LocalAgreeStatementIds[3];
  static getAgreeStatement4 = (): number | undefined => Localization.LocalAgreeStatementIds[4];

  /** Returns true if an earlier successful login check stays valid while a new check runs. */
  static resetIsSuccessReceive(isSuccess: boolean) {
    return Localization.ResetIsSuccessReceive.handle(isSuccess);
  }

  // ---- after the login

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
