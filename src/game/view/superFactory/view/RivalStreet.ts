/** Street on the factory screen, where rivals walk past. The player can tap a rival to rob the rival's factory. */
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { type Node, NodeEvent } from '../../../../engine';
import type { SuperFactoryPlunderInfoVO } from '../../../../model/superFactory/SuperFactoryPlunderInfoVO';
import { SuperFactoryPlayerItem } from './item/SuperFactoryPlayerItem';

/** How many rivals can be on the street at the same time. */
const WALKERS = 15;
/** Height of a rival, in layout pixels. */
const HEIGHT = 100;
/** Height of the space for each row of rivals, in layout pixels. Rows keep rivals from covering each other's names. */
const ROW = 110;
/** Height of the name above a rival's head, in layout pixels. */
const NAME = 24;

export class RivalStreet {
  private rivals: readonly SuperFactoryPlunderInfoVO[] = [];
  /** Nodes for the rivals on the street. When a rival has left the street, their node is reused for the next rival. */
  private walkers: SuperFactoryPlayerItem[] = [];
  /** Index in `rivals` of the rival who started to walk most recently. */
  private last = 0;

  constructor(
    private readonly ground: Node,
    /** Called when the player taps a rival. */
    private readonly meet: (rival: SuperFactoryPlayerItem) => unknown,
    /** Called when a rival has left the street and no other rival can follow. */
    private readonly runOut: () => unknown,
  ) {}

  show(targets: readonly SuperFactoryPlunderInfoVO[], factoryRefId: number) {
    this.clear();
    const { ground, rows } = this;
    this.rivals = targets;
    this.last = WALKERS - 1;
    const step = ground.width / (WALKERS / rows);
    this.walkers = targets.slice(0, WALKERS).map((target, index) => {
      const walker = ground.addChild(new SuperFactoryPlayerItem());
      walker.setData(target, factoryRefId);
      walker.on(NodeEvent.Tap, this, () => this.meet(walker));
      walker.x = Math.floor((Math.floor(index / rows) + Math.random() * 0.5 + (index % 2) * 0.4) * step);
      this.place(walker, index % rows);
      walker.initAnimation(ground.width, () => this.sendNext(walker));
      return walker;
    });
  }

  clear() {
    for (const walker of this.walkers) {
      walker.clearTime();
      walker.destroy();
    }
    this.walkers = [];
  }

  private get rows() {
    return Math.max(2, Math.floor(this.ground.height / ROW));
  }

  /** Puts a rival into a row. Rivals in lower rows cover those in higher rows. */
  private place(walker: SuperFactoryPlayerItem, row: number) {
    walker.y = this.heightOf(row);
    walker.zOrder = walker.y;
  }

  private heightOf(row: number) {
    return NAME + Math.floor((row * (this.ground.height - HEIGHT - NAME)) / (this.rows - 1));
  }

  /** Index of the row with the most free space at its left end, where rivals enter the street. */
  private get freeRow() {
    const room = Array.from({ length: this.rows }, (_, row) => {
      const inRow = this.walkers.filter(({ isWalking, y }) => isWalking && y === this.heightOf(row));
      return Math.min(this.ground.width, ...inRow.map(({ x }) => x));
    });
    return room.indexOf(Math.max(...room));
  }

  /** When a rival has left the street, shows the next one who isn't walking already. */
  private sendNext(walker: SuperFactoryPlayerItem) {
    const { rivals } = this;
    const onTheWay = new Set(this.walkers.filter(({ isWalking }) => isWalking).map(({ info }) => info));
    const order = [...rivals.slice(this.last + 1), ...rivals.slice(0, this.last + 1)];
    const next = order.find((rival) => !onTheWay.has(rival) && rival.endTime > TimerUtils.serverTime);
    if (!next) return this.runOut();
    this.last = rivals.indexOf(next);
    walker.setData(next, walker.factoryRefId);
    this.place(walker, this.freeRow);
    walker.randomAnimation(this.ground.width, () => this.sendNext(walker));
  }
}
