/**
 * Servers, addresses, keys and package names, which each deployment sets. The defaults lead to the sandbox (local test
 * server).
 */
import { eWebsiteType } from '../../core/defs/eWebsiteType';

/** Path on which the sandbox imitates the operator's web server. The web page comes from the same server. */
const SANDBOX = '/api';

export interface HostSettings {
  /** Server with a settings file for each platform (website or app store that offers the game). */
  config: string;
  /** Server that assigns players to the groups of A/B tests. */
  abTest: string;
  /** Server that collects logs. */
  flume: string;
  /** Server that collects logs if the first one fails. */
  flumeBackup: string;
  /** Server that confirms payments on some platforms. */
  payCheck: string;
}

const sandboxHosts: HostSettings = {
  config: SANDBOX,
  abTest: SANDBOX,
  flume: SANDBOX,
  flumeBackup: SANDBOX,
  payCheck: SANDBOX,
};

/** Build of the client as a mini-game, for one host app or test version. */
export interface MiniGameBuild {
  /** Protocol of the connection to the game server. */
  scheme: 'ws' | 'wss';
  packageId: string;
  /** Address of the folder with the client's files. Empty if the files are in the mini-game's own folder. */
  basePath: string;
  /** Address of the folder with the files for the app stores' reviewers. */
  auditPath: string;
  /** Name of the game in this build, if it differs from the common name. */
  appName?: string;
}

const miniGameBuild = (packageId: string, more: Partial<MiniGameBuild> = {}): MiniGameBuild => ({
  scheme: 'wss',
  packageId,
  basePath: '',
  auditPath: '',
  ...more,
});

