/**
 * Dialog where the player chooses a team to attack a slot at a stall in the cross-server market. Shows the defenders,
 * and the income from the slot.
 */
import { ConstantRefMgr } from '../../../../core/config/ConstantRefMgr';
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { drawsAt, type Reactions } from '../../../../framework/Mediator';
import { KFStallChallengeViewUI } from '../../../../gen/ui/ui/stall/kfStall/KFStallChallengeViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { KFStallMgr } from '../../../../model/stall/KFStallMgr';
import type { KFStallPointVO } from '../../../../model/stall/KFStallPointVO';
import { KFStallProxy } from '../../../../model/stall/KFStallProxy';
import type { KFStallVO } from '../../../../model/stall/KFStallVO';
import { isOwnServer } from '../../../../model/stall/marketNames';
import { StallProxy } from '../../../../model/stall/StallProxy';
import { lootOf } from '../../../../model/stall/stallIncome';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { KFStallTalentItem } from '../kfItem/KFStallTalentItem';
import { countSeat, holderName } from '../kfItem/marketLook';
import { StallAttack } from '../StallAttack';

/**
 * The dialog is opened with a stall and one of its slots, but reads the slot again through seat
 * whenever it draws or acts, so a change of holder shows up while it is open. onInitUI fills the
 * fixed parts and connects the buttons once, and show redraws what depends on the slot, at first
 * and after each KfStallUpdateBc. StallAttack handles the choice of a team and hands the chosen
 * talents back to the attack callback.
 */
declare global {
  interface ScreenArgs {
    KFStallChallengeView: { stallVo: KFStallVO; stallPointVO: KFStallPointVO; rank?: number };
  }
}

export class KFStallChallengeView extends BaseMediator<KFStallChallengeViewUI> {
  static override readonly NAME = 'KFStallChallengeView';
  static override readonly fnId = eFnId.kfStall;
  override readonly layout = KFStallChallengeViewUI;
  override readonly opensAnew = true;

  private get asked() {
    return this.getArgs<'KFStallChallengeView'>();
  }

  /** Latest data of the slot, because the server may have sent new data since the dialog opened. */
  private get seat() {
    const { stallVo, stallPointVO } = this.asked;
    // If the current stall has no data for this index, the slot from the opening arguments is
    // used, so callers get a slot in either case.
    return KFStallMgr.it.present(stallVo).getInfo(stallPointVO.index) ?? stallPointVO;
  }

  override onInitUI() {
    const { view } = this;
    const { stallVo } = this.asked;
    view.lbTitle.text = stallVo.ref.name;
    view.viewIcon.setData(stallVo);
    view.viewRes.dataSource = eItem.STALL_STRENGTH;
    view.btnAdd.on(NodeEvent.Tap, this, (event: PointerEvent) => StallProxy.re.buyStallStrength(event));
    view.btnCard.on(NodeEvent.Tap, this, () => {
      // The IDs are read at the tap and not when the handler is set, so the card belongs to the
      // player who holds the slot now.
      const { playerId, serverId } = this.seat;
      FriendUtil.showPlayerDetail(playerId, serverId);
    });
    new StallAttack(view, {
      attack: (talents) => {
        // The dialog closes right after sending and does not wait for the answer. The index comes
        // from the current slot, the stall ID from the arguments.
        void KFStallProxy.re.sendKFStallBattle(stallVo.refId, this.seat.index, talents);
        this.destroy();
      },
    });
    this.show();
    // The end time is passed as a function that reads the current slot. This is why show does not
    // have to set up the countdown again after an update.
    countSeat(view.lbTime, () => this.seat.endTime);
  }

  protected override readonly reactions: Reactions = drawsAt([CmdCode.KfStallUpdateBc], () => this.show());

  private show() {
    const { view, seat } = this;
    // A rank given by the caller takes precedence. Without one, the slot's own rank decides which
    // income is shown.
    const { stallVo, rank = seat.rank } = this.asked;
    view.lbOwner.text = holderName(seat);
    // The card is offered only for a real player from this player's own server, so it stays hidden
    // for the keeper.
    view.btnCard.visible = seat.isPlayers && isOwnServer(seat.serverId);
    view.lbGuild.text = seat.guildName;
    view.lbEnemyPower.text = `${Lang.p411}:${MathUtil.brief(seat.getPower())}`;
    GameUtil.setList(view.listEnemy, seat.talents, KFStallTalentItem);
    view.viewIcon.showHp(true, seat.health, stallVo.ref.redStar > 0);
    // Only the first item of the reward counts. With an empty reward earned is undefined: the loot
    // box is hidden, the icon is cleared and the amount is worked out from 0.
    const [earned] = ItemUtils.server2itemList(seat.reward);
    const percent = Number(ConstantRefMgr.it.getConstantRefById('kfSuccessLootPercent')?.value);
    view.boxLoot.visible = !!earned;
    view.imgLoot.skin = earned?.getItemIcon() ?? '';
    view.lbLoot.text = MathUtil.brief(lootOf(earned?.count ?? 0, percent));
    view.lbIncome.text = `${stallVo.getRankIncome(rank)}/${Lang.p150}`;
    view.imgIncome.skin = stallVo.incomeIcon;
  }
}
