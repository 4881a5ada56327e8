/** Plays short effects on top of screens: skeletons, frame animations, and a spark at every tap. */
import { InteractionOptionRefMgr } from '../../core/config/InteractionOptionRefMgr';
import type { Point } from '../../core/util/MathUtil';
import {
  type Callback,
  loader,
  type Node,
  NodeEvent,
  type PointerEvent,
  runCallback,
  type SkeletonTemplate,
  skeletonCache,
  stage,
  timer,
} from '../../engine';
import { ScreenAdapter } from '../../framework/ScreenAdapter';
import { LayerMgr } from '../view/common/LayerMgr';
import { AtlasEffect } from './AtlasEffect';
import { showSpark } from './clickSpark';
import { EffectParams } from './EffectParams';
import { SpineEffect } from './SpineEffect';

type Parent = Node | null;

/**
 * Effects of the pranks that players play on each other in the chat. The keys are values of
 * `InteractionOptionRef.operateRefId`.
 */
const pranks: Record<number, () => EffectParams> = {
  3: () => EffectParams.create('common/wjjhdx_rjd', ScreenAdapter.middle),
  4: () => EffectParams.create('common/wjjhdx_dl', ScreenAdapter.middle),
};
/** Largest distance between the press and the release of a tap, in page pixels. Longer movements are scrolling. */
const TAP_SLACK = 20;

export class EffectHelper {
  static readonly spinePathPrefix = 'effect/%s.sk';
  static readonly atlasAniPrefix = 'ani/%s.ani';
  static readonly atlasPathPrefix = 'res/atlas/effect/%s.atlas';

  /** Where the pointer was last pressed, in page pixels. */
  private static pressedAt: Point = { x: 0, y: 0 };
  private static sparkFrame = -1;

  static init() {
    stage.hooks.on(NodeEvent.Down, EffectHelper, EffectHelper.onPress);
    stage.hooks.on(NodeEvent.Up, EffectHelper, EffectHelper.onStageClick);
  }

  // ---- skeleton animations

  /** Calls `ended` after the effect has played once, or if its file can't be loaded. */
  static playSpine(params: EffectParams, parent: Parent = null, ended: Callback | null = null, created?: Callback) {
    void playSpines([params], parent, ended, created);
  }

  /** Plays several effects at once. If a file is missing, leaves out its effect and those after it in the list. */
  static playSpineBatch(list: readonly EffectParams[], parent: Parent = null, ended: Callback | null = null) {
    void playSpines(list, parent, ended);
  }

  // ---- frame animations

  static playOnceAtlas(params: EffectParams, parent: Parent = null, ended: Callback | null = null) {
    void playAtlases([params], parent, ended);
  }

  static playOnceAtlasBatch(
    list: readonly EffectParams[],
    parent: Parent = null,
    ended: Callback | null = null,
    scale = 1,
    ani = EffectHelper.atlasAniPrefix,
    atlas = EffectHelper.atlasPathPrefix,
  ) {
    void playAtlases(list, parent, ended, { scale, ani, atlas });
  }

  /** Plays frame animations once. Calls `created` with them as soon as they are on the screen. */
  static async playOnceAtlasInstance(
    list: readonly EffectParams[],
    parent: Parent,
    created: Callback,
    ended: Callback | null = null,
  ) {
    const effects = await playAtlases(list, parent, ended);
    if (effects) runCallback(created, effects);
  }

  /** Adds a looping animation to a node, unless the node already has it. */
  static async putAtlasEffect(path: string, parent: Node, x: number, y: number, scale = 1, blendMode = '') {
    const ani = fill(EffectHelper.atlasAniPrefix, path);
    const params = EffectParams.create(path, { x, y }, blendMode, true);
    await loader.loadAsync(fill(EffectHelper.atlasPathPrefix, path));
    if (!parent.destroyed && !parent.getChildByName(ani)) addAtlas(params, parent, null, { scale });
  }

  // ---- effects for pranks, results and upgrades

  static playPrankEffect(optionId: number) {
    const { operateRefId = 0 } = InteractionOptionRefMgr.it.getInteractionOptionRef(optionId) ?? {};
    const prank = pranks[operateRefId]?.();
    if (prank) EffectHelper.playSpine(prank);
  }

  static showSuccessStampEffect(point: Point, parent: Parent, ended: Callback | null = null) {
    EffectHelper.playSpine(EffectParams.create('stamp/ycsj_cg_ui', stampAt(point), '', false, false), parent, ended);
  }

