/** Screen of the fashion competition (时装大赛) that shows two outfits. The player votes for one of them. */
import { VipModuleChallengeCountRefMgr } from '../../../core/config/VipModuleChallengeCountRefMgr';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { Box, type Label, type Node, NodeEvent, Tween } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import type {
  CmdFashionCompetitionLikeRspMsg,
  CmdFashionCompetitionPlayer,
  CmdFashionCompetitionQueryRspMsg,
} from '../../../gen/proto/fashionCompetition_pb';
import { FashionCompetitionLikeViewUI } from '../../../gen/ui/ui/fashionCompetition/FashionCompetitionLikeViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { controlOf } from '../../../mg/view/common/controlOf';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressHelper } from '../../../model/dress/DressHelper';
import { FashionCompetitionProxy, LikeType } from '../../../model/fashionCompetition/FashionCompetitionProxy';
import { FashionCompetitionRefMgr } from '../../../model/fashionCompetition/FashionCompetitionRefMgr';
import { FashionCompetitionRoundRefMgr } from '../../../model/fashionCompetition/FashionCompetitionRoundRefMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';

/**
 * Takes the player through votes on pairs of outfits: it requests a pair, loads both characters
 * off screen, slides them in and sends the player's choice. Requests go out through
 * FashionCompetitionProxy, and the replies are drawn from `reactions`, so the order is begin,
 * showPair, enter, slideIn, onLike and showVote. `canVote` and `pair` are shared by these steps:
 * the first closes voting while a pair is loading or already has a vote, the second tells a late
 * load that its pair is outdated.
 */
declare global {
  interface ScreenArgs {
    FashionCompetitionLikeView: readonly [round: number];
  }
}

/**
 * Nodes of one half of the screen. The index in `sides` is 0 for the left outfit, whose node names
 * end in 1, and 1 for the right one. The same index is sent as the vote and picks the entry of
 * BUBBLES.
 */
interface Side {
  box: Node;
  avatar: Node;
  none: Node;
  nameBox: Node;
  name: Label;
  countBox: Node;
  count: Label;
  button: Node;
}

/** Titles with more characters than this have the smaller font size. */
const LONG_TITLE = 7;
/** Font sizes of the title. */
const [LARGE, SMALL] = [40, 28];
/** Milliseconds in which the outfits slide in, a heart rises after a vote, and the players' names appear. */
const [SLIDE, RISE, FADE] = [400, 600, 100];
/** How far the heart rises after a vote, in layout pixels. */
const HEIGHT = 300;
/** X positions of the speech bubble that thanks the player for a vote: above the left or the right outfit. */
const BUBBLES = [180, 560];
/**
 * Distance of the bubble from the top at a screen scale of 1. showVote divides it by the scale, so
 * a scale of 2 gives 100.
 */
const BUBBLE_TOP = 200;

export class FashionCompetitionLikeView extends BaseMediator<FashionCompetitionLikeViewUI> {
  static override readonly NAME = 'FashionCompetitionLikeView';
  override readonly layout = FashionCompetitionLikeViewUI;

  private round = 0;
  /**
   * Becomes true in slideIn. It is cleared by reset, when a vote is sent, and when the reply to a
   * vote arrives.
   */
  private canVote = false;
  /** Counts the pairs of outfits. Characters of an earlier pair are ignored if they finish loading later. */
  private pair = 0;

  override onInitUI() {
    const { view } = this;
    const fc = FashionCompetitionProxy.re;
    this.fitItemsTopHeight = [view.boxTop];
    for (const [index, { button }] of this.sides.entries()) button.on(NodeEvent.Tap, this, () => this.onLike(index));
    view.viewCount.setData(fc.getFcInfo()?.countInfo?.totalLikeCount ?? 0);
    this.begin(this.getArgs<'FashionCompetitionLikeView'>()[0]);
    this.showStock();
  }

  private begin(round: number) {
    const { lbTitle } = this.view;
    const row = FashionCompetitionRoundRefMgr.it.getFashionCompetitionRoundRefRefById(round);
    // Stored before the row is looked up, so that another info message with the same round doesn't
    // start it again, even if the round has no row.
    this.round = round;
    this.reset();
    if (!row) return this.autoClose(0);
    lbTitle.text = row.title;
    // Spreading the string counts code points, so a character made of two UTF-16 units counts
    // once. A title of 7 characters keeps size 40, and one of 8 gets 28.
    lbTitle.fontSize = [...row.title].length > LONG_TITLE ? SMALL : LARGE;
    FashionCompetitionProxy.re.sendCmdFashionCompetitionQueryReqMsg();
  }

