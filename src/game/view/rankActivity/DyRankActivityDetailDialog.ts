/** One contest: its first three on a podium, the others below, and where its rewards and packs are. */
import { PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { type Box, type Label, type Node, NodeEvent, type PointerEvent } from '../../../engine';
import type { Notification } from '../../../framework/Notification';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdOtherPlayerModelRspMsg } from '../../../gen/proto/friend_pb';
import { DyRankActivityDetailDialogUI } from '../../../gen/ui/ui/rankActivity/DyRankActivityDetailDialogUI';
import { AtlasEffect } from '../../../mg/effect/AtlasEffect';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { CommonRankVO } from '../../../model/common/CommonRankVO';
import { DressHelper } from '../../../model/dress/DressHelper';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { GlobalData } from '../../../model/player/GlobalData';
import { RankProxy } from '../../../model/rank/RankProxy';
import { DyRankActivityNewVO } from '../../../model/rankActivity/DyRankActivityNewVO';
import { DyRankActivityProxy } from '../../../model/rankActivity/DyRankActivityProxy';
import type { DyRankActivityVO } from '../../../model/rankActivity/DyRankActivityVO';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { dyRankActivityCtrl } from './dyRankActivityCtrl';
import { ChallengeRankItem } from './item/ChallengeRankItem';
import type { RankFace } from './item/RankFace';
import { showRank } from './rankMark';
import { ownScore, scoreOf, valueName } from './rankScore';
import { openStrategy } from './strategy';

declare global {
  interface ScreenArgs {
    DyRankActivityDetailDialog: readonly [state?: DyRankActivityVO | null];
  }
}

const PODIUM = [1, 2, 3] as const;
type Medal = (typeof PODIUM)[number];

/** Of her own line, which stays in sight while the list is closed. */
const OWN = 148;
const OPENED = { list: 670, podium: 316 };
const CLOSED_PODIUM = 127;
const STAGE_BUTTON = { guild: 457, player: 356 };
/** Of the glitter's frames. */
const MIDDLE = 80;
const [OWN_BADGE, PODIUM_BADGE] = [1, 2];

/** What a board tells her of her own guild and her past. */
interface Besides {
  dyExtInfo?: string;
  guildName?: string;
  presidentName?: string;
  badgeRefId?: number;
}

export class DyRankActivityDetailDialog extends BaseActivityMediator<DyRankActivityDetailDialogUI> {
  static override readonly NAME = 'DyRankActivityDetailDialog';
  static override readonly fnId = eFnId.dyRankActivity;
  override readonly opensAnew = true;

  private state!: DyRankActivityVO;
  private selected: Medal = 1;
  private winners: Partial<Record<Medal, CommonRankVO>> = {};

  override getActivityType() {
    return CmdEnumActivityType.RankActivity;
  }

  override getActivityId() {
    return this.getArgs<ScreenArgs['DyRankActivityDetailDialog']>()?.[0]?.activityId ?? '';
  }

  override init() {
    this.setViewComponent(new DyRankActivityDetailDialogUI());
  }

  override onInitUI() {
    const [state] = this.getArgs<ScreenArgs['DyRankActivityDetailDialog']>() ?? [];
    if (!state) {
      this.destroy();
      return;
    }
    this.state = state;
    DyRankActivityProxy.re.updateLastOpenActivityId(state.activityId);
    const { view } = this;
    const { name, systemDesc } = state.activityRef;
    this.setTitle(name);
    view.viewRes.dataSource = eItem.DIAMONDS;
    view.btnMember.visible = state.isGuild;
    view.btnStage.y = state.isGuild ? STAGE_BUTTON.guild : STAGE_BUTTON.player;
    view.btnStage.visible = !!state.getRankStageRef();
    view.btnWay.visible = view.btnGift.visible = state.isShow;
    view.btnHelp.visible = systemDesc !== 0;
    view.boxPodium.visible = view.list.visible = false;
    this.showGlitter();
    this.bindButtons();
    this.moveList(false);
    RPMgr.setNode(view.btnReward, dyRankActivityCtrl.getRPPathReward(state));
    RPMgr.setNode(view.btnStage, dyRankActivityCtrl.getRPPathRankStage(state.activityId));
    this.show();
    this.fetch();
  }

