/** Tests the manor (家园): furnishing rooms, visiting other players, and bonuses for collecting furniture. */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { circleOf } from '../../../../sandbox/game/friendship';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { type Manor, manorOf } from '../../../../sandbox/game/manors';
import type { Player } from '../../../../sandbox/game/Player';
import { figuresOf } from '../../../../sandbox/game/talents';
import { houseId, inSuits, pieceId } from '../../../../sandbox/tables/support/manorPieces';
import { Day, Minute } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Image, type List, type Node, NodeEvent, stage } from '../../../engine';
import { move, press, release, tap } from '../../../engine/testing/pointer';
import { AppFacade } from '../../../framework/AppFacade';
import { RPMgr } from '../../../framework/RPMgr';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ViewTipsHelper } from '../../../mg/view/tips/ViewTipsHelper';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ManorFurnitureCoordinate } from '../../../model/manor/ManorFurnitureCoordinate';
import { ManorProxy } from '../../../model/manor/ManorProxy';
import { CELL } from '../../../model/manor/manorPlan';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { FlumeClient } from '../../../runtime/log/FlumeClient';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { MaleConfidantManager } from './view/MaleConfidantManager';
import type { ManorFurniture } from './view/ManorFurniture';
import { ManorFurnitureManager } from './view/ManorFurnitureManager';
import { ManorFurnitureUtil } from './view/ManorFurnitureUtil';
import type { ManorMap } from './view/ManorMap';
import { ManorMapScene } from './view/ManorMapScene';

/**
 * Plays the manor on its screens against a simulated server, then compares what the client holds
 * with what the server has stored. Before each test, `enters` starts a game with this player,
 * opens `ManorMain` and fills `player` and `server`, which the helpers read anew at each call.
 * `standing` gives the layout known to the client and `saved` the one in the server's record, so
 * equal results show that a save has arrived. Some tests call proxies directly or script the
 * server's replies, and the last group sends requests without any screen.
 */
const merchant = { level: 9, items: { [eItem.DOLLAR]: 50_000 } };
const [HALL, SECOND, THIRD] = [1, 2, 3];
/** Error code for a layout with furniture that the player doesn't have. */
const NO_PIECES = 4352;
/**
 * Number of a suit. It is the first argument of `pieceId`, and also the suit whose bonuses are
 * activated in the tests of collecting.
 */
const BAMBOO = 1;
const [PLANT, TABLE, RUG, LAMP] = (['plant', 'table', 'rug', 'lamp'] as const).map((form) => pieceId(BAMBOO, form));
/** Parent types of furniture: the tabs of the furnishing panel. */
const [HOUSE, GARDEN, INDOORS] = [1, 4, 5];

/**
 * Assigned by `enters`, and again when a test logs in a second time. A helper that kept the old
 * object would look at a game that has ended.
 */
let player: TestPlayer;
let server: GameServer;

/**
 * The default is evaluated at each call, so it follows the current player. The cast assumes that
 * the id exists in the simulated world.
 */
const manor = (playerId = player.id): Manor => manorOf(server, server.world.byId(playerId) as Player);
/**
 * The client's layout as strings, which makes pieces comparable by value. A room without a layout
 * gives an empty list.
 */
const standing = (areaId = HALL) => ManorProxy.re.getDecoration(areaId)?.infoList.map(String) ?? [];
/**
 * `||` also covers a room whose content is an empty string, for which `JSON.parse` would throw.
 * Such a room counts as one without furniture.
 */
const saved = (areaId = HALL): string[] => JSON.parse(manor().rooms[areaId]?.content || '{"l":[]}').l;
const room = () => ManorFurnitureManager.ins(HALL);

/** Returns all pictures below a node that have `kind` in their path. */
const picturesIn = (node: Node, kind: string): Node[] =>
  node.children.flatMap((child) =>
    child instanceof Image && child.skin.includes(kind) ? [child] : picturesIn(child, kind),
  );

/**
 * With a `known` server the player returns to the same world, so whatever was saved there before
 * leaving is loaded again.
 */
async function enters(known?: GameServer) {
  ({ player, server } = await game({ open: 'ManorMain', player: merchant, server: known }));
  await player.wait(1000);
}

/** Chooses a piece in the furnishing panel, which puts it in a free place of the room. */
async function takes(refId: number, tab: number) {
  // Looks the tab up by its type, because its position in the list is a different number. Tab 0
  // serves below to pick up pieces that already stand in the room.
  await player.choose('listParentType', (player.find<List>('listParentType').array as number[]).indexOf(tab));
  const rows = player.find<List>('listFurniture').array as { refId: number }[];
  await player.choose(
    'listFurniture',
    rows.findIndex((row) => row.refId === refId),
  );
}

// Runs before the `beforeEach` of a nested group, so the group for furnishing can rely on an open
// manor.
beforeEach(() => enters());

