/** List entry for a player whom the spokesman (代言人) has banned: when the ban began, and what it forbids. */
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { SpokesmanBanLineUI } from '../../../../gen/ui/ui/spokesman/item/SpokesmanBanLineUI';
import { Ban } from '../../../../model/spokesman/SpokesmanInfoVO';

const deeds: Record<number, string> = { [Ban.Chat]: '使用禁言', [Ban.Contact]: '使用禁止往来' };

export class SpokesmanBanLine extends SpokesmanBanLineUI {
  override $varName = 'SpokesmanBanLine';

  /** `record` is "time_name_type". The name may contain "_", too. */
  setData(record: string) {
    const [time, ...rest] = record.split('_');
    const type = Number(rest.pop());
    this.lbTime.text = `${TimerUtils.timeFormat(Number(time), 'yyyy-MM-dd hh:mm:ss')}对`;
    this.lbName.text = rest.join('_');
    this.lbDeed.text = deeds[type] ?? '错误未定义';
  }
}
