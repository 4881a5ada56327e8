/** Badges (red dots) of the furniture draw (家具赏), shown while the player has enough tickets for one or ten draws. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { RPPath } from '../../../core/defs/RPPath';
import { FurnitureLotteryProxy } from '../../../model/furnitureLottery/FurnitureLotteryProxy';
import type { FurniturePool } from '../../../model/furnitureLottery/FurnitureLotteryVO';
import { activityEnd, type Follows, itemCount } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

type Pool = Pick<FurniturePool, 'ActivityId' | 'refId'>;

class LotteryFn extends RPBaseFn {
  /** Paths of the badges that are on. */
  private known: readonly string[] = [];

  pathOf({ ActivityId, refId }: Pool) {
    return RPPathMgr.p2(this.prePath(), `${ActivityId}${refId}`);
  }

  protected override onCheck() {
    const { FurnitureLottery_JackpotDraw_One: ONE, FurnitureLottery_JackpotDraw_Ten: TEN } = RPPath;
    const state = FurnitureLotteryProxy.re.getFurnitureLotteryVO();
    const badges = new Map(this.known.map((path) => [path, false]));
    const pools = state.getFurnitureLotteryTimeRefs();
    for (const pool of pools) {
      const { ActivityId, refId } = pool;
      for (const [part, once] of [
        [ONE, true],
        [TEN, false],
      ] as const)
        badges.set(RPPathMgr.p2(this.pathOf(pool), part), state.getJackpotDrawRed(ActivityId, refId, once));
    }
    // Also switches off the badges of prize pools that no longer exist.
    for (const [path, isOn] of badges) this.toggle(isOn, path);
    this.known = [...badges].filter(([, isOn]) => isOn).map(([path]) => path);
    return true;
  }
}

class FurnitureLotteryCtrl extends RPFnCtrl {
  override readonly follows: Follows<FurnitureLotteryCtrl> = {
    checkRedPoint: [
      itemCount(eItem.FurnitureLotteryItem1),
      itemCount(eItem.FurnitureLotteryItem2),
      itemCount(eItem.FurnitureLotteryItem3),
      'FurnitureLotteryInfo',
      activityEnd(CmdEnumActivityType.FurnitureLottery),
    ],
  };
  protected readonly fn = new LotteryFn(this, eFnId.FurnitureLottery);

  override async init() {
    await FurnitureLotteryProxy.re.takeActivities();
  }

  checkRedPoint() {
    this.throttle();
  }

  /**
   * Returns the path that identifies the badge of a prize pool. The badge is shown while the player has enough tickets
   * for a prize draw.
   */
  pathOf(pool: Pool) {
    return this.fn.pathOf(pool);
  }
}

export const furnitureLotteryCtrl = new FurnitureLotteryCtrl();
