/** Chooses the client's language once at start, and does what depends on it. */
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

  /** Where the back office keeps a device's language, with a slash at its end. */
  baseUrl = '';
  readonly _getUrl = 'client/get.do';
  readonly _addUrl = 'client/add.do';

  /** Takes the deployment, and the language that the launch address asks for. */
  init(websiteType: eWebsiteType, asked = '') {
    // The language becomes part of file names.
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

  /** The file of a language's scene layouts. */
  getLangUIJsonName(lang: string) {
    return lang === ELangType.CN ? 'ui.json' : `${lang}_ui.json`;
  }

  /** Leads the files that a language has of its own into its folder; their list must be loaded. */
  setLangResCfg(lang: string) {
    const own = loader.get<Record<string, string>>(`${lang}/resCfg.json`);
    if (lang === ELangType.CN || !own) return;
    const redirected = Object.values(own).map((path) => [path, `${lang}/${path}`]);
    loader.versions = { ...loader.versions, ...Object.fromEntries(redirected) };
  }

  /** Store reviewers see nothing to buy, only to exchange. */
  static auditLangPacks() {
    if (Global.isAudit) textSubstitutes.set(Lang.p298, Lang.p351);
  }

  /** A text that the other language lacks stays as it is. */
  static redirectLanguageKr() {
    Object.assign(Lang, LangKr);
  }

  static redirectLanguageVn() {
    Object.assign(Lang, LangVn);
  }

  /** Asks for the language kept for this device; the handler gets the reply, and doesn't run when there is none. */
  getLang(handler: Callback) {
    this.post(this._getUrl, {}, (reply) => runCallback(handler, reply));
  }

  /** Keeps a language for this device; the handler runs once it is kept. */
  setLang(value: string, handler: Callback) {
    this.post(this._addUrl, { configKey: 'langType', configValue: value }, () => runCallback(handler));
  }

  private post(path: string, fields: object, done: (reply: unknown) => void) {
    const { productCode } = ProductCode;
    const form = { productCode, deviceId: gameContext.deviceId(), ...fields };
    gameContext.post(this.baseUrl + path, form).then(done, () => bbLog.debug(`no answer from ${path}`));
  }
}
