/** The best known of the town, and the selected one in her clothes. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { hearTaps } from '../../../core/util/listBinding';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdGetPlayerClothingRspMsg } from '../../../gen/proto/clothing_pb';
import type { CmdOtherPlayerDescVO } from '../../../gen/proto/friend_pb';
import { BuildingStarRankDialogUI } from '../../../gen/ui/ui/buildingNewStar/BuildingStarRankDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import type { CommonRankVO } from '../../../model/common/CommonRankVO';
import { DressProxy } from '../../../model/dress/DressProxy';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { RankProxy } from '../../../model/rank/RankProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdRankType } from '../../../runtime/net/protocol/enums';
import { RankItem } from '../rank/item/RankItem';

const { popularity } = CmdRankType;

export class BuildingStarRankDialog extends BaseMediator<BuildingStarRankDialogUI> {
  static override readonly NAME = 'BuildingStarRankDialog';
  static override readonly fnId = eFnId.rank;

  private ranks: readonly CommonRankVO[] = [];
  private selected = 0;

  override init() {
    this.setViewComponent(new BuildingStarRankDialogUI());
  }

  override onInitUI() {
    const { listRank, viewSelf, viewRes, title } = this.view;
    viewRes.dataSource = eItem.DIAMONDS;
    viewSelf.visible = title.visible = false;
    listRank.itemRender = RankItem;
    listRank.renderHandler = (cell: RankItem, index: number) => {
      cell.setData(this.ranks[index], Lang.x71);
      cell.select(index === this.selected);
    };
    hearTaps(listRank, (index) => this.select(index));
    RankProxy.re.send2203(popularity);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.RankInfo]: () => this.showBoard(),
    [CmdCode.GetPlayerClothing]: ({ clothingInfo }: CmdGetPlayerClothingRspMsg) => {
      this.view.stand.setLook(clothingInfo?.look?.clothingRefId ?? []);
    },
    [CmdCode.OtherPlayerDesc]: ([card]: [CmdOtherPlayerDescVO | undefined]) => {
      // Cards that others asked for change nothing here.
      if (!card || card.playerId !== this.ranks[this.selected]?.getPlayerId()) return;
      this.view.stand.setOutfits(card.customizeInfo, card.favoriteIndex);
      this.view.title.setTitle(card.designationRefId, card.playerId);
    },
  };

  private showBoard() {
    const { listRank, viewSelf, stand, title } = this.view;
    const own = RankProxy.re.myRankVO(popularity);
    this.ranks = RankProxy.re.getRanks(popularity) ?? [];
    listRank.array = [...this.ranks];
    EmptyTip.checkTip(!this.ranks.length, '城里还没有成名的人，从海选开始吧', listRank);
    viewSelf.visible = !!own;
    if (own) viewSelf.setData(own, Lang.x71);
    if (this.ranks.length) return this.select(0);
    stand.clear();
    title.setTitle(0, 0);
  }

  private select(index: number) {
    const place = this.ranks[index];
    if (!place) return;
    this.selected = index;
    this.view.listRank.refresh();
    const playerId = place.getPlayerId();
    if (playerId > 0) FriendProxy.re.sendOtherPlayerDesc(playerId, place.getServerId());
    else DressProxy.re.send1916(playerId);
  }
}
