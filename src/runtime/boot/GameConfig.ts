/**
 * Configuration of the client: constants, settings of the deployment such as server addresses, and downloaded settings
 * for the website or app store that offers the game.
 */
import { eWebsiteType } from '../../core/defs/eWebsiteType';
import { Global } from '../../core/defs/Global';
import { ProductCode } from '../../core/defs/ProductCode';
import { Lang, type Wordings } from '../../core/text/Lang';
import { LangMgr } from '../../core/text/LangMgr';
import { gameContext } from '../../core/util/gameContext';
import { loader, textDefaults } from '../../engine';
import { attempt } from '../../framework/attempt';
import { callByName } from '../../framework/callByName';
import { host } from '../../framework/host';
import { FlumeClient } from '../log/FlumeClient';
import { LogMgr } from '../log/loggers';
import { environmentOf } from './environments';
import { safeName } from './safeName';
import { type HostSettings, settings } from './settings';
import { WindowMgr } from './WindowMgr';

type OperatorText =
  | 'bridgeUrl'
  | 'iapProduceIdsUrl'
  | 'gameAuditServerIds'
  | 'qiangXianServerIds'
  | 'newHouTaiServiceUrl'
  | 'partitionUrl'
  | 'partitionKey'
  | 'noticeUrl'
  | 'checkUserLoginUrl'
  | 'smallChannelSimpleName'
  | 'channelPackCode'
  | 'productCode'
  | 'channelName'
  | 'loginUrl'
  | 'registerUrl'
  | 'payReason';

type OperatorSwitch = 'isFlumeOpen' | 'rpMediatorEnable' | 'tickEnable' | 'printUrl';

/**
 * Configuration of the platform (website or app store) from the operator's web server. `channelJsonConfigs` has the
 * settings of single features.
 */
export interface ChannelConfig
  extends Partial<Record<OperatorText, string>>,
    Partial<Record<OperatorSwitch, number | string>> {
  audit?: boolean;
  isOpenRecharge?: boolean;
  userType?: number;
  channelJsonConfigs: Record<string, any>;
  extendChannelConfig?: Record<string, any>;
}

export interface ChannelDocument {
  gameConfig: ChannelConfig;
  resourcesUpdateConfig?: Record<string, any>;
}

/** Addresses that depend on the deployment. */
export interface GameUrls {
  gameConfigUrl: string;
  abTestUserGroup: string;
  abTestUserAction: string;
}

/** Package name of the client on a partner's web page. */
const H5_PACKAGE = 'com.vlmr.kbh5';

/** Keys of texts that contain a price in yuan. */
const inYuan = ['y48', 'p71p', 'm292', 'x229'] as const;

export class GameConfig {
  static readonly designWidth = 750;
  static readonly designHeight = 1334;
  static readonly viewWidth = 750;
  static readonly viewHeight = 1334;
  static readonly frameLoopDelay = 1;
  static readonly debugEntity = true;
  static readonly defaultTTF = 'hky';
  static readonly defaultSize = 22;
  static readonly frameRate = 60;
  static readonly heartBeat = 30_000;
  static readonly enableNotice = true;
  static readonly enableGuide = true;
  static readonly enableFightLog = false;
  static readonly VersionName = '5.1.0';
  /** Build number of the client's files. */
  static readonly VersionCode = 77398;
  static readonly productVersion = 'test';
  static readonly teShanChannl = 'com.ej.vlmr.teshan';

  static websiteType = eWebsiteType.internal;
  /** True if the web page was loaded through HTTPS. */
  static isWss = false;
  static channelPackage: string = settings.packages.test;
  /** Address to which payments in the partner app are reported. Empty if the game doesn't run in the partner app. */
  static notifyUrl = '';

  /** Settings for the website or app store that offers the game. Null until they have been downloaded. */
  static gameConfigInfo: ChannelDocument | null = null;

  // Downloaded settings for the website or app store that offers the game
  static smallChannelSimpleName: string = settings.packages.test;
  static feedbackUrl = '';
  static noticeStatUrl = '';
  static payChargingUrl = '';
  static playerNameUrl = '';
  static abTestConfigUrl = '';
  static wordCheckUrl = '';
  static serviceUrl = '';
  static partitionUrl = '';
  static partitionKey = '';
  static noticeUrl = '';
  static rollUrl = '';
  static checkUserLoginUrl = '';
  static logUrl = '';
  static gameAuditServerIds = '';
  static qiangXianServerIds = '';
  /** Words that are typical of fraud, separated by ",". The chat warns players of messages that contain one. */
  static fraudKey = '';
  static logoDict: Record<string, string> = {};
  static isbnDict: Record<string, string> = {};
  static logoBg = '';
  static logoBgLoading = '';
  static isAudit = false;
  static openRegister = false;

