/*
 * Checks what the types alone don't guarantee: the name a shared enum number maps back to, ids
 * that must not collide, and constants derived from the host. The host cases change the shared
 * `host` object and a global variable, call `fixHostConstants`, then read the exported constants.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { host } from '../../framework/host';
import { CyclicityType } from './CyclicityType';
import { DynamicActivityState } from './DynamicActivityState';
import { eFnId } from './eFnId';
import { eItem } from './eItem';
import { eSkyGiftState } from './eSkyGiftState';
import * as constants from './HostConstants';

describe('enums', () => {
  it.each([
    [eItem, 100125, 'FurnitureLotteryItem1'],
    [eItem, 140001, 'GOD_JADE'],
    [eItem, 150004, 'item150004'],
    [eItem, 200050, 'FARM_TREE'],
    [eItem, 200067, 'CLOTH_LEVEL_ITEM1'],
    [eItem, 200068, 'CLOTH_LEVEL_ITEM2'],
    [eItem, 207001, 'QING_LUAN_COIN'],
    [eFnId, 9997, 'limitTimeConsume'],
    [eSkyGiftState, 2, 'SIGNAED'],
  ])('a number with two names maps to the later name: case %#', (numbers, value, name) => {
    // Numeric enums also map values to names. If two members share a value, the later one
    // overwrites the name, so reordering members can break this.
    expect(numbers[value]).toBe(name);
  });

  it('the tab pages of the lantern fair have ids that no feature in `eFnId` uses', () => {
    const pages = Object.values(CyclicityType).filter((value) => typeof value === 'number');
    // `in` finds ids through that reverse mapping. A failure lists the colliding ids.
    expect(pages.filter((page) => page in eFnId)).toEqual([]);
  });

  it('"closed" is the last phase of a timed activity', () => {
    const states = Object.values(DynamicActivityState).filter((value) => typeof value === 'number');
    expect(Math.max(...states)).toBe(DynamicActivityState.closed);
  });
});

describe('constants that depend on the host', () => {
  const page = globalThis as { KSMiniGame?: unknown };

  afterEach(() => {
    // `Object.assign` in the test changes only the fields its row names, so leftovers would leak
    // into the next row. The constants keep their values until `fixHostConstants` runs again.
    Object.assign(host, { isNative: false, isMiniGame: false });
    delete page.KSMiniGame;
    constants.fixHostConstants(false);
  });

  it.each([
    ['a web page', {}, undefined, false, { gap: 2, miniGame: false, listedPrice: false }],
    ['a web page on iOS', {}, undefined, true, { gap: 2, miniGame: false, listedPrice: true }],
    ['the native shell', { isNative: true }, undefined, false, { gap: 1, miniGame: false, listedPrice: false }],
    ['a mini-game host', { isMiniGame: true }, undefined, false, { gap: 2, miniGame: true, listedPrice: true }],
    ['the short-video host', {}, 1, false, { gap: 2, miniGame: true, listedPrice: true }],
  ])('have the right values in %s', (_, where, flag, isIOS, expected) => {
    Object.assign(host, where);
    page.KSMiniGame = flag;
    constants.fixHostConstants(isIOS);
    // Must follow the call: destructuring copies the current values, and the call reassigns the
    // exports.
    const { Space1_2, isKsMiniGame, isIOSAndMiniGame } = constants;
    expect({ gap: Space1_2.length, miniGame: isKsMiniGame, listedPrice: isIOSAndMiniGame }).toEqual(expected);
  });
});
