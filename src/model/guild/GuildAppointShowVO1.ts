/** Post that leaders can give to a guild member, with the current and the maximum number of its holders. */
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
