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
const OFFSTAGE = -100;

export class RivalStreet {
  private rivals: SuperFactoryPlayerItem[] = [];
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
    this.last = WALKERS - 1;
    this.rivals = targets.map((target) => {
      const rival = ground.addChild(new SuperFactoryPlayerItem()).pos(OFFSTAGE, 0);
      rival.setData(target, factoryRefId);
      rival.on(NodeEvent.Tap, this, () => this.meet(rival));
      return rival;
    });
    const step = ground.width / (WALKERS / rows);
    for (const [index, rival] of this.rivals.slice(0, WALKERS).entries()) {
      rival.x = Math.floor((Math.floor(index / rows) + Math.random() * 0.5 + (index % 2) * 0.4) * step);
      this.place(rival, index % rows);
      rival.initAnimation(ground.width, () => this.sendNext());
    }
  }

  clear() {
    for (const rival of this.rivals) {
      rival.clearTime();
      rival.destroy();
    }
    this.rivals = [];
  }

  private get rows() {
    return Math.max(2, Math.floor(this.ground.height / ROW));
  }

  /** Who is nearer hides others. */
  private place(rival: SuperFactoryPlayerItem, row: number) {
    rival.y = this.heightOf(row);
    rival.zOrder = rival.y;
  }

  private heightOf(row: number) {
    return NAME + Math.floor((row * (this.ground.height - HEIGHT - NAME)) / (this.rows - 1));
  }

  /** Where there is most room behind whoever went last. */
  private get freeRow() {
    const room = Array.from({ length: this.rows }, (_, row) => {
      const inRow = this.rivals.filter(({ isWalking, y }) => isWalking && y === this.heightOf(row));
      return Math.min(this.ground.width, ...inRow.map(({ x }) => x));
    });
    return room.indexOf(Math.max(...room));
  }

  /** One has gone by, and the next one comes; nobody who is still on the way turns back. */
  private sendNext() {
    const { rivals } = this;
    const order = [...rivals.slice(this.last + 1), ...rivals.slice(0, this.last + 1)];
    const next = order.find(({ isWalking, info }) => !isWalking && info.endTime > TimerUtils.serverTime);
    if (!next) return this.runOut();
    this.last = rivals.indexOf(next);
    this.place(next, this.freeRow);
    next.randomAnimation(this.ground.width, () => this.sendNext());
  }
}
