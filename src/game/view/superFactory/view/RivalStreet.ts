/** The street on which rivals carry their goods past: some at a time, one after another. */
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { type Node, NodeEvent } from '../../../../engine';
import type { SuperFactoryPlunderInfoVO } from '../../../../model/superFactory/SuperFactoryPlunderInfoVO';
import { SuperFactoryPlayerItem } from './item/SuperFactoryPlayerItem';

const WALKERS = 15;
const HEIGHT = 100;
/** They walk in rows, as many as there is room for, so that hardly anybody hides another's name. */
const ROW = 110;
/** Over their heads. */
const NAME = 24;

export class RivalStreet {
  private rivals: readonly SuperFactoryPlunderInfoVO[] = [];
  /** However many rivals there are, only so many have figures: whoever has gone by lends hers to the next one. */
  private walkers: SuperFactoryPlayerItem[] = [];
  /** Who went last. */
  private last = 0;

  constructor(
    private readonly ground: Node,
    /** One was tapped. */
    private readonly meet: (rival: SuperFactoryPlayerItem) => unknown,
    /** Whoever isn't on the way has brought his goods home. */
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

  /** Who is nearer hides others. */
  private place(walker: SuperFactoryPlayerItem, row: number) {
    walker.y = this.heightOf(row);
    walker.zOrder = walker.y;
  }

  private heightOf(row: number) {
    return NAME + Math.floor((row * (this.ground.height - HEIGHT - NAME)) / (this.rows - 1));
  }

  /** Where there is most room behind whoever went last. */
  private get freeRow() {
    const room = Array.from({ length: this.rows }, (_, row) => {
      const inRow = this.walkers.filter(({ isWalking, y }) => isWalking && y === this.heightOf(row));
      return Math.min(this.ground.width, ...inRow.map(({ x }) => x));
    });
    return room.indexOf(Math.max(...room));
  }

  /** One has gone by, and the next one comes; nobody who is still on the way turns back. */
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
