/**
 * Helper for the dialogs about new merchant ranks and levels: postpones them during battles and story scenes, and lists
 * the improvements that they show.
 */
import { PlayerIdentityRefMgr } from '../../core/config/PlayerIdentityRefMgr';
import { PlayerLevelRefMgr } from '../../core/config/PlayerLevelRefMgr';
import { Second } from '../../core/defs/Constants';
import { eIdenTityType } from '../../core/defs/eIdenTityType';
import { Lang } from '../../core/text/Lang';
import { TimerUtils } from '../../core/util/TimerUtils';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { FuncOpenProxy } from '../funcOpen/FuncOpenProxy';
import { CurrShowVO } from '../talent/CurrShowVO';

interface Waiting {
  /** True for a new merchant rank, false for a new level. */
  isGrading: boolean;
  from: number;
  to: number;
}

export class IdentityUtil {
  private static waiting: Waiting[] = [];

  static waitingShowLevelUp(isGrading: boolean, from: number, to: number) {
    IdentityUtil.waiting.push({ isGrading, from, to });
  }

  /**
   * Opens the postponed dialogs about new merchant ranks and levels one after another, then the dialogs about new
   * features.
   */
  static showWaitingLevelUp() {
    for (const next of IdentityUtil.waiting.splice(0)) IdentityUtil.show(next);
    FuncOpenProxy.re.showWaitingDialog();
  }

  static show({ isGrading, from, to }: Waiting) {
    DialogViewManager.ins().push(isGrading ? 'IdentityGradingPromoteDialog' : 'IdentityPromoteDialog', [from, to]);
  }

  static clear() {
    IdentityUtil.waiting = [];
  }

  /** Lists what a new merchant rank improves: the income of shops, and how long they earn while the player is away. */
  static getIdentityGradingPromoteCount(from: number, to: number): CurrShowVO[] {
    const old = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(from);
    if (!old) return [];
    const next = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(to) ?? old;
    const away = ({ lastOfflineTime }: typeof old) => TimerUtils.leftTime3(lastOfflineTime * Second);
    return [
      new CurrShowVO(`${old.effect / 100}%->`, `${next.effect / 100}%`, '', `${Lang.p122}:`),
      new CurrShowVO(`${away(old)}->`, away(next), '', `${Lang.p123}:`),
    ];
  }

  /**
   * Returns a limit before and after a level-up. Despite its name, the type `talent` stands for the number of workers
   * in a shop. The other type stands for the highest level of talents (staff members).
   */
  static getLevelInformationCount(from: number, to: number, type: eIdenTityType): [old: number, next: number] {
    const old = PlayerLevelRefMgr.it.getPlayerLevelRefById(from);
    const next = PlayerLevelRefMgr.it.getPlayerLevelRefById(to) ?? old;
    if (!old?.maxTalentLevel || !next?.maxTalentLevel) return [0, 0];
    return type === eIdenTityType.talent
      ? [old.maxWorkerNum, next.maxWorkerNum]
      : [old.maxTalentLevel, next.maxTalentLevel];
  }
}
