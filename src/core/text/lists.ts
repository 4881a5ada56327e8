/**
 * Lists of texts. The code reads a text by its index, which is for example a digit, the index of a tab or an enum
 * value. If these values start at 1, the first text is empty.
 */
export const lists = {
  b81: ['流畅', '拥挤', '爆满'],
  cNOTICE_TXT: ['', '游戏公告', '登陆公告', '滚动公告', '自定义公告'],
  VehicleEquipTypes: ['马鞍', '骑甲', '护蹄', '头盔'],
  VehicleEquipTypeName: ['马鞍', '骑甲', '护蹄', '头盔'],
  NumCN: ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九'],
  NumCNUnit: ['', '十', '百', '千'],
  NumCNBigUnit: ['', '万', '亿', '万亿'],
  ServerStateName: ['待开服', '维护', '良好', '爆满', '关服'],
  ServerCommendName: ['无', '推荐'],
  ServerStatusName: ['无', '新', '火爆'],
  BeKickedDesc: ['账号异地登录', '服务器连接失败', '服务器连接失败'],
  VehicleEpigraphTypeName: ['车轮', '车厢', '车架', '车轴'],
  ClothTypeName: ['发型', '妆容', '衣着', '外套', '配饰', '足部', '景饰'],
  ActivityRankName: ['进取榜', '进取夺宝', '进取特惠', '进取抢购', '进取累充', '进取消耗', '进取钜惠'],
  IndustryTypeTabName: ['', '普通', '高级', '装扮'],
  propName: ['', '经营力', '武力', '武力', '体力', '体力', '暴击', '抗暴', '增伤', '减伤'],
  propName1: ['', '经营力', '武力下限', '武力上限', '体力下限', '体力上限', '暴击', '抗暴', '增伤', '减伤'],
  eAttributeType: ['', 'operate', 'minAtk', 'maxAtk', 'minHp', 'maxHp', 'crit', 'def', 'damageAdd', 'damageDel'],
  assistTagName: ['发出请求', '请求列表'],
  clothingRankTagName: ['本期排名', '上期排名'],
  CollectWordTabName: ['赠送', '索要', '索要申请', '交换记录'],
  CollectWordTabName1: ['好友', '商会成员'],
  RedpacketTabName: ['抢红包', '发红包', '红包排行', '发出记录'],
};