it('shows the map if the player starts to furnish a room before the server has answered', async () => {
  await player.close();
  // Nothing waits between this call and the next tap, so furnishing starts while the manor's data
  // is still on its way.
  ViewMgr.it.pushByName('ManorMain');
  await player.tap('btnManage');
  await takes(TABLE, INDOORS);
  await player.tap('btnConfirm');
  // The piece must still be in the edited layout after the answer has come in. A late answer that
  // replaced the layout would leave 0 pieces.
  expect([player.sees('map'), ManorProxy.re.editing?.infoList.length]).toEqual([true, 1]);
});

it('logs that the manor closes together with the tap on its button', async () => {
  // The spy starts after the manor has opened, so the first two records belong to the tap and to
  // the closing, in this order.
  const log = vi.spyOn(FlumeClient, 'append');
  await player.tap('btnClose');
  const [tapped, closed] = log.mock.calls.map(([record]) => record as Record<string, string>);
  // The shared `transaction_id` is what ties the closing to the tap that caused it.
  expect([tapped.control_id, closed]).toEqual([
    'btnClose',
    expect.objectContaining({ event_type: 'close_view', transaction_id: tapped.transaction_id }),
  ]);
});

describe('furnishing', () => {
  beforeEach(() => player.tap('btnManage'));

  it('keeps placed and turned furniture after the next login', async () => {
    await takes(TABLE, INDOORS);
    await player.tap('btnReverse');
    await player.tap('btnConfirm');
    await takes(PLANT, GARDEN);
    // The plant is saved although its place was never confirmed with `btnConfirm`, which is why
    // two pieces are expected.
    await player.tap('btnOK');
    const before = standing();
    // The last part of a piece's string is its direction: `1` as placed, `-1` once turned. The
    // table was placed first, so it is the piece at index 0.
    expect([before.length, saved(), before[0].endsWith('_-1')]).toEqual([2, before, true]);
    await player.leave();
    await enters(server);
    // Besides the layout, the count of used pieces must be restored, or the player could place the
    // same table twice.
    expect([standing(), room().getFurnitureUsedCount(TABLE)]).toEqual([before, 1]);
  });

  it("doesn't place furniture on other furniture, or more pieces than the player owns", async () => {
    await takes(TABLE, INDOORS);
    await player.tap('btnConfirm');
    // Kept as the table's expected entry, since nothing that follows may move or duplicate it.
    const [table] = ManorProxy.re.editing?.infoList ?? [];
    await takes(PLANT, GARDEN);
    const [plant, there] = [PLANT, TABLE].map((refId) => room().getFurniture(refId, 0) as ManorFurniture);
    // The free place that the plant got on its own. It must return there when it is dropped on the
    // table.
    const before = String(plant.getCoordinate());
    // Drags the plant onto the table.
    const from = press(plant.view);
    const { parent } = plant as { parent: Node };
    // Both positions are converted to stage coordinates, because the pointer moves on the stage
    // and the map may be shifted or scaled.
    const [now, target] = [plant, there].map(({ x, y }) => parent.toGlobal({ x, y }));
    // Moves the pointer by the distance between the two pieces, not to the table's position, since
    // the plant was gripped at some point of its picture and not at its origin.
    const to = { x: from.x + target.x - now.x, y: from.y + target.y - now.y };
    move(to.x, to.y);
    await player.wait(100);
    // During the drag the plant does take the table's coordinate, and is drawn translucent. Only
    // the release sends it back.
    const during = [String(plant.getCoordinate()), plant.alpha < 1];
    release(to.x, to.y);
    expect([during, String(plant.getCoordinate())]).toEqual([[String(there.getCoordinate()), true], before]);
    await player.tap('btnConfirm');
    // The player owns one table, and it is already in the room, so a second one is refused with a
    // tip.
    await takes(TABLE, INDOORS);
    expect(player.tip()).toBe('这个家具已经用完啦');
    await player.tap('btnOK');
    expect(saved()).toEqual([String(table), expect.stringContaining(`${PLANT}_${before}`)]);
  });

  it('lets the player drag picked-up furniture by any part of its picture', async () => {
    await takes(PLANT, GARDEN);
    await player.wait(2000);
    const plant = room().getFurniture(PLANT, 0) as ManorFurniture;
    // Tests a point in the middle of the picture's width, at a fraction of its height: 0.1 is near
    // one end and 0.95 near the other.
    const reaches = (part: number) => plant.hitArea?.contains(plant.viewWidth / 2, plant.viewHeight * part);
    const inHand = [0.1, 0.95].map(reaches);
    await player.tap('btnConfirm');
    // `inHand` was measured before the piece was confirmed, while `reaches(0.95)` runs after it.
    // The area that reacts to the pointer shrinks once the piece is put down.
    expect([inHand, reaches(0.95)]).toEqual([[true, true], false]);
  });

  it.each([
    ['left', 1, 12],
    ['right', 12, 1],
  ])('keeps the buttons of a piece on the screen in the %s corner of the room', async (_, x, y) => {
    await takes(PLANT, GARDEN);
    // Sets the coordinate directly, because `takes` picks a free place by itself, which needn't be
    // in a corner.
    room().getFurniture(PLANT, 0)?.setCoordinate(new ManorFurnitureCoordinate(x, y));
    await player.wait(2000);
    const buttons = ['btnRemove', 'btnConfirm'].map((name) => player.find(name));
    // `side` is 0 for `btnRemove` and 1 for `btnConfirm`, so this gives the left edge of the first
    // button and the right edge of the second, the two outer edges of the pair.
    const [left, right] = buttons.map((button, side) => button.toGlobal({ x: side * button.width, y: 0 }).x);
    expect([left >= 0, right <= stage.width]).toEqual([true, true]);
  });

  it('moves picked-up furniture even if other furniture covers it', async () => {
    await takes(LAMP, GARDEN);
    await player.tap('btnConfirm');
    await takes(PLANT, GARDEN);
    await player.tap('btnConfirm');
    // The lamp already stands in the room, so this picks it up again instead of placing a new one.
    await takes(LAMP, 0);
    await player.wait(2000);
    const [lamp, plant] = [LAMP, PLANT].map((refId) => room().getFurniture(refId, 0) as ManorFurniture);
    const { x, y } = plant.getCoordinate();
    // One cell back on both axes puts the lamp behind the plant, whose picture then covers it.
    lamp.setCoordinate(new ManorFurnitureCoordinate(x - 1, y - 1));
    const from = press(lamp);
    // Converts a distance of two cell widths from the lamp's own coordinates to the stage, so that
    // the scale of the map is included.
    const [now, next] = [0, 2 * CELL.width].map((left) => lamp.toGlobal({ x: left, y: 0 }).x);
    move(from.x + next - now, from.y);
    await player.wait(100);
    release(from.x + next - now, from.y);
    // On the screen, a step up in `x` and a step down in `y` each lead one cell width to the
    // right. Two widths therefore turn (x - 1, y - 1) into (x, y - 2).
    expect(String(lamp.getCoordinate())).toBe(String(new ManorFurnitureCoordinate(x, y - 2)));
  });

  it('puts picked-up furniture back when the player picks up another piece of the same kind', async () => {
    // The player starts with one plant, so this makes two, enough for both rounds of the loop.
    server.give(player.record, [[PLANT, 1]]);
    for (let count = 0; count < 2; count++) {
      await takes(PLANT, GARDEN);
      await player.tap('btnConfirm');
    }
    // A piece in the player's hand isn't in this list, so the list shows which of the two plants
    // is still standing.
    const left = () => ManorProxy.re.editing?.infoList.map(String);
    const [first, second] = left() ?? [];
    await takes(PLANT, 0);
    const before = left();
    await takes(PLANT, 0);
    // The first pick-up leaves only the second plant. The next one takes the second and must put
    // the first back at its old place, or it would be lost from the layout.
    expect([before, left()]).toEqual([[second], [first]]);
  });

  it('asks whether to save changes, and drops them if the player declines', async () => {
    await takes(PLANT, GARDEN);
    await player.tap('btnConfirm');
    await player.tap('btnLeave');
    expect(player.screen).toBe('CommonAlertDialog');
    await player.tap('btnCancel');
    // Declining has to undo the change in three places: the client's layout, the piece on the map,
    // and the server, which must not have received anything.
    expect([player.screen, standing(), saved(), room().getFurniture(PLANT, 0)]).toEqual(['ManorMain', [], [], null]);
  });

  it('keeps unsaved furniture when the player follows a link that leads back to the manor', async () => {
    await takes(PLANT, GARDEN);
    await player.tap('btnConfirm');
    await takes(LAMP, GARDEN);
    // Leaves through the sources of a material while the lamp is still in hand. The first link
    // there leads back to the manor.
    await player.tap('resPlank');
    await player.tap('btnGO', { row: 0 });
    await player.wait(1000);
    // Taken before saving: the panel is still open and the server has nothing yet, so the pieces
    // saved afterwards come from the kept edit.
    const before = [player.screen, saved(), player.sees('viewManage')];
    await player.tap('btnOK');
    // The ids have six digits, so cutting the strings there compares the kinds of furniture and
    // ignores the free places they got.
    expect([before, saved().map((piece) => piece.slice(0, 6))]).toEqual([
      ['ManorMain', [], true],
      [`${PLANT}`, `${LAMP}`],
    ]);
  });

  it('adds new furniture to the list while the player furnishes a room', async () => {
    // A plant of another suit, which the player doesn't own at the start.
    const made = pieceId(2, 'plant');
    server.give(player.record, [[made, 1]]);
    await player.wait(100);
    // Read after the wait, since the rows must include a piece that arrived while the panel was
    // open.
    const rows = player.find<List>('listFurniture').array as { refId: number }[];
    expect(rows.map(({ refId }) => refId)).toContain(made);
  });

  it('lists furniture without a suit even if the player filters by suit, and explains empty lists', async () => {
    // A row of the tab list, not a parent type like `HOUSE` or `GARDEN`, since it goes straight to
    // `choose`.
    const GATES = 3;
    await player.tap('btnFilter');
    await player.tap('tab1');
    await player.tap('viewAll');
    await player.close();
    await player.choose('listParentType', GATES);
    const gates = player.find<List>('listFurniture').array.length;
    await player.choose('listParentType', 2);
    // Read right away, because the label changes its text when the tab or the room changes.
    const views = player.text('lbEmpty');
    await player.tap('btnOK');
    await ManorProxy.re.sendHomeUnlockArea(SECOND);
    await player.tap('imgNext');
    await player.wait(1000);
    await player.tap('btnManage');
    // The same tab that had three gates in the hall is empty in the second room, where the label
    // names the hall as their only place.
    await player.choose('listParentType', GATES);
    expect([gates, views, player.text('lbEmpty')]).toEqual([
      3,
      '这一类家具做不了，要靠抽奖得来',
      '这一类只能摆在锦绣堂',
    ]);
  });

  it('keeps new furniture if the server refuses to save it, until the player saves it again or drops it', async () => {
    // Gives the visibility of the panel and the number of edited pieces. The number is `undefined`
    // when no edit is running, as opposed to 0 for an empty room.
    const isFurnishing = () => [player.sees('viewManage'), ManorProxy.re.editing?.infoList.length];
    await takes(PLANT, GARDEN);
    // The refusal holds for later saves too, until the answer is set to `null`. So the attempt to
    // save while closing fails as well.
    server.answer(CmdCode.HomeSave, error(NO_PIECES));
    await player.tap('btnOK');
    // Tries to close the manor, and to save the changes before.
    await player.close();
    await player.tap('btnConfirm');
    // After two refused saves the edit is unchanged: the manor is open, the panel is shown and the
    // plant is still in the layout.
    expect([player.screen, saved(), ...isFurnishing()]).toEqual(['ManorMain', [], true, 1]);
    server.answer(CmdCode.HomeSave, null);
    await player.tap('btnOK');
    expect([saved().length, saved(), ...isFurnishing()]).toEqual([1, standing(), false, undefined]);
    await player.tap('btnManage');
    await takes(LAMP, GARDEN);
    server.answer(CmdCode.HomeSave, error(NO_PIECES));
    await player.tap('btnOK');
    await player.tap('btnLeave');
    await player.tap('btnCancel');
    // Dropping returns to the layout of the last successful save, which has the plant but not the
    // lamp.
    expect([standing(), room().getFurniture(LAMP, 0), ...isFurnishing()]).toEqual([saved(), null, false, undefined]);
  });

  it.each([
    ['shows new furniture again if the manor closes before the server refuses it', 'refuses', true],
    ['shows new furniture again if the manor closes and the server never answers', 'is silent', true],
    ['does not show the furnishing panel again if only the reply was lost', 'saves', false],
  ])('%s', async (_, reaction, isFurnishing) => {
    await takes(PLANT, GARDEN);
    // Taken before the spy replaces the method, and bound, because it is called without its object
    // below.
    const send = SocketClient.it.send.bind(SocketClient.it);
    let refuse = (_code: number) => {};
    // The promise runs its callback at once, so `refuse` is the real reject function before any
    // request is sent. If nobody calls it, the reply stays pending forever.
    const reply = new Promise<never>((_, reject) => {
      refuse = reject;
    });
    // Only the next request, the save, gets this reply. Later ones go to the server as usual, so
    // the second `btnOK` can succeed.
    vi.spyOn(SocketClient.it, 'send').mockImplementationOnce((...request) => {
      // Here the server does store the layout, but the client still waits for `reply` and can't
      // know that.
      if (reaction === 'saves') void send(...request);
      return reply;
    });
    await player.tap('btnOK');
    // Closes the manor while its save is unanswered. In the first case the refusal arrives only
    // after that.
    ViewMgr.it.popByName('ManorMain');
    if (reaction === 'refuses') refuse(NO_PIECES);
    await player.open('ManorMain');
    await player.wait(1000);
    // If the save did arrive, the reopened manor has the plant from the server. Showing the panel
    // again would offer changes that are already stored.
    expect(player.sees('viewManage')).toBe(isFurnishing);
    if (isFurnishing) await player.tap('btnOK');
    // Whichever way the reply went, the plant ends up stored once, and both sides agree.
    expect([saved().length, saved()]).toEqual([1, standing()]);
  });

  it('keeps the current floor if the floor of a restored layout is in use in another room', async () => {
    const { editing } = ManorProxy.re;
    // `kept` is the hall's layout as text, with the original floor and without furniture. `other`
    // is a floor from a different suit.
    const [floor, kept, other] = [editing?.floorId ?? 0, String(editing), pieceId(4, 'floor')];
    server.give(player.record, [[other, 1]]);
    await ManorProxy.re.sendHomeUnlockArea(SECOND);
    await takes(other, HOUSE);
    // Saves the hall with `other`, which frees the original floor for the second room.
    await player.tap('btnOK');
    // Edits a copy, so that the layout held by the proxy doesn't change before the server has
    // accepted the new one.
    const second = ManorProxy.re.getMyDecoration(SECOND)?.clone();
    second?.setFixed('f', floor);
    if (second) await ManorProxy.re.requestHomeSave(second);
    await player.tap('btnManage');
    await takes(PLANT, GARDEN);
    await player.tap('btnConfirm');
    // Restores the text from the start. It names the original floor, which the second room uses by
    // now, so the hall has to stay with `other`.
    room().setCustomDecoration(kept);
    await takes(LAMP, GARDEN);
    await player.tap('btnOK');
    // The plant isn't part of the restored layout, so only the lamp, added afterwards, is saved.
    expect([saved(), ManorProxy.re.getMyDecoration(HALL)?.floorId]).toEqual([
      [expect.stringContaining(`${LAMP}`)],
      other,
    ]);
  });

  it('restores a saved layout without the furniture that the player no longer has', async () => {
    await takes(PLANT, GARDEN);
    await player.tap('btnConfirm');
    await takes(RUG, INDOORS);
    // The rug's place isn't confirmed yet, but the saved layout must include the rug, too.
    await player.tap('btnKeep');
    // Rows count from 0 but default names from 1, so row 3 is suggested as number 4.
    await player.choose('list', 3);
    expect(player.text('input')).toBe('预设4');
    await player.tap('btnConfirm');
    expect([player.tip(), player.screen]).toEqual(['设置成功', 'ManorMain']);
    // Skips the plant and keeps the rug's full string, to show later that it comes back at the
    // same place.
    const [, rug] = ManorProxy.re.editing?.infoList.map(String) ?? [];
    await player.tap('btnLeave');
    await player.tap('btnCancel');
    // The number of plants has to change on the server and in the client's item list, as the
    // client decides from its own list what it can restore.
    server.stack(player.record, PLANT, -1);
    ItemProxy.re.setItemNum(PLANT, -1);
    await player.tap('btnManage');
    await player.tap('btnPlan');
    // No row is chosen yet, so this must only produce a tip.
    await player.tap('btnUse');
    const without = player.tip();
    await player.choose('list', 3);
    await player.tap('btnUse');
    await player.tap('btnConfirm');
    await player.tap('btnOK');
    // The layout loses just the plant, and the rug keeps its coordinate and direction.
    expect([without, saved()]).toEqual(['请选择一个预设', [rug]]);
  });
});

