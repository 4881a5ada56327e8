/**
 * Point on a zodiac board that the player can select, with a line to the next point. The board works like a skill tree.
 */
import { Box, type Callback, NodeEvent, runCallback } from '../../../../engine';
import { ZodiacMgr, type ZodiacPointRef } from '../../../../model/zodiac/ZodiacMgr';
import { ZodiacLine } from './ZodiacLine';
import { ZodiacPointCell } from './ZodiacPointCell';

/**
 * Draws one point and the line to its successor, reading levels from `ZodiacMgr` at each access
 * instead of storing them. Assigning `dataSource` just stores the row: call `initContent`
 * afterwards, and again after a level changes, to rebuild the picture.
 */
export class ZodiacPointItem extends Box {
  clickCallBack: Callback | null = null;
  private row!: ZodiacPointRef;
  private cell: ZodiacPointCell | null = null;

  constructor(private readonly country: number) {
    super();
    this.on(NodeEvent.Tap, this, () => runCallback(this.clickCallBack));
  }

  override get dataSource(): ZodiacPointRef {
    return this.row;
  }

  override set dataSource(row: ZodiacPointRef) {
    this.row = row;
  }

  get level() {
    return ZodiacMgr.it.getPointLevel(this.row.refId, this.row.pointRefId);
  }

  /**
   * Looks at the first successor only, the same one to which the line is drawn. Without a
   * successor the level is 0.
   */
  get nextLevel() {
    const [next] = this.row.nextPointRefId;
    return next ? ZodiacMgr.it.getPointLevel(this.row.refId, next) : 0;
  }

  /**
   * A level without a price can't be upgraded further, and neither can one without an effect row.
   */
  get isMax() {
    return !ZodiacMgr.it.getZodiacPointEffectRef(this.row.effectId, this.level)?.cost;
  }

  get canUp() {
    return !this.isMax && ZodiacMgr.it.getPointCanUp(this.row.refId, this.row.pointRefId);
  }

  /**
   * Does nothing before `initContent` has made a cell. Each rebuild starts with an unselected
   * cell, so the selection must then be set again.
   */
  set select(flag: boolean) {
    if (this.cell) this.cell.select = flag;
  }

  initContent() {
    this.destroyChildren();
    // Added before the cell, so that the cell covers the start of the line.
    this.addLine();
    const cell = new ZodiacPointCell(this.country, this.row.type);
    Object.assign(cell, { anchorX: 0.5, anchorY: 0.5 });
    cell.state = this.level > 0 ? 1 : 0;
    cell.updateLv(this.level, this.isMax);
    this.cell = this.addChild(cell);
  }

  private addLine() {
    const { refId, pos, nextPointRefId } = this.row;
    const next = nextPointRefId.length ? ZodiacMgr.it.getZodiacPointRef(refId, nextPointRefId[0]) : null;
    if (!next) return;
    const [dx, dy] = [next.pos[0] - pos[0], next.pos[1] - pos[1]];
    const line = this.addChild(new ZodiacLine(this.country));
    Object.assign(line, {
      anchorY: 0.5,
      width: Math.hypot(dx, dy),
      rotation: (Math.atan2(dy, dx) * 180) / Math.PI,
    });
    if (this.nextLevel > 0) line.isActive();
    else line.notActive();
  }
}
