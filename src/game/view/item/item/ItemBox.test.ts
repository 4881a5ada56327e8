/** Tests of cells for items. Lists reuse their cells, so nothing of an earlier item may stay visible. */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { skeletonOf } from '../../../../../sandbox/art/skeletons';
import { DesignationRef } from '../../../../../sandbox/tables/DesignationRef';
import type { ItemRef } from '../../../../core/config/ItemRefMgr';
import { eITEM_SHOW_COUNT_TYPE } from '../../../../core/defs/eITEM_SHOW_COUNT_TYPE';
import { eITEM_TYPE } from '../../../../core/defs/eITEM_TYPE';
import { loader, Node, NodeEvent, type Skeleton } from '../../../../engine';
import { tap } from '../../../../engine/testing/pointer';
import { LayerMgr } from '../../../../mg/view/common/LayerMgr';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import { GlobalRes } from '../../../../runtime/assets/GlobalRes';
import { CmdItemType } from '../../../../runtime/net/protocol/enums';
import { game } from '../../../../testing/game';
import type { TestPlayer } from '../../../../testing/TestPlayer';
import { ItemBox } from './ItemBox';
import { ItemBoxNew } from './ItemBoxNew';

/**
 * The cast hides the fields that a test row lacks, so code under test that reads another field of
 * `ItemRef` gets `undefined`. Name and icon are just the id as text.
 */
const row = (refId: number, type: eITEM_TYPE, order: number, star = 0) =>
  ({ refId, type, order, star, name: `${refId}`, icon: `${refId}` }) as ItemRef;
const [COIN, SUIT, CARRIAGE, PLAIN_CARRIAGE, PART, PEARL] = [1, 2, 3, 4, 5, 6];
/** Id of a player's title (称号). Titles are items, too. */
const TITLE = DesignationRef[0].designationRefId;
/**
 * `order` decides the glow: 3 gives one animation, 4 and 5 give two, and 1, 2 and 6 have no entry
 * in `glows`. A suit takes its stars from `order`, but a carriage or its fragment takes them from
 * `star`.
 */
const rows = [
  row(COIN, eITEM_TYPE.item, 2),
  row(SUIT, eITEM_TYPE.suit, 5),
  row(CARRIAGE, eITEM_TYPE.vehicle, 4, 3),
  row(PLAIN_CARRIAGE, eITEM_TYPE.vehicle, 1),
  row(PART, eITEM_TYPE.vehicleFragment, 3, 2),
  row(TITLE, eITEM_TYPE.playerTitle, 3),
  row(PEARL, eITEM_TYPE.item, 6),
];

let player: TestPlayer;
let cell: ItemBox;

beforeAll(async () => {
  ({ player } = await game({ tables: { ItemRef: rows } }));
  const { fetchFile } = loader;
  // Only skeleton files come from the sandbox; other paths still go to the real `fetchFile`. This
  // is a plain assignment, so `vi.restoreAllMocks()` doesn't undo it, and it lasts for all tests
  // here.
  loader.fetchFile = async (path, ...more) =>
    path.endsWith('.sk') ? skeletonOf(path).skeleton : fetchFile(path, ...more);
  // Loads the glow animation before the tests, because the first time takes long.
  await GlobalRes.it.getAniComplete('itemAni');
});
beforeEach(() => {
  cell = LayerMgr.it.uiLayer.addChild(new ItemBox());
  // Vitest runs the returned function after each test. It reads `cell` at that moment, so it also
  // destroys a cell that a test has put in its place.
  return () => {
    vi.restoreAllMocks();
    cell.destroy();
  };
});

const glow = () => (cell.boxEffect.children as Skeleton[]).map(({ playing }) => playing);

/** Returns a text that lists what the cell shows. */
function look() {
  const { imgItemQuality, imgItem, imgTitle, imgStar, imgFragment, labNum } = cell;
  const seen = {
    frame: imgItemQuality.visible,
    icon: !!imgItem.skin,
    title: !!imgTitle.skin,
    part: imgFragment.visible,
    stars: Number(/0(\d)\.png/.exec(imgStar.skin)?.[1] ?? 0),
    empty: !!cell.getChildByName('imgAddBg'),
    count: labNum.text,
  };
  // Drops whatever is false, 0 or an empty text, so a blank cell gives an empty string. For
  // example, the skin `newStar_v_03.png` is read as 3 and becomes "stars 3", while a plain `true`
  // leaves only the name.
  const words = Object.entries(seen).filter(([, value]) => value);
  return [...words.map(([name, value]) => (value === true ? name : `${name} ${value}`)), ...glow()].join(', ');
}