  /** Controls for the left and for the right outfit. */
  private get sides(): readonly Side[] {
    const { view } = this;
    return [1, 2].map((n) => ({
      box: controlOf(view, `boxSide${n}`),
      avatar: controlOf(view, `boxAvatar${n}`),
      none: controlOf(view, `imgNone${n}`),
      nameBox: controlOf(view, `boxName${n}`),
      name: controlOf<Label>(view, `lbName${n}`),
      countBox: controlOf(view, `boxCount${n}`),
      count: controlOf<Label>(view, `lbCount${n}`),
      button: controlOf(view, `btnLike${n}`),
    }));
  }

  /** Number of votes that the player has left. */
  private get stock() {
    return ItemUtils.getResItemNum(eItem.FASHION_COMPETITION_LIKE_COUNT);
  }

  private showStock() {
    const { viewCount, restore } = this.view;
    const id = eItem.FASHION_COMPETITION_LIKE_COUNT;
    const row = VipModuleChallengeCountRefMgr.it.getVipModuleChallengeCountRefById(GlobalData.player.vipLevel, id);
    viewCount.updateItemCount(this.stock);
    restore.visible = false;
    // The limit depends on the VIP level. With a limit of 10, a player with 9 votes passes this
    // check and one with 10 doesn't. Without a row for the level, the control stays hidden.
    if (row && this.stock < row.restoreLimit) restore.setData(id);
  }

  // ---- pair of outfits

  private reset() {
    // Closes voting and hides what belongs to a single pair. `box` and `avatar` are left alone on
    // purpose, because showPair calls this while the earlier outfits are still on screen.
    const { boxBubble, lbNone, imgHeart } = this.view;
    this.canVote = false;
    boxBubble.visible = lbNone.visible = imgHeart.visible = false;
    for (const { none, nameBox, countBox, button } of this.sides) {
      for (const node of [none, nameBox, countBox, button]) node.visible = false;
      button.gray = true;
    }
  }

  /** Loads both characters before it shows them. Until then, the previous pair stays visible. */
  private showPair({ clothingRefId1, clothingRefId2 }: CmdFashionCompetitionQueryRspMsg) {
    // Raised even if the new reply turns out to be empty. Otherwise a load that is still running
    // for the earlier pair would pass the check in `dressed` and replace the placeholders.
    const pair = ++this.pair;
    this.reset();
    // One missing outfit is enough to treat the whole pair as missing. Both sides then show their
    // placeholder, and voting stays closed because reset has just run.
    if (!clothingRefId1.length || !clothingRefId2.length) {
      this.view.lbNone.visible = true;
      for (const { box, avatar, none } of this.sides) {
        avatar.destroyChildren();
        box.visible = none.visible = true;
      }
      return;
    }
    const rooms = this.sides.map(({ avatar }) => new Box().size(avatar.width, avatar.height));
    const dress = (index: number, clothes: readonly number[], ready: () => void) => {
      const dressed = () => {
        if (!this._isClose && pair === this.pair) return ready();
        // The rooms have no parent until enter runs, so closing the screen wouldn't destroy them.
        // Both are destroyed here, whichever character has just finished.
        for (const room of rooms) room.destroy();
      };
      DressHelper.putFcModelWithClothes(null, rooms[index], clothes, dressed, true);
    };
    // The second character starts to load only when the first is ready and still wanted, so enter
    // runs once, with both rooms filled.
    dress(0, clothingRefId1, () => dress(1, clothingRefId2, () => this.enter(rooms)));
  }

  private enter(rooms: readonly Node[]) {
    for (const [index, { avatar }] of this.sides.entries()) {
      avatar.destroyChildren();
      // With all four margins at 0, the room follows the size of the avatar node. As its child, it
      // is removed by destroyChildren when the next pair enters.
      avatar.addChild(Object.assign(rooms[index], { left: 0, right: 0, top: 0, bottom: 0 }));
    }
    this.slideIn();
  }

