/** Title that a player wears: a picture, or an animation that can contain a text for this player. */
import { Label, Skeleton } from '../../../../engine';
import { PlayerTitleUI } from '../../../../gen/ui/ui/common/PlayerTitleUI';
import { AniMgr } from '../../../../mg/effect/AniMgr';
import { PlayerTitleRefMgr } from '../../../../model/identity/PlayerTitleRefMgr';
import { DesignationRefMgr } from '../../../../model/player/DesignationRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

interface TitleText {
  titleName: string;
  titleFontSize: number;
  titleFontColor: string;
  titleStrokeColor: string;
  /** Horizontal and vertical distance of the text from the middle, such as "10_-5". */
  titlePos: string;
}

export class PlayerTitle extends PlayerTitleUI {
  override $varName = 'PlayerTitle';
  private spine: Skeleton | null = null;

  /** Shows a title, or nothing if `titleId` is 0. */
  setTitle(titleId: number, playerId: number) {
    const row = titleId > 0 ? DesignationRefMgr.it.getDesignationRefById(titleId) : null;
    this.visible = !!row;
    this.imgTitle.skin = row && !row.spine ? PathUtil.getTitleUrl(titleId) : '';
    this.boxSpine.visible = !!row?.spine;
    if (row?.spine) this.play(row.spine, PlayerTitleRefMgr.it.getPlayerTitleRef(titleId, playerId));
  }

  private play(name: string, text?: TitleText | null) {
    this.spine ??= this.boxSpine.addChild(new Skeleton());
    AniMgr.it.changeSpine(this.spine, name);
    this.boxSpine.getChildByName('playerTitle')?.destroy();
    if (!text) return;
    const [x, y] = text.titlePos.split('_').map(Number);
    const label = this.boxSpine.addChild(new Label());
    Object.assign(label, {
      name: 'playerTitle',
      text: text.titleName,
      fontSize: text.titleFontSize,
      color: text.titleFontColor,
      stroke: 4,
      strokeColor: text.titleStrokeColor,
      anchorX: 0.5,
      anchorY: 0.5,
      x,
      y,
    });
  }
}
