/**
 * Tests of soulmates (知己): presents, skills, clothes and chance meetings. Soulmates are characters whose affection
 * players win.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { GameServer } from '../../../sandbox/game/GameServer';
import { Minute } from '../../core/defs/Constants';
import { ESoulmateId } from '../../core/defs/ESoulmateId';
import { eItem } from '../../core/defs/eItem';
import { TaskState } from '../../runtime/net/protocol/enums';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { FightUtil } from '../talent/FightUtil';
import { TalentProxy } from '../talent/TalentProxy';
import { intimacyGains } from './intimacyGains';
import { SoulmateProxy } from './SoulmateProxy';
import { SoulmateUtil } from './SoulmateUtil';

/**
 * Runs the proxy against a game server from the sandbox, with a new game for each test. The tests
 * send requests through the proxy, then compare the state it stores with the player's items or
 * with the server's own figures. Changes that come as pushes arrive after the reply, which is why
 * many tests call `player.wait` before they look.
 */
const { MY, SGMY } = ESoulmateId;
const [INK, CAKE] = [200401, 200402];
const [OPERATING, FORCE, STAMINA] = [11, 12, 13];
const [WORN, BLUE] = [461101, 461102];

let player: TestPlayer;
let server: GameServer;
let proxy: SoulmateProxy;

beforeEach(async () => {
  // The amounts matter to the tests below: one BLUE is enough for a single activation, and three
  // CAKE make a present of four fail. The parentheses are needed because a statement that starts
  // with a brace would be read as a block.
  ({ player, server } = await game({ player: { level: 4, items: { [BLUE]: 1, [CAKE]: 3, 100131: 100 } } }));
  proxy = SoulmateProxy.re;
});

/**
 * A function, because the proxy replaces the whole object when clothes are activated or the list
 * is loaded again. A stored reference would then show old data.
 */
const him = () => proxy.getSoulmateInfo(MY)!;
const skillLevels = () => him().soulmateSkillInfoVO.map(({ locked, level }) => (locked ? 'locked' : level));
/**
 * Returns two lists with the power of each talent (staff member): as calculated by the client, and as sent by the
 * server.
 */
const powers = () => {
  // Both lists follow the same order of talents, so they can be compared position by position.
  const talents = TalentProxy.re.talentInfoVOs.map(({ talentRefId }) => talentRefId);
  return [
    talents.map((id) => FightUtil.getTalentPower(id)),
    talents.map((id) => TalentProxy.re.getTalentPower(id) ?? 0),
  ];
};

it('begins with one soulmate, who is also the favourite', () => {
  const { soulmateRefId, clothingRefId, soulmateIntimacyInfoVO } = proxy.getFavorite()!;
  expect([soulmateRefId, clothingRefId, soulmateIntimacyInfoVO, proxy.isHasSoulmate(SGMY)]).toEqual([
    MY,
    WORN,
    { level: 1, intimacy: 0 },
    false,
  ]);
});

it('increases intimacy with presents, which unlocks skills and gives a reward for each intimacy level', async () => {
  const diamonds = player.owns(eItem.DIAMONDS);
  await proxy.sendSoulmateSendGift(MY, INK, 2);
  // The reply does not contain the new intimacy. It comes as a push, so the test has to wait for
  // it.
  await player.wait(20);
  const after = [
    him().soulmateIntimacyInfoVO,
    player.owns(100141),
    player.owns(INK),
    player.owns(eItem.DIAMONDS) - diamonds,
    skillLevels(),
  ];
  await proxy.sendSoulmateSendGift(MY, CAKE, 1);
  await player.wait(20);
  expect([...after, him().soulmateIntimacyInfoVO.intimacy, player.owns(eItem.DIAMONDS) - diamonds]).toEqual([
    { level: 2, intimacy: 60 },
    60,
    3,
    20,
    [1, 1, 'locked', 'locked', 'locked'],
    80,
    20,
  ]);
  // One entry for each present request, not for each item: two INK at 30 intimacy give 60, and one
  // CAKE gives 20.
  expect(intimacyGains).toEqual([
    [MY, 60],
    [MY, 20],
  ]);
});

it('strengthens talents with the skills and clothes of soulmates, equally on client and server', async () => {
  const seen = [powers()];
  const step = async (request: Promise<unknown>) => {
    await request;
    // Takes the client's result right after the reply. After the wait, client and server must both
    // still give this result, so later pushes may not change it.
    const [reckoned] = powers();
    await player.wait(20);
    expect(powers()).toEqual([reckoned, reckoned]);
    seen.push(powers());
  };
  // Uses up the five INK that the player starts with. At 30 each they give 150 intimacy, enough to
  // unlock the third skill.
  await proxy.sendSoulmateSendGift(MY, INK, 5);
  await player.wait(20);
  seen.push(powers());
  await step(proxy.sendSoulmateSkillLevelUp(MY, OPERATING));
  await step(proxy.sendSoulmateSkillLevelUp(MY, FORCE));
  await step(proxy.sendSoulmateClothingActive(MY, BLUE));
  const sums = seen.map(([reckoned, told]) => {
    expect(reckoned).toEqual(told);
    return reckoned.reduce((sum, power) => sum + power, 0);
  });
  // Sorting without duplicates changes nothing only if each of the five sums is greater than the
  // one before, so every step must increase the total power.
  expect(sums).toEqual([...new Set(sums)].sort((a, b) => a - b));
  expect([skillLevels(), player.owns(100131)]).toEqual([[2, 2, 1, 'locked', 'locked'], 80]);
});

