/** Whom the spokesman punished, when and how. */
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { SpokesmanBanLineUI } from '../../../../gen/ui/ui/spokesman/item/SpokesmanBanLineUI';
import { Ban } from '../../../../model/spokesman/SpokesmanInfoVO';

const deeds: Record<number, string> = { [Ban.Chat]: '使用禁言', [Ban.Contact]: '使用禁止往来' };

export class SpokesmanBanLine extends SpokesmanBanLineUI {
  override $varName = 'SpokesmanBanLine';

  /** "time_name_type"; a name may have such a line itself. */
  setData(record: string) {
    const [time, ...rest] = record.split('_');
    const type = Number(rest.pop());
    this.lbTime.text = `${TimerUtils.timeFormat(Number(time), 'yyyy-MM-dd hh:mm:ss')}对`;
    this.lbName.text = rest.join('_');
    this.lbDeed.text = deeds[type] ?? '错误未定义';
  }
}
