/** Screen of the night tour (夜游): guild members dress for the evening's theme and meet in a street. */
import { Second } from '../../../core/defs/Constants';
import { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent, Tween, timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdGuildNoctivagantClothingBattleRspMsg } from '../../../gen/proto/guildNoctivagant_pb';
import { GuildNoctivagantMainViewUI } from '../../../gen/ui/ui/guild/GuildNoctivagantMainViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressUtil } from '../../../model/dress/DressUtil';
import { GuildNoctivagantRefMgr } from '../../../model/guild/config/GuildNoctivagantRefMgr';
import { GuildNoctivagantProxy } from '../../../model/guild/GuildNoctivagantProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ChatPreviewView } from '../chat/ChatPreviewView';
import { NightStreet } from './NightStreet';

/**
 * Combines a clock and a scrolling street. A timer redraws the countdown and the buttons each
 * second, while notifications redraw the title, the characters and the score from
 * GuildNoctivagantProxy. The street has pages 0 to 2, and moving it means changing the panel's
 * `x`, by a jump or by a glide, after which NightStreet must check again which characters are in
 * sight. An outfit goes out through a callback given to the dressing screen, and its result comes
 * back as a reaction.
 */
const { GuildNoctivagantInfo, GuildNoctivagantClothingBattle, GuildExit } = CmdCode;
const { Noctivagant_Change, Noctivagant_Opening, Noctivagant_Play_Left_To_Right } = NotifyName;
/**
 * Distance between two pages of the street. Page 0 is at x = 0, page 1 at -750 and page 2 at
 * -1500. NightStreet uses the same width to decide who is in sight, so the two values must agree.
 */
const PAGE = 750;
const LAST_PAGE = 2;
const GLIDE = 1000;
/**
 * Must be longer than GLIDE. With 1200 against 1000, the last page stays on the screen for about
 * 200 ms before the view jumps back to the middle.
 */
const BACK_IN_THE_MIDDLE = 1200;
const RULES = 134;
const CLOCK = 'hh:mm';

export class GuildNoctivagantMainView extends BaseMediator<GuildNoctivagantMainViewUI> {
  static override readonly NAME = 'GuildNoctivagantMainView';
  static override readonly fnId = eFnId.guild;
  override readonly layout = GuildNoctivagantMainViewUI;