describe('rooms', () => {
  const arrows = () => ['imgPre', 'imgNext'].map((name) => player.hasBadge(name));

  it('unlocks the next room for coins, and names the conditions of later rooms', async () => {
    // The next room can be unlocked, so the arrow that leads there has a badge.
    expect(arrows()).toEqual([false, true]);
    await player.tap('imgNext');
    await player.wait(1000);
    // The badge belongs to the second room itself. Once that room is the current one, no arrow may
    // point to it.
    expect([ManorProxy.re.getCurAreaId(), arrows()]).toEqual([SECOND, [false, false]]);
    await player.tap(`lock${SECOND}`);
    await player.tap('btnUnlock');
    expect([player.screen, player.text('txtName')]).toEqual(['ManorAreaUnlockTips', '听竹轩']);
    await player.close();
    // The player began with 50,000 coins, so less than 48,000 means that the room cost more than
    // 2,000.
    expect([player.record.items[eItem.DOLLAR] < 48_000, ManorProxy.re.isAreaUnlock(SECOND)]).toEqual([true, true]);
    // Opens the dialog for the fourth room while the third is still locked, so the tip names both
    // conditions and the dialog stays open.
    await player.open('ManorAreaUnlock', THIRD + 1);
    await player.tap('btnUnlock');
    expect([player.tip(), player.screen]).toEqual(['先解锁海棠院，繁荣度达到600', 'ManorAreaUnlock']);
  });

  it('puts a badge on an arrow if a room with a badge is out of sight, but not for the current room', async () => {
    const above = THIRD + 1;
    // Sets the badges by hand, on for the fourth room and off for the second, so that only the
    // distant room can give an arrow its badge.
    for (const area of [SECOND, above]) RPMgr.setIcon(area === above, player.find(`lock${area}`));
    const { hScrollBar } = player.find<ManorMap>('map').panel;
    hScrollBar.value++;
    // The smallest scroll is enough to update the arrows, and the hall stays the current room.
    await player.wait(1000);
    expect([ManorProxy.re.getCurAreaId(), arrows()]).toEqual([HALL, [false, true]]);
    AppFacade.it.sendNotification(NotifyName.ManorAreaLocation, above);
    await player.wait(1000);
    // Scrolling within the fourth room updates the arrows again. Its badge is now in sight, so
    // neither arrow shows one.
    hScrollBar.value += 500;
    await player.wait(1000);
    expect([ManorProxy.re.getCurAreaId(), arrows()]).toEqual([above, [false, false]]);
  });
});

