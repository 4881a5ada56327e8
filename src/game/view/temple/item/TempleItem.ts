/** Name plate of a god in the temple (五路财神), with the god's grade (品) and level. */
import { Lang } from '../../../../core/text/Lang';
import { TempleItemUI } from '../../../../gen/ui/ui/temple/item/TempleItemUI';
import { type TempleRef, TempleRefMgr } from '../../../../model/temple/TempleRefMgr';

const AWAY = { title: 'wlcs_tilte_01', color: '#838282' };

export class TempleItem extends TempleItemUI {
  override $varName = 'TempleItem';

  /**
   * `isPresent` is true if the player has summoned the god. If `level` is missing, only the god's grade and name are
   * shown.
   */
  update({ refId, name }: TempleRef, isPresent: boolean, stage: number, level?: number) {
    const row = isPresent ? TempleRefMgr.it.getStageRef(refId, stage) : null;
    const color = row ? `#${row.colour}` : AWAY.color;
    this.imgTitle.skin = `ui/temple/${row?.title ?? AWAY.title}.png`;
    this.lbName.text = (row?.name ?? Lang.w181) + name;
    this.lbName.color = this.lbLv.color = color;
    this.lbLv.text = row && level ? String(level) : '';
    // If there is no level, the name can use the whole width.
    this.lbName.width = this.lbLv.text ? 132 : 162;
  }
}
