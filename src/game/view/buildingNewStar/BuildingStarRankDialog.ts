/** Leaderboard for fame in the star tower. It also shows the selected player in their clothes. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import type { Reactions } from '../../../framework/Mediator';
import { BuildingStarRankDialogUI } from '../../../gen/ui/ui/buildingNewStar/BuildingStarRankDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import type { CommonRankVO } from '../../../model/common/CommonRankVO';
import { RankProxy } from '../../../model/rank/RankProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdRankType } from '../../../runtime/net/protocol/enums';
import { askForLook, ChosenPlace } from '../rank/ChosenPlace';

/**
 * Shows the fame ranking and a figure of the chosen player. The board is requested on opening, and
 * its reply leads to showBoard, which hands the ranks to the ChosenPlace helper. The helper
 * reports a selection through onChosen, which asks for that player's look. The answers come back
 * separately through the reactions and dress the stand and set the title.
 */
const { popularity } = CmdRankType;

export class BuildingStarRankDialog extends BaseMediator<BuildingStarRankDialogUI> {
  static override readonly NAME = 'BuildingStarRankDialog';
  static override readonly fnId = eFnId.rank;
  override readonly layout = BuildingStarRankDialogUI;

  private places!: ChosenPlace;

  override onInitUI() {
    const { listRank, viewSelf, viewRes, title } = this.view;
    viewRes.dataSource = eItem.DIAMONDS;
    viewSelf.visible = title.visible = false;
    // The helper must exist before the request goes out, since the reactions use places without
    // checking it. The bind keeps this pointing to the dialog when the helper calls onChosen.
    this.places = new ChosenPlace(listRank, () => Lang.x71, this.onChosen.bind(this));
    RankProxy.re.send2203(popularity);
  }

  protected override readonly reactions: Reactions = {
    // Replies for other leaderboards arrive under the same command and are ignored.
    [CmdCode.RankInfo]: (board) => board === popularity && this.showBoard(),
    [CmdCode.GetPlayerClothing]: ({ clothingInfo }) => {
      this.view.stand.setLook(clothingInfo?.look?.clothingRefId ?? []);
    },
    [CmdCode.OtherPlayerDesc]: ([card]) => {
      // Replies can arrive after the player has chosen someone else. A card that no longer matches
      // the selection is dropped, so it can't overwrite the current figure.
      if (!card || !this.places.isShownOn(card)) return;
      this.view.stand.setOutfits(card.customizeInfo, card.favoriteIndex);
      this.view.title.setTitle(card.designationRefId, card.playerId);
    },
  };

  private showBoard() {
    const { listRank, viewSelf } = this.view;
    const own = RankProxy.re.myRankVO(popularity);
    const ranks = RankProxy.re.getRanks(popularity) ?? [];
    EmptyTip.checkTip(!ranks.length, '城里还没有成名的人，从海选开始吧', listRank);
    // A player without a place on the board has no entry, and their own row stays hidden.
    viewSelf.visible = !!own;
    if (own) viewSelf.setData(own, Lang.x71);
    this.places.show(ranks, 0);
  }

  private onChosen(place: CommonRankVO | undefined) {
    // With no place selected, the stand and title are reset so that nothing remains of the player
    // shown before.
    if (place) return askForLook(place);
    this.view.stand.clear();
    this.view.title.setTitle(0, 0);
  }
}
