/**
 * Line in the report of a caravan's automatic trade on the silk road: one step, or the reason why the trade has
 * stopped.
 */
import { Box, Tween } from '../../../../engine';
import type { CmdSilkRoadDealResult } from '../../../../gen/proto/silkRoad_pb';
import { type EndKind, SilkRoadAutoEndItem } from './SilkRoadAutoEndItem';
import { SilkRoadAutoItem } from './SilkRoadAutoItem';

export interface TradeLine {
  /**
   * What the caravan sold and bought in one city, and the city where its automatic trade began. Missing if the trade
   * has stopped: then `end` says why.
   */
  step?: { result: CmdSilkRoadDealResult; startCity: number };
  end?: EndKind;
  /**
   * Lines that are added at the same time slide in one after another. This is the line's position in that order,
   * starting at 0. -1 once the line has been shown.
   */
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

  /** Replaces the content, because the list uses the same cells for other lines when the player scrolls. */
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
