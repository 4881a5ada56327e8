/**
 * Measures how fast the street of the guild's night tour is drawn with all guild members, compared with only those on
 * the screen.
 */
import { create } from '@bufbuild/protobuf';
import layout from '../../scenes/ui/guild/item/GuildNoctivagantPlayerItem.json';
import { RefLoader } from '../../src/core/config/RefLoader';
import { Global } from '../../src/core/defs/Global';
import { App, Box, clock, Image, loader, sceneMap, stage } from '../../src/engine';
import { Utils } from '../../src/framework/Utils';
import { NightStreet } from '../../src/game/view/guild/NightStreet';
import { CmdGuildNoctivagantPlayerVOSchema } from '../../src/gen/proto/guildNoctivagant_pb';
import { DressHelper } from '../../src/model/dress/DressHelper';
import { slotNames } from '../../src/model/dress/figure';
import { GlobalData } from '../../src/model/player/GlobalData';
import { quickestFrames } from '../support/inTurns';

/**
 * `framesOf` times this many frames one by one, and `measure` divides by the same number to get
 * milliseconds per frame. The second number goes to `quickestFrames`.
 */
const [FRAMES, TURNS] = [60, 24];
const PAGE = 750;
const [ALL, IN_SIGHT] = [30, 10];
/** Types of the garments that each guild member wears. */
const types = [1, 3, 4, 5, 7, 8, 9, 12, 13];
/**
 * The ids have six digits, for example 501000 for type 1 and 513000 for type 13, so none is part
 * of another. `file` relies on this when it searches a path for an id.
 */
const garments = types.map((typeRefId) => ({ refId: 500_000 + typeRefId * 1000, typeRefId }));
const slots = slotNames.filter(Boolean);

/**
 * Returns the skeleton of a character or a garment: a slot for each part of the body, each on a swaying bone of its
 * own. `shown` names the picture in each slot.
 */
function figure(shown: Record<string, string>) {
  const parts = Object.entries(shown);
  // An empty name means a slot without a picture: it gets no place in the atlas, and its slot
  // starts with `displayIndex` -1.
  const names = parts.map(([, name]) => name).filter(Boolean);
  // At 24 frames per second, the 48 frames last two seconds. The last key repeats the first
  // rotation, so the loop has no jump. Two pictures start at x 0 and 20 and end at 220, which fits
  // into the 240 pixels of the image from `file`.
  return {
    frameRate: 24,
    armature: [
      {
        name: 'woman',
        bone: [
          { name: 'root' },
          ...parts.map(([slot], index) => ({ name: slot, parent: 'root', transform: { y: -60 * index } })),
        ],
        slot: parts.map(([slot, name]) => ({ name: slot, parent: slot, displayIndex: name ? 0 : -1 })),
        skin: [{ slot: parts.map(([slot, name]) => ({ name: slot, display: name ? [{ name }] : [] })) }],
        animation: [
          {
            name: 'idle',
            duration: 48,
            bone: parts.map(([name]) => ({
              name,
              rotateFrame: [
                { duration: 24, tweenEasing: 0, rotate: -2 },
                { duration: 24, tweenEasing: 0, rotate: 2 },
                { duration: 0, rotate: -2 },
              ],
            })),
          },
        ],
      },
    ],
    textureAtlas: [
      { imagePath: 'sk.png', SubTexture: names.map((name, x) => ({ name, x: x * 20, y: 0, width: 200, height: 300 })) },
    ],
  };
}

async function file(path: string, kind: string) {
  if (kind === 'json') {
    // A path with a garment's id gets a skeleton with a single slot, named after the garment's
    // type. Other paths get the body, with two pictures and an empty slot for each name in
    // `slots`. Both take their names from `slotNames`, so a garment's slot also exists in the
    // body.
    const garment = garments.find(({ refId }) => path.includes(String(refId)));
    if (garment) return figure({ [slotNames[garment.typeRefId]]: String(garment.refId) });
    return figure({
      hidden_0_01: 'hidden_0',
      hidden_1_01: 'hidden_1',
      ...Object.fromEntries(slots.map((slot) => [slot, ''])),
    });
  }
  const canvas = document.createElement('canvas');
  [canvas.width, canvas.height] = [240, 300];
  canvas.getContext('2d')?.fillRect(60, 20, 80, 260);
  return createImageBitmap(canvas);
}

/**
 * Converts data tables to the format of the game's files: the number of columns, the names of the columns, then all
 * values.
 */
