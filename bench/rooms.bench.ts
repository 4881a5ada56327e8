/** Checks that maps on which characters walk stay fast even if the maps are a hundred times as large. */
import '../src/engine/testing/headless';
import { mapFiles } from '../sandbox/assets/maps';
import { loader } from '../src/engine';
import { MapData } from '../src/model/map/MapData';
import { MapFacade } from '../src/model/map/MapFacade';
import { TiledIsometricRender } from '../src/model/map/TiledIsometricRender';
import { LogMgr } from '../src/runtime/log/loggers';
import { quickest, quickestOf } from './support/inTurns';

const ROUNDS = 60;
const MAPS = 8;
const LARGE = 450;
const WINDOW = [1200, 500, 750, 1334] as const;

type MapFile = { width: number; height: number; layers: { data: number[]; width: number; height: number }[] };

const shop = mapFiles().get('res/map/shop1.json')?.() as MapFile;

/** Repeats the tiles of a shop's map until the new map is `size` tiles wide and high. */
function enlarged(size: number): MapFile {
  const [layer] = shop.layers;
  const data = Array.from({ length: size * size }, (_, index) => {
    const [column, row] = [(index % size) % shop.width, Math.floor(index / size) % shop.height];
    return layer.data[row * shop.width + column];
  });
  return { ...shop, width: size, height: size, layers: [{ ...layer, width: size, height: size, data }] };
}

const files: Record<string, string> = {
  'res/map/small.json': JSON.stringify(shop),
  'res/map/large.json': JSON.stringify(enlarged(LARGE)),
};

/**
 * Returns two times in milliseconds: for drawing a part of a map, and for checking at many locations whether characters
 * can walk there.
 */
async function onMap(name: string) {
  await MapFacade.it.createMap(name, false);
  let shown = 0;
  const view = { paddingRect: { x: 0, y: 0, width: 0, height: 0 }, showGrid: () => shown++ };
  const render = new TiledIsometricRender(view);
  return quickest(
    ROUNDS,
    () => render.draw(...WINDOW),
    () => {
      for (let place = 0; place < 2000; place++) MapFacade.it.isMoveableByMapPos(place, 900);
    },
  );
}

/**
 * Returns how many times longer a task takes on the large map than on the small one. Task 0 is drawing, task 1 is
 * checking where characters can walk.
 */
async function onMaps(task: 0 | 1) {
  const [small, large] = await quickestOf(
    MAPS,
    ...['small', 'large'].map((name) => async () => (await onMap(name))[task]),
  );
  return large / small;
}

async function reading() {
  const text = files['res/map/large.json'];
  const [parse, read] = await quickest(
    30,
    () => JSON.parse(text),
    () => {
      loader.drop('res/map/large.json');
      return new MapData('large').loadJson();
    },
  );
  return read / parse;
}

export async function figures() {
  LogMgr.disableAll();
  loader.fetchFile = async (path) => (files[path] ? JSON.parse(files[path]) : null);
  return [
    {
      name: `drawing a part of a map of ${LARGE} × ${LARGE} tiles, compared with 45 × 45`,
      ratio: await onMaps(0),
      goal: 1.2,
    },
    { name: 'asking where characters can walk on it, compared with 45 × 45', ratio: await onMaps(1), goal: 1.2 },
    { name: 'loading the large map, compared with JSON.parse', ratio: await reading(), goal: 1.5 },
  ];
}
