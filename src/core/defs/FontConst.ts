/** Fonts of the client: the default font for texts, and bitmap fonts for numbers and decorated words. */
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
  /** Space between two lines of text, in layout pixels. */
  leading: 4,

  ...bitmapFonts,

  /** Loads all bitmap fonts. Doesn't fail if some of them can't be loaded. */
  async loadBMFont() {
    await Promise.all(Object.values(bitmapFonts).map((name) => loadBitmapFont(`font/${name}.fnt`)));
  },
};
