/** Sample names: any family name goes with any given name. */
import type { RoleNameRef as Row } from '../../src/core/config/RoleNameRefMgr';

const families = ['沈', '苏', '顾', '谢', '林', '温', '陆', '叶', '宋', '江', '慕容', '上官'];
const givens = [
  '清欢',
  '晚棠',
  '知微',
  '疏影',
  '云舒',
  '明烛',
  '若溪',
  '听雪',
  '怀玉',
  '锦书',
  '半夏',
  '南星',
  '青黛',
  '扶摇',
];

export const RoleNameRef: Row[] = givens.map((ming, index) => ({ xing: families[index] ?? '', ming }));
