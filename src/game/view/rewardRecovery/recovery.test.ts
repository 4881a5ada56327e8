/** Tests missed rewards (奖励找回), and the pet eggs that players get at certain levels (万宠相送). */
import { expect, it } from 'vitest';
import { Day, Hour } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { RewardRecoveryProxy } from '../../../model/rewardRecovery/RewardRecoveryProxy';
import { SendWanChongProxy } from '../../../model/sendWanChong/SendWanChongProxy';
import { GlobalTalentGiftRefMgr } from '../../../model/welfare/GlobalTalentGiftRefMgr';
import { isInWindow } from '../../../model/welfare/rewardTimes';
import { WelfareProxy } from '../../../model/welfare/WelfareProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { game } from '../../../testing/game';

/**
 * Both tests play through a simulated game: they let time pass, tap buttons, and compare what the
 * player owns with the badges and the proxies. The first one misses gifts on purpose, claims them
 * back through the dialog, and checks that nothing is left to claim. The second one claims an egg,
 * and then raises the player's level to make the next one available. Each test also sends one
 * request directly to the server, which must reject it with an error code.
 */
const SILVER = 100005;
const isLit = (fnId: eFnId) => RPMgr.isShow(RPPathMgr.prePath(fnId));
/**
 * Pairs of feature and missed days, in the order of the list, so the expectations below also check
 * that order.
 */
const owed = () => RewardRecoveryProxy.re.listReward.map(({ fnId, days }) => [fnId, days]);

it("gives back rewards of the last days that the player didn't claim, but no others", async () => {
  const { player } = await game({ player: { level: 8 } });
  expect([RewardRecoveryProxy.re.hasRedPoint, isLit(eFnId.rewardRecovery)]).toEqual([false, false]);
  const gifts = GlobalTalentGiftRefMgr.it.getAllRefs();
  // The one gift that can be claimed at the start is claimed here. It must be missing from the
  // rewards that are given back later.
  const now = gifts.find((gift) => isInWindow(gift, 12 * Hour));
  if (now) await WelfareProxy.re.sendGlobalTalentSignFor(now.refId);
  await player.wait(12 * Hour);
  expect(owed()).toEqual([
    [eFnId.Onlinerewards, 1],
    [eFnId.giftExpress, 1],
  ]);
  const express = RewardRecoveryProxy.re.listReward[1].rewards;
  // A reward is a comma-separated list whose entries have parts joined by underscores, the third
  // being the count. Entries that end in _5 and _7 add up to 12. Only the total is compared, so it
  // doesn't matter whether equal items are merged.
  const missed = gifts.filter((gift) => gift !== now).flatMap(({ reward }) => reward.split(','));
  const sum = missed.reduce((all, item) => all + Number(item.split('_')[2]), 0);
  expect(express.reduce((all, { count }) => all + Number(count), 0)).toBe(sum);

  // The player is away for longer than rewards are kept, so the number of days must stop at the
  // limit instead of reaching five.
  await player.leave();
  await player.wait(5 * Day);
  await player.enter('tester');
  // Missed rewards are kept for three days. There are none for online time, because the player was offline.
  expect(owed()).toEqual([[eFnId.giftExpress, 3]]);
  await player.open('RewardRecoveryDialog');
  expect([player.text('lbDays'), isLit(eFnId.rewardRecovery)]).toEqual(['可找回天数:3', true]);
  const silver = player.owns(SILVER);
  await player.tap('btnGet');
  await player.close();
  expect(player.owns(SILVER)).toBeGreaterThan(silver);
  expect([player.screen, owed(), isLit(eFnId.rewardRecovery)]).toEqual(['', [], false]);
  // The first claim has emptied the list, so a second one has to fail on the server too.
  await expect(RewardRecoveryProxy.re.sendRewardRecoveryGet()).rejects.toBe(2511);
});

it('gives pet eggs once the player has reached the required level', async () => {
  const { player, server } = await game({ player: { level: 10 }, open: 'SendWanChongView' });
  const eggs = player.owns(eItem.PET_TICKET);
  expect([player.text('lbLeft'), isLit(eFnId.SendWanChong)]).toEqual(['40份', true]);
  // The second row needs a higher level than the player has. The tap must only show a tip, and the
  // counts below prove that it gave no egg.
  await player.tap('btnClaim', { row: 1 });
  expect(player.tip()).toBe('角色等级还不够');
  await player.tap('btnClaim', { row: 0 });
  await player.close();
  // The badge follows the server's messages through a throttled check, so it needs a moment before
  // it can be read.
  await player.wait(400);
  expect([player.owns(eItem.PET_TICKET) - eggs, player.text('lbLeft'), isLit(eFnId.SendWanChong)]).toEqual([
    1,
    '39份',
    false,
  ]);
  // Goes around the button and its level check, to show that the server refuses the claim by
  // itself.
  await expect(SendWanChongProxy.re.sendSendWanChongRewardMsg(1)).rejects.toBe(1403);
  // Enough renown lifts the player to the next required level. The badge must light up from this
  // change alone, without a claim or a newly opened screen.
  server.give(player.record, [[eItem.RENOWN, 100_000]]);
  await player.wait(400);
  expect(isLit(eFnId.SendWanChong)).toBe(true);
});
