/** Data tables of the winners' banquet, where players ask the winners of ranking contests for advice. */
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import type { RankActivityTitleRef as Title } from '../../src/model/banquet/RankActivityTitleRefMgr';
import { banquetTitles } from './support/banquetTitles';

/**
 * The lowercase "t" in the middle is part of the field's name. Keep the spelling the same as in
 * the rows.
 */
export const keys = { RankActivityTitleRef: ['rankActivitytitleRefId'] };

/**
 * `refId` is the id of a suit here, not of the row. Titles without a suit get 0 and an empty
 * background. Row ids come from the position in `banquetTitles`, so inserting a title renumbers
 * those after it.
 */
export const RankActivityTitleRef: Title[] = banquetTitles.map(({ name, desc, suit }, index) => ({
  rankActivitytitleRefId: index + 1,
  name,
  desc,
  isPic: suit ? 1 : 0,
  refId: suit ?? 0,
  backGround: suit ? `suit_${suit}` : '',
}));

const BANQUET = 48;

export const SystemDescRef: Rules[] = [
  {
    refId: BANQUET,
    desc: [
      '名流_指定冲榜结束时名列第一的掌柜获得头衔，当日列席名流宴。_最后一场冲榜结束一天后，宴席散场。',
      '请教_每日可向一位名流请教，获得钻石；席位空着也可请教。',
    ].join('<br><br>'),
  },
];
