/** Entry in the guild's log, such as a new member or a donation. */
import { eGuildLog } from '../../core/defs/eGuildLog';
import { longToNumber } from '../../core/util/longToNumber';
import { StringUtil } from '../../core/util/StringUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import { escapeMarkup } from '../../engine';
import { GuildBehavior } from './GuildBehavior';
import { GuildConst } from './GuildConst';

/** Texts of the log. Numbers in braces are replaced by names and amounts that the server sends. */
const texts: Record<eGuildLog, string> = {
  [eGuildLog.Founded]: '{0}创立了商会',
  [eGuildLog.Joined]: '{0}加入了商会',
  [eGuildLog.Left]: '{0}离开了商会',
  [eGuildLog.Expelled]: '{0}被请出了商会',
  [eGuildLog.Appointed]: '{0}出任{1}',
  [eGuildLog.HandedOver]: '{0}将会长之位传给了{1}',
  [eGuildLog.Impeached]: '{0}弹劾{1}，接任会长',
  [eGuildLog.LevelUp]: '商会升至{0}级，可喜可贺',
  // Adds the player's name as {0}, and increases the numbers of all placeholders in `GUILD_LOG_STYLE2` by one.
  [eGuildLog.Construct]: `{0}${GuildConst.GUILD_LOG_STYLE2.replace(/\{(\d)\}/g, (_, place) => `{${Number(place) + 1}}`)}`,
  [eGuildLog.BossKilled]: '众人合力击败了{0}',
};

const DAY_AND_TIME = 'MM-dd hh:mm';

export class GuildLogShowVO {
  private refId = 0;
  private time = 0;
  private content: readonly string[] = [];

  setStyle(refId: number, createTime: number | bigint, content: readonly string[]) {
    this.refId = refId;
    this.time = longToNumber(createTime);
    this.content = content;
    return this;
  }

  getTime() {
    return this.time;
  }

  getTimeText() {
    return TimerUtils.timeFormat(this.time, DAY_AND_TIME);
  }

  /** Returns the text as HTML, with its names escaped. */
  getText() {
    const [first, ...others] = this.content;
    // The server sends the member's new post in the guild as a number. The log shows its name.
    const values =
      this.refId === eGuildLog.Appointed ? [first, new GuildBehavior(Number(others[0])).getJob()] : this.content;
    return StringUtil.format(texts[this.refId as eGuildLog] ?? '', ...values.map((value) => escapeMarkup(value)));
  }
}
