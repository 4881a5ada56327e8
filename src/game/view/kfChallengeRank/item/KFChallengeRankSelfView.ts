/**
 * Line below the leaderboard of a cross-server contest (跨服冲榜), with the rank of the player, their server or their
 * guild.
 */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { KFChallengeRankSelfViewUI } from '../../../../gen/ui/ui/kfChallengeRank/item/KFChallengeRankSelfViewUI';
import type { DynamicActivityVO } from '../../../../model/activity/DynamicActivityVO';
import type { CommonMyRankVO } from '../../../../model/common/CommonMyRankVO';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import { KFChallengeGuildRankProxy } from '../../../../model/kfRankActivity/KFChallengeGuildRankProxy';
import type { KFChallengeRankListPersonVO } from '../../../../model/kfRankActivity/KFChallengeRankListPersonVO';
import type { KFChallengeRankListServerVO } from '../../../../model/kfRankActivity/KFChallengeRankListServerVO';
import { KFChallengeRankProxy } from '../../../../model/kfRankActivity/KFChallengeRankProxy';
import { GlobalData } from '../../../../model/player/GlobalData';
import { placeText } from '../../common/showRank';
import { scoreName } from '../contestScore';

/** Left edge of the name in layout pixels, with and without the player's portrait to its left. */
const NAME = { beside: 252, alone: 150 };
/** Top edge of the score in layout pixels. `above` leaves space for the player's best score in a second line. */
const SCORE = { above: 38, alone: 58 };

/**
 * Each public method fills the line for one kind of contest or tab, and several of them end in
 * `showName`, which hides the portrait unless told otherwise. `showHead` therefore has to be
 * called after `setPersonInfo`, and `showGuildHead` after `setGuildPersonInfo`. In the opposite
 * order, the portrait would vanish again.
 */
export class KFChallengeRankSelfView extends KFChallengeRankSelfViewUI {
  override $varName = 'KFChallengeRankSelfView';

  constructor() {
    super();
    // Hides both until there is data, because some setters return early without an entry and would
    // leave them as the layout has them.
    this.head.visible = this.lbPlaceNum.visible = false;
  }

  /**
   * Accepts null for a player who isn't on the leaderboard: `placeText` then gets undefined, and
   * the score shows as 0.
   */
  setPersonInfo(refId: number, activity: DynamicActivityVO, own: KFChallengeRankListPersonVO | null) {
    this.lbPlace.text = placeText(own?.rank);
    this.lbPlaceNum.visible = false;
    this.showName(GlobalData.player.nickname);
    this.showScore(refId, activity, own);
  }

  showHead(_activity: DynamicActivityVO, own: KFChallengeRankListPersonVO | null) {
    if (own) this.head.setPlayer(own);
    // With an entry, the name moves to 252 to leave space for the portrait. Without one, it stays
    // at 150 and the portrait is hidden.
    this.showName(GlobalData.player.nickname, !!own);
  }

  /** Does nothing if the player's server isn't on the leaderboard. */
  setServerInfo(refId: number, activity: DynamicActivityVO, own: KFChallengeRankListServerVO | null) {
    if (!own) return;
    // The empty name hides both the name label and the portrait, so only the place and the score
    // remain.
    this.showName('');
    this.lbPlace.text = `${Lang.t10}:`;
    this.lbPlaceNum.visible = true;
    this.lbPlaceNum.text = String(own.rank);
    this.showScore(refId, activity, own);
  }

  /**
   * Without an entry, the line keeps what it showed before. The name is that of the guild, which
   * `showGuildHead` can replace with the player's own.
   */
  setGuildPersonInfo(own: CommonMyRankVO | undefined, activity: DynamicActivityVO) {
    if (!own) return;
    const row = KFChallengeGuildRankProxy.re.getActivityRef(activity);
    // The name is read only while the player has a guild id. An empty name, or guild data that
    // hasn't been loaded, leads to `Lang.x34` in the next line.
    const guild = GlobalData.player.guildId > 0 ? GuildProxy.re.guildInfoData?.baseInfo?.name : '';
    this.showName(guild || Lang.x34);
    this.lbPlaceNum.visible = false;
    this.lbPlace.text = placeText(own.getRank());
    // A `historyMax` of -1 means that there is no best score. Null is then passed on, which leaves
    // out the second line.
    const isKnown = row?.showHistory === 1 && own.historyMax !== -1;
    this.showTexts(scoreName(row), own.myScore(), isKnown ? own.historyMax : null);
  }

  showGuildHead(own: CommonMyRankVO | undefined) {
    if (!own) return;
    this.head.setPlayer(own);
    this.showName(GlobalData.player.nickname, true);
  }

  private showName(name: string, hasHead = false) {
    this.head.visible = hasHead;
    this.lbName.visible = !!name;
    this.lbName.text = name;
    this.lbName.x = hasHead ? NAME.beside : NAME.alone;
  }

  /**
   * The structural type of `own` lets entries of players and of servers share this method.
   */
  private showScore(refId: number, activity: DynamicActivityVO, own: { value: number; history: number } | null) {
    const row = KFChallengeRankProxy.re.getActivityRef(activity, refId);
    // A missing entry gives a best score of 0, which is still shown if the row asks for it. Only a
    // row without `showHistory` 1 gives null.
    this.showTexts(scoreName(row), own?.value ?? 0, row?.showHistory === 1 ? (own?.history ?? 0) : null);
  }

  /**
   * Null and 0 differ here: null clears the second line and puts the score at 58, while 0 is
   * printed and moves the score up to 38.
   */
  private showTexts(name: string, score: number, history: number | null) {
    this.lbScore.text = `${name}:${MathUtil.activityBrief(score)}`;
    this.lbScore.y = history === null ? SCORE.alone : SCORE.above;
    this.lbHistory.text = history === null ? '' : `${Lang.p173}:${MathUtil.brief(history)}`;
  }
}
