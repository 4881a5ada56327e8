/** Settings of each deployment of the client, for example the one for tests in Korea. */
import { eWebsiteType } from '../../core/defs/eWebsiteType';
import type { Localization } from '../../login/localization/Localization';
import { settings } from './settings';

const { packages } = settings;

/** Folders with settings files on the server. Each file is for one package (variant of the client). */
const configFolder = {
  internal: '/infocenter/static3/qo/upgrade/json/1/',
  main: '/infocenter/static3/qo_ej/upgrade/json/main/',
  edition: '/infocenter/static3/{code}/upgrade/json/1/',
  editionMain: '/infocenter/static3/{code}/upgrade/json/main/',
  koreaTest: '/infocenter/infocenter/static3/{code}/upgrade/json/1/',
};

export interface Environment {
  hosts: keyof typeof settings.hosts;
  folder: string;
  channelPackage: string;
  productCode?: string;
  /** Methods of `Localization` that adapt the client to the deployment, in the order in which they run. */
  rules?: readonly Extract<keyof typeof Localization, `${string}Rules`>[];
  /** True if prices are shown in dollars. */
  dollars?: boolean;
  /** True if the native app doesn't show script errors to the player. */
  hidesErrors?: boolean;
  /** True if some players test new variants of features (A/B tests). */
  abTest?: boolean;
  /** Path that is added to the log server's address. If it's missing, no logs are sent. */
  flume?: string;
  /** True if there is a second log server, for when the first one fails. */
  flumeBackup?: boolean;
  /** True if players can pay in the app of a partner company. */
  partnerPay?: boolean;
}

const internal: Environment = {
  hosts: 'internal',
  folder: configFolder.internal,
  channelPackage: packages.internal,
  abTest: true,
  flume: '/flume',
};
const test: Environment = {
  hosts: 'test',
  folder: configFolder.main,
  channelPackage: packages.test,
  abTest: true,
  flume: '/fj',
  flumeBackup: true,
  partnerPay: true,
};
const release: Environment = { ...test, hosts: 'release', hidesErrors: true };
const korea: Environment = {
  hosts: 'korea',
  folder: configFolder.koreaTest,
  channelPackage: packages.korea,
  productCode: 'qo_kr_test',
  flume: '/flume',
  flumeBackup: true,
};
const hongKong: Environment = {
  hosts: 'hongKong',
  folder: configFolder.edition,
  channelPackage: packages.hongKong,
  productCode: 'qo_hkpv_test',
  flume: '/flume',
};
const secondHongKong: Environment = {
  hosts: 'hongKong',
  folder: configFolder.edition,
  channelPackage: packages.hongKong,
  productCode: 'qo_hknl_test',
  rules: ['hkCnRules'],
  dollars: true,
};

const environments: { [website in eWebsiteType]?: Environment } = {
  [eWebsiteType.internal]: { ...internal, rules: ['ejRules'] },
  [eWebsiteType.external_test]: test,
  [eWebsiteType.external_test_pvcn]: { ...test, rules: ['pvCnRules', 'pvTextCnRules'] },
  [eWebsiteType.release]: release,
  [eWebsiteType.release_pvcn]: { ...release, rules: ['pvCnRules'] },
  [eWebsiteType.release_pvcn_ios]: { ...release, rules: ['pvCnRules'] },
  [eWebsiteType.release_ej]: { ...release, rules: ['ejRules'] },
  [eWebsiteType.external_test_kr]: korea,
  [eWebsiteType.release_kr]: {
    ...korea,
    folder: configFolder.editionMain,
    productCode: 'qo_kr',
    abTest: true,
    hidesErrors: true,
  },
  [eWebsiteType.external_test_pvhk]: hongKong,
  [eWebsiteType.release_pvhk]: {
    ...hongKong,
    folder: configFolder.editionMain,
    productCode: 'qo_hk',
    abTest: true,
    hidesErrors: true,
  },
  [eWebsiteType.external_test_nlhk]: secondHongKong,
  [eWebsiteType.external_test_ios_nlhk]: { ...secondHongKong, channelPackage: packages.hongKongIos },
  [eWebsiteType.release_nlhk]: { ...secondHongKong, productCode: 'qo_hknl', flume: '/flume' },
};

/** Returns the settings of a deployment. Those without settings of their own get the settings for internal tests. */
export function environmentOf(website: eWebsiteType): Environment {
  return environments[website] ?? internal;
}
