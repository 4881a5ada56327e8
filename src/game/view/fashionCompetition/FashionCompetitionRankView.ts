/** Leaderboards of the fashion competition: one per week, and one for friends. Shows the selected player's outfit. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { hearTaps } from '../../../core/util/listBinding';
import { NodeEvent, type PointerEvent, Tween } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { FashionCompetitionRankViewUI } from '../../../gen/ui/ui/fashionCompetition/FashionCompetitionRankViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { CommonRankVO } from '../../../model/common/CommonRankVO';
import { DressHelper } from '../../../model/dress/DressHelper';
import { FashionCompetitionProxy, LikeType } from '../../../model/fashionCompetition/FashionCompetitionProxy';
import { FashionCompetitionRoundRefMgr } from '../../../model/fashionCompetition/FashionCompetitionRoundRefMgr';
import { RankProxy } from '../../../model/rank/RankProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdRankType } from '../../../runtime/net/protocol/enums';
import { DressSuitDetailPartItem } from '../dress/item/DressSuitDetailPartItem';
import { RankItem } from '../rank/item/RankItem';
import { competitionWeek } from './competitionWeek';
import { FashionCompetitionRankTimeItem } from './item/FashionCompetitionRankTimeItem';

/**
 * Shows either three weekly leaderboards with tabs or the friends' leaderboard with votes,
 * depending on the `type` argument. Replies store their ranks in RankProxy under one shared key,
 * and showRanks then draws the list, the outfit and the buttons from there. That is why the key is
 * emptied when the screen opens and the ranks must be stored before anything is drawn. `tab` holds
 * the chosen week, and `selected` the row whose outfit is shown.
 */
declare global {
  interface ScreenArgs {
    FashionCompetitionRankView: readonly [type: number, round: number, title: string, time: string];
  }
}

const { fashionCompetition } = CmdRankType;
/**
 * Value of the `type` argument that opens the friends' leaderboard. Other values open the weekly
 * ones.
 */
const FRIENDS = 2;
const LONG_TITLE = 7;
/** Width of the panel that shows the garments, in layout pixels, and milliseconds in which the panel slides in. */
const [PANEL, SLIDE] = [200, 200];
/**
 * Names up to this many characters are drawn at size 24 beside the outfit, longer ones at 16.
 */
const SHORT_NAME = 4;
/**
 * The heart's distance from the bottom at the start and at the end of its rise, in layout pixels,
 * and the duration in milliseconds.
 */
const [HEART_FROM, HEART_TO, HEART_TIME] = [150, 450, 500];

export class FashionCompetitionRankView extends BaseMediator<FashionCompetitionRankViewUI> {
  static override readonly NAME = 'FashionCompetitionRankView';
  override readonly layout = FashionCompetitionRankViewUI;

  /**
   * Index in `ranks`, counted from 0. The number that the player sees comes from getRank instead.
   */
  private selected = 0;
  /**
   * Stays 0 on the friends' leaderboard, since only showRounds connects the tabs to choose.
   */
  private tab = 0;

  private get isFriends() {
    return this.getArgs<'FashionCompetitionRankView'>()[0] === FRIENDS;
  }

  private get ranks(): readonly CommonRankVO[] {
    // Read from the proxy at each use, so new ranks count as soon as they are stored. A
    // leaderboard that was never stored counts as empty.
    return RankProxy.re.getRanks(fashionCompetition) ?? [];
  }

