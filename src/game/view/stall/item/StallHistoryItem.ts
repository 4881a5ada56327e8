/**
 * List entry about an opponent who fights the player for stalls (摆摊). It shows either the report of one battle, or how
 * often the opponent has taken stalls from the player. The button opens a list of the opponent's stalls.
 */
import { Lang } from '../../../../core/text/Lang';
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { escapeMarkup, NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdKFStallBattleReport, CmdKFStallEnemy } from '../../../../gen/proto/kfStall_pb';
import { StallHistoryItemUI } from '../../../../gen/ui/ui/stall/item/StallHistoryItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { GlobalData } from '../../../../model/player/GlobalData';
import { KFStallMgr } from '../../../../model/stall/KFStallMgr';
import { isOwnServer, serverTag } from '../../../../model/stall/marketNames';
import { StallRefMgr } from '../../../../model/stall/StallRefMgr';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { showRank } from '../../common/showRank';

/**
 * Turns one server record into a list row. setData tells a battle report from an enemy record, and
 * showReport or showEnemy then fills the matching box. Both also store the opponent's id, server
 * and cross-server flag in the fields, which the tap handlers openCard and visit read later, so a
 * reused cell acts on the record it shows now. The sentence of a report comes from the functions
 * before the class: wordingOf picks the template, stallName and valueText supply the parts.
 */
const [NAME, VALUE] = ['#b5540f', '#1f7a8c'];
const colored = (text: string, color: string) => `<font color="${color}">${text}</font>`;
const [SEE, STRIKE_BACK] = ['查看', Lang.y139];
const TEAMS = 'StallTeamView';

interface Wording {
  text: string;
  /** True if the player won, as attacker or as defender. */
  isWon: boolean;
  button: string;
}

/** Returns the text, result and button for a battle report. They depend on whether the player attacked or defended. */
function wordingOf({ win, isKf, isGuild }: CmdKFStallBattleReport, isAttacker: boolean): Wording {
  // `win` is the attacker's result, so it counts as the player's own only in this branch; the two
  // returns below invert it for a defender.
  if (isAttacker) return { text: win ? Lang.c116 : isKf ? Lang.c118 : Lang.c117, isWon: win, button: SEE };
  if (win) return { text: isGuild ? Lang.c115 : Lang.c114, isWon: false, button: STRIKE_BACK };
  // A defence that held still offers to strike back if the stall is cross-server and not a
  // guild's. Example: isKf true, isGuild false, win false gives Lang.c113, isWon true and
  // STRIKE_BACK.
  return { text: isKf ? Lang.c113 : Lang.c112, isWon: true, button: isKf && !isGuild ? STRIKE_BACK : SEE };
}

/**
 * After a win of the attacker this is the reward count, otherwise the strength that the defence
 * has left. For a guild, surStars 2, surHpPercent 60, decStars 1 and decHpPercent 15 give 2 and
 * 60%, then 1 and 15% after a minus in brackets, with Lang.c120 after the star numbers.
 */
function valueText(report: CmdKFStallBattleReport) {
  const { win, isGuild, rewardCount, surHpPercent, surStars, decStars, decHpPercent } = report;
  if (win) return MathUtil.brief(longToNumber(rewardCount));
  if (!isGuild) return `${surHpPercent}%`;
  return `${surStars}${Lang.c120}${surHpPercent}%(-${decStars}${Lang.c120}${decHpPercent}%)`;
}

/**
 * The id is looked up in the cross-server table or the local one, depending on isKf. An id without
 * a row gives an empty string, so the report is still shown.
 */
function stallName({ isKf, stallRefId }: CmdKFStallBattleReport) {
  if (isKf) return KFStallMgr.it.getKFStallRef(stallRefId)?.name ?? '';
  const row = StallRefMgr.it.getStallRefById(stallRefId);
  return row ? `${row.stallPageName}*${row.stallLevel}${Lang.c119}` : '';
}

export class StallHistoryItem extends StallHistoryItemUI {
  private playerId = 0;
  private serverId = 0;
  private isKuaFu = false;

  constructor() {
    super();
    for (const part of [this.viewHead, this.btnCard]) part.on(NodeEvent.Tap, this, this.openCard);
    this.btnAct.on(NodeEvent.Tap, this, this.visit);
  }

  setData(record: CmdKFStallBattleReport | CmdKFStallEnemy, index: number) {
    // Tests whether the field exists, not its value, so an attacker id of 0 still makes a report.
    // The check also narrows the type for the two calls below.
    const isReport = 'atkPId' in record;
    this.boxReport.visible = isReport;
    this.boxEnemy.visible = !isReport;
    this.imgRank.visible = this.lbRank.visible = !isReport;
    if (isReport) this.showReport(record);
    else this.showEnemy(record, index + 1);
  }

  private showReport(report: CmdKFStallBattleReport) {
    const isAttacker = report.atkPId === GlobalData.player.playerId;
    // Takes the other side of the battle. If the player is not the attacker, the report is read as
    // one where the player defended.
    const [playerId, serverId, name, avatar] = isAttacker
      ? [report.defPId, report.defSId, report.defName, report.defAvatar]
      : [report.atkPId, report.atkSId, report.atkName, report.atkAvatar];
    this.playerId = playerId;
    this.serverId = serverId;
    this.isKuaFu = report.isKf;
    this.viewHead.setDataById(avatar, 0);
    const { text, isWon, button } = wordingOf(report, isAttacker);
    // The name ends up in html, where markup characters would act as tags. Escape it before
    // colored() wraps it, or the font tags would be escaped too.
    const other = escapeMarkup((report.isKf ? serverTag(serverId) : '') + name);
    // The templates receive their values in this order: opponent, stall, value.
    this.txtReport.html = StringUtil.format(
      text,
      colored(other, NAME),
      colored(stallName(report), VALUE),
      colored(valueText(report), VALUE),
    );
    this.imgResult.skin = `ui/common/gg_88_${isWon ? 2 : 1}.png`;
    this.lbResult.text = isWon ? '胜' : '败';
    this.lbTime.text = TimerUtils.timeFormat(longToNumber(report.time));
    this.btnAct.label = button;
  }

  private showEnemy(enemy: CmdKFStallEnemy, rank: number) {
    const { playerId, serverId, isKuaFu, avatar, playerName, guildName, count } = enemy;
    this.playerId = playerId;
    this.serverId = serverId;
    this.isKuaFu = isKuaFu;
    this.viewHead.setDataById(avatar, 0);
    this.lbName.text = serverTag(serverId) + playerName;
    this.btnCard.visible = isOwnServer(serverId);
    this.lbGuild.text = guildName || Lang.p176;
    this.lbCount.text = String(count);
    this.lbCountName.text = Lang.y143;
    showRank(this.imgRank, this.lbRank, rank);
    this.btnAct.label = STRIKE_BACK;
  }

  private openCard() {
    // The button is hidden for enemies from other servers, but the head stays tappable, so the
    // server is checked here as well.
    if (isOwnServer(this.serverId)) FriendUtil.showPlayerDetailView(this.playerId);
  }

  private visit({ target }: PointerEvent) {
    const { playerId, isKuaFu } = this;
    BeMgr.it.bindView(TEAMS, BeTransVO.create(target));
    ViewMgr.it.popByName('StallHistoryView');
    // StallTeamView gets the opponent's id and the cross-server flag, the same pair that
    // StallTipsItem passes.
    ViewMgr.it.pushByName(TEAMS, [playerId, isKuaFu]);
  }
}
