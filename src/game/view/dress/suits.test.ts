/** Tests of suits: their list, their rewards, and how they are upgraded. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { eItem } from '../../../core/defs/eItem';
import { type Image, type List, loader, type Node, type RichText, skeletonCache } from '../../../engine';
import { femaleBgPath } from '../../../mg/view/common/BaseMediator';
import { BuildingProfit } from '../../../model/building/BuildingProfit';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressSuitUtil } from '../../../model/dress/DressSuitUtil';
import { SuitProxy } from '../../../model/dress/SuitProxy';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { skillText } from './sub/suitTexts';

/** A four-star suit that can be upgraded in steps. */
const SUIT = 111;
/**
 * DIAMONDS is what a suit reward pays out. NEEDLEWORK is spent to raise a suit's level, and CLOTH
 * to raise its stage.
 */
const [DIAMONDS, NEEDLEWORK, CLOTH] = [100002, 200067, 200068];

let player: TestPlayer;
let server: GameServer;

// Both variables are replaced before each test, so the helpers below must read them when they are
// called and not when the module loads.
beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView' }));
});

/**
 * Gives an empty list if the suit isn't in the config, so the tests then fail on their own
 * expectations.
 */
const pieces = () => ClothingSuitRefMgr.it.getClothingSuitRefById(SUIT)?.clothingRefIds ?? [];
/**
 * Gives the player each garment of the suit once, plus the goods that a test needs for upgrades.
 * The wait gives the client time to take in the goods before the test opens a screen.
 */
async function own(goods: [refId: number, count: number][] = []) {
  server.give(player.record, [...pieces().map((refId) => [refId, 1] as const), ...goods]);
  await player.wait(100);
}

it('shows how much of a suit the player owns after they get one of its garments', async () => {
  const [first] = pieces();
  server.give(player.record, [[first, 1]]);
  await player.open('DressDetailView', [first, 2]);
  await player.tap('btnNext');
  await player.wait(500);
  // The total comes from the config, so the test still holds if the suit gets more garments. The 1
  // is the single garment given above.
  expect([player.screen, player.text('lbName')]).toEqual(['DressClothingSuitDialog', `浣月(1/${pieces().length})`]);
});

// The reward must be claimed from the list itself, without a change of screen. Its icon has to
// disappear afterwards, so that there is nothing left to tap a second time.
it('lists a suit with an unclaimed reward first, and gives the reward once', async () => {
  await own();
  await player.open('DressSuitListView');
  // Read before the tap, because the expected 80 is the difference and not the player's total.
  const before = player.owns(DIAMONDS);
  const first = player.text('lbName', { list: 'list', row: 0 });
  await player.tap('imgReward', { list: 'list', row: 0 });
  expect([first, player.screen, player.owns(DIAMONDS) - before]).toEqual(['浣月', 'DressSuitListView', 80]);
  expect(player.sees('imgReward', { list: 'list', row: 0 })).toBe(false);
  // Hides incomplete suits, so that only the complete one is left.
  await player.tap('boxIncomplete');
  expect(player.find<{ length: number } & ReturnType<TestPlayer['find']>>('list').length).toBe(1);
});

it('fits three suits side by side on the screen where suits are upgraded', async () => {
  const suits = ClothingSuitRefMgr.it.getAllRefs().slice(0, 3);
  server.give(
    player.record,
    suits.flatMap(({ clothingRefIds }) => clothingRefIds.map((refId) => [refId, 1] as const)),
  );
  await player.wait(100);
  await player.open('DressSuitUpgradeListView');
  const list = player.find<List>('list');
  const { x, displayWidth } = list.getCell(2)!;
  // Cell 2 is the third one. If its right edge lies within the list, the two before it fit as
  // well.
  expect(x + displayWidth).toBeLessThanOrEqual(list.width);
});

it('upgrades a suit for the displayed price, and gives it the displayed attributes', async () => {
  await own([
    [NEEDLEWORK, 100],
    [CLOTH, 100],
  ]);
  await player.open('DressSuitUpgradeListView');
  await player.choose('list', 0);
  // The second entry of the pair is the value that the next level promises. It has to be read at
  // level 0, and is compared below with the first entry at the level that was reached.
  const promised = DressSuitUtil.getLvProp(SUIT, 0, true)[1][1];
  await player.tap('btn');
  const { level } = SuitProxy.re.getInfo(SUIT);
  const reached = DressSuitUtil.getLvProp(SUIT, level)[1][0];
  // Counted after the level upgrade and before the stage upgrade, so the difference of 4 belongs
  // to the stage upgrade alone. The label shows the owned amount before the needed one, as in
  // "100/4".
  const cloth = player.owns(CLOTH);
  // Switches to the panel for stages, so the same button now raises the stage instead of the
  // level.
  await player.choose('listTab', 3);
  const cost = player.text('lbCost');
  await player.tap('btn');
  expect([level, reached.getAttrVOByType(2).attrNum]).toEqual([1, promised.getAttrVOByType(2).attrNum]);
  expect([cost, SuitProxy.re.getInfo(SUIT).stage, cloth - player.owns(CLOTH)]).toEqual([`${cloth}/4`, 1, 4]);
});

