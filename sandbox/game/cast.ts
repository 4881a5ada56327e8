/**
 * The neighbours: simulated players who act by themselves, for example write in the chat. Lists their names and levels,
 * and the features in which they act.
 */
export type Place = 'shops' | 'chat' | 'friends' | 'arena' | 'boards' | 'stalls' | 'guild';

export interface Neighbour {
  name: string;
  level: number;
  /** Merchant rank, a step of the player's career, as an id of the data table `PlayerIdentityRef`. */
  rank: number;
  /** Notes on the personality, for people who write this player's chat messages. The code doesn't use them. */
  character: string;
  /** Features in which other players meet this player. */
  places: readonly Place[];
  /** Item id of the player's portrait. */
  portrait: number;
  /** Game server of this simulated player, if it isn't server 1. */
  serverId?: number;
}

const [pedlar, stallkeeper, shopkeeper, owner] = [1, 2, 3, 4];

const row = (name: string, level: number, rank: number, character: string, ...places: Place[]) => ({
  name,
  level,
  rank,
  character,
  places,
});

/** All simulated players who act by themselves. Their player ids are 101, 102 and so on, in this order. */
export const cast: readonly Neighbour[] = [
  row('盛一篮', 4, pedlar, 'warm, nosy, early, generous', 'shops', 'chat', 'friends'),
  row('温小炉', 6, stallkeeper, 'calm, motherly, always brewing', 'shops', 'chat', 'friends', 'guild'),
  row('米半升', 3, pedlar, 'stingy, honest, loses gladly', 'chat', 'arena', 'stalls'),
  row('乔晚集', 5, stallkeeper, 'late, sorry, very funny', 'chat', 'arena'),
  row('祝灯儿', 7, stallkeeper, 'young, loud, loves parties', 'chat', 'friends', 'guild'),
  row('闻人栗', 8, shopkeeper, 'sharp, silent, plays fair', 'arena', 'stalls'),
  row('桑九丈', 9, shopkeeper, 'vain, elegant, gives advice', 'friends', 'boards'),
  row('容半弦', 10, shopkeeper, 'shy, gifted, writes letters', 'friends', 'boards', 'guild'),
  row('麦冬生', 11, shopkeeper, 'careful, learned, answers all', 'chat', 'arena', 'guild'),
  row('邬停桡', 12, owner, 'old, patient, tells stories', 'chat', 'boards', 'stalls'),
  row('申屠瓦', 15, owner, 'proud, rich, leads guilds', 'arena', 'boards', 'guild'),
  {
    ...row('阮青秤', 13, owner, 'curious, foreign, haggles hard', 'chat', 'friends', 'boards', 'stalls'),
    serverId: 2,
  },
].map((neighbour, index) => ({ ...neighbour, portrait: 1_600_011 + index }));
