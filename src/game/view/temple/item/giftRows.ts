/**
 * Fills a list with the bonuses that a god in the temple gives to talents (staff members). If `shine` is given, each
 * list entry sparkles at this position, for example after an upgrade of the god.
 */
import type { Label, List, Node } from '../../../../engine';
import { EffectHelper } from '../../../../mg/effect/EffectHelper';
import { EffectParams } from '../../../../mg/effect/EffectParams';
import type { GiftRow } from '../../../../model/temple/TempleUtils';
import { sparkle } from '../../common/sparkle';

export function showGifts(list: List, rows: readonly GiftRow[], shine?: { x: number; y: number }) {
  list.renderHandler = (cell: Node, index: number) => {
    const [name, now, more] = rows[index];
    const put = (label: string, text: string) => {
      const node = cell.findByName<Label>(label);
      if (node) node.text = text;
    };
    put('lbName', name);
    put('lbNow', now);
    put('lbMore', more && `+${more}`);
    if (shine) sparkle(cell, shine);
  };
  list.array = [...rows];
}

/** Plays an effect of rising light around a control, for example after the player has raised a god's level. */
export function shineOn(node: Node) {
  const at = { x: node.width / 2 + 50, y: node.height };
  EffectHelper.playSpineBatch(
    [
      EffectParams.create('talentUpgrade/spineBack/ycsj_di', at),
      EffectParams.create('talentUpgrade/spineAdd/ycsj_01', at, 'lighter'),
    ],
    node,
  );
}
