/** The fonts of the client: what texts are set in by default, and the drawn letters and digits by their font's name. */
import { loadBitmapFont } from '../../engine';

const bitmapFonts = {
  huobanzi: 'huobanzi',
  pingfenshuzi: 'pingfenshuzi',
  zi_fwq_01: 'zi_fwq_01',
  zi_fwq_02: 'zi_fwq_02',
  yueka: 'yueka',
  zhanli: 'zhanli',
  jingyingzhi: 'jingyingzhi',
  zmsl: 'zmsl',
  zmcs: 'zmcs',
  chemahangzi: 'chemahangzi',
  zaoxinglouzi: 'zaoxinglouzi',
  huobanOperate: 'fontui_partner_txt_01',
  huobanPower: 'fontui_partner_txt_00',
  fuhualingchongzi: 'fuhualingchongzi',
  qianghongbaozi: 'qianghongbaozi',
  caishenzhigouzi: 'caishenzhigouzi',
  paihangbangzi: 'paihangbangzi',
  zhutifuzhuangfukezi_0: 'zhutifuzhuangfukezi_0',
  zhutifuzhuangfukezi_1: 'zhutifuzhuangfukezi_1',
} as const;

export const FontConst = {
  font: 'SimHei',
  size: 24,
  /** Between two lines. */
  leading: 4,

  ...bitmapFonts,

  /** Loads every bitmap font; resolves when all are in or given up. */
  async loadBMFont() {
    await Promise.all(Object.values(bitmapFonts).map((name) => loadBitmapFont(`font/${name}.fnt`)));
  },
};
