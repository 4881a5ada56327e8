/** Tests the settings that the client reads from the web page's address and from a settings file on the server. */
import { beforeEach, describe, expect, it } from 'vitest';
import { eWebsiteType } from '../../core/defs/eWebsiteType';
import { Global } from '../../core/defs/Global';
import { Lang } from '../../core/text/Lang';
import { collectReports } from '../../engine/testing/reports';
import { forgetSingles } from '../../framework/single';
import { GameConfig } from './GameConfig';
import { LaunchConfig } from './LaunchConfig';
import { WindowMgr } from './WindowMgr';

// `WindowMgr` keeps the parameters it has read, so an instance left from an earlier test would
// ignore the next test's address.
beforeEach(() => forgetSingles());

/**
 * Each call starts from a new record. The fragment `#tail=1` checks that reading stops at "#".
 */
function launch(query: string) {
  LaunchConfig.init();
  LaunchConfig.url.parse(`https://game.example/?${query}#tail=1`);
  return LaunchConfig.url;
}

/**
 * Reading an address changes `websiteType` only if a marker matches, so the value of an earlier
 * test must be reset first. The address must be set before `urlParams` is read, because that read
 * fills the cache.
 */
function open(address: string) {
  GameConfig.websiteType = eWebsiteType.internal;
  WindowMgr.ins().url = address;
  return WindowMgr.ins().urlParams;
}

describe('LaunchConfig', () => {
  it('keeps parameters encoded, and never lets them replace objects or methods', () => {
    // Pairs are split at each "=" and only the first two parts count, so `a%20b=c` loses `=c`.
    // `guide` has no "=", so undefined replaces its default ''.
    const url = launch('userName=a%20b=c&guide&deviceInfo=x&parse=y&other=1');
    expect([url.userName, url.guide, url.other, typeof url.deviceInfo, typeof url.parse, url.tail]).toEqual([
      'a%20b',
      undefined,
      '1',
      'object',
      'function',
      undefined,
    ]);
  });

  // A readable record without heights gets '0'. The default '45' appears only if the text fails to
  // parse both as it stands and decoded.
  it.each([
    ['as JSON', '{"model":"X"}', { model: 'X', topHeight: '0', bottomHeight: '0' }],
    ['encoded', encodeURIComponent('{"model":"X","topHeight":44}'), { model: 'X', topHeight: 44, bottomHeight: '0' }],
    ['unreadable', '{oops', { platform: 'web', topHeight: '45' }],
  ])('reads the data about the device: %s', (_, text, expected) => {
    expect(launch(`deviceParams=${text}`).deviceInfo).toMatchObject(expected);
  });

  it("encodes the values of forms, so that they can't add fields", () => {
    expect(LaunchConfig.serialize({ name: 'a&b=c d', n: 1 })).toBe('name=a%26b%3Dc%20d&n=1');
  });
});

describe("the web page's address", () => {
  // Markers are searched only before the "?", so the host name inside `from` in the last case has
  // no effect. `local=1` counts only together with the internal deployment.
  it.each([
    ['http://localhost:8080/?local=1', eWebsiteType.internal, true],
    ['https://play.game.example/?local=1', eWebsiteType.release, false],
    ['https://test.game.example/pvcn-test/game.html', eWebsiteType.external_test_pvcn, false],
    ['https://play.game.example/?from=//ej.game.example', eWebsiteType.release, false],
  ])('chooses the deployment: %s', (address, website, isLocal) => {
    open(address);
    expect([GameConfig.websiteType, Global.isLocal]).toEqual([website, isLocal]);
  });

  it("can't name files in other folders", () => {
    open('http://localhost/?params=../../x&fzFontName=..%2fa');
    // `getGameUrl` keeps its first result in a private static field. Without this reset, the new
    // address might not be used.
    Reflect.set(GameConfig, 'urls', null);
    const urls = GameConfig.getGameUrl();
    expect([urls.gameConfigUrl, Global.fzFontName]).toEqual([
      '/api/infocenter/static3/qo/upgrade/json/1/innerdev01.json',
      '',
    ]);
  });
});

it.each([
  ['', ''],
  ['?versionName=', ''],
  ['?versionName=5.1.0', '?app_ver_name=V5.1.0'],
  ['?versionName=V5.1.0', '?app_ver_name=V5.1.0'],
])("requests the platform's configuration for the app version in the address «%s»", (page, query) => {
  open(`http://localhost/${page}`);
  expect(GameConfig.getHouTaiGameConfigUrl()).toBe(GameConfig.getGameUrl().gameConfigUrl + query);
});

describe("the platform's configuration", () => {
  // `partitionUrl` and `fullPackageUrl` repeat their placeholders to show that only the first one
  // is filled in.
  const document = {
    gameConfig: {
      bridgeUrl: 'https://back',
      partitionUrl: '/list/%s/%s',
      partitionKey: 'big',
      newHouTaiServiceUrl: 'https://lists',
      rpMediatorEnable: 0,
      isFlumeOpen: '0',
      channelJsonConfigs: { openRegister: '1', wordCheckUrl: 'words' },
    },
    resourcesUpdateConfig: { fullPackageUrl: '/{bigChannel}/{bigChannel}.apk' },
  };

  it.each([
    ['bare', document],
    ['wrapped', { resourcesUpdateConfigV3: document }],
  ])('gives the same settings in both formats: %s', (_, fetched) => {
    GameConfig.parseConfig(fetched);
    const { wordCheckUrl, openRegister } = GameConfig;
    // `rpMediatorEnable` is 0 in the document but stays true, because `setFlags` returns before
    // reading it unless `audit` is set.
    expect([wordCheckUrl, openRegister, Global.isFlumeOpen, Global.rpMediatorEnable]).toEqual([
      'https://back/words',
      true,
      false,
      true,
    ]);
    expect(GameConfig.getParttitionUrl()).toMatch(/^https:\/\/lists\/list\/big\/%s\?account=0__&client_version=\d+$/);
    expect(GameConfig.getUpdateUrl()).toBe('/big/{bigChannel}.apk');
  });

  it('changes nothing if parts are missing', () => {
    GameConfig.parseConfig(document);
    // The missing `channelJsonConfigs` is noticed before the first assignment, so the bridge 'x'
    // never reaches `payChargingUrl`.
    expect(() => GameConfig.parseConfig({ gameConfig: { bridgeUrl: 'x' } })).toThrow();
    expect([GameConfig.gameConfigInfo, GameConfig.payChargingUrl]).toEqual([document, 'https://back']);
  });

  it("is applied even if its list of logos can't be read", () => {
    const reports = collectReports();
    GameConfig.parseConfig({ gameConfig: { bridgeUrl: 'https://front', channelJsonConfigs: { logoDict: '{' } } });
    // Only the broken `logoDict` is reported, since a missing `isbnDict` is parsed as '{}'. The
    // new bridge address shows that the steps after the failure still ran.
    expect([GameConfig.payChargingUrl, GameConfig.logoDict, reports.length]).toEqual(['https://front', {}, 1]);
  });
});

it('shows no texts with yuan if prices are in dollars', () => {
  GameConfig.websiteType = eWebsiteType.release_nlhk;
  Reflect.set(GameConfig, 'urls', null);
  GameConfig.getGameUrl();
  // The pattern finds the yuan sign only at the start of a text or right after a placeholder's
  // "}". The changed texts in `Lang` aren't restored afterwards.
  expect(Object.values(Lang).filter((text) => typeof text === 'string' && /(^|})元/.test(text))).toEqual([]);
});