  private static urls: GameUrls | null = null;

  // ---- settings of this deployment

  /** Returns the server addresses of this deployment. The first call also applies the deployment's other settings. */
  static getGameUrl(): GameUrls {
    GameConfig.urls ??= GameConfig.applyEnvironment();
    return GameConfig.urls;
  }

  private static applyEnvironment(): GameUrls {
    const { params } = WindowMgr.ins().urlParams;
    const environment = environmentOf(GameConfig.websiteType);
    const hosts: HostSettings = settings.hosts[environment.hosts];
    for (const rules of environment.rules ?? []) callByName('Localization', rules);
    if (environment.hidesErrors) GameConfig.setErrLogAlert(false);
    if (environment.dollars) {
      const wordings: Wordings = Lang;
      wordings.local_money_signal = Lang.dollar_signal;
      wordings.local_money_name = Lang.dollar_name;
      for (const key of inYuan) wordings[key] = wordings[key].replaceAll('元', Lang.dollar_name);
    }
    if (environment.productCode) ProductCode.productCode = environment.productCode;
    GameConfig.channelPackage = safeName(params, environment.channelPackage);
    if (environment.partnerPay && GameConfig.channelPackage === GameConfig.teShanChannl) {
      GameConfig.notifyUrl = `${hosts.payCheck}/pay_check/confirm/qo_ej/teshan`;
    }
    const collector = environment.flume ? hosts.flume + environment.flume : '';
    FlumeClient.setUrl(collector, environment.flumeBackup ? hosts.flumeBackup + environment.flume : '');
    callByName('Localization', 'initAgreeStatementIds', GameConfig.channelPackage);
    if (GameConfig.channelPackage === H5_PACKAGE) callByName('Localization', 'kbH5Rules');
    if (settings.customerService.packages.includes(GameConfig.channelPackage))
      callByName('Localization', 'customerServiceRules');

    const folder = environment.folder.replace('{code}', ProductCode.productCode);
    const abTest = environment.abTest ? `${hosts.abTest}/data4game/abTest` : '';
    const gameConfigUrl = `${hosts.config}${folder}${GameConfig.channelPackage}.json`;
    if (environment.hosts === 'release') console.log('>>>', gameConfigUrl);
    return {
      gameConfigUrl,
      abTestUserGroup: abTest && `${abTest}/userGroup`,
      abTestUserAction: abTest && `${abTest}/userAction`,
    };
  }

  /** Sets whether the native app shows script errors to the player. */
  static setErrLogAlert(shown: boolean) {
    host.nativeRuntime?.setErrorAlert?.(shown);
  }

  static initDefaultFont() {
    textDefaults.font = GameConfig.defaultTTF;
    textDefaults.fontSize = GameConfig.defaultSize;
  }

  // ---- platform's configuration

  /** Returns the address from which the settings for this website or app store are downloaded. */
  static getHouTaiGameConfigUrl() {
    const { versionName = '' } = WindowMgr.ins().urlParams;
    const { gameConfigUrl } = GameConfig.getGameUrl();
    // Some native apps already send the version with a "v".
    const number = versionName.replace(/^v/i, '');
    return number ? `${gameConfigUrl}?app_ver_name=V${number}` : gameConfigUrl;
  }

  static isGetConfig() {
    return GameConfig.gameConfigInfo !== null;
  }

  static gameConfig(): Partial<ChannelConfig> {
    return GameConfig.gameConfigInfo?.gameConfig ?? {};
  }

  static upgradeConfig(): Record<string, any> {
    return GameConfig.gameConfigInfo?.resourcesUpdateConfig ?? {};
  }

  static extendConfig(): Record<string, any> {
    return GameConfig.gameConfig().extendChannelConfig ?? {};
  }