describe('browse mode', () => {
  it.each([
    ['walks from the hall into the next room', true],
    ['stops at the door of a locked room', false],
  ])('%s', async (_, isOpen) => {
    if (isOpen) await ManorProxy.re.sendHomeUnlockArea(SECOND);
    await player.tap('btnBrowse');
    const { sceneMaleMe: me } = ViewTipsHelper.regScript(player.find('map'), ManorMapScene) as ManorMapScene;
    // Put the player's character in the middle of the hall. From there, it walks straight to the door of the next room.
    const { x, y } = ManorFurnitureUtil.coordinateToScreen({ x: 6, y: 6 });
    me?.setPos([x, y]);
    // The angle is built from the cell's height and width, so the character walks along a row of
    // cells instead of across the grid.
    AppFacade.it.sendNotification(NotifyName.Joystick_Moving, Math.atan2(-CELL.height, -CELL.width));
    await player.wait(4000);
    AppFacade.it.sendNotification(NotifyName.Joystick_Up);
    // Asks the second room's manager whether it holds the player's character, since the room shown
    // on the screen doesn't prove that.
    const isThere = !!MaleConfidantManager.ins(SECOND).getMeMaleScenePos();
    // The view moves on to the second room in both cases. Only the character's position depends on
    // the lock.
    expect([isThere, ManorProxy.re.getCurAreaId()]).toEqual([isOpen, SECOND]);
    // The device's back key first ends browse mode, where the player walks through the manor with a joystick. It
    // doesn't close the manor.
    ViewMgr.it.leaveTop();
    await player.wait(500);
    // The handbook's button is visible again, and the character remains in the room it had
    // reached.
    expect([player.sees('btnBook'), me?.getAreaId()]).toEqual([true, isOpen ? SECOND : HALL]);
  });
});

