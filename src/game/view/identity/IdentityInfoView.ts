/** Screen of the player profile (个人信息): the player sees their data, and chooses a title, a portrait and more. */
import { PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { RPPath } from '../../../core/defs/RPPath';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { IdentityInfoViewUI } from '../../../gen/ui/ui/identity/IdentityInfoViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressUtil } from '../../../model/dress/DressUtil';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPlayerPersonalityType } from '../../../runtime/net/protocol/enums';
import { type IdentityTab, IdentityTabItem } from './item/IdentityTabItem';

/**
 * Combines a header, a dressed model and a row of tabs over three tab pages, of which one is
 * visible at a time. Choosing a tab switches the pages and fills the one for portraits, frames and
 * bubbles, which serves three tabs. After that the screen is driven by server messages and
 * notifications: each reaction refreshes just the parts that its message can change. Player data
 * is read from GlobalData at each refresh and not stored here.
 */
const { designation, avatar, avatarFrame, chatBubble } = CmdPlayerPersonalityType;

/**
 * The order here is the order of the tabs, and the selected index points into this array. The
 * entry without a kind is the player page; choose relies on that.
 */
const tabs: IdentityTab[] = [
  { name: Lang.p677, badge: RPPath.Change_Personality },
  { name: Lang.w42, kind: designation, badge: RPPath.Change_Title },
  { name: Lang.x193, kind: avatar, badge: RPPath.Change_Avatar },
  { name: Lang.x194, kind: avatarFrame, badge: RPPath.Change_AvatarFrame },
  { name: Lang.x195, kind: chatBubble, badge: RPPath.Change_ChatBubble },
];

export class IdentityInfoView extends BaseMediator<IdentityInfoViewUI> {
  static override readonly NAME = 'IdentityInfoView';
  static override readonly fnId = eFnId.player;
  override readonly layout = IdentityInfoViewUI;

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.viewRes, view.boxMid];
    view.viewRes.dataSource = eItem.DIAMONDS;
    view.btnRank.on(NodeEvent.Tap, this, this.openRank);
    opens(view.btnFame, 'BuildingNewStarCoffeeTableMainView');
    // The tapped button is bound to the dress screen before that screen is asked to open. The name
    // of this view goes along as an argument.
    view.btnDress.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      BeMgr.it.bindView('DressMainView', BeTransVO.create(target));
      DressUtil.openDressMainView(IdentityInfoView.NAME);
    });
    // The badge path is built from the path of the player feature and the identity entry below it,
    // and the badge sits slightly outside the button's top right corner.
    const path = RPPathMgr.p2(RPPathMgr.prePath(eFnId.player), RPPath.Change_Identity);
    RPMgr.setNode(view.btnRank, path, null, { right: -6, top: -12 });
    this.showHeader();
    view.viewPlayer.flush();
    view.viewTitles.flush();
    // The callback has to be in place before a tab is selected on the next line.
    GameUtil.setSelectableList(view.listTab, tabs, IdentityTabItem, (index: number) => this.choose(tabs[index]));
    view.listTab.selectedIndex = 0;
    // The model is dressed when the reply to this request arrives, in the PlayerMansionInfo
    // reaction.
    PlayerProxy.re.requestPlayerMansionInfo();
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid86, this.view.btnRank);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.BuildingStarLevelUp]: () => this.showHeader(),
    [CmdCode.PlayerBc]: () => {
      this.showHeader();
      this.view.viewPlayer.flush();
    },
    // A new title, portrait, frame or bubble can show up in the header and on every page, so all
    // of them are refreshed. The personality page ignores this until it has been given a kind.
    [CmdCode.ChangePlayerPersonality]: () => {
      this.showHeader();
      this.view.viewPlayer.flush();
      this.view.viewTitles.refresh();
      this.view.viewPersonality.refresh();
    },
    ...onAny([CmdCode.ActiveDesignation, CmdCode.DesignationNewBc, CmdCode.DesignationOverBc], () =>
      this.view.viewTitles.refresh(),
    ),
    // Without clothingInfo the model stays as it is. With clothingInfo but no look, it is dressed
    // with an empty list.
    [CmdCode.PlayerMansionInfo]: ({ clothingInfo }) => {
      this.view.viewTitles.refresh();
      if (clothingInfo) this.dress(clothingInfo.look?.clothingRefId ?? []);
    },
    ...onAny([CmdCode.PlayerModifyDeclaration, CmdCode.PlayerRename], () => this.view.viewPlayer.flush()),
    // Items change often, so the player page updates only its counts here and not its name, guild
    // or motto.
    [CmdCode.ItemBc]: () => {
      const { viewPlayer, viewPersonality } = this.view;
      viewPlayer.showCounts();
      // If the player has just got the selected decoration, changes its button from "how to get it" to "use it".
      if (viewPersonality.visible) viewPersonality.refresh();
    },
    [CmdCode.GlobalAppendInfoSave]: () => this.view.viewPlayer.showHead(),
    [NotifyName.DRESS_CLOTHES_CHANGED]: (clothes) => this.dress(clothes),
  };

  private dress(clothes: readonly number[]) {
    const { boxAvatar, boxMid } = this.view;
    // The index of boxMid is looked up on each call, so it is still right if children were added
    // or removed since the last change of clothes.
    this.setFemaleBg(clothes, this.view.getChildIndex(boxMid));
    DressHelper.putModelWithClothes(boxAvatar, clothes);
  }

  // ---- merchant rank, title and tabs

  private showHeader() {
    // Reads everything afresh, so it can be called after any message that touches rank, fame or
    // title. The fame button disappears when the level name is empty, and the "no title" image
    // appears for a title id of 0 or below.
    const { lblRank, btnFame, lblFame, viewTitle, imgNoTitle } = this.view;
    const { identityRefId, titleId, playerId } = GlobalData.player;
    lblRank.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId)?.name ?? '';
    lblFame.text = BuildingStarNewProxy.re.getLevelName();
    btnFame.visible = !!lblFame.text;
    viewTitle.setTitle(titleId, playerId);
    imgNoTitle.visible = titleId <= 0;
  }

  /**
   * The check gets the tap event and decides whether the rank screen opens. The button is bound to
   * that screen in either case.
   */
  private openRank(event: PointerEvent) {
    BeMgr.it.bindView('IdentityPreView', BeTransVO.create(event.target));
    if (OpenMgr.checkTipsOpen(eFnId.industryLevel, event)) ViewMgr.it.pushByName('IdentityPreView');
  }

  /**
   * Shows one page for the kind. With avatar, for example, viewPlayer and viewTitles are hidden
   * and viewPersonality is shown and filled. A missing kind is tested by truthiness, so the kinds
   * in use must not be 0.
   */
  private choose({ kind }: IdentityTab) {
    const { viewPlayer, viewTitles, viewPersonality } = this.view;
    viewPlayer.visible = !kind;
    viewTitles.visible = kind === designation;
    viewPersonality.visible = !!kind && kind !== designation;
    if (!kind) return;
    // Removes the tab's badge, because the player sees the new items now.
    PlayerProxy.re.requestClickNewPlayerPersonality(kind, 0);
    // The title page was already filled in onInitUI and needs no kind.
    if (kind === designation) return;
    viewPersonality.flush(kind);
    // Must follow flush, because it scrolls and selects within the rows that flush has just set
    // for the new kind.
    viewPersonality.resetPoint();
  }
}
