/** List entry for a supplier of ingredients, with buttons to bargain, ask the guild for help, and claim the reward. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import type { CmdReceptionNegotiave } from '../../../../gen/proto/reception_pb';
import { InfoItemUI } from '../../../../gen/ui/ui/feast/item/InfoItemUI';
import { FeastProxy } from '../../../../model/feast/FeastProxy';
import { leavingTime } from '../../../../model/feast/isStaying';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { GlobalData } from '../../../../model/player/GlobalData';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { countDown } from '../../common/countDown';

/**
 * Shows a supplier in one of two phases, decided by hp: above 0 the player can bargain, at 0 the
 * finder can take the reward. Ownership then narrows down which buttons appear. setData() stores
 * the supplier, and the tap handlers send its id through FeastProxy; they change nothing on the
 * entry themselves.
 */
export class InfoItem extends InfoItemUI {
  override $varName = 'InfoItem';
  private supplier!: CmdReceptionNegotiave;

  constructor() {
    super();
    const { re } = FeastProxy;
    // The handlers look up the supplier when tapped, so one registration serves each supplier that
    // the entry shows in turn.
    this.btnTalk.on(NodeEvent.Tap, this, () => re.sendReceptionNegotiaveBattle(this.supplier.id));
    this.btnShare.on(NodeEvent.Tap, this, () => re.sendReceptionNegotiaveShare(this.supplier.id));
    this.btnClose.on(NodeEvent.Tap, this, () => re.sendReceptionNegotiaveClose(this.supplier.id));
    this.btnTake.on(NodeEvent.Tap, this, () => re.sendReceptionNegotiaveGetReward(this.supplier.id));
  }

  setData(supplier: CmdReceptionNegotiave) {
    this.supplier = supplier;
    const { re } = FeastProxy;
    const { refId, hp, hpMax, joinCount, player } = supplier;
    const row = re.getNegotiaveRef(refId);
    const isOwn = player?.playerId === GlobalData.player.playerId;
    // A supplier that is already in the guild's list can't be shared again, so the share button is
    // hidden.
    const isShared = re.getGuilds().some(({ id }) => id === supplier.id);
    this.imgHead.skin = PathUtil.getPaintingHeadBase(row?.imgTalentBg);
    this.lbFinder.text = isOwn ? '我找到的' : `${player?.nickname ?? ''}找到的`;
    this.bar.value = hp / hpMax;
    this.lbHp.text = `${hp}/${hpMax}`;
    this.btnTalk.visible = hp > 0;
    this.btnTake.visible = hp <= 0 && isOwn;
    this.btnShare.visible = hp > 0 && isOwn && !isShared;
    this.btnClose.visible = hp > 0 && isOwn;
    // The price belongs to the next round: after 2 rounds, row 3 is read. Others' suppliers get an
    // empty list, which leaves the price undefined and hides the cost box.
    const [price] = isOwn ? ItemUtils.design2itemList(re.getNegotiaveCostRef(joinCount + 1)?.cost) : [];
    this.boxCost.visible = hp > 0 && !!price;
    this.imgCost.skin = price?.getItemIcon() ?? '';
    this.lbCost.text = String(price?.count ?? '');
    // While bargaining goes on, the badge marks a supplier not yet bargained with; afterwards it
    // moves to the reward button.
    RPMgr.setIcon(hp <= 0 || !joinCount, hp > 0 ? this.btnTalk : this.btnTake);
    // A finished supplier gets an end time of 0, which has long passed, instead of the time of
    // leaving.
    countDown(this.lbTime, hp > 0 ? leavingTime(supplier) : 0, Lang.w160);
  }
}
