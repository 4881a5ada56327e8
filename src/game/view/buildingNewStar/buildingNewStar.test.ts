/**
 * Tests a week in the star tower: players fight outfit duels to win a role, perform a theatre play, and start again on
 * Monday.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Day, Hour } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import type { Image, List } from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import { AccountManager } from '../../../login/account/AccountManager';
import { type ServerEntry, ServerVO } from '../../../login/account/ServerVO';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { DressProxy } from '../../../model/dress/DressProxy';
import { OffLineUtils } from '../../../model/offLine/OffLineUtils';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import type { PlotItem } from '../plot/item/PlotItem';
import type { BuildingNewStarMainNameItem } from './item/BuildingNewStarMainNameItem';
import { posterOf } from './posterOf';

/**
 * Plays through the star tower's week as a real client would, on a fresh level-14 player and
 * server that `beforeEach` makes for each test. The tests tap buttons and advance the clock with
 * `player.wait`, then compare what the screens show with the proxies and the server's own record
 * of the player. Where earlier steps don't matter, they take shortcuts: items are given by the
 * server, requests go straight through the proxy, or the record is edited directly. The clock
 * starts on a Thursday, so waiting one `Day` reaches the play, and three more reach Monday.
 */
let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 14 } }));
});

const stars = () => BuildingStarNewProxy.re;
const main = () => stars().getBuildingNewStarMainVO();
const script = () => main().getCurBuildingStarNewStyleRef();
/**
 * Chooses clothes for the auditions, then waits from Thursday to Friday, when the theatre play begins.
 * `gained` is the player's heat (score of the auditions), which decides their role.
 */
async function toPlay(gained: number) {
  // With `gained` at 0 nothing is given. Otherwise the heat must arrive before the wait below,
  // because the role is decided when the auditions end.
  if (gained) server.give(player.record, [[eItem.AUDITION_HEAT, gained]]);
  await stars().sendBuildingStarNewLineUpSave(DressProxy.re.getDressClothes(), [], false);
  await player.wait(Day);
}

/** Closes all screens that are above `screen`. */
async function backTo(screen: string) {
  // The limit of 12 closes makes a missing screen fail at the expectation below instead of looping
  // forever.
  for (let count = 0; player.screen !== screen && count < 12; count++) await player.close();
  expect(player.screen).toBe(screen);
}

it('gives the player a role in the theatre play after they choose clothes and partners and fight duels', async () => {
  await player.open('BuildingNewStarMainView');
  await player.tap('viewAudition');
  await player.tap('btnPK');
  // The tip belongs to the duel tapped before any plan was saved. It is read now, because later
  // taps may bring up other tips, and is compared further down.
  const refused = player.tip();
  await player.tap('btnScheme');
  await player.tap('btnTeam');
  for (const row of [0, 1, 2]) await player.choose('list', row);
  await player.tap('btnSave');
  await player.tap('btnDress');
  // Announces the outfit directly instead of picking garments on the dressing screen, so the save
  // below has clothes to store.
  AppFacade.it.sendNotification(NotifyName.DRESS_PUT_ON_CLOTHES, DressProxy.re.getDressClothes());
  await player.tap('btnSave');
  expect([refused, player.screen, main().getSelectBehindTalents().length]).toEqual([
    '请先保存海选方案',
    'BuildingNewStarSchemeDialog',
    3,
  ]);
  await player.close();
  // Each of the five rounds starts a duel, waits for its result and closes it, because the next
  // tap on `btnPK` needs the audition screen on top. The report list below must then hold exactly
  // five entries.
  for (let duel = 0; duel < 5; duel++) {
    await player.tap('btnPK');
    await player.wait(2_000);
    await player.tap('btnOK');
  }
  expect([stars().getMyRank()?.difficulty, player.owns(eItem.AUDITION_HEAT) >= 50, player.text('lbOwnRole')]).toEqual([
    5,
    true,
    '龙套',
  ]);
  await player.tap('btnReport');
  expect(player.find<List>('list').array).toHaveLength(5);
  await player.tap('btnLook', { row: 0 });
  expect(player.screen).toBe('BuildingNewStarSchemePreView');
});

it("doesn't lower the player's score below the minimum for the smallest role after a lost duel", async () => {
  // 55 is only 5 above the expected minimum of 50, so a larger loss would fall below it if the
  // score weren't limited.
  server.give(player.record, [[eItem.AUDITION_HEAT, 55]]);
  await stars().sendBuildingStarNewLineUpSave(DressProxy.re.getDressClothes(), [], false);
  // Edits the server's record after the save, so that the next match request is handled with five
  // duels already counted.
  (player.record.features.stars as { duels: number }).duels = 5;
  await stars().sendBuildingStarNewPKMatch();
  expect(player.owns(eItem.AUDITION_HEAT)).toBe(50);
});

