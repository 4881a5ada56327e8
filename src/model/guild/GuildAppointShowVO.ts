/**
 * Option in the dialog where guild leaders choose a member's position, such as vice-president. The default values are
 * for the option that removes the member from the guild, which doesn't use `powerLevel`.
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
