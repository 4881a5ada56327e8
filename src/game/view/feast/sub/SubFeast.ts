/** Tab page of the welcome feast where guild members donate ingredients to lay a table together. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import type { Node } from '../../../../engine';
import type { Reactions } from '../../../../framework/Mediator';
import { RPMgr } from '../../../../framework/RPMgr';
import type { CmdReceptionDonation } from '../../../../gen/proto/reception_pb';
import { SubFeastUI } from '../../../../gen/ui/ui/feast/sub/SubFeastUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { opens } from '../../../../mg/view/common/opens';
import { FeastProxy } from '../../../../model/feast/FeastProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { ItemCountChangedFlyItem } from '../../common/item/ItemCountChangedFlyItem';
import { DonateItem } from '../item/DonateItem';
import { DonationItem } from '../item/DonationItem';
import { feastPath } from '../RPFeastCtrl';

/**
 * Shows the shared progress of the table, the ingredients to donate and the log of donations.
 * draw() reads all of it from FeastProxy, both when the tab opens and when the broadcast about the
 * table arrives. The reply to the player's own donation only starts an animation and redraws
 * nothing.
 */
const [FLIGHT, RISE] = [1000, 100];
/** Progress of laying the table, from 0 to 1, at which its picture changes. */
const [SOME, MOST] = [0.3, 0.7];

export class SubFeast extends BaseSubMediator<SubFeastUI> {
  static override readonly NAME = 'SubFeast';
  override readonly layout = SubFeastUI;

  override onInitUI() {
    const { btnRank, btnReward } = this.view;
    opens(btnRank, 'ScoreRankDialog');
    opens(btnReward, 'ScoreRewardDialog');
    RPMgr.setNode(btnReward, feastPath('item', 'feastReward'));
  }

  override byTabChanged() {
    this.draw();
  }

  private draw() {
    const { view } = this;
    const { re } = FeastProxy;
    // Without a config row the target is 0, and the next line then uses 0 as progress instead of
    // dividing by it.
    const [done, whole] = [re.getProcess(), re.getConfigRef()?.feastScore ?? 0];
    const part = whole ? done / whole : 0;
    // Progress of 450 out of 1000 is 0.45 and shows picture 1. From exactly 0.7 it is picture 2,
    // and below 0.3 there is none.
    view.imgTable.skin = part < SOME ? '' : `ui/feast/jfy_bg_02_${part < MOST ? 1 : 2}.png`;
    view.lbTable.text = StringUtil.format(Lang.w137, re.getLv() + 1);
    view.bar.value = part;
    view.lbProcess.text = `${done}/${whole}`;
    GameUtil.setList(view.list, re.getItemRefs(), DonateItem);
    const logs = re.getLogs();
    GameUtil.setList(view.listLog, logs, DonationItem);
    view.lbNoLog.visible = !logs.length;
  }

  /** Shows the score of a donation: it flies from the ingredient to the progress bar. */
  private showDonation({ itemRefId, score }: CmdReceptionDonation) {
    const { list, bar } = this.view;
    // Searches the list's cells by the id that DonateItem stored in setData(). If no cell shows
    // the ingredient, the animation is left out.
    const row = (list.cells as DonateItem[]).find((cell) => cell.itemRefId === itemRefId);
    if (!row) return;
    const flying = Object.assign(new ItemCountChangedFlyItem(), { speed: FLIGHT });
    // Only the score text should fly, so the item picture of this reused component is hidden.
    flying.imgItem.visible = false;
    flying.txtValue.text = `${Lang.w135}${score}`;
    // The entry and the bar have different parents, so both centres are converted to global
    // coordinates before the flight.
    const middleOf = (node: Node) => GameUtil.localToGlobal(node, node.width / 2, node.height / 2);
    flying.flyFrom(middleOf(row), middleOf(bar), 0, RISE);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ReceptionFeastBc]: () => this.draw(),
    [CmdCode.ReceptionFeastDonate]: (log) => {
      // The reply may come without a donation, and then there is nothing to animate.
      if (log) this.showDonation(log);
    },
  };
}