it('changes the button in the star tower from the auditions to the play at midnight', async () => {
  await player.open('BuildingNewStarMainView');
  // A function rather than a value, because the label must be read again after the clock has
  // moved.
  const way = () => player.find<BuildingNewStarMainNameItem>('viewAudition').lbName.text;
  const before = way();
  // The jump crosses midnight from Thursday to Friday while the screen stays open. The short wait
  // afterwards lets the client notice it.
  server.ahead(12 * Hour);
  await player.wait(1000);
  expect([before, way()]).toEqual(['新星海选', '戏剧演出']);
});

it('performs a stage of the theatre play with a dialogue, then a stage in which the clothes are scored', async () => {
  const named = new ServerVO({ id: 1, name: 'S1 杏花春雨' } as ServerEntry);
  // Makes every server id resolve to `named`, so the label below has a known name. The expected
  // text is '杏花春雨', without the 'S1 ' in front.
  const servers = vi.spyOn(AccountManager.ins(), 'getServerById').mockReturnValue(named);
  OffLineUtils.init();
  await toPlay(400);
  await player.open('BuildingNewStarAuditionView');
  await player.wait(500);
  // Captures the pop-up and its server label before the real server lookup is restored and the
  // pop-up is closed.
  const news = [player.screen, player.text('lbServer')];
  servers.mockRestore();
  await backTo('BuildingNewStarAuditionView');
  await player.tap('btnDrama');
  await player.tap('btnDone', { row: 0 });
  await player.wait(2_500);
  // Looks up the last child on every call, because the newest line of dialogue changes as the play
  // goes on.
  const line = () => player.find('boxLines').children.at(-1) as unknown as PlotItem;
  // Advances the dialogue until the player is offered a choice. The limit of 40 taps ends the loop
  // if no choice ever appears, and the pause gives each line time to show.
  for (let taps = 0; taps < 40 && !line().boxOptions.visible; taps++) {
    line().nextDialogue();
    await player.wait(600);
  }
  await player.choose('listOption', 0);
  await player.tap('btnSkip');
  await player.wait(500);
  // Reads the total after the first stage alone, before the costume stage can add to it. Without a
  // play this is undefined, and the check for at least 100 fails.
  const told = stars().getBuildingStarNewPlayVO()?.getTotalScore();
  await player.tap('btnStart', { row: 1 });
  await player.wait(2_500);
  await player.tap('btnSkip');
  await player.wait(500);
  const dressing = player.screen;
  await player.tap('btnAuto');
  await player.tap('btnSave');
  for (let second = 0; second < 12; second++) await player.wait(1000);
  await player.tap('btnNext');
  await player.wait(1000);
  const verdict = player.screen;
  await backTo('BuildingNewStarAuditionAction');
  expect([...news, dressing]).toEqual(['BuildingNewStarAuditionPumpDialog', '杏花春雨', 'DressMainView']);
  // Either dialog is accepted, so the test doesn't depend on whether the automatically chosen
  // outfit passes the stage.
  expect(['BuildingStarPlaySuccess', 'CommonAlertDialog']).toContain(verdict);
  expect(told).toBeGreaterThanOrEqual(100);
});

it('refuses invalid requests, and requests at the wrong time of the week', async () => {
  const guest = await server.join('guest', { level: 14 });
  // Turns a request into a number that can be compared: the error code if the server refuses it,
  // or 0 if it is accepted. An unexpected success therefore shows up as 0 in the lists below.
  const refusal = (code: Parameters<typeof guest.ask>[0], request = {}) =>
    guest.ask(code, request).then(
      () => 0,
      (refused: { code: number }) => refused.code,
    );
  const look = { clothingRefIds: DressProxy.re.getDressClothes() };
  const { BuildingStarNewLineUpSave: SAVE, BuildingStarNewPkMatch: DUEL, BuildingStarNewPlayStart: START } = CmdCode;
  // The requests run in order, on Thursday: a duel with no saved plan, a plan that names partner 1
  // twice, then a stage and a rank reward before the play has begun.
  expect([
    await refusal(DUEL),
    await refusal(SAVE, { playerInfo: { ...look, partners: [1, 1] } }),
    await refusal(START, { stageId: 1 }),
    await refusal(CmdCode.BuildingStarNewGainRankReward),
  ]).toEqual([9871, 9873, 9874, 9874]);
  await player.wait(Day);
  // A day later the auditions are over, so even a plan without the repeated partner is refused.
  // Starting a stage is still refused, but now with 9875 instead of 9874.
  expect([await refusal(SAVE, { playerInfo: look }), await refusal(START, { stageId: 1 })]).toEqual([9872, 9875]);
});

