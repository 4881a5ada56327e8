/** Tests of the values that are saved on the device. */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { gameContext } from '../../core/util/gameContext';
import { clock } from '../../engine';
import { forgetSingles } from '../../framework/single';
import { TimerManager } from '../../framework/TimerManager';
import { GlobalData } from './GlobalData';
import type { PlayerData } from './PlayerData';
import { UserLocalStore as store } from './UserLocalStore';

const texts = new Map<string, string>();

beforeEach(() => {
  forgetSingles();
  texts.clear();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => texts.get(key) ?? null,
    setItem: (key: string, text: string) => texts.set(key, text),
    removeItem: (key: string) => texts.delete(key),
  });
  clock.hold(0);
  // This is 23:00 at UTC+8, the time zone that `play` sets, so midnight on the server is 3,600,000
  // ms away.
  TimerManager.instance.syncTime(Date.UTC(2026, 2, 5, 15));
  // Looks the player up at each call, so `play` can switch players in the middle of a test.
  gameContext.player = () => GlobalData.player;
  gameContext.account = () => ({ openId: 'somebody' });
  play(5);
});

function play(playerId: number) {
  GlobalData.player = { playerId, vo: { serverTimezone: 8 } } as PlayerData;
}

// Each row has the key, the saved text, a setter, a getter, and the getter's results before and
// after. Some getters are passed without their object, so they mustn't depend on `this`. Talent
// tag 2 is saved as 2 but reads back as 1.
it.each([
  ['5UPGRADE_CHOICE_KEY', '10', () => store.setUpgradeChoice(10), store.getUpgradeChoice, 1, 10],
  ['5_Wish_Ani_Skip', 'true', () => store.setSkipWishAni(true), store.getSkipWishAni, false, true],
  ['5_Wish_Ani_Skip', 'false', () => store.setSkipWishAni(false), store.getSkipWishAni, false, false],
  ['5prank12-3', '1', () => store.setPrank(1, 2, 3), () => store.getPrank(1, 2, 3), false, true],
  [
    '125FurnitureLotteryNew',
    '1',
    () => store.setGetFurnitureLottery(1, 2),
    () => store.getGetFurnitureLotteryNew(1, 2),
    0,
    1,
  ],
  ['5_VehicleFirstGet', '3,4', () => store.setVehicleFirstGet([3, 4]), store.getVehicleFirstGet, [], [3, 4]],
  ['5_Talent_Select_Tag', '2', () => store.setTalentSelectTag(2), store.getTalentSelectTag, 0, 1],
  [
    '5_Dialog_Option_Record',
    '{"9":2}',
    () => store.setDialogOptionRecord(9, 2),
    () => store.getDialogOptionRecord(9),
    0,
    2,
  ],
])('saves %s as %s, separately for each player', (key, text, set, get: () => unknown, before, after) => {
  const first = get();
  set();
  const second = get();
  // Player 6 has saved nothing and must get the default again. `texts` still holds one entry, so
  // reading alone stores nothing.
  play(6);
  expect([first, second, get(), [...texts]]).toEqual([before, after, before, [[key, text]]]);
});

it('lists each server of an account only once', () => {
  store.addLoginServerIdList(7);
  // The key begins with the account's `openId` and not with a player id, so the list is shared by
  // all players of the account.
  store.addLoginServerIdList(7);
  expect([store.getLoginServerIdList(), [...texts.keys()]]).toEqual([
    [{ serverId: 7 }],
    ['somebody_Login_Server_Id_List'],
  ]);
});

// Covers valid JSON of the wrong shape as well as text that breaks off. Getters return their
// defaults, and later writes must replace the damaged text.
it.each(['{}', '[null]', '"text"', '{"cut'])('ignores damaged values: %s', (damaged) => {
  for (const key of ['somebody_Login_Server_Id_List', '5_Dialog_Option_Record', '5VehicleChoice'])
    texts.set(key, damaged);
  const before = [store.getLoginServerIdList(), store.getDialogOptionRecord(9), store.getVehicleChoice()];
  store.addLoginServerIdList(7);
  store.setDialogOptionRecord(9, 2);
  expect([before, store.getLoginServerIdList(), store.getDialogOptionRecord(9)]).toEqual([
    [[], 0, 1],
    [{ serverId: 7 }],
    2,
  ]);
});

describe('values that expire', () => {
  it('returns the saved reconnect message for two minutes, unless it is cleared', () => {
    store.saveReconnectMsg('hello');
    clock.move(120_000);
    const inTime = store.getReconnectMsg();
    // The limit is inclusive: at 120,000 ms the message is still there, at 120,001 ms it's gone.
    clock.move(1);
    const late = store.getReconnectMsg();
    // Saved afresh, so that the last null comes from clearing and not from the expiry.
    store.saveReconnectMsg('hello');
    store.clearReconnectMsg();
    expect([inTime, late, store.getReconnectMsg()]).toEqual(['hello', null, null]);
  });

  it('hides the chat hint until midnight on the server', () => {
    store.setChatSysTipsHide();
    // Moves to 23:59:59 on the server. The next second reaches midnight exactly, which already
    // ends the hiding.
    clock.move(3_599_000);
    const today = store.getChatSysTipsHide();
    clock.move(1000);
    expect([today, store.getChatSysTipsHide()]).toEqual([true, false]);
  });
});

it("keeps values until the page closes if the device can't save them", () => {
  // Changes the stub for this test alone, since `beforeEach` builds a new one. The 10 can't come
  // from `texts`, where nothing was written.
  localStorage.setItem = () => {
    throw new Error('full');
  };
  store.setPetChoice(10);
  expect(store.getPetChoice()).toBe(10);
});

it('returns an empty list if the saved list is incomplete', () => {
  texts.set('somebody_Login_Server_Id_List', '[{"serverId');
  expect(store.getLoginServerIdList()).toEqual([]);
});
