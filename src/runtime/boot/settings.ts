/** Hosts, addresses, keys and package names: all that a deployment sets. Until it does, everything leads to the sandbox. */
import { eWebsiteType } from '../../core/defs/eWebsiteType';

/** The operator's back end of the sandbox, beside the page. */
const SANDBOX = '/api';

export interface HostSettings {
  /** Serves the channels' configurations. */
  config: string;
  /** Forms the groups of A/B tests; empty where there are none. */
  abTest: string;
  /** Collect the log records: the first, and the one for when it fails. */
  flume: string;
  flumeBackup: string;
  /** Confirms the payments of the partner app. */
  payCheck: string;
}

const sandboxHosts: HostSettings = {
  config: SANDBOX,
  abTest: SANDBOX,
  flume: SANDBOX,
  flumeBackup: SANDBOX,
  payCheck: SANDBOX,
};

/** A build of the mini-game: where its files lie, seen from its host; empty beside the game. */
export interface MiniGameBuild {
  scheme: 'ws' | 'wss';
  packageId: string;
  basePath: string;
  /** The copy for the stores' reviewers. */
  auditPath: string;
  /** In place of the common one. */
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
  /** Where the client's files lie, seen from its page. */
  resources: 'res/',
  /** The list of files with their versions, and of what each atlas holds. */
  files: { version: 'version.json', atlases: 'fileconfig.json' },
  /** By the group that an environment names. */
  hosts: {
    internal: sandboxHosts,
    test: sandboxHosts,
    release: sandboxHosts,
    korea: sandboxHosts,
    hongKong: sandboxHosts,
  } satisfies Record<string, HostSettings>,
  /** Parts of the page's address, without its query, that tell the environment. All are tested: the last match wins. */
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
  /** Channel packages where neither the page address nor the environment names one. */
  packages: {
    internal: 'innerdev01',
    test: 'test01',
    mainlandTest: 'pvcntest01',
    korea: 'kr01',
    hongKong: 'hk01',
    hongKongIos: 'hkios01',
  },
  /** Testers' packages, in which the game master's console opens on the test pages. */
  gmPackages: { test: 'gmtest01', korea: 'gmkr01' },
  /** Packages with agreements of their own: the ids of the summary, the user agreement, the privacy policy and further texts. */
  agreements: {} as Readonly<Record<string, readonly number[]>>,

  /** The overseas provider's payments: where the operator gives out tokens, the page that takes the money, and what it is told. */
  payStation: {
    tokenUrl: `${SANDBOX}/pay/token.do`,
    stationUrl: `${SANDBOX}/pay/station.do`,
    returnUrl: '',
    email: 'player@game.example',
  },

  /** The page on which players write to the operator's staff, and the packages whose settings dialog leads there. */
  customerService: { url: `${SANDBOX}/service/chat.html`, packages: ['service'] },

  /** The outside service that watches over the chat, and the client's number there; without an address nothing is reported. */
  chatReport: { url: '', appId: '' },

  /** What channels know this client by. Keys come with the build's environment: none stands here. */
  channels: {
    h5: { appId: 100001, appkey: import.meta.env?.VITE_H5_APP_KEY ?? '' },
    quick: {
      productCode: import.meta.env?.VITE_QUICK_PRODUCT_CODE ?? '',
      productKey: import.meta.env?.VITE_QUICK_PRODUCT_KEY ?? '',
    },
    miniGame: { appId: '1000000000001', appKey: import.meta.env?.VITE_MINIGAME_APP_KEY ?? '', ids: ['101', '102'] },
  },
  /** What the native shell calls its bridge, by its system. */
  shellBridge: { ios: 'GameJSBridge', others: 'pwk.qo.GameJSBridge' },

  miniGame: {
    /** The one of the builds below that this is. */
    target: import.meta.env?.VITE_MINIGAME_TARGET ?? 'ej',
    /** Speaks with the host: `SdkForWx` or `SdkForKs`. */
    adapter: import.meta.env?.VITE_MINIGAME_ADAPTER ?? 'SdkForWx',
    startPage: 'index.html',
    appName: 'merchant',
    /** Tells the operator where the player came from. */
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

  /** Runs before everything else on a partner platform's page, `web.html`. */
  partnerScript: '',
  /** Scripts of the channels' SDKs, each with the client's own adapter for it, by a part of the page address; the first match wins. */
  channelScripts: [
    // A real shell brings its own.
    { marker: 'native=1', sdk: 'nativeRuntime' in globalThis ? '' : `${SANDBOX}/host/shell.js`, adapter: '' },
    { marker: 'web=dd', sdk: `${SANDBOX}/host/web.js`, adapter: '' },
    { marker: 'web=bd', sdk: `${SANDBOX}/host/web.js`, adapter: '' },
    { marker: 'web=', sdk: `${SANDBOX}/host/web.js`, adapter: '' },
    { marker: 'quick', sdk: `${SANDBOX}/host/quick.js`, adapter: '' },
  ] as readonly { marker: string; sdk: string; adapter: string }[],
};
