/** Dialog where the player sends a team of talents (staff members) to rob a rival's factory. */
import { PlayerLevelRefMgr } from '../../../../core/config/PlayerLevelRefMgr';
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { SuperFactoryPlunderDialogUI } from '../../../../gen/ui/ui/superFactory/SuperFactoryPlunderDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { GlobalData } from '../../../../model/player/GlobalData';
import { boosted, boostOf } from '../../../../model/superFactory/factoryYield';
import type { SuperFactoryPlunderInfoVO } from '../../../../model/superFactory/SuperFactoryPlunderInfoVO';
import { SuperFactoryProxy } from '../../../../model/superFactory/SuperFactoryProxy';
import { plunderTeam, SuperFactoryUtil } from '../../../../model/superFactory/SuperFactoryUtil';
import { FightUtil } from '../../../../model/talent/FightUtil';
import { membersOf } from '../../../../model/talent/teams';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { showStack } from '../../common/component/showStack';
import { TeamSlots } from '../../common/team/TeamSlots';
import { ItemTalentBox } from '../../item/item/ItemTalentBox';

declare global {
  interface ScreenArgs {
    /**
     * The order matters: `target` reads the first element and plunder() the second.
     */
    SuperFactoryPlunderDialog: readonly [target: SuperFactoryPlunderInfoVO, factoryRefId: number];
  }
}

/** Parts of the file names of pictures that show how difficult a rival is, from easy to hard. */
const badges = ['jd', 'pt', 'kn', 'jk'];

export class SuperFactoryPlunderDialog extends BaseMediator<SuperFactoryPlunderDialogUI> {
  static override readonly NAME = 'SuperFactoryPlunderDialog';
  static override readonly fnId = eFnId.supper;
  override readonly layout = SuperFactoryPlunderDialogUI;

  /**
   * Undefined until onInitUI() creates it. showBoost() and plunder() check for that.
   */
  private slots: TeamSlots | undefined;
  private timeLeft = 0;

  override onInitUI() {
    const { view, target } = this;
    const { name, playerInfo, talents, power, endTime } = target;
    this.timeLeft = endTime - TimerUtils.serverTime;
    view.txtOtherName.text = name;
    view.viewHead.setData(playerInfo?.playerPersonality ?? []);
    // Uses || and not ??, so that an empty guild name also falls back to the substitute text.
    view.labChamber.text = `${Lang.p48}:${playerInfo?.guildName || Lang.p623}`;
    view.listOthers.itemRender = ItemTalentBox;
    view.listOthers.renderHandler = (cell: ItemTalentBox, index: number) => cell.setEnemyTalentInfo(talents[index]);
    view.listOthers.array = [...talents];
    view.txtOthersSl.text = `${Lang.x24}:${MathUtil.brief(power)}`;
    // TeamSlots hands the team to the callback, so showPower() works from its argument and doesn't
    // need `slots` to be assigned yet.
    this.slots = new TeamSlots(view.listThis, plunderTeam, 'SuperFactoryPlunderDispatchDialog', (team) =>
      this.showPower(team),
    );
    view.btnOnekey.on(NodeEvent.Tap, this, () => {
      this.slots?.fill();
      UIHelper.showTips(Lang.x130);
    });
    view.btnPromote.on(NodeEvent.Tap, this, this.promote);
    view.btnPlunder.on(NodeEvent.Tap, this, this.plunder);
    // These three draw from data already at hand. The request below leads to SuperFactoryInfo,
    // whose reaction calls the same three again with newer values.
    this.showReward();
    this.showBoost();
    this.showPlunders();
    void SuperFactoryProxy.re.sendSuperFactoryInfo();
  }

  protected override readonly reactions: Reactions = {
    // A paid boost changes neither the loot nor the robbery count, so only the boost labels and
    // the team's power are redrawn.
    [CmdCode.SuperFactoryAddAtk]: () => this.showBoost(),
    ...onAny([CmdCode.SuperFactoryInfo, CmdCode.SuperFactoryPlunderBc], () => {
      this.showReward();
      this.showPlunders();
      this.showBoost();
    }),
  };

  private get target() {
    // The rival as passed when the dialog was opened. showReward() looks for a newer entry, while
    // the name, talents and power at the top are drawn once from this one.
    return this.getArgs<'SuperFactoryPlunderDialog'>()[0];
  }

