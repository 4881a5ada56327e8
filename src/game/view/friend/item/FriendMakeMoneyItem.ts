/** List entry for another player's shop: its income, its talents (staff), and a button to visit it. */
import { PlayerLevelRefMgr } from '../../../../core/config/PlayerLevelRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdOtherBuildInfoRspMsg, CmdOtherIndustryVO } from '../../../../gen/proto/friend_pb';
import { BuildingMakeMoneyItemUI } from '../../../../gen/ui/ui/building/item/BuildingMakeMoneyItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { BuildingRefMgr } from '../../../../model/building/config/BuildingRefMgr';
import { EMPTY_SEAT } from '../../../../model/building/IndustryInfoVO';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { ItemTalentBox } from '../../item/item/ItemTalentBox';
import { skillBonus } from '../skillBonus';

/** Number of slots for talents (staff members) that are shown for each shop. */
const SEATS = 4;

/**
 * Pairs one shop with the full reply it came from, because an entry needs both: the shop for its
 * own figures, and the reply for the owner's level and for the view that the button opens. setData
 * stores the pair, fills the labels and then has showSeats draw the staff. A shop of level 0
 * counts as not open: its picture is gray, and its seats and button are hidden.
 */
export interface OthersShop {
  shops: CmdOtherBuildInfoRspMsg;
  shop: CmdOtherIndustryVO;
}

export class FriendMakeMoneyItem extends BuildingMakeMoneyItemUI {
  private row!: OthersShop;

  constructor() {
    super();
    this.btnGo.on(NodeEvent.Tap, this, this.enter);
  }

  setData(row: OthersShop) {
    this.row = row;
    const { shop, shops } = row;
    // A shop without baseInfo gets level 0 and is therefore shown as not open.
    const { refId = 0, level = 0 } = shop.baseInfo ?? {};
    const ref = BuildingRefMgr.it.getBuildingRefById(refId);
    // The limit for workers depends on the owner's level and not on the level of the shop.
    const most = PlayerLevelRefMgr.it.getPlayerLevelRefById(shops.playerLevel)?.maxWorkerNum ?? 0;
    this.imgBuilding.skin = PathUtil.getBg(ref?.imgBuilding ?? '');
    this.imgBuilding.gray = !level;
    this.labName.text = level ? `${ref?.name} ${StringUtil.format(Lang.p37, level)}` : Lang.p277;
    this.labProfit.text = `${MathUtil.brief(shop.makeMoneySpeed)}/${Lang.p159}`;
    this.labWorkers.text = `${shop.workerNum}/${most}`;
    // Turns ten-thousandths into whole percent, rounded down: a bonus of 1250 becomes 12.5 and is
    // shown as +12%.
    this.labTalent.text = `+${Math.floor(skillBonus(shop) / 100)}%`;
    this.btnGo.visible = this.listSeats.visible = level > 0;
    this.showSeats(shop);
  }

  private showSeats({ talentInfo }: CmdOtherIndustryVO) {
    const { listSeats } = this;
    listSeats.itemRender = ItemTalentBox;
    listSeats.renderHandler = (cell: ItemTalentBox, index: number) => {
      // Finds the talent by its seat number, since its place in talentInfo may differ. With
      // talents on seats 0 and 2, cells 1 and 3 get EMPTY_SEAT.
      const refId = talentInfo.find((seat) => seat.index === index)?.refId ?? EMPTY_SEAT;
      cell.setMakeMoney({ index, refId, unlock: true, notUnlockString: '' });
      // Hides the button for adding a talent (staff member), because the shop belongs to another player.
      cell.mouseEnabled = cell.imgAdd.visible = false;
    };
    // Just the length matters here. The elements are undefined, because the render handler works
    // from the index alone.
    listSeats.array = Array.from({ length: SEATS });
  }

  private enter({ target }: PointerEvent) {
    ViewMgr.it.pushFrom(target, 'IndustryViewOthers', [this.row.shops, this.row.shop.baseInfo?.refId]);
  }
}
