/** What is painted for the contest of trading houses. */
import { item, numbered, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/houseElite': numbered('jyzb_06_', 3, (n) => item(['账册', '令牌', '冠'][Number(n) - 1], 100)),
};
