/** Tests the screen that shows one garment, and how it presents new garments and their suits. */
import { beforeEach, expect, it, vi } from 'vitest';
import { sendLetter } from '../../../../sandbox/game/features/email';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressUtil } from '../../../model/dress/DressUtil';
import { DressViewType } from '../../../model/dress/DressViewType';
import { presentDrawn } from '../../../model/dress/presentDrawn';
import { ItemVO } from '../../../model/item/ItemVO';
import { WishTreeProxy } from '../../../model/wishTree/WishTreeProxy';
import { WishTreeCostType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/** The crown belongs to a suit. The plain garment doesn't, and new players own it. */
const [CROWN, PLAIN] = [509128, 506004];

/**
 * Both are replaced before each test.
 */
let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView' }));
});

it('shows a garment that came by mail, then its suit, then the other items of the mail', async () => {
  // The mail holds one crown and 20 of another item, so that something is left for the reward
  // dialog after the garment and its suit.
  sendLetter(server, player.record, { title: '答谢', text: '请收下。', goods: `1_${CROWN}_1,1_100002_20` });
  await player.open('EmailView');
  await player.choose('listEmail', 0);
  await player.tap('btnGet');
  await player.wait(500);
  // Read before the tap, because the next button closes this screen. The skip button must be
  // missing, as it belongs to draws of ten.
  const seen = [player.screen, player.text('txtName'), player.text('txtSuitName'), player.sees('btnSkip')];
  await player.tap('btnNext');
  await player.wait(500);
  const suit = player.screen;
  await player.tap('imgClose');
  await player.wait(500);
  expect(seen).toEqual(['DressDetailView', '凤仪凤冠', '套装:凤仪', false]);
  expect([suit, player.screen]).toEqual(['DressClothingSuitDialog', 'ItemRewardDialog']);
});

it('shows a suit only once when the player gets several of its garments together', async () => {
  const pieces = ClothingSuitRefMgr.it.getClothingSuitRefById(128)?.clothingRefIds.slice(0, 3) ?? [];
  server.give(
    player.record,
    pieces.map((refId) => [refId, 1] as const),
  );
  await player.wait(100);
  UIHelper.showRewardView(pieces.map((refId) => new ItemVO(refId, 1)));
  const seen: string[] = [];
  // Closes one screen after another and notes its name, until the reward dialog appears. Garment
  // screens have a next button, while the suit dialog is closed by its image.
  for (await player.wait(500); player.screen !== 'ItemRewardDialog'; await player.wait(500)) {
    seen.push(player.screen);
    await player.tap(player.sees('btnNext') ? 'btnNext' : 'imgClose');
  }
  // The suit comes once and last, because a garment screen holds it back while another garment of
  // the same suit is still waiting.
  expect(seen).toEqual([...pieces.map(() => 'DressDetailView'), 'DressClothingSuitDialog']);
});

it('shows the suit of each new garment after ten draws, even if the player skips the garments', async () => {
  const piecesOf = (suitId: number) => ClothingSuitRefMgr.it.getClothingSuitRefById(suitId)?.clothingRefIds ?? [];
  // The first and third garments share a suit, and the second belongs to another one.
  const drawn = [piecesOf(128)[0], piecesOf(111)[0], piecesOf(128)[1]];
  server.give(
    player.record,
    drawn.map((refId) => [refId, 1] as const),
  );
  await player.wait(100);
  // Only three garments are drawn here, so the draw has to be passed off as a draw of ten for the
  // skip button to appear.
  vi.spyOn(WishTreeProxy.re, 'lastCostType', 'get').mockReturnValue(WishTreeCostType.TenSummon);
  presentDrawn(
    drawn.map((refId) => new ItemVO(refId, 1)),
    DressViewType.WishTree,
    true,
  );
  await player.wait(500);
  // Leaves the first garment in the normal way. Its suit isn't shown yet, because the third
  // garment is still waiting.
  await player.tap('btnNext');
  await player.wait(500);
  // Skips from the second garment on. That leaves one garment of each suit, so two suit dialogs
  // must follow.
  await player.tap('btnSkip');
  const seen: string[] = [];
  for (await player.wait(500); player.screen === 'DressClothingSuitDialog'; await player.wait(500)) {
    seen.push(player.text('lbName').slice(0, 2));
    await player.tap('imgClose');
  }
  // Sorted because the test doesn't depend on the order of the suits.
  expect(seen.sort()).toEqual(['凤仪', '浣月']);
});

it("updates the number of owned copies while a garment's screen is open", async () => {
  DressUtil.openDressDetailView(CROWN);
  await player.wait(500);
  // Read while the player has no crown, when the panel for garments not owned is visible.
  const lacking = [player.text('txtCount'), player.text('lbClothingNum'), player.sees('lbOpe')];
  server.give(player.record, [[CROWN, 1]]);
  await player.wait(100);
  // The first copy raises the count from 0 to 1, but the score stays at 60.
  expect([...lacking, player.text('txtCount'), player.text('lbClothingNum')]).toEqual([
    '数量:0',
    '60',
    true,
    '数量:1',
    '60',
  ]);
  // The open screen can switch to another garment.
  DressUtil.openDressDetailView(PLAIN);
  await player.wait(500);
  // The bonus panel is hidden because the plain garment's bonuses add up to 0.
  expect([player.text('txtName'), player.sees('boxLevel')]).toEqual(['初宴深衣', false]);
  // Looking at the crown's screen must not remove its mark as a new garment.
  expect(DressProxy.re.checkIsNewClothes(CROWN)).toBe(true);
});

it('closes immediately if the garment is unknown, and still runs the callback', async () => {
  // Counts the calls, so the test also fails if the callback runs twice.
  let handedOn = 0;
  DressUtil.openDressClothesNewGetView(599999, () => handedOn++);
  await player.wait(500);
  expect([player.screen, handedOn]).toEqual(['MainCityView', 1]);
});
