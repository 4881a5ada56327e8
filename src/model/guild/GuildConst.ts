/**
 * Constants that the guild's screens share: texts, limits, members' rights, and paths that identify badges (red dots).
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGuildInfo } from '../../core/defs/eGuildInfo';
import { Lang } from '../../core/text/Lang';
import { GameUtil } from '../../core/util/GameUtil';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';

const badge = (name: string) => RPPathMgr.p2(RPPathMgr.fnId2(eFnId.industry, eFnId.guild), name);
const question = (ask: string, price: string) => `<font color='#ff625e'>${ask}？</font> <br/>${price}`;
const [bargain1, bargain2] = ['boxGuildBargain1', 'boxGuildBargain2'];
const BUY = 'imgBuy';

export class GuildConst {
  // ---- levels of rights in a guild: the president has the highest
  static readonly MEMBER_POWER_CHAIRMAN_LEVEL = 4;
  static readonly MEMBER_POWER_VICE_CHAIRMAN_LEVEL = 3;
  static readonly MEMBER_POWER_ELITE_LEVEL = 2;
  static readonly MEMBER_POWER_MEMBER_LEVEL = 1;

  // ---- texts
  static readonly GUILD_NAME_TIP = Lang.p457;
  static readonly GUILD_DECLARATION_TIP = Lang.p458;
  static readonly CREATE_GUILD_VIP_TIP = Lang.p459;
  static readonly CREATE_GUILD_DIAMOND_TIP = Lang.p460;
  static readonly GUILD_JURISDICTION_NOT_ENOUGH_TIP = Lang.p461;
  static readonly GUILD_JURISDICTION_NOT_ENOUGH_TIP_1 = Lang.p462;
  static readonly GUILD_TRIAL_NOT_ENOUGH_TIP = Lang.p463;
  static readonly CHAIRMAN_EXIT_GUILD_TIP = question(Lang.p464, Lang.p465);
  static readonly OTHER_EXIT_GUILD_TIP = question(Lang.p466, Lang.p467);
  static readonly OUT_GUILD_TIP = `${Lang.p468}？`;
  static readonly MEMBER_ENOUGH_TIP = Lang.p469;
  static readonly APPOINT_SUCCESS_TIP = Lang.p470;
  static readonly CHAIR_MAN_TRANSFER_TIP = Lang.p471;
  static readonly GUILD_LOG_STYLE1 = Lang.p472;
  static readonly GUILD_LOG_STYLE2 = Lang.p473;
  static readonly GUILD_APPLY_CD_TIP = Lang.p474;
  static readonly GUILD_RANDOM_JOIN_TIP = Lang.p475;

  // ---- changeable guild settings, and fixed limits
  static readonly GUILD_INFO_CHANGE_TYPE_BADGE = eGuildInfo.Badge;
  static readonly GUILD_INFO_CHANGE_TYPE_NAME = eGuildInfo.Name;
  static readonly GUILD_INFO_CHANGE_TYPE_DECLARATION = eGuildInfo.Declaration;
  static readonly GUILD_INFO_CHANGE_TYPE_ANNOUNCEMENT = eGuildInfo.Announcement;
  static readonly GUILD_INFO_CHANGE_TYPE_AUTO_APPLY = eGuildInfo.AutoApply;

  static readonly GUILD_BUILD_SPECIAL_ID = 1;
  static readonly GUILD_EXIT_TYPE_1 = 1;
  static readonly GUILD_EXIT_TYPE_2 = 2;
  /** How many reminders a day a member can get, for example to donate. */
  static readonly GUILD_TIPS_COUNT = 2;
  /** A vice-president who has been offline for this many milliseconds can't become president. */
  static readonly GUILD_OFF_LINE_TIME = 259_200_000;
  /** When the president makes another member president, the confirm button is locked for this many seconds. */
  static readonly GUILD_HOLD_ON_TIME = 5;

  // ---- badge paths, such as "RP_10.RP_20.BUILD" (see `RPPathMgr`)
  static readonly BUILD_RED_POINT_PATH = badge('BUILD');
  static readonly TRIAL_RED_POINT_PATH = badge('TRIAL');
  static readonly TECHNOLOGY_RED_POINT_PATH = badge('TECHNOLOGY');
  static readonly HALL_RED_POINT_PATH = badge('HALL');
  static readonly HALL_APPLY_RED_POINT_PATH = RPPathMgr.p2(GuildConst.HALL_RED_POINT_PATH, 'APPLY');
  static readonly NOCTIVAGANT_RED_POINT_PATH = badge('NOCTIVAGANT');
  static readonly NOCTIVAGANT_RED_POINT_PATH1 = badge('NOCTIVAGANT1');
  static readonly GuildFeastRPPath = badge('Feast');
  static readonly GuildHaggleRPPath1 = badge(bargain1);
  static readonly GuildHaggleRPPath2 = badge(bargain2);
  static readonly GuildHaggleRPPathImgBuy1 = RPPathMgr.p2(GuildConst.GuildHaggleRPPath1, BUY);
  static readonly GuildHaggleRPPathImgBuy2 = RPPathMgr.p2(GuildConst.GuildHaggleRPPath2, BUY);
  static readonly GuildInvestPath = badge('invest');

  // ---- settings from the data tables
  static GUILD_NAME_MIN_LEN = 0;
  static GUILD_NAME_MAX_LEN = 0;
  static GUILD_DECLARATION_MIN_LEN = 0;
  static GUILD_DECLARATION_MAX_LEN = 0;
  static GUILD_BULLETIN_MIN_LEN = 0;
  static GUILD_BULLETIN_MAX_LEN = 0;
  static GUILD_DEFAULT_BADGE = 0;
  static GUILD_DEFAULT_DECLARATION = '';
  static CREATE_GUILD_VIP_LEVEL = 0;
  static CREATE_GUILD_DIAMOND: ItemVO;
  static GUILD_CHANGE_NAME_DIAMOND: ItemVO;
  /** Percentage of their guild contribution that members lose when they leave. */
  static GUILD_EXIT_LOSS = 0;

  /** Reads the limits and prices for guilds from the data tables. Call this after the tables have loaded. */
  static init() {
    const number = (key: string) => GameUtil.getConstantRefNumber(key);
    const price = (key: string) => ItemUtils.design2itemList(GameUtil.getConstantRefValue(key))[0];
    GuildConst.GUILD_NAME_MIN_LEN = number('GUILD_NAME_MIN_LEN');
    GuildConst.GUILD_NAME_MAX_LEN = number('GUILD_NAME_MAX_LEN');
    GuildConst.GUILD_DECLARATION_MIN_LEN = number('GUILD_DECLARATION_MIN_LEN');
    GuildConst.GUILD_DECLARATION_MAX_LEN = number('GUILD_DECLARATION_MAX_LEN');
    GuildConst.GUILD_BULLETIN_MIN_LEN = number('GUILD_BULLETIN_MIN_LEN');
    GuildConst.GUILD_BULLETIN_MAX_LEN = number('GUILD_BULLETIN_MAX_LEN');
    GuildConst.GUILD_DEFAULT_BADGE = number('GUILD_DEFAULT_BADGE');
    GuildConst.GUILD_DEFAULT_DECLARATION = GameUtil.getConstantRefValue('GUILD_DEFAULT_DECLARATION');
    GuildConst.CREATE_GUILD_VIP_LEVEL = number('CREATE_GUILD_VIP_LEVEL');
    GuildConst.CREATE_GUILD_DIAMOND = price('CREATE_GUILD_COST');
    GuildConst.GUILD_CHANGE_NAME_DIAMOND = price('GUILD_CHANGE_NAME_COST');
    GuildConst.GUILD_EXIT_LOSS = number('GUILD_EXIT_LOSS');
  }
}
