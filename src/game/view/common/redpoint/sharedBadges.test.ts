/**
 * Tests that a screen keeps its badges when another screen closes, and that the screen of one shop doesn't show badges
 * for another shop.
 */
import { beforeEach, expect, it } from 'vitest';
import { ESoulmateId } from '../../../../core/defs/ESoulmateId';
import { eFnId } from '../../../../core/defs/eFnId';
import { RPMgr } from '../../../../framework/RPMgr';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { ManorRefMgr } from '../../../../model/manor/config/ManorRefMgr';
import { RPSoulmatePath } from '../../../../model/soulmate/RPSoulmatePath';
import { RPTalentPath } from '../../../../model/talent/RPTalentPath';
import { RPPathMgr } from '../../../../redpoint/RPPathMgr';
import { isShown, within } from '../../../../testing/controls';
import { game } from '../../../../testing/game';
import type { TestPlayer } from '../../../../testing/TestPlayer';

const { MY, SGMY } = ESoulmateId;
const [GREEN, ORANGE] = [900001, 900031];

const clothes = (id: number) => RPSoulmatePath.soulmateClothingBasePath(id);
const settle = (id: number) => RPPathMgr.p3(RPPathMgr.fnId(eFnId.mainShop), id, 'Settle');
const training = (id: number) => RPPathMgr.p2(RPTalentPath.talentOnBattleTrainingPath(id), RPPathMgr.ComBtn);
/**
 * A function, because the furniture tables are read when the test asks for the path, after
 * `beforeEach` has started the game. It takes the first piece that can be made, so that list must
 * not be empty.
 */
const piece = () => {
  const [{ type, refId }] = ManorRefMgr.it.getCanMakeFurnitureRefs();
  const parent = ManorRefMgr.it.getFurnitureTypeRefById(type)?.type ?? 0;
  return RPPathMgr.p5(RPPathMgr.prePath(eFnId.manor), 'make', parent, type, refId);
};

let player: TestPlayer;

beforeEach(async () => {
  ({ player } = await game({ open: 'MainCityView', player: { level: 14 } }));
});

/**
 * Counts the visible nodes named "badge" anywhere within the screen. The screen must have been
 * opened before, since its mediator is used without a check.
 */
function countBadges(screen: string) {
  const parts = [...within(ViewMgr.it.getMediator(screen)!.view)];
  return parts.filter((part) => part.name === 'badge' && isShown(part)).length;
}

// Each row holds the screen under test, the screen that opens over it and closes again, the
// arguments of both, and a function that returns the path of a badge on the first screen.
it.each([
  ['SoulmatePlayerMainDialog', 'SoulmateDialog', [MY], undefined, () => clothes(MY)],
  ['TalentBattleInfoDialog', 'TalentInfoView', [ORANGE], undefined, () => RPTalentPath.talentAureolePath(ORANGE)],
  ['TalentTrainingDialog', 'TalentBattleInfoDialog', [ORANGE], [ORANGE], () => training(ORANGE)],
  ['MakeView', 'ManorMain', undefined, undefined, piece],
])('%s keeps its badges when %s closes', async (screen, other, args, otherArgs, path) => {
  await player.open(screen, args);
  await player.open(other, otherArgs);
  ViewMgr.it.popByName(other);
  await player.wait(500);
  // Hiding the path first keeps its badge out of `before`. If it were already lit, showing it
  // would not raise the count, and the test would fail although the badge works.
  RPMgr.hide(path());
  const before = countBadges(screen);
  RPMgr.show(path());
  expect(countBadges(screen)).toBeGreaterThan(before);
});

// Each row holds a screen, the control that carries the badge, the function that builds the path
// from an id, and two ids to open the screen with, one after the other.
it.each([
  ['SoulmatePlayerMainDialog', 'tab0', clothes, MY, SGMY],
  ['TalentBattleInfoDialog', 'btnLevelUp', RPTalentPath.talentOnBattleLevelUpPath, GREEN, ORANGE],
  ['IndustryMain', 'btnSettle', settle, 1, 2],
])('%s shows only badges of its current talent, soulmate or shop', async (screen, control, pathOf, first, second) => {
  await player.open(screen, [first]);
  await player.open(screen, [second]);
  const lit = [first, second].map((id) => {
    // Both paths are hidden before one is shown, so a badge left from the previous round can't
    // count. The screen now shows `second`: lighting the path of `first` must leave the control
    // bare, and lighting that of `second` must mark it, hence [false, true].
    for (const path of [first, second].map(pathOf)) RPMgr.hide(path);
    RPMgr.show(pathOf(id));
    return player.hasBadge(control);
  });
  expect(lit).toEqual([false, true]);
});
