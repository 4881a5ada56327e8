/** Tests how features are unlocked and locked again, and the conditions that the client checks. */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { shut, stands } from '../../../sandbox/tables/support/functions';
import { eFnId } from '../../core/defs/eFnId';
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { PlatformType } from '../../core/defs/PlatformType';
import { EventCenter } from '../../framework/EventCenter';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SdkUtils } from '../../sdk/SdkUtils';
import { game } from '../../testing/game';
import { IdentityProxy } from '../identity/IdentityProxy';
import { MainlineProxy } from '../mainline/MainlineProxy';
import { GlobalData } from '../player/GlobalData';
import { FuncOpenProxy } from './FuncOpenProxy';
import { OpenMgr } from './OpenMgr';

const { arena, pet, vip, talentRecruit } = eFnId;
const HOUR = 3_600_000;

/**
 * Builds an unlock push in which each ID gets the same time, 5n. The time is a bigint because
 * `take` converts it with `Number`. Its value doesn't matter to `isInOpenList`, which only asks
 * whether the ID is stored.
 */
const opened = (...ids: number[]) => ({ openTime: ids.map((refId) => ({ refId, openTime: 5n })) });

// Both values are global and outlive a single test, so a channel blacklist or the iOS platform set
// in one case would otherwise change the next.
afterEach(() => {
  GameConfig.gameConfigInfo = null;
  Global.platformName = PlatformType.ANDROID;
});

/**
 * Affects only features whose row sets `wxGameHide`, because `checkOpen` combines the two.
 */
const hideRecharge = () => vi.spyOn(SdkUtils, 'hideRecharge', 'get').mockReturnValue(true);
/**
 * Takes IDs joined by `#`, the format that `getFnBlackList` splits, so "12#34" hides features 12
 * and 34.
 */
const hideByChannel = (fnBlackList: string) => {
  GameConfig.gameConfigInfo = { gameConfig: { channelJsonConfigs: { fnBlackList } } };
};
/**
 * The extra fields go to the arena row alone and override its defaults. The pet row stays the same
 * in every test.
 */
const rowsWith = (fields: object) => ({
  FunctionOpenRef: [
    stands(arena, { name: '竞技场', icon: 'arena', ...fields }),
    stands(pet, { name: '灵宠', icon: 'pet' }),
  ],
});

describe('when the server unlocks features', () => {
  it('announces new features one after another, and each of them only once', async () => {
    const { player, server } = await game({ tables: rowsWith({}) });
    // The order in the array matters: `checkTipsOpen` shows the tip that `player.tip()` then
    // reads.
    expect([OpenMgr.checkTipsOpen(arena), player.tip()]).toEqual([false, '角色等级7级开启']);
    // One push with two IDs queues two dialogs, in the order of the IDs.
    server.push(player.id, CmdCode.FuncOpenBc, opened(arena, pet));
    await player.wait(400);
    expect([player.text('lbName'), OpenMgr.checkTipsOpen(arena)]).toEqual(['竞技场', true]);
    await player.tap('imgMainItem');
    expect(player.sees('imgOpenFunc')).toBe(false);
    await player.wait(1500);
    expect(player.text('lbName')).toBe('灵宠');
    await player.tap('imgMainItem');
    await player.wait(1500);

    // Closing removes the unlock time but leaves the ID in `shownIds`. The second unlock below
    // therefore opens the feature again without a dialog, which is why the screen is expected to
    // be empty.
    server.push(player.id, CmdCode.FuncCloseBc, { refId: [arena] });
    await player.wait(20);
    expect(OpenMgr.checkOpenId(arena)).toBe(false);
    server.push(player.id, CmdCode.FuncOpenBc, opened(arena));
    await player.wait(400);
    expect([OpenMgr.checkOpenId(arena), player.screen]).toEqual([true, '']);
  });

  it('announces a new feature later if the player is busy', async () => {
    const { player, server } = await game({ tables: rowsWith({}) });
    // Makes `onOpened` put the IDs in `waitingIds` instead of presenting them at once.
    const waits = vi.spyOn(IdentityProxy.re, 'checkWaitingShow').mockReturnValue(true);
    server.push(player.id, CmdCode.FuncOpenBc, opened(arena));
    await player.wait(400);
    // The unlock time is stored before the proxy decides whether to wait, so the feature can be
    // used although nothing has been announced.
    expect([OpenMgr.checkOpenId(arena), player.screen]).toEqual([true, '']);
    FuncOpenProxy.re.showWaitingDialog();
    await player.wait(400);
    expect(player.screen).toBe('FuncOpenDialog');
    waits.mockRestore();
  });

  it("doesn't unlock features that are hidden from app store reviewers", async () => {
    const { player, server } = await game();
    // `isForbidId` needs both the audit flag and a platform with a list of its own. They must be
    // set before the push, because the filter runs when the push arrives.
    GlobalData.player.isAuditServer = true;
    Global.platformName = PlatformType.IOS;
    // The array collects the announced IDs and also serves as the listener's owner, so
    // `offAllCaller` can remove exactly this listener.
    const told: number[][] = [];
    EventCenter.ED.on(NotifyName.FUC_OPEN_NEW, told, (ids: number[]) => told.push(ids));
    server.push(player.id, CmdCode.FuncOpenBc, opened(vip, arena));
    await player.wait(20);
    EventCenter.ED.offAllCaller(told);
    expect([told, OpenMgr.checkOpenId(vip)]).toEqual([[[arena]], false]);
  });
});

