/**
 * Screen of the fashion competition (时装大赛): shows the player's outfit for this week's theme, and has buttons for voting
 * and for the leaderboards.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eSysType } from '../../../core/defs/eSysType';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { FashionCompetitionViewUI } from '../../../gen/ui/ui/fashionCompetition/FashionCompetitionViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressUtil } from '../../../model/dress/DressUtil';
import { FashionCompetitionProxy } from '../../../model/fashionCompetition/FashionCompetitionProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { showTaste } from '../dress/item/tags';
import { competitionWeek } from './competitionWeek';

/** IDs of the leaderboards: the weekly one, and the one of the player's friends. */
const [ROUNDS, FRIENDS] = [1, 2];

/**
 * Opening the screen sends two requests and draws at once from what the proxy already holds; the
 * notifications in `reactions` then draw it again. The view keeps no copy of the competition's
 * state: round, title, outfit and likes are read from FashionCompetitionProxy on each draw or tap,
 * so a redraw needs no arguments.
 */
export class FashionCompetitionView extends BaseMediator<FashionCompetitionViewUI> {
  static override readonly NAME = 'FashionCompetitionView';
  static override readonly fnId = eFnId.FashionCompetition;
  override readonly layout = FashionCompetitionViewUI;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid198, this.view.btnJoin);
  }

  override onInitUI() {
    const { view } = this;
    const fc = FashionCompetitionProxy.re;
    this.fitItemsTopHeight = [view.boxTop];
    view.btnJoin.on(NodeEvent.Tap, this, this.onJoin);
    view.btnToLike.on(NodeEvent.Tap, this, this.onToLike);
    view.btnRank.on(NodeEvent.Tap, this, (event: PointerEvent) => this.openRank(event, ROUNDS));
    view.btnFriend.on(NodeEvent.Tap, this, (event: PointerEvent) => this.openRank(event, FRIENDS));
    view.btnHelp.on(NodeEvent.Tap, this, () => UIHelper.showSysDescView(eSysType.clothingActivity));
    RPMgr.setNode(view.btnJoin, fc.getFcJoinBtnRpPath());
    RPMgr.setNode(view.btnToLike, fc.getFcToLikeBtnRpPath());
    RPMgr.setNode(view.btnFriend, fc.getFcLikeFriendRpPath());
    // The replies come later, so `show` below draws whatever the proxy has now. The info reply
    // redraws the screen through `reactions`. The friend ranking has no reaction here; it matters
    // for the badge on btnFriend, which the badge controller checks again when that ranking
    // arrives.
    fc.sendCmdFashionCompetitionInfoReqMsg();
    fc.sendCmdFashionCompetitionFriendRankReqMsg();
    this.show();
  }

  /**
   * Round 0 stands for "no info yet", and the screens opened from here receive it as it is.
   */
  private get round() {
    return FashionCompetitionProxy.re.getFcInfo()?.round ?? 0;
  }

  private get title() {
    return FashionCompetitionProxy.re.theme?.title ?? '';
  }

  private show() {
    const { lbTitle, lbTimeName, lbTime, boxTaste, boxTag, lbEntry, btnJoin, lbLikeName, lbLike } = this.view;
    const fc = FashionCompetitionProxy.re;
    const clothes = fc.getFcDressClothes();
    lbTitle.text = this.title;
    lbTimeName.text = Lang.fc01;
    lbTime.text = competitionWeek();
    // Without a theme the whole taste box is hidden, so it doesn't matter that `showTaste` then
    // gets undefined.
    boxTaste.visible = !!fc.theme;
    showTaste(boxTag, fc.theme?.clothingStageRefId);
    // An empty outfit means that the player hasn't entered. The text here and the button label
    // below test the same condition, so keep them in step.
    lbEntry.text = clothes.length ? '已参赛，静候大家点赞' : '挑一身最出彩的穿搭来参赛';
    btnJoin.label = clothes.length ? Lang.fc04 : Lang.fc03;
    lbLikeName.text = Lang.fc05;
    // Counts the entries in the list of daily likes: three players give "3", and missing info
    // gives "0".
    lbLike.text = `${fc.getFcInfo()?.dailyLikePlayers.length ?? 0}`;
    this.showLook(clothes);
  }

  /**
   * Shows the player's outfit for the fashion competition. If they haven't entered one yet, shows the clothes that they
   * wear.
   */
  private showLook(clothes: readonly number[]) {
    DressHelper.putModelWithClothes(this.view.boxAvatar, clothes.length ? clothes : null);
  }

  // ---- buttons that open other screens

  private onJoin({ target }: PointerEvent) {
    // The flag is cleared before the time check, so even a tap that only shows the tip counts as
    // seen. The badge for entering needs this flag to be true.
    FashionCompetitionProxy.re.loginRpJoinShow = false;
    if (!FashionCompetitionProxy.re.isActivityTime()) {
      UIHelper.showTips(Lang.w170);
      return;
    }
    BeMgr.it.bindView('DressMainView', BeTransVO.create(target));
    DressUtil.openFashionCompetitionDressView(this.title, FashionCompetitionView.NAME);
  }

  private onToLike({ target }: PointerEvent) {
    // Both the answer and its tip come from one call. The login flag is cleared even if voting is
    // refused, but the badge can still stay when the player holds the maximum number of votes.
    const { can, tips } = FashionCompetitionProxy.re.canToLikeOther();
    FashionCompetitionProxy.re.loginRpLikeShow = false;
    if (!can) {
      UIHelper.showTips(tips);
      return;
    }
    ViewMgr.it.pushFrom(target, 'FashionCompetitionLikeView', [this.round]);
  }

  /**
   * `type` is ROUNDS or FRIENDS. The ranking screen gets its arguments by position, so their order
   * must match what it expects.
   */
  private openRank({ target }: PointerEvent, type: number) {
    ViewMgr.it.pushFrom(target, 'FashionCompetitionRankView', [type, this.round, this.title, competitionWeek()]);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny(
      [CmdCode.FashionCompetitionInfo, CmdCode.FashionCompetitionLike, CmdCode.FashionCompetitionLikeReward],
      () => this.show(),
    ),
    // Redraws first, so the new outfit is already in place under the dress-up screen if the player
    // chooses to go back.
    [CmdCode.FashionCompetitionDress]: () => {
      this.show();
      this.offerWayBack();
    },
  };

  /** Offers to go back to the competition. The player can also stay on the dress-up screen to try more clothes. */
  private offerWayBack() {
    // An outfit can also be saved while another screen is on top. The dialog would make no sense
    // there, because its button only closes DressMainView.
    if (ViewMgr.it.getTop()?.getMediatorName() !== 'DressMainView') return;
    const back = () => ViewMgr.it.popByName('DressMainView');
    UIHelper.showConfirmView('参赛成功！这身穿搭已登上本期舞台。', back, null, null, null, '返回大赛', '继续搭配');
  }
}
