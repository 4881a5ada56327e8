/** Tests lucky cats: players upgrade them with bells, get a reward from each once a day, and buy more cats. */
import { expect, test } from 'vitest';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import type { Node } from '../../../engine';
import { tap } from '../../../engine/testing/pointer';
import { AppFacade } from '../../../framework/AppFacade';
import { LuckyCatBuildTipsUI } from '../../../gen/ui/ui/luckyCat/LuckyCatBuildTipsUI';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { LuckyCatProxy } from '../../../model/building/LuckyCatProxy';
import { incomePerMinute } from '../../../model/player/incomePerMinute';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Sends the same notification as a tap on the speech bubble, then waits for the screen to open.
 */
async function openCat(player: TestPlayer, shop: number) {
  AppFacade.it.sendNotification(NotifyName.IndustryLuckyCatOpen, shop);
  await player.wait(400);
}

/**
 * Looks the cat up again on each call, so the result follows bells that were collected or that
 * appeared in between.
 */
const places = () => LuckyCatProxy.re.getLuckyCatVO(1)?.posRefId;

test("upgrades a lucky cat with bells from the shop, which increases the shop's income", async () => {
  const { player, server } = await game({ open: 'MainCityView' });
  // Taken before the upgrade, so that the check below tests the increase and not a fixed income.
  const income = incomePerMinute();
  await openCat(player, 1);
  await player.tap('btnConsecrate');
  // Without bells the button upgrades nothing: the counter stays at 0 of 3, and a tip tells the
  // player where to find bells.
  expect([player.text('lblCost'), player.tip()]).toEqual(['0/3', '偷偷告诉你，铃铛可以在店铺里面捡到喵~']);
  for (const place of [1, 2, 3]) {
    await LuckyCatProxy.re.sendBuildingBellReward(1, place);
    // The message about the bell is not a screen, so the next bell can be tapped at once.
    expect(player.screen).toBe('LuckyCatConsecrate');
  }
  // The bell at place 3 is already taken, so a second request for it fails. The counter stays at
  // 3, which shows that no bell was counted twice.
  await expect(LuckyCatProxy.re.sendBuildingBellReward(1, 3)).rejects.toThrow();
  expect([places(), player.text('lblCost')]).toEqual([[4, 5], '3/3']);
  await player.tap('btnConsecrate');
  await player.close();
  // The client and the server each work out the income on their own, and both must arrive at the
  // same increase of 2.
  expect([player.text('lblLevel'), incomePerMinute(), server.income(player.record)]).toEqual([
    '2',
    income + 2,
    income + 2,
  ]);
  // New bells appear until there are as many as before.
  await player.wait(3_600_000);
  // After an hour there are five bells again. The new ones take the places 6 to 8, and the emptied
  // places 1 to 3 are not used again.
  expect(places()).toEqual([4, 5, 6, 7, 8]);
});

test('gives the reward of a cat once a day', async () => {
  const { player } = await game({ open: 'MainCityView' });
  await openCat(player, 1);
  // A tap on the cat's speech bubble claims the reward.
  await player.tap('imgTips');
  // Closes what the claim has opened, so that the cat can be looked at and tapped again.
  await player.close();
  expect((player.find('imgTips') as Node).visible).toBe(false);
  // With the bubble hidden, a tap on the cat itself tries a second claim, which only shows a tip.
  await player.tap('imgCat');
  expect(player.tip()).toBe('每日次数已经用完喵~明天再来碰碰手气喵~');
  // Thirteen hours are enough for the bubble to return, so the limit doesn't run for 24 hours from
  // the claim.
  await player.wait(13 * 3_600_000);
  expect((player.find('imgTips') as Node).visible).toBe(true);
});

test('sells the lucky cat of a shop only after the player has bought that shop', async () => {
  const { player } = await game({ open: 'MainCityView', player: { items: { [eItem.DOLLAR]: 1000 } } });
  // The test platform must be in place before the products are requested and a purchase starts.
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  const diamonds = player.owns(eItem.DIAMONDS);
  await openCat(player, 2);
  await player.tap('btnBuy');
  await player.wait(400);
  // The shop isn't unlocked yet, so the purchase ends with a tip and the cat stays unbought.
  expect([player.tip(), LuckyCatProxy.re.isBuyLuckyCat(2)]).toEqual(['此商品现在不能购买', false]);
  await BuildingProxy.re.sendUnlockIndustry(2);
  await player.close();
  await openCat(player, 2);
  await player.tap('btnBuy');
  await player.wait(400);
  // The purchase delivers the cat and also 400 diamonds, measured against the number from before
  // the refused attempt.
  expect([LuckyCatProxy.re.isBuyLuckyCat(2), player.owns(eItem.DIAMONDS)]).toEqual([true, diamonds + 400]);
});

test('opens the shop when the player taps the bubble of its lucky cat on the street', async () => {
  const { player } = await game({ open: 'MainCityView' });
  // The bubble is found by its class among the building's children, and then tapped as a node, not
  // by name.
  const bubble = (player.find('uiBuilding1') as Node).children.find((child) => child instanceof LuckyCatBuildTipsUI);
  tap(bubble as Node);
  await player.wait(400);
  expect(player.screen).toBe('IndustryMain');
});
