/** Plays a flash of light on a list entry, for example after an upgrade. */
import type { Point } from '../../../core/util/MathUtil';
import type { Node } from '../../../engine';
import { EffectHelper } from '../../../mg/effect/EffectHelper';
import { EffectParams } from '../../../mg/effect/EffectParams';

export function sparkle(row: Node, at: Point) {
  EffectHelper.playOnceAtlas(EffectParams.create('talentUpgrade/back', at), row);
  EffectHelper.playOnceAtlas(EffectParams.create('talentUpgrade/add', at, 'lighter'), row);
}
