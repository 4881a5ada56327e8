/**
 * Tests badges (red dots): their paths in the tree of features, such as "RP_10.RP_20", and the delayed checks that turn
 * badges on and off.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { EnumRp } from '../core/defs/EnumRp';
import { Global } from '../core/defs/Global';
import { loadTables } from '../core/testing/loadTables';
import { classRegistry, clock, stage } from '../engine';
import { RPMgr } from '../framework/RPMgr';
import { forgetSingles } from '../framework/single';
import { RPBaseCtrl } from './RPBaseCtrl';
import { RPBaseFn } from './RPBaseFn';
import { RPPathMgr } from './RPPathMgr';
import { RpRefMgr } from './RpRefMgr';

const MAIL = 30;

const openFunctions = new Set<number>();
/**
 * Registered under its class name in `beforeEach`, so a feature counts as open only while its id
 * is in `openFunctions`.
 */
class OpenMgr {
  static checkOpenId(id: number) {
    return openFunctions.has(id);
  }
}

class Ctrl extends RPBaseCtrl {}

class MailFn extends RPBaseFn {
  checks = 0;
  unread = [true, true];

  /**
   * Turns a badge on or off for each entry of `unread`. Stops at the first badge that is on, unless `checkAll` is true.
   */
  protected override onCheck() {
    this.checks++;
    // `every` goes on only while `toggle` returns true. With both entries unread, a plain check
    // turns on badge 0 and never gets to badge 1.
    return this.unread.every((unread, index) => this.toggle(unread, RPPathMgr.p2(this.prePath(), index)));
  }
}

function frames(count: number) {
  for (let frame = 0; frame < count; frame++) stage.step();
}

let mail: MailFn;

beforeEach(async () => {
  // `RpRefMgr` reads its rows when its instance is created, so an instance from an earlier test
  // would keep that test's tables.
  forgetSingles();
  clock.hold();
  classRegistry.add('OpenMgr', OpenMgr as never);
  // The parent of 40 has no row of its own, and 50 has no row at all, so their paths start at
  // RP_99 and RP_50.
  const rows = [
    { refId: 10, parentId: 0 },
    { refId: 20, parentId: 10 },
    { refId: MAIL, parentId: 20 },
    { refId: 40, parentId: 99 },
  ];
  await loadTables({ FunctionOpenRef: rows, RedpointRef: [{ type: EnumRp.Arena, count: 5 }] });
  // Needed before each test, because the case of the closed feature deletes the id from this
  // shared set.
  openFunctions.add(MAIL);
  mail = new MailFn(new Ctrl(), MAIL);
});
afterEach(() => {
  Global.rpMediatorEnable = true;
  RPBaseFn.dropWaiting();
  RPMgr.clear();
  clock.release();
});

it.each([
  [MAIL, 'RP_10.RP_20.RP_30'],
  [10, 'RP_10'],
  [40, 'RP_99.RP_40'],
  [50, 'RP_50'],
])('builds the path from the top feature down to %i', (id, path) => {
  expect([RPPathMgr.prePath(id), RPPathMgr.prePathSingle(id)]).toEqual([path, `RP1_1.${path}`]);
});

describe('a badge check', () => {
  it('runs once for many calls, 16 frames after the last call', () => {
    for (let request = 0; request < 10; request++) {
      mail.throttle();
      frames(1);
    }
    // One frame has already passed since the tenth call, so this makes 15, and the next frame is
    // the 16th.
    frames(14);
    expect(mail.checks).toBe(0);
    frames(1);
    expect([mail.checks, RPMgr.isShow('RP_10')]).toEqual([1, true]);
    frames(40);
    expect(mail.checks).toBe(1);
  });

  it('runs sooner while the screen of its feature is open, and then sets all badges of the feature', () => {
    const shown = () => [0, 1].map((index) => RPMgr.isShow(`RP_10.RP_20.RP_30.${index}`));
    mail.check();
    expect([shown(), mail.isCheckAll]).toEqual([[true, false], false]);
    mail.checkByUI(true);
    frames(4);
    expect([shown(), mail.isCheckAll]).toEqual([[true, true], true]);
    // Closing and reopening the screen adds no check: the two counted below are the direct `check`
    // and the one after the first `checkByUI(true)`.
    mail.checkByUI(false);
    mail.checkByUI(true);
    frames(40);
    expect(mail.checks).toBe(2);
  });

  it.each([
    ['the feature is closed', () => openFunctions.delete(MAIL)],
    [
      'badges are switched off',
      () => {
        Global.rpMediatorEnable = false;
      },
    ],
    ['the player has left', () => RPBaseFn.dropWaiting()],
  ])('does not run if %s', (_, happen) => {
    // The check is already waiting when the condition changes, so the change must still stop it.
    mail.throttle();
    happen();
    frames(40);
    expect([mail.checks, RPMgr.isShow('RP_10')]).toEqual([0, false]);
  });
});

it('shows the arena badge only if the player has enough tickets', () => {
  const { it: counts } = RpRefMgr;
  const enough = [4, 5].map((count) => counts.greaterEqual(count, EnumRp.Arena));
  // The limit itself is enough: 5 passes and 4 doesn't. Bargain has no row, so its limit is 0 and
  // even 0 passes.
  expect([...enough, counts.greaterEqual(0, EnumRp.Bargain)]).toEqual([false, true, true]);
});