  /**
   * Shows which item the player can take from the rival, and how many. Leaves out the renown that the player also gets.
   */
  private showReward() {
    const { view, target } = this;
    // Prefers the proxy's current entry for this rival, because others may have robbed the factory
    // in the meantime. If the rival is no longer in the list, the entry from the arguments is
    // used.
    const present =
      SuperFactoryProxy.re.getSuperFactoryPlunderInfos().find(({ playerId }) => playerId === target.playerId) ?? target;
    const items = ItemUtils.server2itemList(present.reward);
    // Drops only the last renown stack, because an earlier one can be the loot itself. From renown
    // 50 and renown 5, the 5 is left out and the 50 is shown. Without any renown the index is -1,
    // which matches nothing, so the list stays whole.
    const renown = items.findLastIndex(({ itemRefId }) => itemRefId === eItem.RENOWN);
    const [loot] = items.filter((_, index) => index !== renown);
    showStack(view.imgItem, view.labNum, loot);
    // Row ids count from 1 and the array from 0, so id 3 gives 'kn'. A rival without a reward row
    // counts as id 1 and gets the easiest badge, 'jd'.
    const badge = badges[(present.superFactoryPlunderRewardRef?.refId ?? 1) - 1];
    view.imgPurchaseState.skin = `ui/superFactory/new/cg_${badge}.png`;
    view.labPlunderNum.text = `${present.plunderedCount}/${SuperFactoryUtil.plunderLimit}`;
  }

  private showPlunders() {
    this.view.lbLuDuoCount.text = `${SuperFactoryUtil.plundersLeftToday}/1`;
  }

  // ---- team's power, and the robbery

  /** How often the player has paid to strengthen the team for the next robbery. */
  private get boosts() {
    // Kept in the proxy, not here, so closing this dialog doesn't reset it.
    return SuperFactoryProxy.re.getAddAtkCount();
  }

  private get price() {
    // The cost depends on the player's level, so it is looked up on each access. Only the first
    // stack of the configured list is used, both for display and for payment.
    const row = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level);
    return ItemUtils.design2itemList(row?.superFactoryAddAtkCost)[0];
  }

  /**
   * Runs both when TeamSlots reports a team and when the boost count changes, as the total depends
   * on both. It reads the boost count itself, so callers pass only the ids.
   */
  private showPower(team: readonly number[]) {
    const { boosts } = this;
    const boost = boostOf(boosts);
    const powers = membersOf(team).map((id) => FightUtil.getTalentPower(id, boost));
    this.view.txtThisSl.text = `${Lang.x25}:${MathUtil.brief(boosted(powers, boosts))}`;
  }

  private showBoost() {
    const { view, boosts, price } = this;
    const most = GameUtil.getConstantRefNumber('superFactoryPlunderAddAtkMaxCount');
    // Each boost counts as one percent in this label, so 3 boosts read "+3%".
    view.labEffect.text = `+${boosts}%`;
    // Without a price for this level, the icon is emptied and the amount shows as 0.
    view.imgCost.skin = price?.getItemIcon() ?? '';
    view.labTotalNum.text = MathUtil.brief(price?.count ?? 0);
    // Shows what remains, not what was used: with a maximum of 10 and 3 boosts paid, the text gets
    // 7.
    view.lblCount.text = StringUtil.format(Lang.y56, most - boosts);
    // The team hasn't changed here, but its total has, so the power is worked out again for the
    // ids in the slots.
    if (this.slots) this.showPower(this.slots.ids);
  }

  private promote(event: PointerEvent) {
    // Tested before the cost, so a player at the maximum gets this tip and not a message about
    // missing items.
    if (this.boosts >= GameUtil.getConstantRefNumber('superFactoryPlunderAddAtkMaxCount'))
      return UIHelper.showTips(Lang.p741);
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog([this.price], event)) return;
    // Nothing is counted up locally. The new boost appears when SuperFactoryAddAtk comes back and
    // its reaction runs showBoost().
    void SuperFactoryProxy.re.sendSuperFactoryAddAtk();
  }

  private plunder() {
    const { slots, target, timeLeft } = this;
    if (timeLeft <= 0) return UIHelper.showTips(Lang.p739);
    // Also stops here if `slots` is still undefined, which lets the code below use slots.ids
    // without a further check.
    if (!slots?.isFull) return UIHelper.showTips(Lang.p740);
    if (target.playerId === GlobalData.player.playerId) return UIHelper.showTips(Lang.x30);
    const [, factoryRefId] = this.getArgs<'SuperFactoryPlunderDialog'>();
    void SuperFactoryProxy.re.sendSuperFactoryPlunder(target.playerId, factoryRefId, slots.ids);
    // Closes without waiting for the reply. SuperFactoryNewView reacts to SuperFactoryPlunder and
    // redraws the street and the robbery count.
    this.destroy();
  }
}