  /**
   * Applies the downloaded settings for the website or app store that offers the game. If required parts are missing,
   * throws an error and changes nothing.
   */
  static parseConfig(document: any) {
    const info: ChannelDocument = document?.resourcesUpdateConfigV3 ?? document;
    const config = info?.gameConfig;
    const channel = config?.channelJsonConfigs;
    if (!config || !channel) throw new Error("the platform's configuration lacks required parts");

    GameConfig.gameConfigInfo = info;
    GameConfig.logoDict = attempt(() => JSON.parse(channel.logoDict || '{}')) ?? {};
    GameConfig.isbnDict = attempt(() => JSON.parse(channel.isbnDict || '{}')) ?? {};
    if (config.bridgeUrl) GameConfig.takeBridge(config.bridgeUrl, config);
    GameConfig.takeSettings(config, channel);
    GameConfig.setFlags(config);
    LogMgr.enableSomeLog(channel.enableSomeLog);
    LogMgr.disableSomeLog(channel.disableSomeLog);
  }

  private static takeBridge(bridge: string, config: ChannelConfig) {
    const { wordCheckUrl } = config.channelJsonConfigs;
    LangMgr.it.baseUrl = `${bridge}/`;
    GameConfig.feedbackUrl = `${bridge}/bug/upload.do`;
    GameConfig.noticeStatUrl = `${bridge}/client/notice/stat.do`;
    GameConfig.payChargingUrl = bridge + (config.iapProduceIdsUrl ?? '');
    GameConfig.playerNameUrl = `${bridge}/player/list.do`;
    GameConfig.abTestConfigUrl = `${bridge}/abTest/loadABTestConfig.do`;
    GameConfig.wordCheckUrl = wordCheckUrl ? `${bridge}/${wordCheckUrl}` : '';
  }

  private static takeSettings(config: ChannelConfig, channel: Record<string, any>) {
    GameConfig.gameAuditServerIds = config.gameAuditServerIds ?? '';
    GameConfig.qiangXianServerIds = config.qiangXianServerIds ?? '';
    GameConfig.serviceUrl = config.newHouTaiServiceUrl ?? '';
    GameConfig.partitionUrl = config.partitionUrl ?? '';
    GameConfig.partitionKey = config.partitionKey ?? '';
    GameConfig.noticeUrl = config.noticeUrl ?? '';
    GameConfig.rollUrl = `${GameConfig.noticeUrl}?`;
    GameConfig.checkUserLoginUrl = config.checkUserLoginUrl ?? '';
    GameConfig.smallChannelSimpleName = config.smallChannelSimpleName ?? '';
    GameConfig.logUrl = channel.flumeServer ?? '';
    GameConfig.fraudKey = channel.fraudKey ?? '';
    GameConfig.logoBg = channel.logoBgDict ?? '';
    GameConfig.logoBgLoading = channel.logoBgLoadingDict ?? '';
    GameConfig.openRegister = String(channel.openRegister) === '1';
  }

  private static setFlags(config: ChannelConfig) {
    GameConfig.isAudit = Global.isAudit = !!config.audit;
    LangMgr.auditLangPacks();
    Global.isOpenRecharge = !!config.isOpenRecharge;
    Global.payReason = config.payReason ?? '';
    Global.isFlumeOpen = isOn(config.isFlumeOpen);
    if (!Global.isAudit) return;
    Global.rpMediatorEnable = isOn(config.rpMediatorEnable);
    Global.tickEnable = isOn(config.tickEnable);
    Global.printUrl = loader.printUrl = isOn(config.printUrl);
  }

  /** Returns the address of the server list for the player's account. */
  static getParttitionUrl() {
    const account = gameContext.account();
    const path = GameConfig.partitionUrl.replace('%s', () => GameConfig.partitionKey);
    const name = encodeURIComponent(`${account?.userType ?? 0}__${account?.openId ?? ''}`);
    const url = `${GameConfig.serviceUrl}${path}?account=${name}&client_version=${GameConfig.VersionCode}`;
    const { isAudit, gameAuditServerIds } = GameConfig;
    return isAudit && gameAuditServerIds ? `${url}&server_id=${gameAuditServerIds}` : url;
  }

  /** Returns the address where players with an outdated app can download the new one. */
  static getUpdateUrl() {
    const { fullPackageUrl = '', lowestAppUpdate } = GameConfig.upgradeConfig();
    const values = {
      bigChannel: GameConfig.partitionKey,
      smallChannel: GameConfig.smallChannelSimpleName,
      channel: GameConfig.gameConfig().channelPackCode,
      curVersion: lowestAppUpdate?.verName,
    };
    let url = String(fullPackageUrl);
    for (const [name, value] of Object.entries(values)) url = url.replace(`{${name}}`, () => value ?? '');
    console.log(`UpdateUrl====${url}`);
    return url;
  }
}

/** Returns true unless the setting is 0. Missing settings count as on. */
function isOn(value: unknown) {
  return String(value) !== '0';
}
