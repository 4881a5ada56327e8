/**
 * Dialog for an event that the player's caravan meets on the silk road: a fork with three roads, each with a reward at
 * its end. The player chooses one.
 */
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import type { Image, Label, List, Node } from '../../../engine';
import type { CmdSilkRoadDealEventRspMsg, CmdSilkRoadEventVO } from '../../../gen/proto/silkRoad_pb';
import { EventSelectDialogUI } from '../../../gen/ui/ui/silkRoad/EventSelectDialogUI';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { showGains } from '../../../model/item/showGains';
import { SilkRoadRefMgr } from '../../../model/silkRoad/SilkRoadRefMgr';
import { RoadEventDialog } from './RoadEventDialog';

/**
 * Offers three roads and reveals what lay at the end of each one when the server replies. `tell`
 * labels the roads and connects their taps; a tap passes through `optionOf` to the inherited
 * `deal`, and the reply comes back to `showOutcome`. Both directions use the same `offset`, which
 * stays fixed for the life of the dialog, so the mark and the gifts appear on the road that the
 * player tapped.
 */
declare global {
  interface ScreenArgs {
    EventSelectDialog: CmdSilkRoadEventVO;
  }
}

const WAYS = 3;

export class EventSelectDialog extends RoadEventDialog<EventSelectDialogUI> {
  static override readonly NAME = 'EventSelectDialog';
  override readonly layout = EventSelectDialogUI;

  /**
   * The revealed gifts stay on screen until the base class hears that 'ItemRewardDialog' has
   * closed; only then does it destroy this dialog.
   */
  protected override readonly endsWithReward = true;
  /** Random number that decides which road gets which of the server's three rewards. */
  private readonly offset = Math.floor(100 * Math.random());
  /**
   * Turns true with the server's reply, so taps on the roads send nothing while the dialog stays
   * open to show the outcome.
   */
  private isOver = false;

  /**
   * An entry's position is the road number given to `optionOf`, so the order must stay the same
   * for `tell` and `showOutcome`.
   */
  private get ways() {
    const { view } = this;
    return [
      { box: view.boxWay0, picture: view.imgWay0, label: view.lbWay0, gifts: view.listGift0, mark: view.imgMark0 },
      { box: view.boxWay1, picture: view.imgWay1, label: view.lbWay1, gifts: view.listGift1, mark: view.imgMark1 },
      { box: view.boxWay2, picture: view.imgWay2, label: view.lbWay2, gifts: view.listGift2, mark: view.imgMark2 },
    ];
  }

  protected override tell() {
    const type = SilkRoadRefMgr.it.getTypeRef(this.row?.type ?? 0);
    if (!type) return;
    this.view.lbPrompt.text = Lang.y67;
    const texts = [type.selectDesc1, type.selectDesc2, type.selectDesc3];
    const icons = [type.selectIcon1, type.selectIcon2, type.selectIcon3];
    this.ways.forEach(({ box, picture, label, mark }, way) => {
      label.text = texts[way];
      picture.skin = `ui/silkRoad/${icons[way]}.png`;
      mark.visible = false;
      ClickEffect.onTap(box, this, () => {
        if (!this.isOver) this.deal(false, this.optionOf(way));
      });
    });
  }

  /**
   * Maps a road to a server option. With an offset of 47, roads 0, 1 and 2 become options 2, 0 and
   * 1; three neighbouring numbers never share a remainder, so each option belongs to exactly one
   * road.
   */
  private optionOf(way: number) {
    return (this.offset + way) % WAYS;
  }

  protected override showOutcome({ index, selectEventReward, reward }: CmdSilkRoadDealEventRspMsg) {
    this.isOver = true;
    this.view.btnGiveUp.visible = false;
    this.view.lbPrompt.text = Lang.y68;
    // Sorts a copy by the server's index, because the gifts are looked up below by option number
    // and not by road.
    const gifts = [...selectEventReward].sort((a, b) => a.index - b.index);
    this.ways.forEach(({ gifts: list, mark }, way) => {
      const option = this.optionOf(way);
      mark.skin = `ui/silkRoad/sczl_03${option === index ? '' : '_1'}.png`;
      mark.visible = true;
      showGifts(list, ItemUtils.server2itemList(gifts[option]?.reward));
    });
    showGains(reward);
  }
}

function showGifts(list: List, items: readonly ItemVO[]) {
  // The handler reads `list.array` when a cell is drawn, and it is set before the array so that
  // the first drawing already uses it.
  list.renderHandler = (cell: Node, index: number) => {
    const item: ItemVO = list.array[index];
    (cell.getChildByName('imgGift') as Image).skin = item.getItemIcon();
    (cell.getChildByName('lbGift') as Label).text = `×${MathUtil.brief(item.count)}`;
  };
  list.array = [...items];
}
