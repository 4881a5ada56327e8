/**
 * Option that removes a member from the guild. It is the last one in the dialog where leaders choose the member's post,
 * such as vice-president.
 */
import { Lang } from '../../core/text/Lang';
import { GuildConst } from './GuildConst';

export class GuildAppointShowVO {
  constructor(
    protected readonly powerLevel: number = GuildConst.MEMBER_POWER_MEMBER_LEVEL,
    protected readonly job: string = Lang.p451,
  ) {}

  getPowerLevel() {
    return this.powerLevel;
  }

  getJob() {
    return this.job;
  }

  getDesc() {
    return this.job;
  }
}
