/** One kind of guild donation: its price and reward, and how often the player can still make it today. */
import { eReceiveStatus } from '../../core/defs/eReceiveStatus';
import { Lang } from '../../core/text/Lang';
import { longToNumber } from '../../core/util/longToNumber';
import { MathUtil } from '../../core/util/MathUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdGuildConstructVO } from '../../gen/proto/guild_pb';
import { ActivityProxy } from '../activity/ActivityProxy';
import { ItemUtils } from '../item/ItemUtils';
import { type GuildConstructionRef, GuildConstructionRefMgr } from './config/GuildConstructionRefMgr';
import { GuildProxy } from './GuildProxy';

export class GuildBuildMoneyShowVO {
  private record!: CmdGuildConstructVO;
  private ref!: GuildConstructionRef;

  /** Returns all kinds of guild donations that the player can choose from. */
  static all() {
    return GuildProxy.re.guildBuildInfoData.flatMap((record) => {
      const option = new GuildBuildMoneyShowVO();
      return option.setData(record) ? [option] : [];
    });
  }

  /**
   * Stores the server's record of a donation. Returns false if the data table doesn't contain this kind of donation.
   */
  setData(record: CmdGuildConstructVO) {
    const ref = GuildConstructionRefMgr.it.getGuildConstructionRefById(record.refId);
    if (!ref) return false;
    this.record = record;
    this.ref = ref;
    return true;
  }

  get refId() {
    return this.record.refId;
  }

  getRef() {
    return this.ref;
  }

  getTitle() {
    return this.ref.name;
  }

  getImgLevelSkin() {
    return `ui/guildBuild/commerce_title_0${this.refId + 1}.png`;
  }

  getName() {
    return `${Lang.p50}+${this.ref.guildExp}`;
  }

  /** Returns what the player gets for the donation, including the bonus from their guild skill. */
  getItem() {
    const [item] = ItemUtils.design2itemList(this.ref.reward);
    item.count = Math.floor(item.count * GuildProxy.re.getAdditionOfBuild());
    return item;
  }

  getName1() {
    const item = this.getItem();
    return `${item.itemName}+${item.count}`;
  }

  getItemCost() {
    return ItemUtils.design2itemList(this.ref.cost)[0];
  }

  /** Returns true if the donation costs nothing, or if the player has the monthly card that makes it free. */
  isFree() {
    const card = ActivityProxy.re.getMonthCard(this.refId);
    return !this.getItemCost()?.count || (!!card && card.status !== eReceiveStatus.notReceive);
  }

  getCost() {
    return this.isFree() ? Lang.l69 : MathUtil.brief(this.getItemCost().count);
  }

  /** Returns how often the player can still donate today. */
  getCount() {
    return this.ref.count - this.record.dailyCount;
  }

  getMaxCount() {
    return this.ref.count;
  }

  /** Returns the time from which the player can donate again. */
  getReadyTime() {
    return longToNumber(this.record.nextConstructTime);
  }

  private get left() {
    return this.getReadyTime() - TimerUtils.serverTime;
  }

  isCD() {
    return this.left > 0;
  }

  getTime() {
    return this.record.nextConstructTime ? TimerUtils.leftTime(Math.max(0, this.left)) : '';
  }
}
