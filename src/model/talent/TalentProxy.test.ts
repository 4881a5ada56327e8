/*
 * Runs a client and a server together and checks that they agree about talents: their power, what
 * improves it, what a reset returns, and which requests are refused. Each test builds its own
 * world with `staff`, sends requests through the proxies, and compares the client's results with
 * the server's record. `expectOneFormula` is the shared check that both sides calculate the same
 * power. Tests that read pushed data wait first, so that the messages can arrive.
 */
import { describe, expect, it } from 'vitest';
import { figuresOf, staffOf } from '../../../sandbox/game/talents';
import { eAttributeType } from '../../core/defs/eAttributeType';
import { CmdCode } from '../../runtime/net/CmdCode';
import { game } from '../../testing/game';
import { ItemProxy } from '../item/ItemProxy';
import { ZodiacProxy } from '../zodiac/ZodiacProxy';
import { TalentRefMgr } from './config/TalentRefMgr';
import { FightUtil } from './FightUtil';
import { TalentProxy } from './TalentProxy';
import { TalentUtil } from './TalentUtil';

/**
 * The player owns both from the start. `FIRST` is in the battle team, `ORANGE` is not, so only
 * `ORANGE` can be used to test a reset.
 */
const [FIRST, ORANGE] = [900001, 900031];

/** Player with enough silver and a high enough level to improve talents in every way. */
const rich = { level: 14, items: { 100005: 1e6, 910001: 0 } };

/**
 * Without an argument, the player is `rich`. `staff({})` is different: it replaces the default,
 * and so starts an ordinary new player.
 */
async function staff(options: Parameters<typeof game>[0] = { player: rich }) {
  const { player, server } = await game(options);
  const give = (...goods: [number, number][]) => server.give(player.record, goods);
  return { player, server, give, proxy: TalentProxy.re };
}

type World = Awaited<ReturnType<typeof staff>>;

/** Expects that client and server calculate the same power, for each talent and in total. */
function expectOneFormula({ server, player, proxy }: World) {
  // The lists are compared in order, so the server's figures must come in the same order as the
  // client's talent ids.
  const powers = [...figuresOf(server, player.record)].map(([id, { power }]) => [id, power]);
  expect(proxy.getTalentRefIds().map((id) => [id, FightUtil.getTalentPower(id)])).toEqual(powers);
  // The line before checks the client's own calculation; this one checks the power that the server
  // last sent. Both must match the server's figures.
  expect(proxy.getTalentRefIds().map((id) => [id, proxy.getTalentPower(id)])).toEqual(powers);
  expect(FightUtil.getTotalTalentPower()).toBe(proxy.serverTotalPower);
}

describe('a new player', () => {
  it('has a talent from each country, one of them in the battle team, and little power', async () => {
    const world = await staff({});
    const { proxy } = world;
    expect(proxy.talentInfoVOs.map(({ ref, onBattle }) => [ref.country, ref.order, onBattle])).toEqual([
      [1, 1, true],
      [2, 2, false],
      [3, 3, false],
      [4, 4, false],
    ]);
    expectOneFormula(world);
    expect(proxy.serverTotalPower).toBeGreaterThan(280);
    expect(proxy.serverTotalPower).toBeLessThan(400);
  });
});

