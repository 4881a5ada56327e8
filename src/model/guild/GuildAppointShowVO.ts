/** Last choice in the dialog where leaders choose a guild member's post. It removes the member from the guild. */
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