it('keeps nothing of the previous item when the cell shows a different item', async () => {
  // Neighbours differ in what they show: two glows are followed by none or by one, and an icon by
  // a title. The coin between -1 and null makes the placeholder go away and come back.
  const items = [CARRIAGE, COIN, SUIT, PART, PLAIN_CARRIAGE, TITLE, PEARL, -1, COIN, null];
  const looks: string[] = [];
  for (const refId of items) {
    cell.setData(refId === null ? null : new ItemVO(refId, 2));
    // `showGlow` awaits the template even when it is already loaded, so the glow appears only
    // after `setData` has returned.
    await player.wait(20);
    looks.push(look());
  }
  expect(looks).toEqual([
    'frame, icon, stars 3, count 2, huang_2, huang_1',
    'frame, icon, count 2',
    'frame, icon, stars 5, count 2, hong_2, hong_1',
    'frame, icon, part, stars 2, count 2, zi_1',
    'frame, icon, count 2',
    'frame, title, count 2, zi_1',
    'frame, icon, count 2',
    'empty',
    'frame, icon, count 2',
    'empty',
  ]);
});

it("shows only the last item's glow if the item changes while the animation loads", async () => {
  // Nothing is awaited between these calls, so all of them are pending together. The carriage's
  // call finds another glow wanted and stops. Both calls for the part want the same array: the
  // first adds the animation, and the second stops because `boxEffect` already has a child.
  for (const refId of [CARRIAGE, PART, COIN, PART]) cell.setData(new ItemVO(refId));
  await player.wait(20);
  expect(glow()).toEqual(['zi_1']);
});

it('shows no placeholder when a cell for a received reward is empty', () => {
  cell.destroy();
  cell = new ItemBoxNew();
  cell.setData(new ItemVO(COIN, 5));
  // The coin comes first, so the frame, icon and number must really be removed.
  cell.setData(null);
  expect(look()).toBe('');
});

describe('the number in a cell', () => {
  const { direct, bagNum, consume } = eITEM_SHOW_COUNT_TYPE;
  // Each row holds the test's name, the count type, the item's count, and the expected text and
  // colour. With 5 owned, a count of 10 gives "5/10" in red, whereas `bagNum` ignores the 10.
  it.each([
    ['says how many items were given', direct, 123_456, '12.3万', '#ffffff'],
    ['is hidden if it is 0', direct, 0, '', '#ffffff'],
    ['says how many the player has', bagNum, 10, '5', '#ffffff'],
    ['is red if the player has too few', consume, 10, '5/10', '#eb2f2f'],
    ['is green if the player has enough', consume, 5, '5/5', '#00a11b'],
  ])('%s', (_, type, count, text, color) => {
    vi.spyOn(ItemProxy.re, 'getCount').mockReturnValue(5);
    // Shows another number first, because lists reuse their cells.
    cell.showCountType = consume;
    // This leaves a red "5/999", so the white cases pass only if `countText` restores the label's
    // original colours.
    cell.setData(new ItemVO(COIN, 999));
    cell.showCountType = type;
    cell.setData(new ItemVO(COIN, count));
    expect([cell.labNum.text, cell.labNum.color]).toEqual([text, color]);
  });

  it('shows 0, or another text, if the caller wants that', () => {
    cell.setData(new ItemVO(COIN));
    cell.setShowCount(true);
    cell.showCount();
    // Must be read before the next `showCount`, which overwrites the label. The two setters only
    // store their values.
    const zero = cell.labNum.text;
    cell.setCustomCountStr('×3');
    cell.showCount();
    expect([zero, cell.labNum.text]).toEqual(['0', '×3']);
  });
});

describe('a tap', () => {
  // The last two numbers say how often the dialog opens and how often the tap reaches the list. A
  // gift code gives 0 and 0, because `onClick` stops the event before it checks the item's type.
  it.each([
    ['opens the dialog about the item', {}, {}, 1, 0],
    ['reaches the list entry if `showTipsEnable` is false', { showTipsEnable: false }, {}, 0, 1],
    ['does nothing on a gift code', {}, { itemType: CmdItemType.cdkeyGift }, 0, 0],
    ['on an empty slot reaches the list entry', {}, { itemRefId: -1 }, 0, 1],
  ])('%s', (_, settings, changes, opened, bubbled) => {
    const open = vi.spyOn(ItemUtils, 'showCustomItemDetail').mockImplementation(() => {});
    const onRow = vi.fn();
    const list = LayerMgr.it.uiLayer.addChild(new Node());
    list.on(NodeEvent.Tap, list, onRow);
    // Puts the cell inside the list, so that a tap it doesn't stop bubbles up to `onRow`.
    list.addChild(Object.assign(cell, settings));
    cell.setData(Object.assign(new ItemVO(COIN, 1), changes));
    tap(cell);
    list.destroy();
    expect([open.mock.calls.length, onRow.mock.calls.length]).toEqual([opened, bubbled]);
  });
});