it('adds more soulmates when the player reaches certain story stages and levels', async () => {
  // Both figures change before the wait, so the test checks the final list and its order, not
  // which figure brings which soulmate.
  server.figure(player.record, 'stage', 107);
  server.figure(player.record, 'level', 10);
  await player.wait(20);
  expect(proxy.getSoulmateInfoSort().map(({ ref }) => ref?.name)).toEqual(['傅归砚', '江照晚', '楚云章']);
});

it('keeps the chosen clothes after the next login', async () => {
  await proxy.sendSoulmateClothingActive(MY, BLUE);
  await proxy.sendSoulmateChangeClothing(MY, BLUE);
  const worn = proxy.getFavorite()?.clothingRefId;
  await player.leave();
  await player.enter('tester');
  expect([worn, proxy.getFavorite()?.clothingRefId, him().activeClothes(BLUE), him().activeClothes(461103)]).toEqual([
    BLUE,
    BLUE,
    true,
    false,
  ]);
});

it('gives the player new attempts for chance meetings, one after another, up to a limit', async () => {
  const before = player.owns(eItem.EDGE);
  await proxy.sendSoulmateRandomDialog();
  // Rounds up, because the countdown to the next attempt began a moment before this test.
  const minutes = Math.ceil((proxy.nextRestoreEnergyTime - server.now()) / Minute);
  const spent = player.owns(eItem.EDGE);
  // Waits for one full interval, plus two seconds for the timer and the requests that follow it.
  // The attempts go from 5 to 4 and back to 5.
  await player.wait(20 * Minute + 2000);
  expect([before, spent, player.owns(eItem.EDGE), player.owns(100131), minutes]).toEqual([5, 4, 5, 112, 20]);
});

it('gives the reward for a part of the life story only once', async () => {
  await proxy.sendSoulmateSendGift(MY, INK, 2);
  const diamonds = player.owns(eItem.DIAMONDS);
  const states = () =>
    him()
      .getBiographyVOs()
      .map(({ state }) => state);
  // `states` copies the values into a new array. This keeps the old states, although the proxy
  // later changes the entries themselves.
  const before = states();
  await proxy.sendSoulmateBiographyReward(11);
  // The second request must also complete without an error, but the diamonds may rise by only 10
  // in total.
  await proxy.sendSoulmateBiographyReward(11);
  await player.wait(20);
  const { Accepted, Achieved, Finished } = TaskState;
  expect([before, states(), player.owns(eItem.DIAMONDS) - diamonds]).toEqual([
    [Achieved, Accepted, Accepted, Accepted],
    [Finished, Accepted, Accepted, Accepted],
    10,
  ]);
});

describe('refuses invalid requests with a message, and takes no items', () => {
  // The requests are functions, so that they are sent when their test runs. While this table is
  // built, `beforeEach` has not yet set `proxy`.
  it.each<[string, string, () => Promise<unknown>]>([
    [
      'a present to a soulmate that the player has not met',
      '您与他还不曾相识',
      () => proxy.sendSoulmateSendGift(SGMY, CAKE, 1),
    ],
    ['an item that is not a present', '这不是送给知己的礼物', () => proxy.sendSoulmateSendGift(MY, eItem.DIAMONDS, 1)],
    ['more presents than the player owns', '桂花糕不足', () => proxy.sendSoulmateSendGift(MY, CAKE, 4)],
    ['a locked skill', '他还没有学会这门练技', () => proxy.sendSoulmateSkillLevelUp(MY, STAMINA)],
    ['clothes of another soulmate', '他没有这件衣裳', () => proxy.sendSoulmateChangeClothing(MY, 461201)],
    [
      'activating clothes that the player does not own',
      '灯下夜读不足',
      () => proxy.sendSoulmateClothingActive(MY, 461103),
    ],
    ['wearing clothes that are not activated', '请先激活这件衣裳', () => proxy.sendSoulmateChangeClothing(MY, BLUE)],
    ['a locked part of the life story', '这段往事他还不肯说', () => proxy.sendSoulmateBiographyReward(12)],
  ])('%s', async (_, reason, request) => {
    const bag = [CAKE, BLUE, eItem.DIAMONDS, 100131].map(player.owns);
    // The elements are evaluated from left to right, so the items are counted again only after the
    // refusal has arrived.
    expect([await player.refusal(request()), [CAKE, BLUE, eItem.DIAMONDS, 100131].map(player.owns)]).toEqual([
      reason,
      bag,
    ]);
  });
});

it('lists presents: owned ones first, then favourites, and at the end an entry for other ways to get presents', () => {
  const ids = SoulmateUtil.giftList(MY).map(({ itemRefId }) => itemRefId);
  // The player owns only INK and CAKE of these presents, so they come first. The entry for other
  // ways has the ID -1 instead of an item ID.
  expect(ids).toEqual([INK, CAKE, 200409, 200410, 200404, 200403, -1]);
});
