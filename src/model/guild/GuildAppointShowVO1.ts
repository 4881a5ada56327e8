/** Post in the guild, such as vice-president: how many members have it, and how many can have it. */
import { GuildAppointShowVO } from './GuildAppointShowVO';

export class GuildAppointShowVO1 extends GuildAppointShowVO {
  private limit = 0;
  private holders = 0;

  setAppointLimit(limit: number) {
    this.limit = limit;
  }

  setCurrentAppointCount(count: number) {
    this.holders = count;
  }

  isMemberEnough() {
    return this.holders >= this.limit;
  }

  override getDesc() {
    return `${this.job} (${this.holders}/${this.limit})`;
  }
}