// Expected values are in the order of `answers`. The channel blacklist counts in `isOpen` and
// `checkOpenId`, but `checkOpen` ignores it and so returns an empty text. `hideRecharge` works the
// other way round: `checkOpen` returns the row's description, while `isOpen` stays true because it
// looks only at the unlock list and the blacklist.
it.each([
  ['hidden by the platform', [false, false, '', true], () => hideByChannel(`${arena}#${pet}`)],
  ['hidden from app store reviewers', [true, false, '角色等级7级开启', false], hideRecharge],
])('says whether a feature that is %s is open', async (_, expected, hide) => {
  // With `dialog: 0`, `present` skips the feature, so no dialog gets in the way.
  const { player, server } = await game({ tables: rowsWith({ wxGameHide: 1, dialog: 0 }) });
  server.push(player.id, CmdCode.FuncOpenBc, opened(arena));
  await player.wait(20);
  // Hiding after the unlock works because both settings are read at each query and not stored with
  // the unlock.
  hide();
  const { re } = FuncOpenProxy;
  const answers = [
    re.isOpen(arena),
    OpenMgr.checkOpenId(arena),
    OpenMgr.checkOpen(arena),
    OpenMgr.checkTipsOpen(arena),
  ];
  // Restores the getter before the assertion, so that a failing case doesn't leave it mocked for
  // later tests.
  vi.restoreAllMocks();
  expect(answers).toEqual(expected);
});

it('keeps a feature closed at any player level if its data row says that it is coming soon', async () => {
  const tables = { FunctionOpenRef: [shut(arena), stands(eFnId.offLine)] };
  const { player, server } = await game({ player: { level: 60 }, tables });
  server.push(player.id, CmdCode.FuncCloseBc, { refId: [arena] });
  await player.wait(20);
  expect([OpenMgr.checkTipsOpen(arena), player.tip()]).toEqual([false, '敬请期待']);
  expect(OpenMgr.checkOpenId(eFnId.offLine)).toBe(true);
});

it('counts the time until a feature closes again', async () => {
  const { player, server } = await game({ tables: rowsWith({ timeDays: 2, dialog: 0 }) });
  // Two days are 48 hours, and 47 have passed, so one hour is left. `closeTo(1, 2)` accepts a
  // difference below 0.005 hours, or 18 seconds, for the time that the test itself takes.
  const openTime = BigInt(server.now() - 47 * HOUR);
  server.push(player.id, CmdCode.FuncOpenBc, { openTime: [{ refId: arena, openTime }] });
  await player.wait(20);
  const { re } = FuncOpenProxy;
  expect([re.getFuncLackTime(arena) / HOUR, re.isFuncOpen(arena), re.isFuncOpen(talentRecruit)]).toEqual([
    expect.closeTo(1, 2),
    true,
    false,
  ]);
});

describe('conditions that the client checks', () => {
  // The mocked position is stage 305, chapter 3. Chapter 2 counts as passed because 3 > 2, and
  // chapter 3 doesn't. `finishStage` accepts the current stage itself, 305 >= 305, although the
  // progress text names the stage before it, 3-4. A type without an entry in `conditionTypes`
  // holds and has empty texts.
  it.each([
    ['targetLevel', { target: 8 }, false, '(当前7级)', '角色等级8级'],
    ['passThisChapter', { target: 2 }, true, '(当前2/2)', '通关剧情关卡2章'],
    ['passThisChapter', { target: 3 }, false, '(当前2/3)', '通关剧情关卡3章'],
    ['finishStage', { condition: 305 }, true, '(当前3-4)', '通关剧情关卡3-5'],
    ['finishStage', { condition: 306 }, false, '(当前3-4)', '通关剧情关卡3-6'],
    ['somethingNew', { target: 9 }, true, '', ''],
  ])('%s %o', async (type, fields, holds, state, asks) => {
    await game();
    GlobalData.player.level = 7;
    vi.spyOn(MainlineProxy.re, 'getCurrentChapterId').mockReturnValue(3);
    vi.spyOn(MainlineProxy.re, 'getCurrentLevelId').mockReturnValue(5);
    // Both numbers default to 0, so each case names only the one that its type reads.
    const condition = { type, target: 0, condition: 0, ...fields };
    expect([
      OpenMgr.checkClientIsOpens([condition]),
      OpenMgr.curStateByCondition(condition),
      OpenMgr.conditionDesc(condition),
    ]).toEqual([holds, state, asks]);
  });
});