describe('each way to strengthen talents raises the total power on client and server, also after the next login', () => {
  // The keys become the names of the tests. Each way runs in a new world, so no improvement
  // carries over to the next one.
  const ways: Record<string, (world: World) => unknown> = {
    levels: ({ proxy }) => proxy.sendTalentLevelUp(ORANGE, 30),
    stars: ({ proxy }) => proxy.sendTalentStarUp(ORANGE),
    'skill level': ({ proxy }) => proxy.sendTalentSkillLevelUp(ORANGE, 4),
    potential: async ({ proxy }) => {
      await proxy.sendTalentStarUp(ORANGE);
      await proxy.sendTalentProficiencyLevelUp(ORANGE);
    },
    training: ({ proxy }) => proxy.sendTalentOnceTraining(ORANGE),
    'one medicine': () => ItemProxy.re.sendItemUse(200303, 1, `{id:${ORANGE}}`),
    // The aureole needs a certain talent level: the table of refusals below shows that the request
    // fails without it. The level is therefore raised to 20 first.
    aureole: async ({ proxy }) => {
      await proxy.sendTalentLevelUp(ORANGE, 20);
      await proxy.sendTalentAureoleLevelUp(ORANGE, 2);
    },
    book: ({ proxy }) => proxy.sendTalentBookLevelUp(ORANGE),
    zodiac: () => ZodiacProxy.re.sendZodiacPointLevelUp(14, 1),
    'new talent': ({ give }) => give([900016, 1]),
  };

  it.each(Object.entries(ways))('%s', async (_, grow) => {
    const world = await staff();
    const { player, proxy } = world;
    const before = proxy.serverTotalPower;
    await grow(world);
    // `give` returns its result at once instead of waiting for the client, so a new talent may not
    // have reached the proxy yet.
    await player.wait(1000);
    const power = proxy.serverTotalPower;
    expect(power).toBeGreaterThan(before);
    expectOneFormula(world);
    await player.leave();
    await player.enter('tester');
    // Reads `TalentProxy.re` again, because `proxy` still refers to the object from before the
    // logout. An equal total shows that the server kept the improvement.
    expect(TalentProxy.re.serverTotalPower).toBe(power);
    expectOneFormula({ ...world, proxy: TalentProxy.re });
  });
});

describe('resetting a talent', () => {
  it('gives back exactly the items that the client showed before, and keeps the stars', async () => {
    const { player, proxy } = await staff();
    await proxy.sendTalentStarUp(ORANGE);
    await proxy.sendTalentLevelUp(ORANGE, 25);
    await proxy.sendTalentSkillLevelUp(ORANGE, 3);
    await proxy.sendTalentOnceTraining(ORANGE);
    await proxy.sendTalentProficiencyLevelUp(ORANGE);
    await proxy.sendTalentAureoleLevelUp(ORANGE, 1);
    // Has to be calculated before the reset, because afterwards the reward list is empty. Each
    // goal is the present stock plus the refund: 40 owned and 60 returned make 100.
    const goals = TalentUtil.getRebuildReward(ORANGE).map(({ itemRefId, count }) => [
      itemRefId,
      player.owns(itemRefId) + count,
    ]);
    expect(goals.map(([id]) => id)).toEqual([100005, 200071, 200301, 200304, 200305, 200303, 200302, 200121, 200122]);
    await proxy.sendTalentReset(ORANGE);
    expect(goals.map(([id]) => [id, player.owns(id)])).toEqual(goals);
    // The level goes back to 1, not 0, while the star bought at the beginning of the test stays.
    expect(proxy.getTalentInfoVO(ORANGE)).toMatchObject({ level: 1, star: 1, proficiencyLevel: 0 });
    expect(TalentUtil.getRebuildReward(ORANGE)).toEqual([]);
  });
});

