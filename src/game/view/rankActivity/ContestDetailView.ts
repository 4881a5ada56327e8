/**
 * Base class of the screens for a single ranking contest: the best three on a podium, a list of the other ranks, and
 * buttons for rewards, milestones and packs.
 */
import { PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { DynamicActivityNames } from '../../../core/defs/DynamicActivityNames';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { type Box, type Label, type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdOtherPlayerModelRspMsg } from '../../../gen/proto/friend_pb';
import { DyRankActivityDetailDialogUI } from '../../../gen/ui/ui/rankActivity/DyRankActivityDetailDialogUI';
import { AtlasEffect } from '../../../mg/effect/AtlasEffect';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { controlOf } from '../../../mg/view/common/controlOf';
import type { Opening } from '../../../mg/view/common/screenArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { CommonMyRankVO } from '../../../model/common/CommonMyRankVO';
import type { CommonRankVO } from '../../../model/common/CommonRankVO';
import { DressHelper } from '../../../model/dress/DressHelper';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import type { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { showRank } from '../common/showRank';
import { ChallengeRankItem } from './item/ChallengeRankItem';
import type { RankFace } from './item/RankFace';
import { scoreOf } from './rankScore';

const PODIUM = [1, 2, 3] as const;
type Medal = (typeof PODIUM)[number];

/** Height of the list while it is closed, in layout pixels. Only the player's own rank is visible then. */
const OWN = 148;
/** Top edges of the list and the podium while the list is open, in layout pixels. */
const OPENED = { list: 670, podium: 316 };
/** Distance of the podium from the bottom edge while the list is closed, in layout pixels. */
const CLOSED_PODIUM = 127;
/** Centre of each picture of the glitter animation, in pixels from its top left corner. */
const MIDDLE = 80;
/** If a guild's emblem is missing, one of these numbers is written to the log. It tells where the emblem is missing. */
const [OWN_BADGE, PODIUM_BADGE] = [1, 2];

/** The player's own rank or, in a contest between guilds, the rank of their guild. */
export interface OwnPlace {
  /** -1 if there is no rank yet. */
  rank: number;
  score: string;
  /** The player's highest value ever, such as their highest power. Empty if the contest doesn't show it. */
  most?: string;
  player?: CommonRankVO | CommonMyRankVO | null;
  guild?: { name: string; president: string; badgeRefId: number };
}

export abstract class ContestDetailView extends BaseActivityMediator<DyRankActivityDetailDialogUI> {
  override readonly layout = DyRankActivityDetailDialogUI;
  override readonly opensAnew = true;

  private selected: Medal = 1;
  private winners: Partial<Record<Medal, CommonRankVO>> = {};

  /** True if guilds compete. They are then shown with their presidents. */
  protected abstract readonly isGuild: boolean;
  /** Entries of the leaderboard, the best first. */
  protected abstract get ranks(): readonly CommonRankVO[];
  protected abstract get own(): OwnPlace;
  /** Name of the value that is ranked, shown before each score. */
  protected abstract get valueName(): string;
  /** Requests the leaderboard from the server. */
  protected abstract fetch(): void;

  /** Shows or hides the badge on the button for packs, and places it on the parcel in the button's picture. */
  protected markPacks(hasFreeOne: boolean) {
    RPMgr.setIcon(hasFreeOne, this.view.btnGift, null, { right: -4, top: 120 });
  }

  /** Fills the parts of the screen that all contests have. `name` is the screen's title. */
  protected build(name: string) {
    const { view } = this;
    this.setTitle(name);
    view.viewRes.dataSource = eItem.DIAMONDS;
    view.boxPodium.visible = view.list.visible = false;
    this.showGlitter();
    this.bindPodium();
    this.moveList(false);
    this.show();
    this.fetch();
    // Packs are sold only until the contest ends. Then the badge for a free pack has to disappear.
    EventCenter.ED.on(DynamicActivityNames.ACTIVITY_REWARDING, this, (...types: CmdEnumActivityType[]) => {
      if (types.includes(this.getActivityType())) this.fetch();
    });
  }

  override setVisible(visible: boolean) {
    const isBack = visible && !this.isVisible();
    super.setVisible(visible);
    if (isBack) this.fetch();
  }

  private showGlitter() {
    for (const blendMode of ['', 'lighter']) {
      const glitter = new AtlasEffect(
        'ani/monthlyCard/monthlyCardEffect.ani',
        'res/atlas/effect/monthlyCard.atlas',
        blendMode,
      );
      Object.assign(glitter, { interval: 200, mouseEnabled: false });
      glitter.scale.set(0.9);
      glitter.pivot.set(MIDDLE, MIDDLE);
      this.view.btnGift.addChild(glitter).pos(58, 168);
      glitter.play();
    }
  }

  // ---- leaderboard

  /** Name of the notification that is sent when the leaderboard has loaded. */
  protected abstract boardNews(): string;

  protected override readonly reactions: Reactions = {
    [this.boardNews()]: () => this.show(),
    [CmdCode.OtherPlayerModel]: (reply) => this.dress(reply),
  };

  protected show() {
    const { ranks, isGuild, valueName } = this;
    const { list, boxPodium } = this.view;
    this.showOwn();
    this.winners = {};
    for (const medal of PODIUM) {
      const place = ranks.find((place) => place.getRank() === medal);
      this.part(medal, 'img').visible = !!place;
      if (!place) continue;
      this.winners[medal] = place;
      this.showWinner(medal, place);
    }
    boxPodium.visible = ranks.length > 0;
    list.itemRender = ChallengeRankItem;
    const others = ranks.filter((place) => place.getRank() > PODIUM.length);
    list.renderHandler = (cell: ChallengeRankItem, index: number) => cell.setData(others[index], valueName, isGuild);
    list.array = others;
    this.showSelected();
  }

  private showOwn() {
    const { view } = this;
    const { rank, score, most, player, guild } = this.own;
    view.lbScore.text = score;
    view.lbMost.text = most ? `${Lang.p173}:${most}` : '';
    showRank(view.imgRank, view.lbRank, rank, { guildMedals: true, disc: true });
    if (this.isGuild) {
      const { name = '', president, badgeRefId = 0 } = guild ?? {};
      view.lbName.text = name;
      view.lbIdentity.text = president ? `${Lang.p52}:${president}` : '';
      view.face.visible = !!badgeRefId && view.face.setGuild(badgeRefId, OWN_BADGE);
      return;
    }
    const { nickname, identityRefId } = GlobalData.player;
    view.lbName.text = nickname;
    view.lbIdentity.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId)?.name ?? '';
    view.face.visible = !!player;
    if (player) view.face.setPlayer(player);
  }

  private showWinner(medal: Medal, place: CommonRankVO) {
    const { isGuild } = this;
    const { badgeRefId = 0, presidentName = '' } = place.data;
    const face = this.part<RankFace>(medal, 'head');
    this.part(medal, 'imgGuildName').visible = isGuild;
    if (isGuild) face.setGuild(badgeRefId, PODIUM_BADGE);
    else face.setPlayer(place);
    this.part<Label>(medal, 'lbGuildName').text = place.getNickname();
    this.part<Label>(medal, 'lbName').text = isGuild ? `${Lang.p52}:${presidentName}` : place.getNickname();
    this.part<Label>(medal, 'lbDesc').text = this.valueName;
    this.part<Label>(medal, 'lbScore').text = scoreOf(place);
  }

  /** Returns the control with this name at one of the three positions on the podium. */
  private part<T extends Node = Box>(medal: Medal, name: string) {
    return controlOf<T>(this.view, name + medal);
  }

  // ---- selected player on the podium

  private select(medal: Medal) {
    if (!this.winners[medal] || medal === this.selected) return;
    this.selected = medal;
    this.showSelected();
  }

  private showSelected() {
    for (const medal of PODIUM) this.part(medal, 'imgSelect').visible = medal === this.selected;
    const { lookedAt } = this;
    if (lookedAt) FriendProxy.re.reqOtherPlayerModel(lookedAt);
  }

  /** Id of the player whose character is shown. For a guild, this is the president. */
  private get lookedAt() {
    const place = this.winners[this.selected];
    return (this.isGuild ? place?.data.presidentId : place?.getPlayerId()) ?? 0;
  }

  /** Shows the character of the selected player. Ignores late replies about a player who was selected before. */
  private dress({ playerId, look }: CmdOtherPlayerModelRspMsg) {
    const clothes = look?.clothingRefId ?? [];
    if (playerId !== this.lookedAt) return;
    const { boxModel } = this.view;
    this.setFemaleBg(clothes, this.view.getChildIndex(boxModel));
    DressHelper.putModelWithClothes(boxModel, clothes);
  }

  // ---- taps

  protected on(node: Node, tapped: (event: PointerEvent) => void) {
    ClickEffect.onTap(node, this, tapped);
  }

  protected open<Name extends keyof ScreenArgs>(screen: Name, args: ScreenArgs[Name], { target }: PointerEvent) {
    ViewMgr.it.pushFrom(target, screen, ...([args] as Opening<Name>));
  }

  private bindPodium() {
    const { btnArrow, imgArrow } = this.view;
    btnArrow.on(NodeEvent.Tap, this, () => this.moveList(imgArrow.rotation > 0));
    for (const medal of PODIUM) {
      this.part(medal, 'img').on(NodeEvent.Tap, this, () => this.select(medal));
      this.part<RankFace>(medal, 'head').head.on(NodeEvent.Tap, this, (event: PointerEvent) => {
        event.stopPropagation();
        const place = this.winners[medal];
        if (place) FriendUtil.showPlayerDetail(place.getPlayerId(), place.getServerId());
      });
    }
  }

  /** Opens or closes the list of the ranks below the podium. While the list is open, the buttons are hidden. */
  private moveList(isOpen: boolean) {
    const { view } = this;
    const { boxPodium, boxList, list, imgArrow } = view;
    boxList.top = isOpen ? OPENED.list : Number.NaN;
    if (!isOpen) boxList.height = OWN;
    // If both edges were set, even for a moment, the podium would stretch between them and cover the buttons.
    boxPodium.top = boxPodium.bottom = Number.NaN;
    if (isOpen) boxPodium.top = OPENED.podium;
    else boxPodium.bottom = CLOSED_PODIUM;
    list.visible = isOpen;
    view.boxSide.visible = view.boxChat.visible = !isOpen;
    imgArrow.rotation = isOpen ? -90 : 90;
  }
}