describe('visits', () => {
  /** Simulated players: `HOST` has the best manor, `CHILD` has none, and `FAR` plays on another server. */
  const [HOST, CHILD, FAR] = [111, 102, 112];

  it("lets the player like, prank and clean another player's manor, and then returns to the leaderboard", async () => {
    await player.tap('btnRank');
    // Copies the number before the visit, because the manor's record changes with the like.
    const { likes } = manor(HOST);
    await player.tap('btnVisit', { row: 0 });
    await player.wait(1000);
    expect([player.text('titleName'), ManorProxy.re.getOtherPlayerInfo()?.playerId]).toEqual(['拜访家园', HOST]);
    const tips: unknown[] = [];
    const does = async (button: string) => {
      await player.tap(button);
      tips.push(player.tip());
      // Closes whatever the action has opened over the manor, so that the next button can be
      // tapped.
      if (player.screen !== 'ManorMain') await player.close();
    };
    await does('btnLike');
    await does('btnLike');
    await does('boxPrank');
    await does('boxPrank');
    await does('boxHelp');
    // The second like and the second prank are refused, so the likes rise by one only. `4/5` shows
    // that one of five clean-ups is used up.
    expect([tips, manor(HOST).likes, player.text('txtHelp')]).toEqual([
      ['点赞成功', '今天已经赞过这个房间啦', expect.anything(), expect.stringContaining('恶作剧太快'), '清理成功'],
      likes + 1,
      '4/5',
    ]);
    await player.close();
    // Closing the visit must also reset the proxy to the player's own manor, or later screens
    // would show the host's rooms.
    expect([player.screen, ManorProxy.re.isInMyHome()]).toEqual(['ManorRankView', true]);
  });

  it('cleans up each piece of garbage that the player has left in a room', async () => {
    await ManorProxy.re.visitOther(HOST);
    for (let prank = 0; prank < 2; prank++) {
      await ManorProxy.re.requestHomeOperate(HALL, 2);
      // Pranks in quick succession are refused, so time has to pass before the second one.
      await player.wait(Minute);
    }
    const { garbage } = manor(HOST).rooms[HALL];
    // Keeps the number, because `garbage` is the server's own array and is emptied by the sweeps.
    const left = garbage.length;
    for (let sweep = 0; sweep < 2; sweep++) {
      // One call removes one piece, so two pieces take two calls.
      room().handleCleanPrank();
      await player.wait(1000);
    }
    expect([left, garbage, ManorProxy.re.getDecoration(HALL)?.getPrankNum()]).toEqual([2, [], 0]);
  });

  it('shows every piece of garbage in a place of its own', async () => {
    // The place of a piece of garbage depends on its `addTime`. These three values lead to the same place, so the
    // client has to find other places for two of the pieces.
    const step = 26_771_144_400;
    const { rooms } = manor(HOST);
    rooms[HALL] = {
      name: '',
      soulmates: [],
      content: '',
      garbage: [1, 2, 3].map((k) => ({ playerId: 101, addTime: k * step })),
    };
    await player.open('ManorMain', [HOST]);
    await player.wait(1000);
    // Positions become strings, because a `Set` compares objects by identity and would count equal
    // places as different.
    const places = picturesIn(ViewMgr.it.getTop()?.view as Node, 'litter_').map(({ x, y }) => `${x} ${y}`);
    expect(new Set(places).size).toBe(3);
  });

  it("leaves garbage in some simulated players' manors every day, and in each of them within three days", () => {
    const hosts = [107, 108, 109, 110, HOST];
    const messy = () => hosts.filter((id) => Object.values(manor(id).rooms).some(({ garbage }) => garbage.length));
    const days = [1, 2, 3].map(() => {
      // Moves the server one day ahead, and then notes who has garbage on that day.
      server.ahead(Day);
      return messy();
    });
    // The joined list must equal `hosts`, so each manor appears on exactly one of the three days,
    // and no day may be without one.
    expect([days.every(({ length }) => length), days.flat().sort()]).toEqual([true, hosts]);
  });

  it('shows a manor on another server from the player card, without the buttons for likes and pranks', async () => {
    await player.open('OtherPlayerDescDialog', [FAR, 2]);
    await player.choose('listActions', 4);
    await player.wait(500);
    const home = [player.screen, player.text('titleName'), player.sees('boxSoulmate')];
    player.find('boxManor').event(NodeEvent.Tap, { target: player.find('boxManor') });
    await player.wait(1000);
    const [host] = [ManorProxy.re.getOtherPlayerInfo()?.playerId];
    // Collects the buttons that are visible, so a failure names the ones that should be hidden.
    const hidden = ['btnLike', 'boxPrank', 'boxHelp', 'btnVisitNext'].filter((name) => player.sees(name));
    expect([home, player.screen, host, hidden]).toEqual([['OtherHomeView', '阮青秤', true], 'ManorMain', FAR, []]);
    await player.close();
    // The visit started from the other player's home view, so closing it leads back there and not
    // to the player's own manor.
    expect([player.screen, ManorProxy.re.isInMyHome()]).toEqual(['OtherHomeView', true]);
  });

  it('lets each simulated player visit once a day, and leave a like or garbage', () => {
    // A visit leaves either a like or garbage, so the sum of both counts visits without depending
    // on which it was.
    const traces = () => manor().likes + Object.values(manor().rooms).flatMap((room) => room.garbage).length;
    const calls = [HOST, FAR, HOST].map((id) => server.neighbours.act(id, 'manor'));
    // The third call repeats `HOST` on the same day and gets `false`, which leaves two traces for
    // three calls.
    expect([calls, traces()]).toEqual([[true, true, false], 2]);
  });

  it('gets no garbage from players whom the owner has blocked', async () => {
    const guest = await server.join('guest', merchant);
    // Blocks a real guest and a simulated player, whose visits take different ways: a request, and
    // the server's own `act`.
    circleOf(server, player.record).banned.push(guest.id, HOST);
    const prank = { areaId: HALL, operate: 2, targetId: player.id };
    await expect(guest.ask(CmdCode.HomeOperate, prank)).rejects.toMatchObject({ code: 1753 });
    server.neighbours.act(HOST, 'manor');
    // The visit of the blocked `HOST` must leave no like either, not just no garbage.
    expect([manor().likes, manor().rooms[HALL]?.garbage ?? []]).toEqual([0, []]);
  });

  it('stays on the open screen and shows a tip if the other player has no manor yet', async () => {
    await player.close();
    const at = player.screen;
    ManorProxy.re.visitPlayerManor(CHILD);
    await player.wait(500);
    // `isInMyHome` must still be true, since a failed visit may not switch the proxy to the other
    // player.
    expect([player.tip(), player.screen, ManorProxy.re.isInMyHome()]).toEqual(['对方家园未解锁', at, true]);
  });
});

