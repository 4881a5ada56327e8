/**
 * Tests the token contest, where players use tokens to get points. Also tests the contest's prize wheel, its packs, and
 * the rewards for paying real money and for spending diamonds.
 */
import { expect, it, vi } from 'vitest';
import { Day, Minute } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { type Tab, tapNode } from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import { DestinyProxy } from '../../../model/destiny/DestinyProxy';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { ActivityRankProxy } from '../../../model/forwardRank/ActivityRankProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { game } from '../../../testing/game';

const [TOKEN, HUB] = [201360, 'ActivityRankMain'];

/**
 * Starts a game whose balances the tests calculate with: 5,000 diamonds and, unless told
 * otherwise, 30 tokens. The returned helpers work on that same player.
 */
async function enter(tokens = 30) {
  const items = { [eItem.DIAMONDS]: 5_000, [TOKEN]: tokens };
  const { player, server } = await game({ open: 'MainCityView', player: { level: 12, items } });
  const backTo = async (screen: string) => {
    // Closes at most five screens, so that a screen that can't be closed makes the next line fail
    // instead of looping forever.
    for (let count = 0; player.screen !== screen && count < 5; count++) await player.close();
    expect(player.screen).toBe(screen);
  };
  // Switches tabs by index in the order of `getSubNameList`, then waits for the new tab to be
  // ready.
  const turnTo = async (index: number) => {
    tapNode(player.find<Tab>('tab').items[index]);
    await player.wait(400);
  };
  return { player, server, backTo, turnTo };
}

it('opens the token contest from the city screen, and gives points for tokens', async () => {
  const { player, backTo } = await enter();
  AppFacade.it.sendNotification(NotifyName.MAIN_CITY_CHANGE_TAB, [MainCityTab.Building]);
  await player.wait(500);
  await player.tap('tabRank');
  await player.wait(500);
  expect([player.screen, player.text('titleName')]).toEqual([HUB, '进取榜']);
  await player.tap('btnAll');
  await player.wait(400);
  // All 30 tokens are used at once, and each gives 10 points, hence 300.
  expect([player.owns(TOKEN), player.text('lbOwnScore')]).toEqual([0, `${Lang.p18}:300`]);
  await player.tap('btnGet');
  await backTo(HUB);
  // The claim is checked in the proxy's data, which lists the ids of claimed milestones.
  expect(ActivityRankProxy.re.getScoreInfo().processIds).toEqual([1]);
});

it("stops the prize wheel's hand at the prize, and charges the prices that the screen shows", async () => {
  const { player, backTo, turnTo } = await enter();
  await player.open(HUB);
  await player.wait(500);
  await turnTo(1);
  // A fixed random number makes the draw land on the same slot each time, which the angle below
  // relies on. It is restored right after the purchase, so the rest of the test runs with real
  // random numbers.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.999);
  await player.tap('btnOne');
  await player.tap('btnConfirm');
  luck.mockRestore();
  // One spin costs 50 of the 5,000 diamonds.
  expect(player.owns(eItem.DIAMONDS)).toBe(4_950);
  await player.wait(8_000);
  // By now, the hand of the prize wheel has stopped, and a dialog shows the rewards.
  expect(player.screen).not.toBe(HUB);
  await backTo(HUB);
  expect([player.find('imgHand').rotation, player.text('lblScore')]).toEqual([330, `${Lang.p19}:10/50`]);
  // `imgHand` is a frame that turns to the prize's slot. The picture in the frame turns the opposite way, so that it
  // stays upright.
  expect(player.find('imgHand').children.map(({ rotation }) => rotation)).toEqual([-330]);

  await turnTo(2);
  await player.tap('btnBuy', { row: 0, list: 'list' });
  await player.tap('btnConfirm');
  await backTo(HUB);
  // The pack costs 30, so 4,950 becomes 4,920, and two of three purchases are left.
  expect([player.owns(eItem.DIAMONDS), player.text('lblNum', { row: 0, list: 'list' })]).toEqual([4_920, '2/3']);
  await player.tap('btnBuy', { row: 2, list: 'list' });
  expect(player.tip()).toBe(Lang.p168);
  // These calls go past the buttons of the screen, to show that the requests themselves are
  // refused too.
  await expect(ActivityRankProxy.re.sendForwardRankSpecialBuy(3)).rejects.toBeTruthy();
  await expect(ActivityRankProxy.re.sendForwardRankBenefitBuy(2)).rejects.toBeTruthy();

  await turnTo(5);
  // Both purchases count as spending: 50 for the spin and 30 for the pack make 80.
  expect(player.text('lbCount', { row: 0, list: 'list' })).toBe('(80/200)');
});

