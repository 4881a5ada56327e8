/** A line in the story of a trade that runs by itself; it comes in from the right, once. */
import { Box, Tween } from '../../../../engine';
import type { CmdSilkRoadDealResult } from '../../../../gen/proto/silkRoad_pb';
import { type EndKind, SilkRoadAutoEndItem } from './SilkRoadAutoEndItem';
import { SilkRoadAutoItem } from './SilkRoadAutoItem';

export interface TradeLine {
  /** Either a step with the city where it all began, or an end. */
  step?: { result: CmdSilkRoadDealResult; startCity: number };
  end?: EndKind;
  /** Its place among those that came together; -1 once it has come in. */
  fresh: number;
}

const WIDTH = 633;
const END = 70;
const SLIDE = { ms: 300, delay: 150 };

export class TradeRow extends Box {
  static heightOf({ step }: TradeLine) {
    return step ? SilkRoadAutoItem.heightOf(step.result) : END;
  }

  constructor() {
    super();
    this.size(WIDTH, END);
  }

  /** What stood here goes, with its picture: only lines in sight have any. */
  setData(line: TradeLine) {
    this.destroyChildren();
    this.size(WIDTH, TradeRow.heightOf(line));
    const content = this.addChild(line.step ? new SilkRoadAutoItem() : new SilkRoadAutoEndItem());
    if (content instanceof SilkRoadAutoItem && line.step) content.setData(line.step.result, line.step.startCity);
    if (content instanceof SilkRoadAutoEndItem) content.setData(line.end ?? 0);
    content.cached = true;
    if (line.fresh < 0) return;
    const turn = line.fresh + 1;
    line.fresh = -1;
    content.x = WIDTH;
    Tween.to(content, { x: 0 }, SLIDE.ms * turn, { delay: SLIDE.delay * turn });
  }
}