describe('collecting', () => {
  it('marks new furniture in the handbook until the player has seen it there', async () => {
    await player.tap('btnMake');
    const worth = ManorProxy.re.getProsperity();
    // The same button first says 学 习 (learn) and then 制 作 (make), so its label tells which step is
    // next.
    const label = player.text('btnMake');
    // The first tap only learns the recipe. The second half of a double tap must not make the furniture.
    for (const _ of [1, 2]) {
      // Two bare taps, 100 ms apart, act as a double tap.
      tap(player.find('btnMake'));
      await player.wait(100);
    }
    const learnt = [player.text('btnMake'), player.screen];
    // Waits until a further tap no longer counts as part of the double tap, so that the next one
    // makes the furniture.
    await player.wait(400);
    await player.tap('btnMake');
    // Two plants are the one from the start and the one just made. After the double tap the screen
    // was still `MakeView`, so nothing was made too early.
    expect([label, learnt, player.screen, player.record.items[PLANT]]).toEqual([
      '学 习',
      ['制 作', 'MakeView'],
      'ManorRewardDialog',
      2,
    ]);
    await player.close();
    expect([ManorProxy.re.getProsperity(), player.record.items[eItem.PLANK]]).toEqual([worth + 10, 32]);
    await player.close();
    const isNew = () => RPMgr.isShow(RPPathMgr.p4(RPPathMgr.prePath(eFnId.manor), 'book', 'new', GARDEN));
    await player.wait(Minute);
    const before = isNew();
    await player.open('ManorBookMain', TabArgs.create({ tabIndex: 1 }));
    // Types count from 1 and rows from 0, so `GARDEN`, which is 4, is in row 3.
    await player.choose('listType', GARDEN - 1);
    await player.close();
    await player.wait(Minute);
    expect([before, isNew()]).toEqual([true, false]);
  });

  it('calculates the same power for talents as the server, with the bonuses for collected furniture', async () => {
    // One piece of every form in a suit, enough for the bonus at 12 pieces.
    server.give(
      player.record,
      inSuits.map((form) => [pieceId(BAMBOO, form), 1]),
    );
    // Loads the manor again, so that the client knows the new collection before the bonuses are
    // activated.
    await ManorProxy.re.requestHomeInfo();
    const [first] = TalentProxy.re.getTalentRefIds();
    const power = TalentProxy.re.getTalentPower(first) ?? 0;
    for (const count of [3, 6, 9, 12]) await ManorProxy.re.sendHomeSuitActive(BAMBOO, count);
    await ManorProxy.re.sendHomeCollectLevelUp(1, 1);
    await player.wait(500);
    const now = TalentProxy.re.getTalentPower(first) ?? 0;
    // The first value shows that the bonuses have an effect at all. Without it, equal figures
    // could mean that both sides ignore them.
    expect([now > power, figuresOf(server, player.record).get(first)?.power]).toEqual([true, now]);
  });
});

