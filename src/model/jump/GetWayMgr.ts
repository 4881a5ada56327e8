/** Opens the screen to which a link leads. Tasks, items, icons and the new-player guide contain such links. */
import { FunctionOpenRefMgr } from '../../core/config/FunctionOpenRefMgr';
import { GetAwayRefMgr } from '../../core/config/GetAwayRefMgr';
import type { eGetWay } from '../../core/defs/eGetWay';
import { Lang } from '../../core/text/Lang';
import type { PointerEvent } from '../../engine';
import { single } from '../../framework/single';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { bbLog } from '../../runtime/log/loggers';
import { SdkUtils } from '../../sdk/SdkUtils';
import { ActivityEntry } from '../activity/ActivityEntry';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { activityWays } from './activityWays';
import { featureWays } from './featureWays';
import { soulMateAndGiftJump } from './steps';
import { closeFrontDialog, type Ways } from './ways';

const ways: Ways = { ...featureWays, ...activityWays };

export class GetWayMgr {
  static get it() {
    return single(this);
  }

  readonly closeFrontDialog = closeFrontDialog;
  readonly soulMateAndGiftJump = soulMateAndGiftJump;

  /**
   * Opens a link and returns true if that worked. `source` is usually the name of the screen that the player comes
   * from.
   */
  pushMediatorOfId(id: number, source?: unknown, click?: PointerEvent | null, extra?: unknown): boolean {
    if (typeof id !== 'number' || Number.isNaN(id)) return false;
    const row = GetAwayRefMgr.it.getGetAwayRefById(id);
    if (!row) {
      bbLog.error(`******请策划配置跳转ID（GetAwayRef）****${id}`);
      return false;
    }
    if (this.checkWxGameHide(id)) {
      bbLog.debug(`>>>>>>>>>>>>>>>>>微信ios审核 屏蔽 GetAwayRef -> ${id}`);
      return false;
    }
    const closed = row.jumpClass ? OpenMgr.checkOpen(row.jumpClass) : '';
    if (closed) {
      UIHelper.showTips(closed);
      return false;
    }
    const way = ActivityEntry.wayOf(id) ?? ways[id as eGetWay];
    if (!way) {
      bbLog.error(`未配置功能开启,id:${id}`);
      UIHelper.showTips(Lang.p4);
      return false;
    }
    return way({ id, fnId: row.jumpClass, source, click, extra }) ?? false;
  }

  pushMediatorOfIdWithoutArgs(id: number, click?: PointerEvent | null, extra?: unknown) {
    return this.pushMediatorOfId(id, undefined, click, extra);
  }

  /** Returns true if the link's feature is hidden from the reviewers of an app store, because it sells something. */
  checkWxGameHide(id: number) {
    const fnId = GetAwayRefMgr.it.getGetAwayRefById(id)?.jumpClass ?? 0;
    return SdkUtils.hideRecharge && FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)?.wxGameHide === 1;
  }
}
