/** What each deployment of the client sets at start: its edition, product code, package, configuration and collectors. */
import { eWebsiteType } from '../../core/defs/eWebsiteType';
import type { Localization } from '../../login/localization/Localization';
import { settings } from './settings';

const { packages } = settings;

/** The folders of the channels' configurations; the package's file follows. */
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
  /** Rule sets of the edition, in the order in which they apply. */
  rules?: readonly Extract<keyof typeof Localization, `${string}Rules`>[];
  /** Prices are shown in dollars. */
  dollars?: boolean;
  /** The native shell keeps script errors to itself. */
  hidesErrors?: boolean;
  abTest?: boolean;
  /** The ending of the log collectors' addresses; none without them. */
  flume?: string;
  /** Whether there is a second collector. */
  flumeBackup?: boolean;
  /** The partner app is sold here. */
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

/** Every deployment without a row of its own behaves as an internal one. */
export function environmentOf(website: eWebsiteType): Environment {
  return environments[website] ?? internal;
}