export const settings = {
  /** Folder with the client's files, relative to the web page. */
  resources: 'res/',
  /** Names of two lists: the versions of all files, and the pictures in each atlas. */
  files: { version: 'version.json', atlases: 'fileconfig.json' },
  /** Servers of each deployment. `environments.ts` chooses one of these groups. */
  hosts: {
    internal: sandboxHosts,
    test: sandboxHosts,
    release: sandboxHosts,
    korea: sandboxHosts,
    hongKong: sandboxHosts,
  } satisfies Record<string, HostSettings>,
  /**
   * Deployments, each with texts that identify it in the web page's address. The address's parameters are ignored. If
   * several deployments match, the last one counts.
   */
  markers: [
    [eWebsiteType.internal, ['//192.168.', '//innerdev.', '//localhost']],
    [eWebsiteType.release, ['//play.game.example']],
    [eWebsiteType.external_test_kr, ['//kr-test.game.example']],
    [eWebsiteType.release_kr, ['//kr.game.example']],
    [eWebsiteType.external_test_pvhk, ['//hk-test.game.example']],
    [eWebsiteType.release_pvhk, ['//hk-ios.game.example', '//hk.game.example']],
    [eWebsiteType.external_test, ['//test.game.example', '//test2.game.example', '//h5.game.example']],
    [eWebsiteType.external_test_pvcn, ['/pvcn-test/', '/pvcn-test2/', '/pvcn-trunk/', '/pvcn-trunk2/']],
    [eWebsiteType.release_pvcn, ['/pvcn/', '/pvcn2/']],
    [eWebsiteType.release_pvcn_ios, ['/pvcn-ios/']],
    [eWebsiteType.external_test_nlhk, ['//nl-test.game.example']],
    [eWebsiteType.release_nlhk, ['//nl.game.example']],
    [eWebsiteType.external_test_ios_nlhk, ['//nl-ios-test.game.example', '//nl-ios-test2.game.example']],
    [eWebsiteType.release_ej, ['//ej.game.example']],
  ] as readonly (readonly [eWebsiteType, readonly string[]])[],
  /** Package that each deployment uses by default. A package is a variant of the client for one platform. */
  packages: {
    internal: 'innerdev01',
    test: 'test01',
    mainlandTest: 'pvcntest01',
    korea: 'kr01',
    hongKong: 'hk01',
    hongKongIos: 'hkios01',
  },
  /** Packages in which testers can open the test console (GM). */
  gmPackages: { test: 'gmtest01', korea: 'gmkr01' },
  /**
   * Ids of legal texts for each package: summary, user agreement, privacy policy and others. Packages that aren't
   * listed here use the default texts.
   */
  agreements: {} as Readonly<Record<string, readonly number[]>>,

  /** Payment service for overseas players. Its payment page opens with a token from the operator's web server. */
  payStation: {
    tokenUrl: `${SANDBOX}/pay/token.do`,
    stationUrl: `${SANDBOX}/pay/station.do`,
    returnUrl: '',
    email: 'player@game.example',
  },

  /** Web page where players write to customer service, and the packages that have a button for it in the settings. */
  customerService: { url: `${SANDBOX}/service/chat.html`, packages: ['service'] },

  /** Outside service that checks the players' chat messages. Without a `url`, no messages are sent to it. */
  chatReport: { url: '', appId: '' },

  /**
   * Ids and keys with which the client identifies itself to each platform's SDK. The build reads the keys from
   * environment variables, so that they aren't in the source code.
   */
  channels: {
    h5: { appId: 100001, appkey: import.meta.env?.VITE_H5_APP_KEY ?? '' },
    quick: {
      productCode: import.meta.env?.VITE_QUICK_PRODUCT_CODE ?? '',
      productKey: import.meta.env?.VITE_QUICK_PRODUCT_KEY ?? '',
    },
    miniGame: { appId: '1000000000001', appKey: import.meta.env?.VITE_MINIGAME_APP_KEY ?? '', ids: ['101', '102'] },
  },
  /** Name of the native app's class that the client calls, by operating system. */
  shellBridge: { ios: 'GameJSBridge', others: 'pwk.qo.GameJSBridge' },

  miniGame: {
    /** Name of the current build, from `builds` below. */
    target: import.meta.env?.VITE_MINIGAME_TARGET ?? 'ej',
    /** Class that calls the functions of the host app: `SdkForWx` or `SdkForKs`. */
    adapter: import.meta.env?.VITE_MINIGAME_ADAPTER ?? 'SdkForWx',
    startPage: 'index.html',
    appName: 'merchant',
    /** Value of the parameter `from` in the launch address, which identifies the mini-game. */
    source: 'minigame',
    builds: {
      local: miniGameBuild('innerdev01', { scheme: 'ws' }),
      innerdev: miniGameBuild('innerdev01', { scheme: 'ws' }),
      pvCnTest: miniGameBuild('pvcntest01'),
      pvCnTrunk: miniGameBuild('pvcntest01'),
      pvCn: miniGameBuild('pvcn01'),
      vlmr: miniGameBuild('vlmr01', { appName: 'Velmora' }),
      ks: miniGameBuild('ks01'),
      ej: miniGameBuild('ej01'),
    } as Readonly<Record<string, MiniGameBuild>>,
  },

  /**
   * Address of a partner's script. If the game is opened as `web.html`, this script runs before the `channelScripts`.
   */
  partnerScript: '',
  /**
   * Scripts that run first if the web page's address contains `marker`: the platform's SDK, and an adapter for it. Only
   * the first match counts.
   */
  channelScripts: [
    // A real native app already contains this script.
    { marker: 'native=1', sdk: 'nativeRuntime' in globalThis ? '' : `${SANDBOX}/host/shell.js`, adapter: '' },
    { marker: 'web=dd', sdk: `${SANDBOX}/host/web.js`, adapter: '' },
    { marker: 'web=bd', sdk: `${SANDBOX}/host/web.js`, adapter: '' },
    { marker: 'web=', sdk: `${SANDBOX}/host/web.js`, adapter: '' },
    { marker: 'quick', sdk: `${SANDBOX}/host/quick.js`, adapter: '' },
  ] as readonly { marker: string; sdk: string; adapter: string }[],
};
