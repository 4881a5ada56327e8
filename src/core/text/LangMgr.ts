/** Sets the client's language at startup, and chooses the texts, layouts and files that belong to it. */
import { type Callback, loader, runCallback, textSubstitutes } from '../../engine';
import { single } from '../../framework/single';
import { bbLog } from '../../runtime/log/loggers';
import { eWebsiteType } from '../defs/eWebsiteType';
import { Global } from '../defs/Global';
import { ProductCode } from '../defs/ProductCode';
import { gameContext } from '../util/gameContext';
import { ELangType } from './ELangType';
import { Lang } from './Lang';
import { LangKr } from './LangKr';
import { LangVn } from './LangVn';

const languageOfWebsite: { [website in eWebsiteType]?: ELangType } = {
  [eWebsiteType.external_test_kr]: ELangType.KR,
  [eWebsiteType.release_kr]: ELangType.KR,
  [eWebsiteType.external_test_vn]: ELangType.VN,
  [eWebsiteType.release_vn]: ELangType.VN,
};

export class LangMgr {
  static get it() {
    return single(this);
  }

  /** URL of the operator's web server, with a slash at the end. */
  baseUrl = '';
  readonly _getUrl = 'client/get.do';
  readonly _addUrl = 'client/add.do';

  /**
   * Sets the client's language. Korean and Vietnamese websites have a fixed language; all others use `asked`, the URL
   * parameter `langType`.
   */
  init(websiteType: eWebsiteType, asked = '') {
    // The language becomes part of file names, so it must not contain slashes or dots.
    const safe = /^[\w-]+$/.test(asked) ? asked : ELangType.CN;
    Global.langType = languageOfWebsite[websiteType] ?? safe;
    bbLog.info(`语言设置langType=${Global.langType}`);
    Global.isAdaptTitle = LangMgr.isLangTypeKr() || LangMgr.isLangTypeVn();
  }

  static isLangTypeKr() {
    return Global.langType === ELangType.KR;
  }

  static isLangTypeVn() {
    return Global.langType === ELangType.VN;
  }

  /** Returns the name of the file with the layouts for a language. */
  getLangUIJsonName(lang: string) {
    return lang === ELangType.CN ? 'ui.json' : `${lang}_ui.json`;
  }

  /**
   * Makes the loader use the language's own versions of files instead of the common ones. The list of these files,
   * `resCfg.json`, must already be loaded.
   */
  setLangResCfg(lang: string) {
    const own = loader.get<Record<string, string>>(`${lang}/resCfg.json`);
    if (lang === ELangType.CN || !own) return;
    const redirected = Object.values(own).map((path) => [path, `${lang}/${path}`]);
    loader.versions = { ...loader.versions, ...Object.fromEntries(redirected) };
  }

  /** Shows "exchange" instead of "buy" on buttons while an app store reviews the game. */
  static auditLangPacks() {
    if (!Global.isAudit) return;
    textSubstitutes.set(Lang.p298, Lang.p351);
    // The labels of some buttons have a blank in the middle.
    textSubstitutes.set('购 买', '兑 换');
  }

  /** Replaces Chinese texts with their Korean translations. */
  static redirectLanguageKr() {
    Object.assign(Lang, LangKr);
  }

  static redirectLanguageVn() {
    Object.assign(Lang, LangVn);
  }

  /**
   * Asks the operator's web server which language was saved for this device. Calls the handler with the reply, unless
   * the request fails.
   */
  getLang(handler: Callback) {
    this.post(this._getUrl, {}, (reply) => runCallback(handler, reply));
  }

  /** Saves the language for this device in the operator's web server. Calls the handler unless the request fails. */
  setLang(value: string, handler: Callback) {
    this.post(this._addUrl, { configKey: 'langType', configValue: value }, () => runCallback(handler));
  }

  private post(path: string, fields: object, done: (reply: unknown) => void) {
    const { productCode } = ProductCode;
    const form = { productCode, deviceId: gameContext.deviceId(), ...fields };
    gameContext.post(this.baseUrl + path, form).then(done, () => bbLog.debug(`no answer from ${path}`));
  }
}
