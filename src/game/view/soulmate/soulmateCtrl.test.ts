/*
 * Checks that the badges on soulmates appear and disappear with what the player can do. Each test
 * starts a game with chosen items, sends commands through `SoulmateProxy`, and asks `RPMgr`
 * whether the badge at a path is shown. Badges aren't up to date right after a command, so the
 * tests that change something wait a second before they look. The steps within a test build on
 * each other, since every command changes the same player.
 */
import { expect, it } from 'vitest';
import { ESoulmateId } from '../../../core/defs/ESoulmateId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { AppFacade } from '../../../framework/AppFacade';
import { RPMgr } from '../../../framework/RPMgr';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { RPSoulmatePath as Path } from '../../../model/soulmate/RPSoulmatePath';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { game } from '../../../testing/game';

const { MY } = ESoulmateId;
const [INK, DELIGHT, ROBE, OPERATING] = [200401, 100131, 461102, 11];

it('shows a badge for each thing that the player can do with a soulmate, and removes it afterwards', async () => {
  const items = { [INK]: 2, [DELIGHT]: 10, [ROBE]: 1, 100021: 1 };
  const { player } = await game({ player: { level: 4, items } });
  const proxy = SoulmateProxy.re;
  // Returns the badges in a fixed order: gift, skill, clothes, biography, and the path that
  // belongs to no single soulmate. The arrays expected below follow it.
  const lit = async () => {
    await player.wait(1000);
    return [
      Path.soulmateGiftBasePath(MY),
      Path.soulmateSkillPath(MY, OPERATING),
      Path.soulmateClothingBasePath(MY),
      Path.soulmateBiographyBasePath(MY),
      Path.soulmateYyDdRpPathSingle(),
    ].map((path) => RPMgr.isShow(path));
  };
  expect(await lit()).toEqual([true, false, true, false, true]);
  await proxy.sendSoulmateSendGift(MY, INK, 2);
  // The gift uses up both INK, so its badge goes out. It also makes a skill level and a biography
  // reward available, whose badges light up.
  expect(await lit()).toEqual([false, true, true, true, true]);
  await proxy.sendSoulmateSkillLevelUp(MY, OPERATING);
  await proxy.sendSoulmateClothingActive(MY, ROBE);
  await proxy.sendSoulmateBiographyReward(11);
  await proxy.sendSoulmateRandomDialog();
  // Activated clothes keep their badge until the player has looked at them.
  expect(await lit()).toEqual([false, false, true, false, false]);
  // The value is a JSON array of clothes ids under the key that `seenClothes` reads. The
  // notification comes after the save, so that whoever hears it finds the new list.
  await CommonProxy.re.sendPlayerAppendInfoSave('soulmateClothing', JSON.stringify([ROBE]));
  AppFacade.it.sendNotification(NotifyName.SoulmareClothing);
  expect(await lit()).toEqual([false, false, false, false, false]);
});

it("shows a badge on the soulmates' shop if the player can pay for something there", async () => {
  await game({ open: 'MainCityView', player: { level: 4 } });
  expect(RPMgr.isShow(Path.soulmateMHShopPath(MY))).toBe(true);
});

it('shows no badge for the next level of a soulmate card until the player has read the current story scene', async () => {
  const { player } = await game({ player: { level: 12, items: { 800001: 1, 200106: 9 } } });
  const isLit = async () => {
    await player.wait(1000);
    return RPMgr.isShow(Path.soulmateMeetLevelUnlockPath(MY, 800001));
  };
  // Nothing is paid for or read yet, so level 1 can be unlocked.
  expect(await isLit()).toBe(true);
  await SoulmateProxy.re.sendSoulmateCardLevelUnlock(800001);
  // Level 1 is now paid but unread. Level 2 needs it to be read first, so there is nothing to pay
  // for, although the player still has items left.
  expect(await isLit()).toBe(false);
  await SoulmateProxy.re.sendSoulmateCardLevelUp(800001);
  // Reading level 1 opens the way to level 2, and the badge returns.
  expect(await isLit()).toBe(true);
});