  private street!: NightStreet;
  /**
   * Page that the left and right buttons count from. It starts at 1, the middle page, to match the
   * first position of `bgPanel`.
   */
  private index = 1;

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.boxContent];
    const taps: [keyof GuildNoctivagantMainViewUI & string, (event: PointerEvent) => unknown][] = [
      ['btnLeft', () => this.turn(-1)],
      ['btnRight', () => this.turn(1)],
      ['btnJoin', (event) => this.dress(event)],
      ['btnDress', (event) => this.dress(event)],
      ['btnReward', ({ target }) => ViewMgr.it.pushFrom(target, 'GuildNoctivagantRewardDialog')],
      ['btnDetail', ({ target }) => ViewMgr.it.pushFrom(target, 'GuildNoctivagantJoinDetailDialog')],
      ['btnTips', () => UIHelper.showSysDescView(RULES)],
    ];
    // The cast is needed because `name` could be the key of any part of the layout, and not each
    // of those has the type of a button.
    for (const [name, run] of taps) (view[name] as typeof view.btnLeft).on(NodeEvent.Tap, this, run);
    view.chat.addChild(new ChatPreviewView());
    view.bgPanel.x = -PAGE;
    // Has to exist before the reactions run, because drawing the players and scrolling both use
    // it.
    this.street = new NightStreet(view.bgPanel, view.layer1);
    this.setMusic(eBackgroundMusic.Guild);
    GuildNoctivagantProxy.re.isInNoctivagant = true;
    // Fills in the countdown at once. The loop below would leave it unset for the first second.
    this.showCurrentState();
    timer.loop(Second, this, this.showCurrentState);
    // The title and the players stay unset until the GuildNoctivagantInfo reaction runs.
    GuildNoctivagantProxy.re.sendGuildNoctivagantInfo();
  }

  protected override readonly reactions: Reactions = {
    // Goes back to the middle page before it places the players, so that the check for characters
    // in sight uses the final position.
    [GuildNoctivagantInfo]: () => {
      this.showTitle();
      this.scrollTo(1);
      this.showPlayers();
      this.showCurrentState();
    },
    [GuildNoctivagantClothingBattle]: (reply) => this.showResult(reply),
    [GuildExit]: () => this.destroy(),
    // Unlike the reaction to GuildNoctivagantInfo, this one leaves the scroll position alone, so a
    // change among the players doesn't move the street under the player's finger.
    [Noctivagant_Change]: () => {
      this.showPlayers();
      this.showCurrentState();
    },
    [Noctivagant_Opening]: () => this.showCurrentState(),
    [Noctivagant_Play_Left_To_Right]: () => this.playLeftToRight(),
  };

  override onClose() {
    // Stops a running glide first, because its update callback uses the street that the next line
    // clears.
    Tween.clearAll(this.view.bgPanel);
    this.street.clear();
    GuildNoctivagantProxy.re.isInNoctivagant = false;
    GuildNoctivagantProxy.re.sendGuildNoctivagantExit();
  }

  // ---- time and theme of tonight's tour

  private showCurrentState() {
    const { view } = this;
    const { re } = GuildNoctivagantProxy;
    const [hasJoined, isOpen, now] = [re.isJoinActivity(), re.isOpening(), TimerUtils.serverTime];
    view.imgLock.visible = !hasJoined;
    view.boxScore.visible = view.btnDress.visible = hasJoined;
    view.btnLeft.visible = view.btnRight.visible = hasJoined;
    // Players who haven't joined lose this button while the tour is open. Players who have joined
    // keep it at all times.
    view.btnDetail.visible = hasJoined || !isOpen;
    // `btnDress` turns gray but isn't disabled, so a tap outside the open hours still reaches
    // `dress`, which answers with a tip about the hours. `btnJoin` is disabled as well.
    view.btnJoin.disabled = view.btnJoin.gray = view.btnDress.gray = !isOpen;
    view.boxOpenLeftTime.visible = !isOpen;
    // If tonight's tour is over, counts down to tomorrow's.
    const start = re.getStartTime() + (now > re.getEndTime() ? TimerUtils.oneDayMilliseconds : 0);
    // With a tour from 20:00 to 22:00, this gives 8 hours at noon (until the start), 1 hour at
    // 21:00 (until the end), and 21.5 hours at 22:30 (until tomorrow's start).
    const left = TimerUtils.leftTime((isOpen ? re.getEndTime() : start) - now);
    const untilOpen = StringUtil.format(Lang.kk27, left);
    // Before the tour opens, `lbTime` shows the text "opens in …" to players who have joined. Other players see that
    // text in the middle of the screen, so `lbTime` shows them only the countdown.
    view.lbTime.text = hasJoined && !isOpen ? untilOpen : left;
    view.lbOpenLeftTime.text = untilOpen;
    view.lbTime1.text = this.hours;
  }

  /**
   * Opening hours as text, built from the same two times as the countdown. It serves both as a
   * label and as the tip for a tap outside the hours.
   */
  private get hours() {
    const { re } = GuildNoctivagantProxy;
    const [from, to] = [re.getStartTime(), re.getEndTime()].map((time) => TimerUtils.timeFormat(time, CLOCK));
    return StringUtil.format(Lang.kk36, from, to);
  }

  /**
   * Looked up at each use, because `titleRefId` can change while the screen is open. Callers must
   * handle a missing theme.
   */
  private get theme() {
    return GuildNoctivagantRefMgr.it.getTitleRef(GuildNoctivagantProxy.re.titleRefId);
  }

  /** Shows the theme of tonight's tour, with a larger first letter. */
  private showTitle() {
    // Destructuring splits the string by code points, so a character made of two UTF-16 units
    // stays whole. Without a theme, or with an empty title, both labels become empty.
    const [first = '', ...rest] = this.theme?.title ?? '';
    this.view.lbTitle1.text = first;
    this.view.lbTitle2.text = rest.join('');
  }

  // ---- players in the street

  private showPlayers() {
    const { view } = this;
    const { re } = GuildNoctivagantProxy;
    // NightStreet keeps the characters it already has and updates them, so calling this often
    // doesn't rebuild the street.
    this.street.show(re.getPlayers());
    view.lblNum.text = String(re.getJoinCount());
    view.lblTotal.text = `/${re.getJoinMaxCount()}`;
    const score = re.getMyScore();
    const grades = GuildNoctivagantRefMgr.it;
    view.imgScore.skin = grades.gradeSkin(grades.gradeOf(score));
    view.lblScore.text = String(score);
  }

  /**
   * Moves by one page and stops at the ends. On page 2, a step of 1 gives clamp(3, 0, 2) = 2, so
   * the street stays where it is.
   */
  private turn(step: number) {
    this.index = GameUtil.clamp(this.index + step, 0, LAST_PAGE);
    this.glide(this.index);
  }

  /**
   * Jumps without animation. It must stop a running glide, which would otherwise pull the panel
   * away again, and must call `showInSight` itself because no tween does it here.
   */
  private scrollTo(index: number) {
    this.index = index;
    Tween.clearAll(this.view.bgPanel);
    this.view.bgPanel.x = -PAGE * index;
    this.street.showInSight();
  }

  /**
   * Moves smoothly from the current position. The earlier glide is stopped so that two quick taps
   * don't leave two tweens fighting over `x`. The update callback adds characters as they come
   * into view and removes those that leave. It doesn't change `this.index`.
   */
  private glide(index: number) {
    const { bgPanel } = this.view;
    Tween.clearAll(bgPanel);
    Tween.to(bgPanel, { x: -PAGE * index }, GLIDE, { update: () => this.street.showInSight() });
  }

  /** Scrolls once through the whole street, and hides the buttons meanwhile. */
  private playLeftToRight() {
    const { boxContent, bgPanel } = this.view;
    boxContent.visible = false;
    bgPanel.mouseEnabled = false;
    // Jumps to the first page so that the glide crosses the whole street. This also sets `index`
    // to 0, and `scrollTo(1)` in the callback puts it right again before the buttons return.
    this.scrollTo(0);
    this.glide(LAST_PAGE);
    timer.once(BACK_IN_THE_MIDDLE, this, () => {
      boxContent.visible = true;
      bgPanel.mouseEnabled = true;
      this.scrollTo(1);
    });
  }

  // ---- outfit for tonight, and its result

  private dress({ target }: PointerEvent) {
    const { theme } = this;
    if (!GuildNoctivagantProxy.re.isOpening()) return UIHelper.showTips(this.hours);
    // There may be no row for tonight's theme, and the dressing screen needs two IDs from it.
    if (!theme) return;
    BeMgr.it.bindView('DressMainView', BeTransVO.create(target));
    // The dressing screen receives this function and passes it the chosen clothes. The result
    // doesn't return through it but arrives later as the GuildNoctivagantClothingBattle reaction.
    const send = (clothes: readonly number[]) => GuildNoctivagantProxy.re.sendGuildNoctivagantClothingBattle(clothes);
    DressUtil.openDressNoctivagantView(theme.clothingStageRefId, theme.refId, send, GuildNoctivagantMainView.NAME);
  }

  private showResult(result: CmdGuildNoctivagantClothingBattleRspMsg) {
    // Removes the dressing screen before the result opens, so that closing the result doesn't lead
    // back to it.
    ViewMgr.it.popByName('DressMainView');
    ViewMgr.it.pushByName('GuildNoctivagantDressResultView', [result]);
  }
}
