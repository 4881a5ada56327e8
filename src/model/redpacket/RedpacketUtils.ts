/** Pictures and colours of red packets (红包): red for the whole server, purple for a guild. */
const WORLD = 1;

const by =
  (world: string, guild: string) =>
  (type: number): string =>
    type === WORLD ? world : guild;

export class RedpacketUtils {
  static readonly getBG1Skin = by('single/redpacket/hb_img_01.png', 'single/redpacket/hb_img_02.png');
  static readonly getTagSkin = by('ui/redpacket/hb_img_31.png', 'ui/redpacket/hb_img_32.png');
  static readonly getTagSkin1 = by('ui/redpacket/hb_img_11.png', 'ui/redpacket/hb_img_12.png');
  static readonly getTitleSkin = by('ui/redpacket/hb_txt_01.png', 'ui/redpacket/hb_txt_02.png');
  static readonly getImgBgSkin = by('ui/redpacket/hb_img_16.png', 'ui/redpacket/hb_img_17.png');
  static readonly getImgCountBg = by('ui/redpacket/hb_img_16_1.png', 'ui/redpacket/hb_img_17_1.png');
  static readonly getImgCountBg1 = by('ui/redpacket/hb_img_26.png', 'ui/redpacket/hb_img_27.png');
  /** Text colour for the names of players. */
  static readonly getTxtColor = by('#b95753', '#9f6dae');
  /** Text colour for the number of diamonds. */
  static readonly getTxtColor1 = by('#eb4d4a', '#8e5fbe');
}
