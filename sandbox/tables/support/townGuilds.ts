/** Guilds of simulated players, which exist before any player founds one. */
export interface TownGuild {
  name: string;
  level: number;
  badge: number;
  declaration: string;
  /** True if the guild accepts every application immediately. */
  autoApply?: boolean;
  /** Number of members besides the president, or "full" if the guild has no room for more. */
  members: number | 'full';
  /** Id of the simulated player who leads the guild. If it is missing, any simulated player can be the leader. */
  president?: number;
  /** Ids of simulated players who are members. The server chooses the other members. */
  others?: readonly number[];
  /** Days since the president was last online. */
  daysAway?: number;
}

export const townGuilds: readonly TownGuild[] = [
  {
    name: '云来会',
    level: 5,
    badge: 5,
    members: 6,
    president: 111,
    others: [109, 108],
    declaration: '云从四面来，货往八方去。入会先看账本，再看人品。',
  },
  {
    name: '众乐会',
    level: 3,
    badge: 3,
    members: 5,
    autoApply: true,
    others: [105, 102, 107],
    declaration: '不问来历，不拘大小，来了就是自家人。每晚有茶。',
  },
  { name: '金谷堂', level: 6, badge: 6, members: 'full', declaration: '座无虚席。想进门的，请候着。' },
  {
    name: '望归舟',
    level: 2,
    badge: 2,
    members: 5,
    autoApply: true,
    daysAway: 9,
    declaration: '会长出海寻货去了，何时回来，江上的人也说不准。',
  },
  { name: '听雨轩', level: 4, badge: 4, members: 5, declaration: '雨天开市，晴天也开市。慢慢做，做得久。' },
  { name: '同舟社', level: 4, badge: 1, members: 6, president: 110, declaration: '风浪同担，利钱同分。' },
  { name: '锦绣盟', level: 3, badge: 3, members: 5, declaration: '专做衣料生意，爱美的掌柜优先。' },
  { name: '五味斋', level: 3, badge: 2, members: 5, declaration: '开店先开灶，会里的饭管够。' },
  { name: '长明会', level: 3, badge: 1, members: 4, autoApply: true, declaration: '夜市的灯由我们点，人人可来。' },
  { name: '万货行', level: 2, badge: 2, members: 5, declaration: '只要叫得出名字，就有人卖。' },
  { name: '青石帮', level: 2, badge: 1, members: 4, declaration: '青石巷里的老街坊，新面孔也欢迎。' },
  { name: '不打烊', level: 2, badge: 2, members: 4, declaration: '勤快人的会，偷懒的别来。' },
  { name: '小满集', level: 1, badge: 1, members: 3, autoApply: true, declaration: '不求大富，小满即安。' },
  { name: '初晴社', level: 1, badge: 1, members: 3, declaration: '新开的会，正缺人手。' },
  { name: '半日闲', level: 1, badge: 1, members: 3, declaration: '上午做生意，下午喝茶。' },
];
