/**
 * Tests the purchase, levels, rewards and pictures of soulmate cards (知己卡牌). Players collect these cards for story
 * scenes and bonuses.
 */
import { expect, it } from 'vitest';
import { ESoulmateId } from '../../../../core/defs/ESoulmateId';
import { eItem } from '../../../../core/defs/eItem';
import type { List } from '../../../../engine';
import { SoulmateProxy } from '../../../../model/soulmate/SoulmateProxy';
import { FightUtil } from '../../../../model/talent/FightUtil';
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import { game } from '../../../../testing/game';
import type { SoulmateMeetCardItem } from './SoulmateMeetCardItem';

const { MY } = ESoulmateId;
const [BOOK, RAIN, HOURGLASS, KEY] = [800001, 800002, eItem.MemoryHourglass, eItem.THE_KEY_OF_MIND];

/**
 * A card is itself an item, so a test makes the player own one by passing its id, as in `{ [RAIN]:
 * 1 }`.
 */
const open = (items: Record<number, number>) =>
  game({ open: 'SoulmateMeetCardDialog', args: MY, player: { level: 11, items } });
/**
 * Looks the card up again on each call, so that a check made after a command reads the state of
 * that moment.
 */
const cardOf = (refId: number) => SoulmateProxy.re.getSoulmateInfo(MY)?.getCard(refId);

it('buys a card, reads all its levels, and adds as much power on the client as on the server', async () => {
  const { player } = await open({ [HOURGLASS]: 10, [KEY]: 11 });
  // The player owns no card yet, and the entry at index 1 is RAIN, which the checks after the
  // purchase rely on.
  await player.choose('listCard', 1);
  expect([player.screen, player.text('lbOwned'), player.text('lbPrice')]).toEqual([
    'SoulmateLockCardInfoDialog',
    '10',
    '/10',
  ]);
  await player.tap('btnBuy');
  const proxy = SoulmateProxy.re;
  expect([player.screen, cardOf(RAIN)?.isLock, player.owns(HOURGLASS)]).toEqual(['SoulmateMeetCardDialog', false, 0]);

  // Taken after the purchase but before any level is read, as the base that the levels must raise.
  const power = TalentProxy.re.serverTotalPower;
  // The order within a pass matters: a level is paid for, then read, then rewarded. The next level
  // can't be unlocked before the current one is read.
  for (const level of [1, 2, 3]) {
    await proxy.sendSoulmateCardLevelUnlock(RAIN);
    await proxy.sendSoulmateCardLevelUp(RAIN);
    await proxy.sendSoulmateLevelReward(RAIN, level);
  }
  // Three levels read don't finish the card. The fourth unlock below has no scene to read; it
  // brings the second picture and finishes the card.
  expect([cardOf(RAIN)?.isFinish, cardOf(RAIN)?.data.colorEggFlag]).toEqual([false, false]);
  await proxy.sendSoulmateCardLevelUnlock(RAIN);
  // Reckoned on the client before the wait, so that the last check compares it with the total that
  // the server has reported by then.
  const reckoned = FightUtil.getTotalTalentPower();
  await player.wait(50);
  expect([cardOf(RAIN)?.isFinish, cardOf(RAIN)?.getCardSkin(), player.owns(KEY)]).toEqual([
    true,
    'ui/soulmateMeet/card/800002_1.png',
    0,
  ]);
  expect(reckoned).toBeGreaterThan(power);
  expect([FightUtil.getTotalTalentPower(), TalentProxy.re.serverTotalPower]).toEqual([reckoned, reckoned]);
  await proxy.sendSoulmateCardColorEgg(RAIN, false);
  expect(cardOf(RAIN)?.getCardSkin()).toBe('ui/soulmateMeet/card/800002.png');
});