  override onClose() {
    super.onClose();
    if (!this.state) return;
    const { btnReward, btnStage } = this.view;
    RPMgr.removeNode(dyRankActivityCtrl.getRPPathReward(this.state), true, btnReward);
    RPMgr.removeNode(dyRankActivityCtrl.getRPPathRankStage(this.state.activityId), true, btnStage);
    // The cards of the hub hear of the boards again.
    new DyRankActivityNewVO().setDyRankActivityVO();
  }

  override setVisible(visible: boolean) {
    const isBack = visible && !this.isVisible();
    super.setVisible(visible);
    if (isBack && this.state) this.fetch();
  }

  private fetch() {
    RankProxy.re.send2203(this.state.rankType);
  }

  private showGlitter() {
    for (const blendMode of ['', 'lighter']) {
      const glitter = new AtlasEffect(
        'ani/monthlyCard/monthlyCardEffect.ani',
        'res/atlas/effect/monthlyCard.atlas',
        blendMode,
      );
      Object.assign(glitter, { interval: 200, mouseEnabled: false });
      glitter.scale.set(1.1);
      glitter.pivot.set(MIDDLE, MIDDLE);
      this.view.btnGift.addChild(glitter).pos(58, 183);
      glitter.play();
    }
  }

  // ---- the board

  override listNotificationInterests() {
    return [CmdCode.RankInfo, CmdCode.OtherPlayerModel];
  }

  override handleNotification(notification: Notification) {
    if (!this.state) return;
    if (notification.getName() === CmdCode.RankInfo) this.show();
    else this.dress(notification.getBody<CmdOtherPlayerModelRspMsg>());
  }

  private show() {
    const { activityRef, rankType, isGuild } = this.state;
    const ranks = RankProxy.re.getRanks(rankType) ?? [];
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
    list.renderHandler = (cell: ChallengeRankItem, index: number) =>
      cell.setData(others[index], activityRef.title, isGuild);
    list.array = others;
    this.showSelected();
  }

