/** Plays the animations of fireworks: a big one that begins a shop celebration, and three kinds of small ones. */
import { type Callback, loader, type Node, runCallback, skeletonCache } from '../../../engine';
import { EffectHelper } from '../../../mg/effect/EffectHelper';
import { EffectParams } from '../../../mg/effect/EffectParams';
import type { SpineEffect } from '../../../mg/effect/SpineEffect';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';

interface Point {
  x: number;
  y: number;
}

const BIG = 'market/firework_big';
const SMALL: Readonly<Record<number, string>> = {
  1: 'market/firework_1',
  3: 'market/firework_3',
  5: 'market/firework_5',
};
const playing = new Set<SpineEffect>();

export class FireWorksEffectUtils {
  /** Loads the files of all fireworks. Calls `failed` if one is missing, or if the connection is down. */
  static async loadRes(ready: Callback, failed: Callback) {
    const files = [BIG, ...Object.values(SMALL)].map((path) => EffectHelper.spinePathPrefix.replace('%s', path));
    const templates = await loader.soon(Promise.all(files.map((file) => skeletonCache.load(file))));
    runCallback(templates?.every(Boolean) ? ready : failed);
  }

  static addBigFireWork(done: Callback, parent: Node) {
    play(BIG, { x: parent.width / 2, y: parent.height * 0.36 }, parent, done);
  }

  /** Plays one of the small fireworks. `kind` is 1, 3 or 5. */
  static addSmallFireWork(kind: number, point: Point, done: Callback, parent: Node) {
    play(SMALL[kind] ?? SMALL[1], point, parent, done);
  }

  /** Plays a small firework in front of all open screens. */
  static playCyclicityFire(point: Point, done: Callback) {
    play(SMALL[1], point, LayerMgr.it.topLayer, done);
  }

  static clear() {
    for (const effect of playing) if (!effect.destroyed) effect.destroy();
    playing.clear();
  }
}

function play(path: string, point: Point, parent: Node, done: Callback) {
  let own: SpineEffect | undefined;
  const ended = () => {
    // If `clear` has removed the animation before its end, `done` must not run.
    if (own && !playing.delete(own)) return;
    runCallback(done);
  };
  EffectHelper.playSpine(EffectParams.create(path, point), parent, ended, (effect: SpineEffect) => {
    own = effect;
    playing.add(effect);
  });
}