  static showFailStampEffect(point: Point, parent: Parent, ended: Callback | null = null) {
    EffectHelper.playSpine(EffectParams.create('stamp/ycsj_sb', stampAt(point), '', false, false), parent, ended);
  }

  static showUpgradeTitleEffect(x: number, y: number, parent: Parent) {
    const params = EffectParams.create('globalTalent/gxts_1', { x, y: y + 150 }, '', false, false);
    EffectHelper.playSpineBatch([params], parent);
  }

  // ---- spark at each tap

  /** Shows a spark where the player has tapped. Only the first call in each frame does so. */
  static showClickEffect() {
    if (EffectHelper.sparkFrame === timer.frame) return;
    EffectHelper.sparkFrame = timer.frame;
    void showSpark(LayerMgr.it.topLayer.toLocal(EffectHelper.pressedAt));
  }

  private static onPress({ global: { x, y } }: PointerEvent) {
    EffectHelper.pressedAt = { x, y };
  }

  private static onStageClick({ global }: PointerEvent) {
    const { x, y } = EffectHelper.pressedAt;
    if (Math.hypot(global.x - x, global.y - y) <= TAP_SLACK) EffectHelper.showClickEffect();
  }
}

const fill = (pattern: string, path: string) => pattern.replace('%s', () => path);

/** Returns where to place the "success" or "failure" stamp so that its centre is at the given point. */
const stampAt = ({ x, y }: Point): Point => ({ x: x - 158, y: y + 33 });

async function playSpines(
  list: readonly EffectParams[],
  parent: Parent,
  ended: Callback | null,
  created: Callback | null = null,
) {
  const urls = list.map(({ path }) => fill(EffectHelper.spinePathPrefix, path));
  const files = Promise.all(urls.map((url) => skeletonCache.load(url)));
  const templates = await loader.soon(files);
  if (templates) return addSpines(templates, list, parent, ended, created);
  if (parent?.destroyed) return;
  runCallback(ended);
  // The files are late. When they arrive, effects that stay on the screen still appear. Short ones are left out.
  if (list.some(({ loop, autoRemove }) => loop || !autoRemove)) addSpines(await files, list, parent, null, created);
}

function addSpines(
  templates: readonly (SkeletonTemplate | null)[],
  list: readonly EffectParams[],
  parent: Parent,
  ended: Callback | null,
  created: Callback | null,
) {
  if (parent?.destroyed) return;
  let willEnd = false;
  for (const [index, params] of list.entries()) {
    const template = templates[index];
    if (!template) {
      // Calls `ended` now, unless an earlier effect of the list will call it.
      if (!willEnd) runCallback(ended);
      return;
    }
    const { path, x, y, name, loop, blendMode, autoRemove, rate } = params;
    const effect = new SpineEffect(template, blendMode, autoRemove, rate).pos(x, y);
    effect.name = fill(EffectHelper.spinePathPrefix, path);
    (parent ?? LayerMgr.it.topLayer).addChild(effect);
    willEnd ||= !loop;
    if (loop) effect.play(name || 0);
    else effect.playOnce(ended, name || 0);
    EffectParams.recover(params);
    runCallback(created, effect);
  }
}

interface AtlasLook {
  scale?: number;
  ani?: string;
  atlas?: string;
}

async function playAtlases(
  list: readonly EffectParams[],
  parent: Parent,
  ended: Callback | null,
  look: AtlasLook = {},
) {
  const atlases = list.map(({ path }) => fill(look.atlas ?? EffectHelper.atlasPathPrefix, path));
  await loader.soon(loader.loadAsync(atlases));
  if (parent?.destroyed) return null;
  return list.map((params) => addAtlas(params, parent, ended, look));
}

function addAtlas(params: EffectParams, parent: Parent, ended: Callback | null, look: AtlasLook): AtlasEffect {
  const { scale = 1, ani = EffectHelper.atlasAniPrefix, atlas = EffectHelper.atlasPathPrefix } = look;
  const { path, x, y, loop, blendMode } = params;
  const effect = new AtlasEffect(fill(ani, path), fill(atlas, path), blendMode).pos(x, y);
  effect.name = fill(ani, path);
  effect.scale.set(scale);
  (parent ?? LayerMgr.it.topLayer).addChild(effect);
  if (loop) effect.play();
  else effect.playOnce(ended);
  EffectParams.recover(params);
  return effect;
}