describe('the server refuses', () => {
  // The format in which layouts are stored: id, `x`, `y`, and a last part that is the direction,
  // here unturned.
  const piece = (refId: number, x: number, y: number) => `${refId}_${x}_${y}_0_1`;
  // Packs the pieces as a save request does, with the content as JSON text, so invalid layouts
  // reach the server without the client's own checks.
  const layout = (...l: string[]) => ({ areaId: HALL, home: { areaId: HALL, content: JSON.stringify({ l }) } });

  // Each row differs from a valid request in one respect. The two plants at (0, 0) and (6, 6), for
  // instance, stand apart, so only their number can be refused.
  it.each([
    ['saving a room that is locked', CmdCode.HomeSave, { areaId: THIRD, home: {} }, 4351],
    ['placing a piece that the player does not own', CmdCode.HomeSave, layout(piece(pieceId(5, 'bed'), 0, 0)), 4352],
    ['using more pieces than the player has', CmdCode.HomeSave, layout(piece(PLANT, 0, 0), piece(PLANT, 6, 6)), 4352],
    ['placing two pieces on the same cells', CmdCode.HomeSave, layout(piece(PLANT, 2, 2), piece(TABLE, 2, 2)), 4353],
    ['placing a piece outside the room', CmdCode.HomeSave, layout(piece(PLANT, 11, 11)), 4353],
    ['placing a gate like a piece of furniture', CmdCode.HomeSave, layout(piece(houseId('wood', 'gate'), 2, 2)), 4353],
    ['giving a room a name that is too long', CmdCode.HomeSave, { areaId: HALL, home: { name: '一二三四' } }, 4354],
    ['unlocking a room before the previous one', CmdCode.HomeUnlockArea, { area: THIRD }, 4360],
    ['unlocking a room that does not exist', CmdCode.HomeUnlockArea, { area: 99 }, 4350],
    ['making a piece before learning it', CmdCode.HomeMake, { refId: PLANT, count: 1 }, 4362],
    ['making a negative number of pieces', CmdCode.HomeMake, { refId: PLANT, count: -1 }, 2],
    ['activating a bonus without enough pieces of the suit', CmdCode.HomeSuitActive, { suitRefId: 4, count: 3 }, 4363],
    ['skipping a level of the bonus for a quality', CmdCode.HomeCollectLevelUp, { quality: 1, lv: 2 }, 4363],
    ["leaving garbage in one's own manor", CmdCode.HomeOperate, { areaId: HALL, operate: 2, targetId: 0 }, 1751],
  ] as const)('%s', async (_, code, request, refusal) => {
    // Text is a snapshot. The objects themselves would change along with the record, and comparing
    // them later would prove nothing.
    const before = JSON.stringify([player.record.items, manor()]);
    const other = await server.join('tester');
    await expect(other.ask(code, request as never)).rejects.toMatchObject({ code: refusal });
    // A refusal must come before any change: neither the items nor the manor may be partly
    // updated.
    expect(JSON.stringify([player.record.items, manor()])).toBe(before);
  });
});
