/**
 * Data table of family names and given names, which are combined into random names for new players. Simulated players
 * get their names from here, too.
 */
import type { RoleNameRef as Row } from '../../src/core/config/RoleNameRefMgr';

const families = `
  沈 苏 顾 谢 林 温 陆 叶 宋 江 慕容 上官 裴 秦 程 许 傅 姜 楚 白 宁 萧 岑 柳 季 容 薛 乔 孟 祁 徐 方 韩 夏 俞 阮 穆 崔 卫 尹
  钟 骆 唐 闻 商 云 欧阳 司徒 南宫 东方
`;

const givens = `
  清欢 晚棠 知微 疏影 云舒 明烛 若溪 听雪 怀玉 锦书 半夏 南星 青黛 扶摇 采薇 归晚 拾光 念慈 长歌 照影 小满 谷雨 惊鸿 鹿鸣
  白露 忍冬 初晴 望舒 司南 既白 雁回 折枝 照水 煮雪 问渠 观澜 簪星 停云 小楼 夜雨 行舟 枕书 抱月 临风 思齐 静姝 其华 灼灼
  宜家 有光 木兰 蒹葭 子衿 如初 不言 守拙 安之 若谷 见山 知秋 未央 流萤 星野 松间 竹溪 梅坞 兰舟 菊隐 茶烟 棠梨 海棠 丁香
  玉笙 银筝 瑶琴 画屏 绣衣 罗敷 青衫 红袖 金盏 素心 朝颜 暮云 春迟 秋澈 寒川 暖玉 轻眉 浅碧 深柳 远岫 平芜 芳洲 月白 霜红
`;

const read = (names: string) => names.trim().split(/\s+/);

export const RoleNameRef: Row[] = read(givens).map((ming, index) => ({ xing: read(families)[index] ?? '', ming }));
