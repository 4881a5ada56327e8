/** List entry for a past arena battle: shows the opponent, the result and the change of the player's rank. */
import { eArenaType } from '../../../../core/defs/eArenaType';
import { ArenaArrowImgCountry, ArenaImgCountry } from '../../../../core/defs/Images';
import { Lang } from '../../../../core/text/Lang';
import { escapeMarkup } from '../../../../engine/text/escapeMarkup';
import { ERPIconType } from '../../../../framework/RPFactory';
import { RPMgr } from '../../../../framework/RPMgr';
import { ArenaWarreportItemUI } from '../../../../gen/ui/ui/arena/item/ArenaWarreportItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import type { ArenaChallengeHistoryVO } from '../../../../model/arena/ArenaChallengeHistoryVO';
import { ArenaRankRefMgr } from '../../../../model/arena/ArenaRankRefMgr';
import { BattleProxy } from '../../../../model/fight/BattleProxy';

/**
 * Turns a battle report into a list entry. The report's type selects the sentence, the result
 * picture and the arrow, while the two ranks give the size of the change. setData keeps the
 * report, because updateWatchRp and the replay button need its time and ID afterwards. The Record
 * type makes the compiler demand a sentence for every battle type.
 */
const wordings: Record<eArenaType, (name: string) => string> = {
  [eArenaType.attackVictory]: (name) => `${Lang.p228}${name}${Lang.y155}!`,
  [eArenaType.attackFail]: (name) => `${Lang.p230}${name}${Lang.p231}`,
  [eArenaType.defenseVictory]: (name) => `${name}${Lang.p232}`,
  [eArenaType.defenseFail]: (name) => `${name}${Lang.p233}`,
};

export class ArenaWarreportItem extends ArenaWarreportItemUI {
  override $varName = 'ArenaWarreportItem';
  private report: ArenaChallengeHistoryVO | null = null;

  constructor() {
    super();
    ClickEffect.onTap(this.btnReplay, this, this.replay);
  }

  setData(report: ArenaChallengeHistoryVO) {
    this.report = report;
    const { type, vo, isVictory, oldRank, newRank } = report;
    this.imgResult.skin = ArenaImgCountry[type];
    this.lbResult.text = isVictory ? '胜' : '败';
    // Hides the arrow and the number together when the battle left the rank as it was.
    this.boxRank.visible = newRank !== oldRank;
    this.imgArrow.skin = ArenaArrowImgCountry[type];
    // Shows only the distance: a move from 120 to 95 gives 25. The direction comes from the arrow,
    // which is chosen by battle type.
    this.lbRise.text = String(Math.abs(newRank - oldRank));
    this.viewHead.showName(vo.playerPersonality ?? []);
    // The text is drawn as markup, so the nickname is escaped. Otherwise a name with angle
    // brackets could be read as tags and break the sentence.
    const name = `<font color="#b5540f">${escapeMarkup(vo.nickname ?? '')}</font>`;
    this.txtDesc.html = wordings[type](name);
    const partition = ArenaRankRefMgr.it.layerNumber(newRank)?.ref.buildingName ?? '';
    this.txtRank.html = `${Lang.p227}:${partition}#${newRank}${Lang.p219}`;
  }

  /** Marks the battle as new if it took place after this time. */
  updateWatchRp(since: number) {
    // A battle at exactly `since` doesn't count as new. An entry without a report uses time 0, so
    // it gets no icon for any `since` of 0 or more.
    RPMgr.setIcon((this.report?.battleTime ?? 0) > since, this, ERPIconType.NewIcon, { right: 4, top: 4 });
  }

  private replay() {
    // An entry that hasn't been filled yet has no battle ID to send.
    if (!this.report) return;
    BattleProxy.re.sendBattleReport(this.report.battleId);
  }
}