describe('the server refuses', () => {
  // The player is `rich` in each case, so that the request fails for the reason in its name and
  // not for lack of silver. `sendTalentLevelUp` takes the level to reach, not the number of levels
  // to add, which is why 1 counts as lowering.
  it.each<[fault: string, run: (world: World) => Promise<unknown>]>([
    ['to improve a talent that the player does not have', ({ proxy }) => proxy.sendTalentLevelUp(900016, 2)],
    ['talent levels above the limit', ({ proxy }) => proxy.sendTalentLevelUp(FIRST, 281)],
    ['to lower a talent level', ({ proxy }) => proxy.sendTalentLevelUp(FIRST, 1)],
    ['a star without fragments', ({ proxy }) => proxy.sendTalentStarUp(FIRST)],
    ['to improve a skill that the talent does not have', ({ proxy }) => proxy.sendTalentSkillLevelUp(FIRST, 6)],
    ['to unlock the potential of a common talent', ({ proxy }) => proxy.sendTalentProficiencyLevelUp(FIRST)],
    ['an aureole before the talent has the required level', ({ proxy }) => proxy.sendTalentAureoleLevelUp(ORANGE, 1)],
    ['to empty the battle team', ({ proxy }) => proxy.sendTalentOnBattle(FIRST, false)],
    ['to reset a talent in the battle team', ({ proxy }) => proxy.sendTalentReset(FIRST)],
    ['to reset a talent that was never improved', ({ proxy }) => proxy.sendTalentReset(ORANGE)],
    ['a new talent without fragments', ({ proxy }) => proxy.sendTalentActive(900016)],
    ['medicine without a talent', () => ItemProxy.re.sendItemUse(200303, 1)],
    ['to raise a zodiac sign that is locked', () => ZodiacProxy.re.sendZodiacPointLevelUp(21, 1)],
    ['to raise a zodiac point before the previous one', () => ZodiacProxy.re.sendZodiacPointLevelUp(11, 2)],
  ])('%s, and takes nothing from the player', async (_, run) => {
    const world = await staff();
    const { server, player } = world;
    // Turns the state into text, because the server may change the same objects in place.
    // Comparing references to them would then find no difference.
    const state = () =>
      JSON.stringify([player.record.items, staffOf(server, player.record).talents, player.record.features.zodiac]);
    const before = state();
    await expect(run(world)).rejects.toBeDefined();
    expect(state()).toBe(before);
    expect(player.tip()).toBeTruthy();
  });

  // A new player has one talent in the team. Two more fill the three slots, so `ORANGE` would be
  // the fourth.
  it('to add a talent to a full battle team', async () => {
    const { proxy, give } = await staff({});
    give([900012, 1]);
    await proxy.sendTalentOnBattle(900017, true);
    await proxy.sendTalentOnBattle(900021, true);
    expect([TalentUtil.getLeftOnBattleCount(), TalentUtil.isUpBattle()]).toEqual([0, true]);
    await expect(proxy.sendTalentOnBattle(ORANGE, true)).rejects.toBeDefined();
  });

  it('to add talents beyond the maximum size of the battle team, even at a high VIP level', async () => {
    const { player, server, proxy, give } = await staff({ player: { level: 29 } });
    player.record.vipLevel = 12;
    // The line above changes only the server's record. This message tells the client about the new
    // VIP level, so that both sides work with 12.
    server.push(player.id, CmdCode.PlayerBc, { attr: [{ key: 'vipLevel', type: 'int', intValue: 12 }] });
    give(...TalentRefMgr.it.getAllRefs().map(({ talentId }): [number, number] => [talentId, 1]));
    await player.wait(100);
    const most = TalentUtil.getMaxIdentityNum();
    // Loops over a copy, since adding a talent to the team can change the proxy's list. The check
    // of `isUpBattle` stops the requests as soon as the team is full, so none of them is refused
    // here.
    for (const { talentRefId, onBattle } of [...proxy.talentInfoVOs])
      if (!onBattle && !TalentUtil.isUpBattle()) await proxy.sendTalentOnBattle(talentRefId, true);
    expect(proxy.getTalentNum()).toBe(most);
    const [idle] = proxy.getTypeTalentInfoVOs1(false);
    await expect(proxy.sendTalentOnBattle(idle.talentRefId, true)).rejects.toBeDefined();
  });
});

it('gives the talent of a new player a fair chance of success in missions', async () => {
  const { proxy } = await staff({});
  const talent = proxy.talentInfoVOs[0];
  // The chance is text, so it is compared with '20' here and converted to a number below. The six
  // types in the loop must all give more than 40.
  expect(proxy.isTalentProbability1(talent, eAttributeType.def)).toBe('20');
  const chances = [1, 2, 3, 4, 5, 99].map((type) => Number(proxy.isTalentProbability1(talent, type)));
  for (const chance of chances) expect(chance).toBeGreaterThan(40);
});

it('gives fragments instead of a talent that the player already has', async () => {
  const { give, proxy } = await staff({});
  // The first of the two becomes the talent itself, the second turns into 50 fragments with the id
  // 910016.
  expect(give([900016, 2]).map(({ itemRefId, count }) => [itemRefId, Number(count)])).toEqual([
    [900016, 1],
    [910016, 50],
  ]);
  expect(proxy.getTalentRefIds()).not.toContain(900011);
});
