/** Spark that appears at every tap. Its file stays loaded, and old sparks are used again. */
import type { Point } from '../../core/util/MathUtil';
import { NodeEvent, Skeleton, type SkeletonTemplate, skeletonCache } from '../../engine';
import { LayerMgr } from '../view/common/LayerMgr';

const FILE = 'effect/click/dianji_kuai.sk';
const spares: Skeleton[] = [];
let isLoading = false;

/** Shows a spark at a point of the top layer. The first call loads its file; calls during that time do nothing. */
export async function showSpark({ x, y }: Point) {
  if (isLoading) return;
  let template = skeletonCache.get(FILE);
  if (!template) {
    isLoading = true;
    skeletonCache.neverRelease(FILE);
    template = await skeletonCache.load(FILE);
    isLoading = false;
  }
  if (!template) return;
  const spark = spares.pop() ?? newSpark(template);
  spark.pos(x, y);
  LayerMgr.it.topLayer.addChild(spark);
  spark.play(0, false);
}

function newSpark(template: SkeletonTemplate) {
  const spark = new Skeleton(template);
  spark.blendMode = 'add';
  spark.on(NodeEvent.Stopped, spark, () => {
    spark.removeFromParent();
    spares.push(spark);
  });
  return spark;
}
