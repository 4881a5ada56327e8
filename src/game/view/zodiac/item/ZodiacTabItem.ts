/**
 * Board of a zodiac sign for one country. It works like a skill tree: upgrading its points strengthens the country's
 * talents (staff members).
 */
import { type Callback, runCallback } from '../../../../engine';
import { ZodiacTabItemUI } from '../../../../gen/ui/ui/zodiac/item/ZodiacTabItemUI';
import type { ZodiacPointRef } from '../../../../model/zodiac/ZodiacMgr';
import type { ZodiacVO } from '../../../../model/zodiac/ZodiacVO';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { ZodiacPointItem } from './ZodiacPointItem';

export class ZodiacTabItem extends ZodiacTabItemUI {
  override $varName = 'ZodiacTabItem';
  /** Called with the data row of a zodiac point when the player selects the point. */
  clickCallBack: Callback | null = null;
  private board: ZodiacVO | null = null;
  private points: ZodiacPointItem[] = [];

  override get dataSource(): ZodiacVO | null {
    return this.board;
  }

  override set dataSource(board: ZodiacVO | null) {
    this.board = board;
    this.boxPoints.destroyChildren();
    if (!board) return;
    this.imgBg.skin = PathUtil.getZodiacIcon(board.icon);
    this.points = board.pointsRef.map((row) => {
      const point = new ZodiacPointItem(board.country).pos(...row.pos);
      point.dataSource = row;
      point.clickCallBack = () => this.selectPoint(row);
      point.initContent();
      return this.boxPoints.addChild(point);
    });
    const shown = this.points.findLast((point) => point.canUp) ?? this.points.at(-1);
    if (shown) this.selectPoint(shown.dataSource);
  }

  private selectPoint(row: ZodiacPointRef) {
    runCallback(this.clickCallBack, row);
    for (const point of this.points) point.select = point.dataSource === row;
  }
}
