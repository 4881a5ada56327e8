/** Dialog before the player fights a rival to steal some of the rival's score. Sells extra power for the battle. */
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdReceptionBossLog, CmdReceptionBossScore } from '../../../gen/proto/reception_pb';
import { PlunderDialogUI } from '../../../gen/ui/ui/feast/PlunderDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { askPrice } from './askPrice';

/**
 * Shows the rival next to the player's own power, sells power bonuses and starts the battle.
 * Static facts about the rival are filled in once, while the part about strength is drawn again
 * after every confirmed purchase. Both the displayed price and the purchase read the same cost, so
 * they agree. The dialog closes when the server answers the request to fight; until then it stays
 * open.
 */
declare global {
  interface ScreenArgs {
    /** `uuid` is the id of the robbery that the player avenges. It is empty if the player isn't taking revenge. */
    PlunderDialog: readonly [target: CmdReceptionBossScore, uuid: string];
  }
}

/** The power bonus is stored in ten-thousandths. These divisors convert it into per cent and into a factor. */
const [HUNDREDTHS, WHOLE] = [100, 10_000];

/** Opens this dialog to avenge a robbery. Does nothing if the robber isn't on the leaderboard any more. */
export function avenge(robbery: CmdReceptionBossLog | undefined) {
  // The battle needs the robber's entry on the leaderboard, not just the log of the robbery.
  // Without a leaderboard or a matching player id this is undefined, and nothing opens.
  const robber = FeastProxy.re.getBoss()?.scores.find(({ playerId }) => playerId === robbery?.atkId);
  if (robbery && robber) ViewMgr.it.pushByName('PlunderDialog', [robber, robbery.uuid]);
}

export class PlunderDialog extends BaseMediator<PlunderDialogUI> {
  static override readonly NAME = 'PlunderDialog';
  override readonly layout = PlunderDialogUI;

  override onInitUI() {
    const { view } = this;
    const [target] = this.getArgs<'PlunderDialog'>();
    const config = FeastProxy.re.getConfigRef();
    view.btn.on(NodeEvent.Tap, this, this.loot);
    view.btnStrength.on(NodeEvent.Tap, this, this.strengthen);
    // Without the configuration the figures can't be worked out, so the texts are left alone. The
    // buttons already have their handlers.
    if (!config) return;
    view.imgHead.skin = PathUtil.getHeadImgUrl(target.avatar);
    view.lblName.text = target.playerName;
    view.lblNum.text = `${target.lootCount}/${config.lootCount}`;
    view.lblPower.text = MathUtil.brief(target.power);
    view.lblScore.text = String(target.score);
    view.lblAddScore.text = `${config.lootPercent}%`;
    // A stored effect of 500 is shown as 5%.
    view.lblOneAdd.text = `${config.strengtheningEffect / HUNDREDTHS}%`;
    this.drawStrength();
  }

  /**
   * Cost of the next purchase: after 2 purchases it comes from row 3. Being a getter, it moves on
   * by itself once the count in the proxy has grown. It is undefined if there is no such row.
   */
  private get nextCost() {
    return FeastProxy.re.getStrengthCountRef(FeastProxy.re.getStrengthCount() + 1)?.cost;
  }

  private drawStrength() {
    const { view } = this;
    // With no configuration both values fall back to 0, so the bonus is 0% and the power stays as
    // it is.
    const { strengtheningEffect = 0, strengtheningCount = 0 } = FeastProxy.re.getConfigRef() ?? {};
    const bought = FeastProxy.re.getStrengthCount();
    const power = Number(TalentProxy.re.serverTotalPower);
    // Purchases add up and don't compound. An effect of 500 bought 3 times gives 1500, shown as
    // 15%, and raises a power of 20000 by 20000 * 1500 / 10000 = 3000 to 23000.
    const more = strengtheningEffect * bought;
    view.lblAddPower.text = `${more / HUNDREDTHS}%`;
    view.lblMyPower.text = MathUtil.brief(Math.floor(power + (power * more) / WHOLE));
    // When there is no next cost, the icon is cleared and the price reads 0.
    const [price] = ItemUtils.design2itemList(this.nextCost);
    view.imgCost.skin = price?.getItemIcon() ?? '';
    view.lblCost.text = String(price?.count ?? 0);
    // Purchases left, not purchases made: a limit of 5 with 3 bought shows 2.
    view.lblCount.text = String(strengtheningCount - bought);
  }

  /**
   * Sends the purchase from the callback. The figures change only when the reply calls
   * `drawStrength`.
   */
  private strengthen() {
    askPrice(this.nextCost, '强化一次', () => FeastProxy.re.sendReceptionStrengtheningBuyCount());
  }

  private loot() {
    const { re } = FeastProxy;
    const [boss, config] = [re.getBoss(), re.getConfigRef()];
    if (!boss || !config) return;
    const [ticket] = ItemUtils.design2itemList(config.lootCost);
    const hasTicket = !!ticket && ItemProxy.re.getCount(ticket.itemRefId) > 0;
    // Free attempts come first. With `lootFree` at 3, a count of 2 passes without a ticket, while
    // a count of 3 needs one in the bag.
    if (boss.lootCount >= config.lootFree && !hasTicket) return UIHelper.showTips('您的掠夺次数不足');
    // The arguments are read again here, so the rival and the id of the avenged robbery are those
    // the dialog was opened with.
    const [target, uuid] = this.getArgs<'PlunderDialog'>();
    re.sendReceptionBossLootOthers(boss.refId, target.playerId, uuid);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ReceptionBossLootOthers]: () => this.destroy(),
    // Redraws only the strength part, since a purchase changes nothing about the rival.
    [CmdCode.ReceptionStrengtheningBuyCount]: () => this.drawStrength(),
  };
}
