/** Measures the wardrobe of a player with very many clothes: scrolling, sorting, and finding the best outfit. */
import '../../src/engine/testing/headless';
import { create } from '@bufbuild/protobuf';
import { table } from '../../sandbox/tables';
import type { ClothingRef } from '../../src/core/config/ClothingRefMgr';
import type { ItemRef } from '../../src/core/config/ItemRefMgr';
import { NotifyName } from '../../src/core/defs/NotifyName';
import { clock, type List, stage } from '../../src/engine';
import { AppFacade } from '../../src/framework/AppFacade';
import { CmdClothingLevelInfoBCSchema } from '../../src/gen/proto/clothing_pb';
import { CmdItemBCSchema } from '../../src/gen/proto/item_pb';
import { DressHelper } from '../../src/model/dress/DressHelper';
import { DressProxy } from '../../src/model/dress/DressProxy';
import { DressType } from '../../src/model/dress/DressType';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { SocketClient } from '../../src/runtime/net/SocketClient';
import { game } from '../../src/testing/game';
import type { TestPlayer } from '../../src/testing/TestPlayer';
import { quickestOf } from '../support/inTurns';

const [TOP, OTHER_TOP] = [504002, 504003];
/**
 * Serves only to name the garment type in the error message of `dressed`.
 */
const TOPS = 4;
/** Index of "clothes" in the list of garment types. */
const CLOTHES = 2;
const ROUNDS = 40;
const TURNS = 4;
const FRAME = 20;
const ROW = 220;
/**
 * The copied garments get consecutive ids from here on.
 */
const FIRST = 590_000;

/**
 * Sorts the given array in place. For 40 times it returns the one at index 20, the upper of the
 * two in the middle. A few disturbed rounds therefore don't change the result much.
 */
const middle = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1];

export async function wardrobe() {
  // Each turn starts a new game, but only the median that `scroll` returns counts, not the time
  // for opening the wardrobe.
  const [full, short] = await quickestOf(TURNS, ...[1000, 50].map((count) => async () => scroll(await dressed(count))));
  const { player } = await dressed(600);
  // The 40 rounds go through the ids 1 to 8 five times.
  const best = repeated((round) => DressProxy.re.calcBest(1 + (round % 8)));
  const opened: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const tabs = player.find<List>('listTab');
    // Leaves the tab before the clock starts, so that selecting index 0 below is a real change.
    tabs.selectedIndex = 1;
    const start = performance.now();
    tabs.selectedIndex = 0;
    opened.push(performance.now() - start);
  }
  return { full, short, best, sorted: middle(opened), frames: await framesUntilWorn(player) };
}

/** Returns how many frames pass until the character wears a newly chosen top whose file has already been loaded. */
async function framesUntilWorn(player: TestPlayer) {
  const wear = (top: number) => AppFacade.it.sendNotification(NotifyName.DRESS_PUT_ON_CLOTHES, [top]);
  // Recognises a garment by the label of a texture on the character's skeleton. Without a female
  // model the result is undefined, which counts as not worn.
  const isWorn = (top: number) =>
    DressHelper.modelFemale?.skeleton.quads.some(({ texture }) => texture.label === String(top));
  // Puts on both tops once so that their files are loaded. OTHER_TOP must come last: if TOP were
  // still worn, the count below would end at 0 frames.
  for (const top of [TOP, OTHER_TOP]) {
    wear(top);
    await player.wait(500);
    if (!isWorn(top)) throw new Error(`the character doesn't wear garment ${top}`);
  }
  wear(TOP);
  let frames = 0;
  // Stops after 40 frames, so a top that never appears gives a bad figure instead of an endless
  // loop.
  for (; !isWorn(TOP) && frames < ROUNDS; frames++) {
    clock.move(FRAME);
    stage.step();
    // Lets waiting callbacks and promises run between frames, because the loop would otherwise
    // block them.
    await new Promise(setImmediate);
  }
  return frames;
}

/** Opens the wardrobe of a player who owns `count` tops. */
async function dressed(count: number) {
  const garments = table<ClothingRef>('ClothingRef');
  const items = table<ItemRef>('ItemRef');
  // Copies the row of TOP under new ids. The id must come after the spread, which would otherwise
  // overwrite it. Both tables are copied with the same count, so garment 590,005 has an item with
  // the same id.
  const copies = <Row extends { refId: number }>(rows: readonly Row[]) =>
    Array.from({ length: count }, (_, index) => ({
      ...(rows.find(({ refId }) => refId === TOP) as Row),
      refId: FIRST + index,
    }));
  const more = copies(garments);
  const { player } = await game({
    player: { level: 14 },
    tables: { ClothingRef: [...garments, ...more], ItemRef: [...items, ...copies(items)] },
  });
  const info = more.map(({ refId }) => ({ clothingRefId: refId, level: 0 }));
  // Raises the event directly on the client, as if the server had sent the message. The levels
  // here and the item counts below name the same garments.
  SocketClient.it.event(CmdCode.ClothingLevelInfoBc, create(CmdClothingLevelInfoBCSchema, { info }));
  const itemList = more.map(({ refId }) => ({ itemRefId: refId, count: 1n }));
  SocketClient.it.event(CmdCode.ItemBc, create(CmdItemBCSchema, { itemList }));
  await player.open('DressMainView', [DressType.Normal]);
  await player.choose('listType', CLOTHES);
  await player.tap('btnTab', { list: 'listTab', row: 0 });
  const list = player.find<List>('list');
  // Showing more than `count` is fine, but with fewer the figures would describe a smaller
  // wardrobe than their names say.
  if (list.array.length < count)
    throw new Error(`the list shows ${list.array.length} of ${count} clothes of type ${TOPS}`);
  return { player, list };
}

/** Returns the median milliseconds of a frame in which the list scrolls by one row. */
function scroll({ list }: { list: List }) {
  return repeated((round) => {
    // Starts again near the top when the end is passed. With a maximum of 1,000, for example, the
    // fifth round gives 1,100 % 1,000 = 100. Adding 1 makes the first round move too.
    list.scrollBar.value = (ROW * (round + 1)) % list.scrollBar.max;
    clock.move(FRAME);
    stage.step();
  });
}

/**
 * Times each round separately and returns the median. Passes the round number so that `act` can do
 * something different each time.
 */
function repeated(act: (round: number) => void) {
  const times = Array.from({ length: ROUNDS }, (_, round) => {
    const start = performance.now();
    act(round);
    return performance.now() - start;
  });
  return middle(times);
}