  private slideIn() {
    const [left, right] = this.sides;
    // Set before the tweens start, so a tap during the 400 ms of the slide already counts as a
    // vote.
    this.canVote = true;
    for (const { box, button } of this.sides) {
      box.visible = button.visible = true;
      button.gray = false;
    }
    // Each outfit starts one box width outside its edge and moves to its place in the layout: a
    // box 300 wide starts at -300.
    Tween.from(left.box, { left: -left.box.width }, SLIDE, { ease: 'expoInOut' });
    Tween.from(right.box, { right: -right.box.width }, SLIDE, { ease: 'expoInOut' });
  }

  // ---- voting for an outfit

  private onLike(index: number) {
    if (!this.canVote) {
      UIHelper.showTips(Lang.fc12);
    } else if (this.stock > 0) {
      const { pair } = this;
      // Closed before the reply arrives, so a quick second tap shows the tip instead of sending
      // another vote.
      this.canVote = false;
      // If the request fails, the player sees the reason and can vote for this pair again.
      FashionCompetitionProxy.re.sendCmdFashionCompetitionLikeReqMsg(LikeType.Vote, index).catch(() => {
        this.canVote = pair === this.pair;
      });
    } else {
      UIHelper.showTips(Lang.fc16);
    }
  }

  private showVote({ player1, player2, targetId, type }: CmdFashionCompetitionLikeRspMsg) {
    // Votes for friends' outfits are answered with the same command, and must not change this
    // screen.
    if (type !== LikeType.Vote) return;
    const { viewCount, boxBubble, lbBubble } = this.view;
    // A target that isn't the first player counts as the right outfit, which gives index 1 and
    // puts the bubble at x 560.
    const liked = player1?.playerId === targetId ? 0 : 1;
    this.canVote = false;
    viewCount.updateLikeCount(FashionCompetitionProxy.re.getFcInfo()?.countInfo?.totalLikeCount ?? 0);
    for (const [index, player] of [player1, player2].entries()) this.showPlayer(this.sides[index], player);
    lbBubble.text = FashionCompetitionRefMgr.it.getFashionCompetitionRef().thanking;
    boxBubble.top = BUBBLE_TOP / ScreenAdapter.scale;
    boxBubble.x = BUBBLES[liked];
    fadeIn(boxBubble);
    this.raiseHeart(this.sides[liked].box);
  }

  private showPlayer({ button, nameBox, name, countBox, count }: Side, player?: CmdFashionCompetitionPlayer) {
    // Only the look changes here. A tap still reaches onLike, which answers with a tip because
    // `canVote` is false. A missing player gets an empty name and a score of 0.
    button.gray = true;
    name.text = player?.playerName ?? '';
    count.text = `${Lang.fc02}:${player?.score ?? 0}`;
    fadeIn(nameBox);
    fadeIn(countBox);
  }

  private raiseHeart(box: Node) {
    const { imgHeart } = this.view;
    // Centres the position on the outfit that got the vote: x 100 and width 300 give 250. The
    // values are in the coordinates of the box's parent, so the heart needs the same origin.
    imgHeart.pos(box.x + box.width / 2, box.y + box.height / 2);
    imgHeart.visible = true;
    const complete = () => {
      imgHeart.visible = false;
    };
    // Stops a rise that is still running, as two tweens would otherwise compete for `y` and the
    // older one would hide the heart too early.
    Tween.clearAll(imgHeart);
    Tween.to(imgHeart, { y: imgHeart.y - HEIGHT }, RISE, { complete });
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    /** Shows the new theme when the next competition begins on Monday. */
    [CmdCode.FashionCompetitionInfo]: ({ round }) => round !== this.round && this.begin(round),
    [CmdCode.FashionCompetitionQuery]: (reply) => this.showPair(reply),
    [CmdCode.FashionCompetitionLike]: (reply) => this.showVote(reply),
    [CmdCode.FashionCompetitionLikeReward]: () =>
      this.view.viewCount.updateLikeCount(FashionCompetitionProxy.re.getFcInfo()?.countInfo?.totalLikeCount ?? 0),
    ...onAny([CmdCode.ItemBc, CmdCode.VipBuyModuleChallengeCount], () => this.showStock()),
  };
}

function fadeIn(node: Node) {
  node.visible = true;
  // Transparent from the start, so the node doesn't flash at full strength before the tween
  // begins.
  node.alpha = 0;
  Tween.to(node, { alpha: 1 }, FADE);
}