it("increases the income of all shops by the percentage that a suit's skill promises", async () => {
  await own([
    [CLOTH, 100],
    [eItem.DOLLAR, 1e6],
  ]);
  // The skill adds a percentage, so the shop needs an income first. The dollars given above are
  // there for this step.
  await BuildingProxy.re.sendIndustryRecruitment(1, 30);
  // A function, because the value is read before and after the upgrades. There is no line for the
  // skill at first, which gives undefined and not 0.
  const skill = () => BuildingProfit.lines(1).find(({ source }) => source === '套装技能')?.profit;
  const before = skill();
  for (let stage = 0; stage < 3; stage++) await SuitProxy.re.sendSuitStageUp(SUIT);
  await player.open('SuitPropDialog');
  const [line] = player.find('boxSkill').children as RichText[];
  // Compares the client's total with the income that the server calculates, so both sides must
  // apply the skill in the same way.
  expect([before, skill(), BuildingProfit.total()]).toEqual([undefined, 2, server.income(player.record)]);
  expect([skillText(SUIT, 3), line.html]).toEqual([expect.stringContaining('1.5%'), expect.stringContaining('1.5%')]);
});

it('uses no more materials than the suit needs for its highest level', async () => {
  await own([
    [NEEDLEWORK, 5000],
    [CLOTH, 500],
  ]);
  await player.open('DressSuitUpgradeView', [DressProxy.re.getMySuit(), 0, true]);
  // Chooses materials for the highest level that can be reached now. The 5000 given are more than
  // that takes, which the last expectation confirms by finding some left over.
  await player.tap('btnMax', { list: 'listItem', row: 0 });
  // A new item of another kind doesn't change the number of chosen materials.
  server.give(player.record, [[DIAMONDS, 1]]);
  await player.wait(100);
  await player.tap('btn');
  const { level, curExp } = SuitProxy.re.getInfo(SUIT);
  const cap = ClothingSuitRefMgr.it.getLvMax(1, 0);
  // The level must be exactly the limit for stage 0, and less than 50 experience may be left
  // beyond it. A larger remainder would mean that too many materials were used.
  expect([level, curExp < 50, player.sees('btn'), player.owns(NEEDLEWORK) > 0]).toEqual([cap, true, false, true]);
  // Read twice, because the text differs: at stage 0 it says that a higher stage raises the limit,
  // and after three stages and more needlework it says that the highest level is reached.
  const limits = [player.text('lbTop')];
  for (let stage = 0; stage < 3; stage++) await SuitProxy.re.sendSuitStageUp(SUIT);
  await SuitProxy.re.sendSuitLevelUp(SUIT, [{ itemId: NEEDLEWORK, count: player.owns(NEEDLEWORK) }]);
  await player.wait(100);
  limits.push(player.text('lbTop'));
  expect(limits).toEqual(['已达当前等级上限，升阶可再提高', '已达到最高等级']);
});

// This test doesn't call own(), so the suit is incomplete. Choosing a locked tab must show a tip
// and leave the attributes panel where it is.
it('keeps the tabs for upgrades locked until the player owns the whole suit', async () => {
  await player.open('DressSuitUpgradeView', [ClothingSuitRefMgr.it.getAllRefs(), 0]);
  await player.tap('boxClick');
  await player.choose('listTab', 2);
  expect([player.tip(), player.sees('subLv'), player.sees('subAttr')]).toEqual([
    '集齐套装后方可进行套装培养',
    false,
    true,
  ]);
});

it('hides the tabs while their panel is closed, also when the player goes to the next suit', async () => {
  await player.open('DressSuitUpgradeView', [ClothingSuitRefMgr.it.getAllRefs(), 0]);
  const seen = [player.sees('listTab')];
  // The order matters: the first tap opens the panel, the second closes it, and btnNext then
  // changes the suit while the panel is closed. Together with the value before any tap, this gives
  // the four expected values.
  for (const button of ['boxClick', 'boxClick', 'btnNext']) {
    await player.tap(button);
    await player.wait(500);
    seen.push(player.sees('listTab'));
  }
  expect(seen).toEqual([false, true, false, false]);
});

it("shows a suit's background before its clothes have loaded", async () => {
  // Leaves out suits without a background, because there would be no path to compare with.
  const suits = ClothingSuitRefMgr.it.getAllRefs().filter(({ clothingRefIds }) => femaleBgPath(clothingRefIds));
  const { fetchFile } = loader;
  // Drops skeletons that are already cached. Otherwise the clothes could appear without a call to
  // fetchFile, and the blocked loading below would have no effect.
  skeletonCache.release(true);
  // Files of clothes get a promise that never settles, so they stay in the state of loading. Other
  // files go to the real function, which needs `call` because it was taken off the loader.
  loader.fetchFile = (path, ...rest) =>
    path.includes('newClothes') ? new Promise(() => {}) : fetchFile.call(loader, path, ...rest);
  await player.open('DressSuitUpgradeView', [suits, 0]);
  const character = player.find('boxAvatar');
  const { children } = character.parent as Node;
  // The background must be the sibling just before the character, so that it is drawn behind it.
  const behind = children[children.indexOf(character) - 1] as Image;
  expect(behind.skin).toBe(femaleBgPath(suits[0].clothingRefIds));
});

it("shows the spokesman and the theatre's star in front of the background of their clothes", async () => {
  const suit = ClothingSuitRefMgr.it.getAllRefs().find(({ clothingRefIds }) => femaleBgPath(clothingRefIds));
  const clothes = suit?.clothingRefIds ?? [];
  // Both answers contain the same clothes, so one expected path serves for the two screens in the
  // loop.
  server.answer(CmdCode.SpokesmanInfo, { curInfo: { playerId: 2, clothingRefIds: clothes } });
  server.answer(CmdCode.BuildingStarNewRankTopHistory, { infos: [{ playName: '', top: { clothingRefId: clothes } }] });
  await SpokesmanProxy.re.sendSpokesmanInfo();
  for (const screen of ['SpokesmanCountView', 'BuildingNewStarTheatreStageView']) {
    await player.open(screen);
    const titleBar = player.find('boxBar');
    const { children } = titleBar.parent as Node;
    const behind = children[children.indexOf(titleBar) - 1] as Image;
    expect(behind.skin).toBe(femaleBgPath(clothes));
  }
});
