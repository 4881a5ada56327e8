/**
 * Sample data table of the rules that players read in help dialogs. "<br><br>" separates sections; "_" separates a
 * section's heading and lines.
 */
import type { SystemDescRef as Row } from '../../src/core/config/SystemDescRefMgr';

export const SystemDescRef: Row[] = [
  {
    refId: 10,
    desc: '加入商会_角色等级达到7级可申请加入商会。_创立商会需达到VIP1，并花费200钻石。_退出后24小时内不可加入新的商会。<br><br>商会建设_每日捐献可为商会积攒资金，也为自己攒下贡献。',
  },
  {
    refId: 90,
    desc: '店铺收益_店铺每分钟都有进项，伙计越多、门客越强，进项越高。<br><br>离线收益_离开期间店铺照常营业，可积攒的时长随身份提升。',
  },
  {
    refId: 185,
    desc: '换装关卡_主题写明了今日看重的风格与标签。_风格相合、标签相同的服饰得分高，品质越好越添彩。_与主题相反的风格不计分。<br><br>评星_得分越过一道线便多一颗星，一颗星即可过关。',
  },
];