  private showOwn() {
    const { activityRef, rankType, isGuild } = this.state;
    const own = RankProxy.re.myRankVO(rankType);
    const besides = own?.getExtraInfo<Besides>() ?? {};
    const { view } = this;
    view.lbScore.text = ownScore(activityRef, own?.myScore() ?? 0);
    view.lbMost.text = besides.dyExtInfo ? `${Lang.p173}:${MathUtil.brief(Number(besides.dyExtInfo))}` : '';
    showRank(own?.getRank() ?? -1, view);
    if (isGuild) {
      const { guildName = '', presidentName, badgeRefId } = besides;
      view.lbName.text = guildName;
      view.lbIdentity.text = presidentName ? `${Lang.p52}:${presidentName}` : '';
      view.face.visible = !!badgeRefId && view.face.setGuild(badgeRefId, OWN_BADGE);
      return;
    }
    const { nickname, identityRefId } = GlobalData.player;
    view.lbName.text = nickname;
    view.lbIdentity.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId)?.name ?? '';
    view.face.visible = !!own;
    if (own) view.face.setPlayer(own);
  }

  private showWinner(medal: Medal, place: CommonRankVO) {
    const { activityRef, isGuild } = this.state;
    const { badgeRefId = 0, presidentName = '' } = place.data;
    const face = this.part<RankFace>(medal, 'head');
    this.part(medal, 'imgGuildName').visible = isGuild;
    if (isGuild) face.setGuild(badgeRefId, PODIUM_BADGE);
    else face.setPlayer(place);
    this.part<Label>(medal, 'lbGuildName').text = place.getNickname();
    this.part<Label>(medal, 'lbName').text = isGuild ? `${Lang.p52}:${presidentName}` : place.getNickname();
    this.part<Label>(medal, 'lbDesc').text = valueName(activityRef);
    this.part<Label>(medal, 'lbScore').text = scoreOf(place);
  }

  /** A control of a podium's place. */
  private part<T extends Node = Box>(medal: Medal, name: string) {
    return (this.view as unknown as Record<string, T>)[name + medal];
  }

  // ---- who is looked at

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

  /** A guild is shown by its president. */
  private get lookedAt() {
    const place = this.winners[this.selected];
    return (this.state.isGuild ? place?.data.presidentId : place?.getPlayerId()) ?? 0;
  }

  private dress({ playerId, look }: CmdOtherPlayerModelRspMsg) {
    const clothes = look?.clothingRefId ?? [];
    if (playerId !== this.lookedAt) return;
    const { boxModel } = this.view;
    DressHelper.putModelWithClothes(boxModel, clothes, () => {
      if (!this._isClose) this.setFemaleBg(clothes, this.view.getChildIndex(boxModel));
    });
  }

  // ---- taps

  private bindButtons() {
    const { view } = this;
    const on = (node: Node, tapped: (event: PointerEvent) => void) => {
      ClickEffect.register(node);
      node.on(NodeEvent.Tap, this, tapped);
    };
    on(view.btnHelp, () => UIHelper.showSysDescView(this.state.activityRef.systemDesc));
    on(view.btnWay, () => openStrategy(this.state.activityRef));
    on(view.btnMember, this.openMembers);
    on(view.btnReward, (event) => this.open('DyRankActivityRewardView', [this.state], event));
    on(view.btnStage, this.openStages);
    on(view.btnGift, (event) => this.open('DyRankActivityShopView', this.state, event));
    view.btnArrow.on(NodeEvent.Tap, this, () => this.moveList(view.imgArrow.rotation > 0));
    for (const medal of PODIUM) {
      this.part(medal, 'img').on(NodeEvent.Tap, this, () => this.select(medal));
      this.part<RankFace>(medal, 'head').head.on(NodeEvent.Tap, this, (event: PointerEvent) => {
        event.stopPropagation();
        const place = this.winners[medal];
        if (place) FriendUtil.showPlayerDetail(place.getPlayerId(), place.getServerId());
      });
    }
  }

  private open(screen: string, args: unknown, { target }: PointerEvent) {
    BeMgr.it.bindView(screen, BeTransVO.create(target));
    ViewMgr.it.pushByName(screen, args);
  }

  private openMembers(event: PointerEvent) {
    const { rankType, activityRef, activityId } = this.state;
    if (GlobalData.player.guildId <= 0) return UIHelper.showTips(Lang.p176);
    this.open('ChallengeRankEasyDialog', [rankType, activityRef, activityId], event);
  }

  private openStages(event: PointerEvent) {
    const { info, isGuild, activityId, rankType } = this.state;
    const score = isGuild
      ? Number(DyRankActivityProxy.re.getInfo(activityId)?.score ?? 0)
      : (RankProxy.re.myRankVO(rankType)?.myScore() ?? 0);
    this.open('KFChallengeRankStageRewardView', [info, this.state.getRankStageRef(), score], event);
  }

  /** The places below the podium come up, and the podium makes room, where the buttons were. */
  private moveList(isOpen: boolean) {
    const { view } = this;
    const { boxPodium, boxList, list, imgArrow } = view;
    boxList.top = isOpen ? OPENED.list : view.height - OWN;
    boxPodium.top = isOpen ? OPENED.podium : Number.NaN;
    boxPodium.bottom = isOpen ? Number.NaN : CLOSED_PODIUM;
    list.visible = isOpen;
    view.boxSide.visible = !isOpen;
    imgArrow.rotation = isOpen ? -90 : 90;
  }
}
