/** Home screen of another player. It shows them in their clothes, with links to their manor and soulmates. */
import { eFnId } from '../../../../core/defs/eFnId';
import { Image, type Node, NodeEvent } from '../../../../engine';
import type { Reactions } from '../../../../framework/Mediator';
import type { CmdOtherPlayerDescVO } from '../../../../gen/proto/friend_pb';
import { HomeViewUI } from '../../../../gen/ui/ui/mainCity/HomeViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ClickUtils } from '../../../../mg/view/common/ClickUtils';
import { opens } from '../../../../mg/view/common/opens';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { FriendProxy } from '../../../../model/friend/FriendProxy';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { BigResPathUtils } from '../../../../runtime/assets/BigResPathUtils';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { fitStreet, placeIn, scrollStreet } from '../../mainCity/scrollStreet';

/**
 * Builds the screen in two stages. `onInitUI` draws what the card alone can tell, wires the
 * buildings and asks the server for the rest. The reply arrives through `reactions` in `showHome`,
 * which keeps it in `home`, dresses the character and decides whether the soulmate building
 * appears.
 */
type Card = Pick<CmdOtherPlayerDescVO, 'playerId' | 'serverId' | 'nickname'>;

declare global {
  interface ScreenArgs {
    OtherHomeView: readonly [card: Card];
  }
}

/**
 * Distance from the other player's character to the middle of the screen, in layout pixels. It leaves room for the
 * buildings on the right.
 */
const BESIDE = 300;

export class OtherHomeView extends BaseMediator<HomeViewUI> {
  static override readonly NAME = 'OtherHomeView';
  override readonly layout = HomeViewUI;

  /**
   * Stays null until a reply for this player has arrived.
   */
  private home: NewsBodies[typeof CmdCode.OtherHomeInfo] | null = null;

  private get card() {
    return this.getArgs<'OtherHomeView'>()[0];
  }

  override onInitUI() {
    const { view } = this;
    const { boxFarm, boxHoney, boxDesignWorkshop, boxDress, boxClothes, boxManor, boxSoulmate } = view;
    const { playerId, serverId, nickname } = this.card;
    this.fitItemsTopHeight = [view.boxTitle, view.btnClose];
    fitStreet(view.panel, view.bg);
    // Pictures are numbered from 1, so the tile at index 0 gets `01`. The fixed leading zero gives
    // two digits for up to nine tiles.
    for (const [index, tile] of (view.bgBox.children as Image[]).entries())
      tile.skin = BigResPathUtils.getHomeBg(`0${index + 1}`);
    // Hides the buildings that only their owner can use.
    for (const house of [boxFarm, boxHoney, boxDesignWorkshop, boxDress, boxClothes]) house.visible = false;
    boxManor.visible = OpenMgr.checkOpenId(eFnId.manor);
    // Hidden until the reply tells whether there are any soulmates to show.
    boxSoulmate.visible = false;
    opens(boxManor, 'ManorMain', () => [playerId, false, null, serverId]);
    // The arguments are given as a function because `home` is still null when this line runs.
    opens(boxSoulmate, 'OtherSoulmateDialog', () => this.home?.soulmates ?? []);
    this.shrink(view.imgManor, boxManor);
    this.shrink(view.imgSoulmate, boxSoulmate);
    view.titleName.text = nickname;
    view.btnClose.addChild(new Image('ui/common/back.png'));
    // Clears `right` while setting `left`, so that the button is placed from the left edge alone.
    Object.assign(view.btnClose, { visible: true, right: undefined, left: 18 });
    // Adding the distance puts the character left of the middle: if `placeIn` gives 900, the
    // target is 1200.
    scrollStreet(view.panel, view.bg, placeIn(view.bg, view.sp) + BESIDE);
    void FriendProxy.re.sendOtherHomeInfo(playerId, serverId);
  }

  /** Shrinks the picture of a building when any part of the building is pressed. */
  private shrink(picture: Node, house: Node) {
    house.on(NodeEvent.Down, this, () => ClickUtils.onClickScale(picture));
  }

  protected override readonly reactions: Reactions = { [CmdCode.OtherHomeInfo]: (reply) => this.showHome(reply) };

  private showHome(home: NewsBodies[typeof CmdCode.OtherHomeInfo]) {
    // Reactions are chosen by command code alone, so a reply about another player could arrive
    // here too. Without this check it would replace the clothes and soulmates on show.
    if (home.playerId !== this.card.playerId) return;
    const { boxFemale, boxSoulmate, sp } = this.view;
    this.home = home;
    boxSoulmate.visible = home.soulmates.length > 0;
    // Centres the box on `sp`: with `sp.x` at 400 and a width of 200, the box starts at 300.
    boxFemale.x = sp.x - boxFemale.width / 2;
    DressHelper.putModelWithClothes(boxFemale, home.clothingInfo?.look?.clothingRefId ?? []);
  }
}
