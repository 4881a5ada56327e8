/** Data tables of the guild discount: the more guild members take part, the cheaper a pack becomes for all of them. */
import type { GameServerMsgRef as Template } from '../../src/core/config/GameServerMsgRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { Hour } from '../../src/core/defs/Constants';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGameServerMsgRefId } from '../../src/core/defs/eGameServerMsgRefId';
import { eItem } from '../../src/core/defs/eItem';
import type { GuildBargainRef as Pack } from '../../src/model/guild/config/GuildBargainRefMgr';
import { stands } from './support/functions';
import { link, say } from './support/sayings';
import { stacks } from './support/stacks';

/**
 * Declares one feature row, one pack, one chat message and the tips of the discount as plain data;
 * the rows do not refer to one another, so each can change alone.
 */
export const FunctionOpenRef = [stands(eFnId.guildBargain)];

/**
 * `Hour` is in milliseconds and the table counts in seconds, hence the division: 8 * 3,600,000 /
 * 1000 = 28,800.
 */
export const GuildBargainRef: Pack[] = [
  {
    refId: 1,
    limit: 8,
    duration: (8 * Hour) / 1000,
    price: 300,
    reward: stacks([eItem.ZhaoMuQuan, 2], [eItem.Miji, 5], [eItem.CLOTH, 2], [eItem.GOLD, 1_000]),
    dialogue1: '掌柜的好口才！再叫上几位，这价还能松一松。',
    dialogue2: '哎呀，您这一刀下去，小本生意可要赔本了！',
  },
];

export const GameServerMsgRef: Template[] = [
  say(eGameServerMsgRefId.guildBargain, `商会里来了位卖货的客商，人越多价越低！${link('[我去砍价]')}`),
];

/**
 * The guild tables divide the 29xx ids among their features. The tips of the night tour begin at
 * 2961, so new ones here have to stay below that.
 */
export const ResultCodeRef: Result[] = [
  { refId: 2951, tip: '这位客商已经走了' },
  { refId: 2952, tip: '已经砍过价了' },
  { refId: 2953, tip: '客商不肯再让价了' },
  { refId: 2954, tip: '已经买过了' },
];