it('refuses to unlock, read or reward the levels of a card out of order', async () => {
  const { player } = await open({ [RAIN]: 1, [KEY]: 3 });
  const proxy = SoulmateProxy.re;
  // The calls are awaited one after the other, so the reasons stand in the order of the calls.
  // These two come before any level is unlocked: BOOK isn't owned, and RAIN has no paid level to
  // read.
  const reasons = [
    await player.refusal(proxy.sendSoulmateCardLevelUnlock(BOOK)),
    await player.refusal(proxy.sendSoulmateCardLevelUp(RAIN)),
  ];
  await proxy.sendSoulmateCardLevelUnlock(RAIN);
  reasons.push(
    await player.refusal(proxy.sendSoulmateCardLevelUnlock(RAIN)),
    await player.refusal(proxy.sendSoulmateLevelReward(RAIN, 1)),
    await player.refusal(proxy.sendSoulmateCardColorEgg(RAIN, true)),
  );
  // Of the 3 keys, the one successful unlock took 1. The refused second unlock took nothing, so 2
  // are left.
  expect([reasons, player.owns(KEY)]).toEqual([
    ['您还没有这张卡牌', '请先解锁前置章节', '请先解锁前置章节', '还没有读到这一节', '还没有读到这一节'],
    2,
  ]);
});

it('shows each card in the list with the picture that the player has selected for it', async () => {
  const { player } = await open({ [RAIN]: 1, [KEY]: 11 });
  const proxy = SoulmateProxy.re;
  for (let level = 1; level <= 3; level++) {
    await proxy.sendSoulmateCardLevelUnlock(RAIN);
    await proxy.sendSoulmateCardLevelUp(RAIN);
  }
  await proxy.sendSoulmateCardLevelUnlock(RAIN);
  await player.wait(50);
  // Reads the pictures from the cells of the list rather than from the card records, so the test
  // fails if the list isn't redrawn.
  const pictures = () =>
    (player.find('listCard') as List).cells.map((cell) => (cell as SoulmateMeetCardItem).card.imgCard.skin);
  const before = pictures();
  await proxy.sendSoulmateCardColorEgg(RAIN, false);
  await player.wait(50);
  expect([before, pictures()]).toEqual([
    expect.arrayContaining(['ui/soulmateMeet/card/800002_1.png']),
    expect.arrayContaining(['ui/soulmateMeet/card/800002.png']),
  ]);
});

it('switches between cards in the order in which the list shows them', async () => {
  const { player } = await open({ [BOOK]: 1, [RAIN]: 1, [KEY]: 50 });
  const proxy = SoulmateProxy.re;
  // Runs until BOOK is finished, whatever its number of levels. The finished card then sorts
  // behind RAIN, which is still in progress.
  for (let level = 1; cardOf(BOOK)?.isUnFinish; level++) {
    await proxy.sendSoulmateCardLevelUnlock(BOOK);
    await proxy.sendSoulmateCardLevelUp(BOOK);
    await proxy.sendSoulmateLevelReward(BOOK, level);
  }
  await player.closeUntil('SoulmateMeetCardDialog');
  await player.choose('listCard', 0);
  // Index 0 is now RAIN although BOOK has the lower id. RAIN has no card to its left and BOOK to
  // its right, so just the right arrow shows.
  expect([player.text('lbName'), player.sees('btnLeft'), player.sees('btnRight')]).toEqual([
    '傅归砚·一场大雨',
    false,
    true,
  ]);
});

it('asks for the price when a locked level is tapped, and unlocks the level after that', async () => {
  const { player } = await open({ [RAIN]: 1, [KEY]: 1 });
  await player.choose('listCard', 0);
  await player.tap('lbTitle');
  const asked = player.screen;
  await player.tap('btnConfirm');
  // The second tap finds level 1 paid for, so it goes on to the story scene instead of asking for
  // the price again. The unlocked level therefore stays at 1.
  await player.tap('lbTitle');
  await player.wait(100);
  expect([asked, cardOf(RAIN)?.data.unlockedLevel]).toEqual(['SoulmateMeetConfirmDialog', 1]);
});