const packed = (tables: Record<string, readonly object[]>) =>
  Object.fromEntries(
    Object.entries(tables).map(([name, rows]) => {
      // The first row decides the columns, so all rows need the same keys in the same order. `[{
      // refId: 1, hide: 0 }]` becomes `[2, 'refId', 'hide', 1, 0]`, and an empty table becomes
      // `[0]`. A value that is a list stays one value, because only one level is flattened.
      const columns = Object.keys(rows[0] ?? {});
      return [name, [columns.length, ...columns, ...rows.flatMap(Object.values)]];
    }),
  );

async function loadTables() {
  const rows = {
    ClothingRef: garments,
    ClothingTypeRef: types.map((refId) => ({ refId, incompatibleType: [], hide: 0 })),
  };
  const rewards = [{ refId: 1, type: 1, id: 1, param: 0 }];
  const tables = { ...rows, ClothingAttrRef: [], GuildNoctivagantTitleRef: [], GuildNoctivagantRewardRef: rewards };
  loader.put(`ref/${Utils.getLangRefName(Global.langType, 0)}`, JSON.stringify(packed(tables)));
  await RefLoader.it.loadRef();
}

const member = (index: number) =>
  create(CmdGuildNoctivagantPlayerVOSchema, {
    playerId: 1000 + index,
    playerName: `会友${index}`,
    sort: index + 1,
    rank: index + 1,
    maxScore: 100n,
    clothingRefId: garments.map(({ refId }) => refId),
  });

/** Creates a street with `count` dressed members. The street is removed from the stage until it is measured. */
async function streetWith(count: number) {
  // The street is three pages wide and moved left by one page, so its middle page fills the stage,
  // which is one page wide.
  const street = stage.addChild(new Box()).size(3 * PAGE, 1624);
  for (let page = 0; page < 3; page++) street.addChild(new Image('page.jpg').size(PAGE, 1624).pos(page * PAGE, 0));
  street.x = -PAGE;
  // Entries after this position belong to the new street. This needs the streets to be built one
  // after the other.
  const before = DressHelper.modelList.size;
  new NightStreet(street, street.addChild(new Box())).show(Array.from({ length: count }, (_, index) => member(index)));
  // Files and bitmaps arrive asynchronously and need real time, while the game needs its own clock
  // to move. The loop gives both: at least 300 ms of real time and 600 ms on the clock.
  for (let wait = 0; wait < 30; wait++) {
    await new Promise((done) => setTimeout(done, 10));
    clock.move(20);
    stage.step();
  }
  // Members without visible clothes would make the street cheaper to draw and spoil the
  // comparison, so this stops the measurement.
  const dressed = [...DressHelper.modelList.keys()].slice(before).filter(({ visible }) => visible).length;
  if (dressed !== count) throw new Error(`${dressed} of ${count} members are dressed`);
  stage.removeChild(street);
  return street;
}

function framesOf(street: Box, draw: () => void) {
  stage.addChild(street);
  stage.step();
  // The first step and drawing after the street returns to the stage aren't timed, so work that is
  // done just once doesn't count.
  draw();
  const times = Array.from({ length: FRAMES }, () => {
    const start = performance.now();
    clock.move(16);
    stage.step();
    draw();
    return performance.now() - start;
  });
  stage.removeChild(street);
  return times;
}

async function measure() {
  const { renderer } = await App.start({ stageSize: () => ({ width: PAGE, height: 1334 }) });
  stage.setRenderer(undefined);
  const { gl } = renderer as unknown as { gl: { finish(): void } };
  // Without `finish`, the measured time could end while the graphics commands are still queued.
  const draw = () => {
    renderer.render(stage);
    gl.finish();
  };
  sceneMap.add({ 'ui/guild/item/GuildNoctivagantPlayerItem': layout });
  // This has to happen before the tables, the dress helper and the streets, which come next, ask
  // for files.
  loader.fetchFile = file as never;
  // Id 1 differs from the ids of the members, which start at 1000. A player who already exists is
  // kept.
  GlobalData.player ??= { playerId: 1 } as never;
  clock.hold();
  await loadTables();
  await DressHelper.init();
  const streets = [await streetWith(ALL), await streetWith(IN_SIGHT)];
  const times = await quickestFrames(TURNS, ...streets.map((street) => () => framesOf(street, draw)));
  return times.map((time) => time / FRAMES);
}

// The page publishes the promise at once. It resolves to the milliseconds per frame, first with
// all members, then with those in sight.
Object.assign(globalThis, { measured: measure() });
