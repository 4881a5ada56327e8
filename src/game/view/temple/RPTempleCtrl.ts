/**
 * Badges (red dots) for the temple (五路财神), where gods strengthen talents (staff members) and shops. Shown for gods that
 * the player can summon or upgrade, and once a day for a god that the player can buy with real money.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { eRpSkinType } from '../../../framework/RPFactory';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { isGodOnSale } from '../../../model/temple/isGodOnSale';
import { TempleProxy } from '../../../model/temple/TempleProxy';
import { TempleRefMgr } from '../../../model/temple/TempleRefMgr';
import { isUnlockable, nextLevel, nextStage } from '../../../model/temple/templeRules';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

/**
 * Runs two independent checks, one for summoning and upgrading gods and one for offers. Both
 * compute each badge's condition anew and pass it on even when it is false, so a badge can also go
 * out. The upgrade check stops early if the temple isn't in use, but the offer check has no such
 * condition, because its badges sit under the function ID of each offer.
 */
class TempleFn extends RPBaseFn<TempleCtrl> {
  protected override onCheck() {
    this.owner.checkTemple();
    this.owner.checkBuy();
    return true;
  }
}

class TempleCtrl extends RPFnCtrl {
  /**
   * The keys match the two check methods, which keeps purchase events apart from those about
   * upgrades.
   */
  override readonly follows: Follows<TempleCtrl> = {
    checkTemple: ['FiveGodsUnlock', 'FiveGodsStageUp', 'FiveGodsLevelUp', 'FiveGodsConditionUnlockBc'],
    checkBuy: ['TempleRP', 'FiveGodsDirectBuyPayBc', 'FiveGodsDirectBuyInfoBc'],
  };
  protected readonly fn = new TempleFn(this, eFnId.Temple);

  checkTemple() {
    if (!this.fn.isUse()) return;
    for (const god of TempleRefMgr.it.getRefs()) {
      const info = TempleProxy.re.getInfo(god.refId);
      if (!info) continue;
      const path = (name: string) => RPPathMgr.p3(this.fn.prePath(), god.refId, name);
      const [level, stage] = [nextLevel(info), nextStage(info)];
      // A summoned god can have the `stage` and `lv` badges at the same time, while a god not yet
      // summoned can only have `unlock`.
      this.toggle(info.unlock && !stage.isTop && stage.canPay, path('stage'));
      // Being able to pay isn't enough: the level must be neither the highest nor held back by a
      // cap.
      const canRise = info.unlock && !level.isTop && !level.isCapped && level.canPay;
      this.toggle(canRise, path('lv'), { skinType: eRpSkinType.upType });
      this.toggle(!info.unlock && isUnlockable(god), path('unlock'));
    }
  }

  checkBuy() {
    for (const row of TempleRefMgr.it.getBuyRefs()) {
      const seen = CommonProxy.re.getJson<number>(`GodBuy${row.functionId}`, 0);
      // A stored time ahead of the server's also counts as seen. If nothing is stored, the default
      // of 0 is neither ahead nor today, so the badge shows while the god is on sale.
      const isSeen = seen > TimerUtils.serverTime || TimerUtils.isToday(seen);
      this.toggle(isGodOnSale(row) && !isSeen, RPPathMgr.prePath(row.functionId));
    }
  }
}

export const RPTempleCtrl = new TempleCtrl();
