/**
 * Tests two pop-ups after login: one sells the travelling merchant's packs, the other shows pictures of current
 * activities.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { recordOf, roundsOf } from '../../../../sandbox/game/activities';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Day, Hour, Minute } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import type { Image } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

let player: TestPlayer;
let server: GameServer;
/**
 * Names of the closing notifications received so far. The array also serves as the owner of the
 * listeners, which is how `afterEach` removes them all at once.
 */
const ended: string[] = [];

beforeEach(async () => {
  ({ player, server } = await game({ player: { level: 10, items: { [eItem.DIAMONDS]: 500 } }, open: 'MainCityView' }));
  // Emptied in place, because the listeners and `offAllCaller` need the same array object.
  ended.length = 0;
  for (const name of [NotifyName.LIMIT_CARAVAN_GIFT_CLOSE, NotifyName.ACTIVITY_PUMP_CLOSE]) {
    EventCenter.ED.on(name, ended, () => ended.push(name));
  }
});

afterEach(() => EventCenter.ED.offAllCaller(ended));

it("sells the travelling merchant's packs up to their limits, and sends a notification when the screen closes", async () => {
  DynamicActivityProxy.re.showLimitCaravanGift();
  await player.wait(400);
  expect([player.screen, player.text('lbTitle'), player.text('lbLimit')]).toEqual([
    'LimitCaravanView',
    '西域香料',
    '限购:2/2',
  ]);
  // Buys the pack twice, so the label goes from 2 to 1 to 0. The two purchases cost 120 diamonds
  // together, which leaves 380 of 500.
  for (const left of [1, 0]) {
    await player.tap('btnBuy');
    await player.tap('btnConfirm');
    // Closes whatever the purchase has opened on top, such as a reward dialog.
    while (player.screen !== 'LimitCaravanView') await player.close();
    expect(player.text('lbLimit')).toBe(`限购:${left}/2`);
  }
  const { activityId } = DynamicActivityProxy.re.getActivityVOById('caravan_0')!;
  expect(player.owns(eItem.DIAMONDS)).toBe(380);
  for (const id of [11, 21]) {
    // Sends the requests directly, past the checks in the screen's `buy`, so the refusal has to
    // come from behind the screen.
    await expect(DynamicActivityProxy.re.sendTravelMerchantGiftBuy(activityId, id)).rejects.toBeTruthy();
  }
  await player.close();
  expect(ended).toEqual(['LIMIT_CARAVAN_GIFT_CLOSE']);
  await player.wait(12 * Hour - Minute);
  // Opens the screen a minute before the twelve hours are over and leaves it open. The new title
  // must therefore come from the screen replacing its packs by itself.
  DynamicActivityProxy.re.showLimitCaravanGift(true);
  await player.wait(Minute);
  while (player.screen !== 'LimitCaravanView') await player.close();
  expect(player.text('lbTitle')).toBe('江南绸缎');
});

it("opens the travelling merchant's screen when a new activity round begins, and offers all packs again", async () => {
  const [round] = roundsOf(server, CmdEnumActivityType.TravelMerchant);
  // Uses up one of two purchases in the old round. Without this, 2/2 at the end wouldn't prove
  // that the new round starts counting afresh.
  await DynamicActivityProxy.re.sendTravelMerchantGiftBuy(round.activityId, 11);
  await player.close();
  const now = BigInt(server.now());
  // Sets all four end times to now, so the old round is over at once and has no period left for
  // claiming rewards.
  const closed = { ...recordOf(round), endTime: now, awardStartTime: now, awardEndTime: now, closeTime: now };
  // Differs from the first round only in its id, so the times are still those of a running round.
  const next = { ...recordOf(round), activityId: 'caravan_1' };
  // The old round is closed first, so the new one is the only one running when it arrives.
  for (const dynamicActivityInfo of [closed, next])
    server.push(player.id, CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo });
  await player.wait(400);
  expect([player.screen, player.text('lbLimit')]).toEqual(['LimitCaravanView', '限购:2/2']);
});

it('shows pictures of all activities one by one, but not again today if the player has ticked the box', async () => {
  const { re } = DynamicActivityProxy;
  re.pushActivityPump();
  await player.wait(400);
  expect(player.screen).toBe('ActivityPumpDialog');
  await player.tap('boxMute');
  await player.close();
  // Closing the first picture brings up the second in the same dialog, so the notification must
  // not have been sent yet. It follows after the last picture.
  expect([player.screen, ended]).toEqual(['ActivityPumpDialog', []]);
  await player.close();
  expect([player.screen, ended]).toEqual(['MainCityView', ['ACTIVITY_PUMP_CLOSE']]);
  await player.leave();
  await player.enter('tester');
  re.pushActivityPump();
  // With the box ticked, the notification is sent immediately and no dialog opens. That makes two
  // entries: one from the first showing and one from this call.
  expect(ended).toHaveLength(2);
  // Less than 24 hours, so the pictures return because the day has changed and not because a full
  // day has passed.
  await player.wait(Day - Minute);
  re.pushActivityPump();
  await player.wait(400);
  expect(player.screen).toBe('ActivityPumpDialog');
});

it("shows no pictures of activities that the player hasn't unlocked yet", async () => {
  // Replaces the level 10 player from `beforeEach`, for whom two pictures are shown.
  ({ player } = await game({ player: { level: 7 }, open: 'MainCityView' }));
  DynamicActivityProxy.re.pushActivityPump();
  await player.wait(400);
  expect(player.find<Image>('imgPicture').skin).toContain('holidayGift');
  // One close leads back to the city, which proves that there was a single picture.
  await player.close();
  expect(player.screen).toBe('MainCityView');
});
