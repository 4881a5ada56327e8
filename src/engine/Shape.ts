/** Node that draws rectangles, circles, pie slices, lines and polygons. It can also serve as a mask. */
import 'pixi.js/graphics';
import { type ColorSource, GraphicsContext } from 'pixi.js';
import { Node } from './Node';

/**
 * Factor that turns degrees into radians: 90 becomes π / 2.
 */
const degrees = Math.PI / 180;

/**
 * Without `fill` or `line`, that part isn't painted; a color of 0 is still painted, as black.
 * `alpha` applies to both.
 */
export interface ShapeStyle {
  fill?: ColorSource;
  alpha?: number;
  line?: ColorSource;
  lineWidth?: number;
}

/**
 * Each draw method adds to what was drawn before, until `clear` is called. After the shape is
 * destroyed, drawing does nothing, so late callers need no check.
 */
export class Shape extends Node {
  override renderPipeId = 'graphics';
  /** The drawing, in the form that PixiJS needs to show it. */
  readonly context = new GraphicsContext();

  constructor() {
    super();
    this.context.on('update', this.onViewUpdate, this);
    this.context.on('unload', this.unload, this);
  }

  drawRect(x: number, y: number, width: number, height: number, style: ShapeStyle, radius = 0): this {
    return this.paint(style, (context) =>
      radius ? context.roundRect(x, y, width, height, radius) : context.rect(x, y, width, height),
    );
  }

  drawCircle(x: number, y: number, radius: number, style: ShapeStyle): this {
    return this.paint(style, (context) => context.circle(x, y, radius));
  }

  /** Draws a slice of a circle between two angles in degrees. 0 points right, and angles increase clockwise. */
  drawPie(x: number, y: number, radius: number, from: number, to: number, style: ShapeStyle): this {
    // A full turn, such as -90 to 270, becomes a circle, without the edges that a slice has
    // towards its center.
    if (Math.abs(to - from) >= 360) return this.drawCircle(x, y, radius, style);
    // If `to` is less than `from`, the arc runs counterclockwise. So 90 to 0 gives the same
    // quarter as 0 to 90, not the other three quarters.
    return this.paint(style, (context) =>
      context
        .moveTo(x, y)
        .arc(x, y, radius, from * degrees, to * degrees, to < from)
        .closePath(),
    );
  }

  /** Draws a line through points, which are given as x, y, x, y … */
  drawLines(points: number[], color: ColorSource, width = 1): this {
    return this.paint({ line: color, lineWidth: width }, (context) => context.poly(points, false));
  }

  drawPolygon(points: number[], style: ShapeStyle): this {
    return this.paint(style, (context) => context.poly(points, true));
  }

  clear(): this {
    if (!this.destroyed) this.context.clear();
    return this;
  }

  /**
   * Adds a path with `trace`, then paints it. The line comes after the fill, so that it lies on
   * top.
   */
  private paint(
    { fill, alpha = 1, line, lineWidth = 1 }: ShapeStyle,
    trace: (context: GraphicsContext) => GraphicsContext,
  ): this {
    if (this.destroyed) return this;
    const context = trace(this.context);
    if (fill !== undefined) context.fill({ color: fill, alpha });
    if (line !== undefined) context.stroke({ color: line, width: lineWidth, alpha });
    return this;
  }

  /**
   * Measures from the node's origin to the right edge of the drawing. A rectangle from -30 to 10
   * counts as 10 wide, unless the inherited width is larger.
   */
  protected override contentWidth() {
    return this.destroyed ? 0 : Math.max(super.contentWidth(), this.context.bounds.maxX || 0);
  }

  protected override contentHeight() {
    return this.destroyed ? 0 : Math.max(super.contentHeight(), this.context.bounds.maxY || 0);
  }

  /**
   * Unlike the content size, these bounds include what was drawn to the left of the origin or
   * above it.
   */
  protected override updateBounds() {
    const { minX, minY, maxX, maxY } = this.context.bounds;
    this._bounds.set(minX, minY, maxX, maxY);
  }

  /**
   * Without `hasWidth`, only the drawing itself can be hit, so the corners around a circle don't
   * react.
   */
  override containsPoint(point: { x: number; y: number }) {
    if (this.mouseThrough) return false;
    return this.hasWidth ? super.containsPoint(point) : this.context.containsPoint(point as never);
  }

  /**
   * The shape owns its context and destroys it, so the context must not be shared with another
   * node. The listeners are removed first, so that this doesn't call back into the node.
   */
  protected override onDestroy() {
    this.context.off('update', this.onViewUpdate, this);
    this.context.off('unload', this.unload, this);
    this.context.destroy();
  }
}
