/**
 * Measures how fast the street in front of the factories is drawn if many rivals of the player walk there, compared
 * with a few rivals.
 */
import layout from '../../scenes/ui/superFactory/item/SuperFactoryPlayerItem.json';
import { Box, clock, loader, sceneMap, stage } from '../../src/engine';
import { RivalStreet } from '../../src/game/view/superFactory/view/RivalStreet';
import type { SuperFactoryPlunderInfoVO } from '../../src/model/superFactory/SuperFactoryPlunderInfoVO';
import { quickestFrames } from '../support/inTurns';

const [FRAMES, TURNS] = [60, 30];

async function file(path: string, kind: string) {
  if (kind === 'json') return path.endsWith('.ani') ? { frames: ['walk1.png', 'walk2.png'] } : null;
  const canvas = document.createElement('canvas');
  [canvas.width, canvas.height] = [200, 190];
  canvas.getContext('2d')?.fillRect(40, 20, 120, 150);
  return createImageBitmap(canvas);
}

/** Replaces random numbers with a fixed series, so that the street looks the same in both measurements. */
function sameLuck() {
  let luck = 0;
  Math.random = () => {
    luck = (luck + 0.382) % 1;
    return luck;
  };
}

const rival = (index: number) =>
  ({
    playerInfo: { nickname: `行商${index}` },
    superFactoryPlunderRewardRef: { refId: 1 + (index % 4) },
    endTime: Number.POSITIVE_INFINITY,
  }) as unknown as SuperFactoryPlunderInfoVO;

async function frameWith(count: number, draw: () => void) {
  sameLuck();
  const ground = stage.addChild(new Box()).size(750, 500);
  const street = new RivalStreet(
    ground,
    () => {},
    () => {},
  );
  street.show(
    Array.from({ length: count }, (_, index) => rival(index)),
    1,
  );
  const times: number[] = [];
  for (let frame = 0; frame < FRAMES; frame++) {
    // Lets pictures of characters load before the measurement of this frame begins.
    await new Promise((done) => setTimeout(done));
    const begun = performance.now();
    clock.move(100);
    stage.step();
    draw();
    times.push(performance.now() - begun);
  }
  if (!ground.children.some(({ visible }) => visible)) throw new Error('no rival is visible');
  street.clear();
  ground.destroy();
  return times;
}

export async function measureStreet(draw: () => void) {
  sceneMap.add({ 'ui/superFactory/item/SuperFactoryPlayerItem': layout });
  loader.fetchFile = file as never;
  clock.hold();
  const [many, few] = await quickestFrames(TURNS, ...[200, 20].map((count) => () => frameWith(count, draw)));
  clock.release();
  return many / few;
}
