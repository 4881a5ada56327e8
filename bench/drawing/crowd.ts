/**
 * Measures how fast a furnished shop is drawn while many people walk through it, compared with people who walk on the
 * spot.
 */
import { EActorState } from '../../src/core/defs/EActorState';
import { EActorType } from '../../src/core/defs/EActorType';
import { Box, clock, Image, loader, stage } from '../../src/engine';
import { ActorIndustry } from '../../src/game/view/building/room/ActorIndustry';
import { MoveBehavior } from '../../src/game/view/building/room/MoveBehavior';
import { quickestFrames } from '../support/inTurns';

const FIGURES = 20;
/**
 * Fills five rows of nine: piece 10, for example, is at x 80 and y 200.
 */
const PIECES = 45;
const FRAMES = 40;
const TURNS = 40;
/** Number of people who walk on the spot in both measurements: workers, passers-by and the player. */
const OTHERS = 9;
/**
 * The order also sets the place in the atlas: each part is 60 wide, so `robe` starts at x 60 and
 * `hair` at 180.
 */
const parts = ['hair_back', 'robe', 'face', 'hair'];

/** Skeleton data of each person: four pictures on swaying bones. */
const figure = {
  frameRate: 24,
  armature: [
    {
      name: 'figure',
      bone: [
        { name: 'root' },
        { name: 'body', parent: 'root' },
        { name: 'head', parent: 'body', transform: { y: -178 } },
      ],
      slot: parts.map((name) => ({ name, parent: name === 'robe' ? 'body' : 'head', displayIndex: 0 })),
      skin: [{ slot: parts.map((name) => ({ name, display: [{ name }] })) }],
      animation: [
        {
          name: 'walk',
          duration: 14,
          bone: ['body', 'head'].map((name) => ({
            name,
            rotateFrame: [
              { duration: 7, tweenEasing: 0, rotate: -3 },
              { duration: 7, tweenEasing: 0, rotate: 3 },
              { duration: 0, rotate: -3 },
            ],
          })),
        },
      ],
    },
  ],
  textureAtlas: [
    { imagePath: 'town.png', SubTexture: parts.map((name, x) => ({ name, x: x * 60, y: 0, width: 60, height: 120 })) },
  ],
};

/**
 * Takes the place of the loader's `fetchFile`, so no real files are needed. A `.sk` path gets the
 * skeleton, other JSON gets null, and everything else gets a filled picture of 240 by 120, which
 * is just large enough for the four parts in the atlas.
 */
async function file(path: string, kind: string) {
  if (kind === 'json') return path.endsWith('.sk') ? figure : null;
  const canvas = document.createElement('canvas');
  [canvas.width, canvas.height] = [240, 120];
  canvas.getContext('2d')?.fillRect(0, 0, 240, 120);
  return createImageBitmap(canvas);
}

function room(walks: boolean) {
  const all = new Box();
  for (let piece = 0; piece < PIECES; piece++) {
    all.addChild(new Image('piece.png').size(200, 220).pos((piece % 9) * 80, Math.floor(piece / 9) * 200));
  }
  for (let index = 0; index < FIGURES + OTHERS; index++) {
    const actor = new ActorIndustry({ type: EActorType.Industry, mediatorName: '', data: null });
    // Loading isn't awaited here. frameOf waits for it and checks the result before it measures.
    void actor.load('town.sk');
    all.addChild(actor.pos(300, 300 + index * 40));
    // Everybody plays the walking animation in both measurements, so the ratio shows only what
    // changing places costs.
    actor.changeState(EActorState.Walk);
    // The points alternate between x 600 and x 100 at the same height, so a person walks to and
    // fro across the room.
    const way = Array.from({ length: 400 }, (_, turn) => ({ x: turn % 2 ? 100 : 600, y: 300 + index * 40 }));
    if (walks && index < FIGURES) actor.behaviorMgr.add(new MoveBehavior(way));
  }
  return all;
}

/**
 * Returns the time of each frame rather than one total, which is what quickestFrames gets from
 * both variants.
 */
async function frameOf(walks: boolean, draw: () => void) {
  const shown = stage.addChild(room(walks));
  // Uses a real timer because the pictures are created asynchronously, while the engine's clock is
  // held.
  await new Promise((done) => setTimeout(done, 50));
  // People are added after the furniture, so the last child is the person whose loading started
  // last. People who aren't ready would make the frames look too cheap.
  if (!(shown.children.at(-1) as ActorIndustry).isReady) throw new Error('the people have not been loaded');
  const times = Array.from({ length: FRAMES }, () => {
    const start = performance.now();
    clock.move(16);
    stage.step();
    draw();
    return performance.now() - start;
  });
  // Without this, the next room would be drawn on top of this one and each turn would be slower
  // than the last.
  shown.destroy();
  return times;
}

export async function measureCrowd(draw: () => void) {
  loader.fetchFile = file as never;
  // While the clock is held, frameOf moves it by 16 ms per frame, so the people cover the same
  // distance however long drawing takes.
  clock.hold();
  // The order of true and false must match `walking` and `staying`, or the ratio would be
  // inverted.
  const [walking, staying] = await quickestFrames(TURNS, ...[true, false].map((walks) => () => frameOf(walks, draw)));
  clock.release();
  return walking / staying;
}