it('opens the first tab with a badge if the player would have to scroll to see it', async () => {
  // Without tokens, the first tab has no badge. With some, it would be the first lit tab, and the
  // screen would open there in both cases.
  const { player } = await enter(0);
  const begins = async () => {
    await player.open(HUB);
    await player.wait(500);
    const { selectedIndex } = player.find<Tab>('tab');
    await player.close();
    return selectedIndex;
  };
  const before = await begins();
  // A purchase elsewhere in the game that lights the badge of tab 5, for spending. The wait gives
  // the badge time to update.
  await DestinyProxy.re.sendDestinyPrivilegeBuyReqMsg(4);
  await player.wait(1_000);
  // The same way of opening the screen leads to tab 0 before the purchase and to tab 5 after it.
  expect([before, await begins()]).toEqual([0, 5]);
});

it('sends unclaimed rewards by mail after the contest', async () => {
  // 500 tokens are enough for a rank with a reward, whatever the simulated players score.
  const { player } = await enter(500);
  // Uses the tokens but claims nothing, so that the milestones are still open when the contest
  // ends.
  await ItemProxy.re.sendItemUse(TOKEN, 500);
  await player.leave();
  // The contest ends while the player is away, so the mail has to be there at the next login.
  await player.wait(3 * Day);
  await player.enter('tester');
  const letters = EmailProxy.re.getEmailList().filter(({ vo }) => vo.content.includes('进取榜'));
  // If the mail is missing or its attachment looks different, both amounts are undefined. They
  // become NaN, and the comparisons below are false.
  const [, diamonds, tickets] = /^1_100002_(\d+),1_200118_(\d+)$/.exec(letters[0]?.vo.attachment) ?? [];
  // The four milestones give 300 diamonds and 20 tickets. The mail contains more, because it includes the reward for
  // the player's rank.
  expect([letters.length, +diamonds > 300, +tickets > 20]).toEqual([1, true, true]);
});

it('resets progress and purchases when the next contest begins, even while the screen is open', async () => {
  const { player, server, backTo, turnTo } = await enter();
  const { re } = ActivityRankProxy;
  // Ten spins and one purchase leave a total, records and a used-up pack, so that there is
  // something to reset.
  await re.sendForwardRankLottery(10);
  await re.sendForwardRankFlashSale(1);
  await backTo('MainCityView');
  await player.open(HUB);
  await player.wait(500);
  await turnTo(3);
  expect(player.text('lblNum')).toBe('1/2');
  const first = re.info?.endTime ?? 0;
  // Six steps of 12 hours and 7 minutes add up to 3 days and 42 minutes, which is past the end of
  // the first contest. The pause after each step lets the open screen react.
  for (let half = 0; half < 6; half++) {
    server.ahead(Day / 2 + 7 * Minute);
    await player.wait(3_000);
  }
  // The next contest ends exactly three days after the first, however late the clock is within it.
  expect(re.info?.endTime).toBe(first + 3 * Day);
  expect([re.getlotteryInfo()?.totalCount, re.getserverRecords()]).toEqual([0, []]);
  await backTo(HUB);
  // The pack showed `1/2` before, so the label must have been refreshed along with the data.
  expect(player.text('lblNum')).toBe('2/2');
});