it('gives the rank reward once, and on Monday starts a new season and mails unclaimed rewards', async () => {
  await toPlay(400);
  await player.open('BuildingNewStarRankRewardView');
  await player.tap('btnClaim');
  const claimed = [main().getRankReward(), player.screen];
  await backTo('BuildingNewStarRankRewardView');
  // Claims a second time through the proxy. The rejection becomes a plain value, so it can be
  // compared with the other results.
  const again = await stars()
    .sendBuildingStarNewGainRankReward()
    .catch(() => 'refused');
  const season = main().getSeason();
  // Writes a performed stage with 500 points straight into the record, which leaves an unclaimed
  // reward for Monday's mail.
  player.record.features.stars!.play.stages[1] = { star: 3, score: 500 };
  await player.wait(3 * Day);
  // Checks the reset twice: here in the server's record, and below in the client's model, which
  // must have received the same new season.
  const { season: now, look, place } = player.record.features.stars!;
  expect([...claimed, again, now - season, look, place]).toEqual([true, 'ItemRewardDialog', 'refused', 1, [], 0]);
  expect([main().getSeason(), main().getSelectClothingRefIds(), player.owns(eItem.AUDITION_HEAT)]).toEqual([
    now,
    [],
    0,
  ]);
  expect(player.record.features.email?.emails.map(({ title }: { title: string }) => title)).toContain('戏班来信');
});

// Each row holds a screen, a function that reads something from it, and the values expected in the
// first and second season. For example, the partner count goes from '1/3' to '0/3', and the stage
// list closes to reveal the main city.
it.each([
  ['BuildingNewStarSchemeDialog', () => player.sees('lbHint'), [false, true]],
  ['BuildingNewStarBackstageSelectDialog', () => player.text('lbCount'), ['1/3', '0/3']],
  ['BuildingNewStarAuditionRank', () => player.find<Image>('imgPoster').skin === posterOf(script()), [true, true]],
  ['BuildingNewStarRankRewardView', () => player.sees('imgDone'), [true, false]],
  ['BuildingNewStarAuditionAction', () => player.screen, ['BuildingNewStarAuditionAction', 'MainCityView']],
] as const)('%s reacts to a new season that begins while the screen is open', async (screen, shown, seasons) => {
  const begin = async (refId: number, playerInfo: object) => {
    // Adds 1 to the season that the client knows now, so two calls in a row always announce two
    // different seasons.
    const globalInfo = { season: main().getSeason() + 1, refId };
    server.push(player.id, CmdCode.BuildingStarNewInfoBc, { globalInfo, playerInfo });
    await player.wait(100);
  };
  const [clothing] = DressProxy.re.getDressClothes();
  const [talent] = TalentProxy.re.getTalentRefIds();
  // The first season has clothes, a partner and a claimed reward, while the second one below has
  // none. The different `refId` also changes the script, and with it the poster.
  await begin(1, { clothingRefIds: [clothing], partners: [talent], rankReward: true });
  await player.open(screen);
  const before = shown();
  await begin(2, {});
  expect([before, shown()]).toEqual(seasons);
});

it("shows the name of the player's new fame level in the main city after an upgrade", async () => {
  server.give(player.record, [[eItem.ZI_MING, 40]]);
  await player.open('BuildingNewStarCoffeeTableMainView');
  await player.tap('btnUp');
  // Captured before the promotion dialog is closed, since closing it changes `player.screen`.
  const risen = [player.screen, main().popularityLevel];
  await backTo('BuildingNewStarCoffeeTableMainView');
  await player.tap('btnRoad');
  await stars().sendBuildingStarLevelRewardReq(2);
  expect([...risen, main().levelRewardRefIds]).toEqual(['BuildingStarCoffeeTablePromoteDialog', 2, [2]]);
  await backTo('MainCityView');
  expect(player.text('txtIdentityName1')).toBe(`|${stars().getLevelName()}`);
});

it('tells the player that somebody has overtaken them in the auditions', async () => {
  server.give(player.record, [[eItem.AUDITION_HEAT, 420]]);
  await stars().sendBuildingStarNewLineUpSave(
    DressProxy.re.getDressClothes(),
    TalentProxy.re.getTalentRefIds().slice(0, 1),
    false,
  );
  await stars().sendBuildingStarNewPKMatch();
  await player.wait(3_000);
  await backTo('MainCityView');
  // A player without a place counts as 0, so the last check also proves that the duel put them on
  // the ranking.
  const rank = stars().getMyRank()?.rank ?? 0;
  // Uses the player "ahead" if the world already has one. Otherwise it joins them first and then
  // looks up the record that joining created.
  const ahead =
    server.world.byOpenId('ahead') ?? ((await server.join('ahead', { level: 14 })) && server.world.byOpenId('ahead'));
  if (!ahead) throw new Error('Player "ahead" is missing');
  server.give(ahead, [[eItem.AUDITION_HEAT, 2200]]);
  // Copies through JSON so that the two records share no nested objects. Otherwise a change to one
  // player's audition data would also change the other's.
  ahead.features.stars = { ...JSON.parse(JSON.stringify(player.record.features.stars)), heat: 0 };
  // With 2200 heat against the player's 420, "ahead" has passed them. The wait gives the server
  // time to notice and tell the client.
  await player.wait(2 * Hour);
  expect([rank > 0, ViewMgr.it.getTop()?.getMediatorName()]).toEqual([true, 'BuildingNewStarAuditionExceedDialog']);
});
