/**
 * Dishes of the guild feast (花朝宴), in the order in which they are served. Members buy them in the guild's shop and
 * donate them.
 */
export interface FeastDish {
  itemId: number;
  name: string;
  /** Description of the dish as an item. */
  desc: string;
  /** Text about the dish on the feast's own screen. */
  task: string;
}

export const feastDishes: readonly FeastDish[] = [
  { itemId: 208101, name: '百花糕', desc: '采百花和米粉捣蒸而成，花朝节的头一道点心。', task: '先上甜口，主客皆欢' },
  { itemId: 208102, name: '桃花酿', desc: '去岁桃花今岁酒，开坛便是满院春。', task: '没有好酒，话匣子打不开' },
  { itemId: 208103, name: '龙井茶', desc: '明前头采，一旗一枪，解腻最好。', task: '酒过三巡，换盏清茶' },
  { itemId: 208104, name: '清蒸河鲜', desc: '晨起才上的网，清蒸便够鲜。', task: '席上有鱼，年年有余' },
  { itemId: 208105, name: '素烩山珍', desc: '雨后进山采的菌子，文火慢烩。', task: '山里的滋味，也请会友尝尝' },
];
