/**
 * Star map where the player unlocks stars to raise a talent's (staff member's) attributes. Unlocked stars and the lines
 * between them are bright.
 */
import { Image, type Node } from '../../../../engine';
import { TalentPotentialStarMapItem1UI } from '../../../../gen/ui/ui/talent/item/TalentPotentialStarMapItem1UI';
import { TalentPotentialStarMapItem2UI } from '../../../../gen/ui/ui/talent/item/TalentPotentialStarMapItem2UI';
import { TalentPotentialStarMapItem3UI } from '../../../../gen/ui/ui/talent/item/TalentPotentialStarMapItem3UI';
import { TalentPotentialStarMapItem4UI } from '../../../../gen/ui/ui/talent/item/TalentPotentialStarMapItem4UI';
import { TalentPotentialStarMapItemUI } from '../../../../gen/ui/ui/talent/item/TalentPotentialStarMapItemUI';
import {
  type TalentProficiencyRef,
  TalentProficiencyRefMgr,
} from '../../../../model/talent/config/TalentProficiencyRefMgr';
import { TalentStarMapRefMgr } from '../../../../model/talent/config/TalentStarMapRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import type { TalentPotentialStarItem } from './TalentPotentialStarItem';

/** Layouts with the positions of the stars, one for each map. */
const layouts: readonly (new () => Node)[] = [
  TalentPotentialStarMapItem1UI,
  TalentPotentialStarMapItem2UI,
  TalentPotentialStarMapItem3UI,
  TalentPotentialStarMapItem4UI,
];
const [DARK, LIT] = ['ui/talent/potential/rcqn_xian_01.png', 'ui/talent/potential/rcqn_xian_02.png'];

/** Returns the level of a talent's potential after one more star, or the same level if all stars are unlocked. */
export function nextStar(level: number) {
  return Math.min(level + 1, TalentProficiencyRefMgr.it.getAllRefs().length - 1);
}

export class TalentPotentialStarMapItem extends TalentPotentialStarMapItemUI {
  override $varName = 'TalentPotentialStarMapItem';
  nextProficiencyLevel = 0;
  /** Star that the player can unlock next. If this star isn't on the map that `setStar` shows, the old value stays. */
  selectRef: TalentProficiencyRef | null = null;
  /**
   * Star that the player unlocked most recently. If this star isn't on the map that `setStar` shows, the old value
   * stays.
   */
  curRef: TalentProficiencyRef | null = null;

  setStar(mapId: number, level: number) {
    const rows = TalentProficiencyRefMgr.it.getTalentProficiencyRefByMapId(mapId) ?? [];
    this.nextProficiencyLevel = nextStar(level);
    this.selectRef = rows.find((row) => row.level === this.nextProficiencyLevel) ?? this.selectRef;
    this.curRef = rows.find((row) => row.level === level) ?? this.curRef;
    const icon = TalentStarMapRefMgr.it.getTalentStarMapRefById(mapId)?.icon;
    this.imgBg.skin = icon ? PathUtil.getTalentPotentialStarMapBg(icon) : '';
    this.place(mapId);
    this.boxLines.destroyChildren();
    (this.boxStars.children as TalentPotentialStarItem[]).forEach((star, index, stars) => {
      const row = rows[index];
      star.visible = !!row;
      if (!row) return;
      star.setData(row);
      star.lightUp = row.level <= level;
      if (index) this.join(stars[index - 1], star, row.level <= level);
    });
  }

  private place(mapId: number) {
    const Layout = layouts[mapId - 1] ?? layouts[0];
    const layout = new Layout();
    const places = layout.children;
    this.boxStars.children.forEach((star, index) => {
      (star as Node).pos(places[index].x, places[index].y);
    });
    layout.destroy();
  }

  private join(from: Node, to: Node, isLit: boolean) {
    const [dx, dy] = [from.x - to.x, from.y - to.y];
    const line = new Image(isLit ? LIT : DARK);
    Object.assign(line, {
      anchorY: 0.5,
      width: Math.hypot(dx, dy),
      rotation: (Math.atan2(dy, dx) * 180) / Math.PI,
    });
    this.boxLines.addChild(line.pos(to.x - 1, to.y + 1));
  }
}