  override onInitUI() {
    const { view, isFriends } = this;
    const [, , title, time] = this.getArgs<'FashionCompetitionRankView'>();
    this.fitItemsTopHeight = [view.boxTop];
    this.nameRound(title, time);
    view.boxDetail.right = -PANEL;
    // A tap anywhere on the screen closes the panel. The panel and its button stop their taps from
    // bubbling up to this handler, or the panel would close when touched and right after it opens.
    view.on(NodeEvent.Tap, this, () => this.slide(false));
    view.boxDetail.on(NodeEvent.Tap, this, (event: PointerEvent) => event.stopPropagation());
    view.btnDetail.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      event.stopPropagation();
      if (view.listClothes.array.length) this.slide(true);
    });
    view.btnLike.on(NodeEvent.Tap, this, this.onLike);
    view.listTime.visible = view.viewSelf.visible = !isFriends;
    view.boxCount.visible = isFriends;
    // Removes the data of another leaderboard that was open before.
    this.empty();
    // On the friends' leaderboard, emptying the list has just made this notice visible. It is
    // hidden again until the reply shows whether there are any ranks.
    view.boxNone.visible = false;
    if (isFriends) {
      this.showCount();
      FashionCompetitionProxy.re.sendCmdFashionCompetitionFriendRankReqMsg();
    } else this.showRounds();
  }

  // ---- choosing a weekly leaderboard

  private nameRound(title: string, time: string) {
    const { lbTitle, lbTime } = this.view;
    lbTitle.text = title;
    lbTitle.fontSize = [...title].length > LONG_TITLE ? 28 : 36;
    lbTime.text = time;
  }

  private showRounds() {
    const { listTime } = this.view;
    const isSelected = (index: number) => index === this.tab;
    const names = [Lang.fc17, Lang.fc18, Lang.fc19];
    GameUtil.setSelectableList(listTime, names, FashionCompetitionRankTimeItem, this.choose.bind(this), isSelected);
    listTime.selectedIndex = 0;
  }

  /** Shows the leaderboard of a week: 0 is this week, 1 is last week, and 2 is the week before. */
  private choose(tab: number) {
    const [, round, title, time] = this.getArgs<'FashionCompetitionRankView'>();
    this.tab = tab;
    const past = FashionCompetitionRoundRefMgr.it.getFashionCompetitionRoundRefRefById(round - tab);
    if (tab) this.nameRound(past?.title ?? '', competitionWeek(tab));
    else this.nameRound(title, time);
    // This week comes from the general rank request, which is answered by RankInfo. Earlier weeks
    // have their own request with an absolute round: round 5 and tab 2 ask for round 3. With round
    // 2 and tab 2 the result would be 0, so nothing is sent and the notice appears.
    if (!tab) RankProxy.re.send2203(fashionCompetition);
    else if (round > tab) FashionCompetitionProxy.re.sendCmdFashionCompetitionRankQueryReqMsg(round - tab);
    else {
      // Must run before the notice is made visible, because showList hides it on the weekly
      // leaderboards.
      this.empty();
      this.view.viewSelf.visible = false;
      this.view.boxNone.visible = true;
    }
  }

  // ---- ranks and the selected outfit

  private empty() {
    RankProxy.re.setRankDataInfo([], fashionCompetition);
    this.showList();
  }

  private showList() {
    const { view, ranks, isFriends } = this;
    const hasAny = ranks.length > 0;
    view.btnDetail.visible = hasAny;
    view.btnLike.visible = hasAny && isFriends;
    // Only the friends' leaderboard shows the notice here. For an empty weekly one, showRanks
    // shows a tip.
    view.boxNone.visible = !hasAny && isFriends;
    view.listRank.itemRender = RankItem;
    view.listRank.renderHandler = (cell: RankItem, index: number) => {
      cell.setData(ranks[index], Lang.fc02);
      cell.select(index === this.selected);
    };
    hearTaps(view.listRank, (index) => {
      // A tap on the selected row changes nothing, so the same outfit isn't loaded again.
      if (index === this.selected || !ranks[index]) return;
      this.selected = index;
      // Draws the cells again, so that the earlier row loses its highlight and the new one gets
      // it.
      view.listRank.refresh();
      this.showChosen();
    });
    view.listRank.visible = hasAny;
    view.listRank.array = [...ranks];
    this.showChosen();
  }

  private showChosen() {
    const { boxSelect, lbSelect, btnLike } = this.view;
    // Undefined when the list is empty. The texts are then cleared, the vote button turns gray,
    // and showLook gets no garments and removes the old character.
    const chosen = this.ranks[this.selected];
    const name = chosen?.getNickname() ?? '';
    boxSelect.visible = !!chosen && !this.isFriends;
    lbSelect.text = chosen ? `${chosen.getRank()} ${name}` : '';
    lbSelect.fontSize = [...name].length <= SHORT_NAME ? 24 : 16;
    btnLike.gray = !chosen || FashionCompetitionProxy.re.targetIsLike(chosen.getPlayerId());
    this.showLook(chosen?.data.look?.clothingRefId ?? []);
  }

  private showLook(clothes: readonly number[]) {
    const { boxAvatar, listClothes } = this.view;
    // Hidden until the new outfit is ready, so the earlier player's character isn't seen next to
    // the new name.
    boxAvatar.visible = false;
    listClothes.itemRender = DressSuitDetailPartItem;
    listClothes.renderHandler = (cell: DressSuitDetailPartItem, index: number) => cell.setData(clothes[index], true);
    listClothes.array = [...clothes];
    listClothes.scrollBar.value = 0;
    this.setFemaleBg(clothes, this.view.getChildIndex(this.view.boxTop));
    if (!clothes.length) return boxAvatar.destroyChildren();
    return DressHelper.putModelWithClothes(boxAvatar, clothes, () => {
      if (!this._isClose) boxAvatar.visible = true;
    });
  }

  /**
   * Slides the panel with the outfit's garments in from the right, where it replaces the buttons, or slides it out
   * again.
   */
  private slide(isShown: boolean) {
    const { boxDetail, boxButtons } = this.view;
    // Most taps on the screen arrive while the panel is already hidden, and end here without a
    // tween.
    if (isShown === boxDetail.visible && !isShown) return;
    const hide = (node: typeof boxDetail) => () => {
      node.visible = false;
    };
    boxDetail.visible = boxButtons.visible = true;
    // Stops a slide in the other direction, whose `complete` would otherwise hide the node that is
    // now coming in.
    for (const node of [boxDetail, boxButtons]) Tween.clearAll(node);
    const complete = hide(isShown ? boxButtons : boxDetail);
    // Both nodes are visible while they move, and the one that leaves is hidden at the end.
    // Opening moves the panel from -200 to 0 and the buttons from 20 to -200.
    Tween.to(boxDetail, { right: isShown ? 0 : -PANEL }, SLIDE, { complete });
    Tween.to(boxButtons, { right: isShown ? -PANEL : 20 }, SLIDE);
  }

  // ---- votes for friends' outfits

  private showCount() {
    const { lbCount, lbCountMax } = this.view;
    lbCount.text = String(FashionCompetitionProxy.re.getFriendLikeCount());
    lbCountMax.text = `/${FashionCompetitionProxy.re.getFriendLikeLimit()}`;
  }

  private onLike() {
    const fc = FashionCompetitionProxy.re;
    // 0 stands for no selected friend, as on an empty list, and ends the method without a tip.
    const friendId = this.ranks[this.selected]?.getPlayerId() ?? 0;
    if (!friendId) return;
    // The limit is checked first, so a player without votes left sees that tip even for a friend
    // who already has their vote.
    if (!fc.canLikeFriend()) UIHelper.showTips(Lang.fc16);
    else if (fc.targetIsLike(friendId)) UIHelper.showTips(Lang.t35);
    else fc.sendCmdFashionCompetitionLikeReqMsg(LikeType.Friend, friendId);
  }

  private raiseHeart() {
    const { imgHeart } = this.view;
    imgHeart.visible = true;
    imgHeart.bottom = HEART_FROM;
    const complete = () => {
      imgHeart.visible = false;
    };
    Tween.to(imgHeart, { bottom: HEART_TO }, HEART_TIME, { complete });
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.RankInfo]: (board) => {
      // Ignores leaderboards that other screens have requested.
      if (board === fashionCompetition) this.showRanks(!this.isFriends);
    },
    ...onAny([CmdCode.FashionCompetitionFriendRank, CmdCode.FashionCompetitionRankQuery], ({ rank }) => {
      // These replies carry the ranks themselves, so they have to be stored before showRanks reads
      // them.
      RankProxy.re.setRankDataInfo(rank, fashionCompetition);
      this.showRanks(false);
    }),
    [CmdCode.FashionCompetitionLike]: ({ type }) => {
      // Votes in the competition itself arrive with the same command and don't change the friends'
      // count.
      if (type !== LikeType.Friend) return;
      this.showCount();
      this.raiseHeart();
    },
    // Loads the leaderboard again when somebody votes for the player's outfit.
    [CmdCode.FashionCompetitionFriendLikeBc]: () => {
      // Only this week's leaderboard is requested again; the friends' one and earlier weeks stay
      // as they are.
      if (!this.isFriends && !this.tab) RankProxy.re.send2203(fashionCompetition);
    },
  };

  /** Shows the loaded leaderboard. `hasOwn` is true if it comes with the player's own rank. */
  private showRanks(hasOwn: boolean) {
    const { viewSelf } = this.view;
    const mine = hasOwn && RankProxy.re.myRankVO(fashionCompetition);
    viewSelf.visible = hasOwn;
    if (mine) viewSelf.setData(mine, Lang.fc02);
    this.showList();
    // The tip is picked by tab: fc23 for this week, fc22 for last week and fc21 for the week
    // before.
    if (!this.ranks.length && !this.isFriends) UIHelper.showTips([Lang.fc23, Lang.fc22, Lang.fc21][this.tab]);
  }
}
