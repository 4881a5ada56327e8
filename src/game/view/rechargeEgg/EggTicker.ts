/**
 * Scrolling list of the prizes that other players have won in the payment multiplier (充值扭蛋). Each prize multiplies the
 * diamonds of the winner's next payment.
 */
import { GameUtil } from '../../../core/util/GameUtil';
import { type Node, timer } from '../../../engine';
import type { CmdDyRechargeEggLog } from '../../../gen/proto/rechargeEgg_pb';
import { frameFigure } from '../dress/sub/frameFigure';
import { WelfareRechargeEggLogItem } from './item/WelfareRechargeEggLogItem';

/** How far the list entries move up in each frame, in layout pixels. */
const PACE = 0.5;
const GAP = 20;

export class EggTicker {
  constructor(
    private readonly panel: Node,
    private readonly box: Node,
  ) {
    frameFigure(panel);
  }

  /** Lists the prizes that players won before the screen opened, and starts to scroll. */
  start(log: readonly CmdDyRechargeEggLog[]) {
    this.box.destroyChildren();
    for (const entry of log) this.put(entry);
    this.box.y = this.panel.height;
    timer.frameLoop(1, this, this.roll);
  }

  stop() {
    timer.clearAll(this);
  }

  add(entry: CmdDyRechargeEggLog) {
    this.put(entry);
    const rows = this.box.children as Node[];
    if (rows.length < GameUtil.getConstantRefNumber('chatMaxNum')) return;
    const [first] = rows;
    const { height } = first;
    first.destroy();
    for (const row of this.box.children as Node[]) row.y -= height;
  }

  private put(entry: CmdDyRechargeEggLog) {
    const row = new WelfareRechargeEggLogItem();
    row.setData(entry);
    row.y = this.length;
    this.box.addChild(row);
  }

  private get length() {
    const last = this.box.children.at(-1) as Node | undefined;
    return last ? last.y + last.height : 0;
  }

  private roll() {
    this.box.y -= PACE;
    if (this.box.y < -this.length - GAP) this.box.y = this.panel.height + GAP;
  }
}
