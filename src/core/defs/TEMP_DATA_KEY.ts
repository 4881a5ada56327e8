/** Names of small values that the client saves on the server, such as ticked checkboxes. */
export enum TEMP_DATA_KEY {
  ONE_BUY = 'ONE_BUY',
  /** Day on which the player last opened the dream pavilion (织梦阁) or the cloud pavilion (云想阁), two clothes shops. */
  COLOURED_GLAZE_NEW = 'COLOURED_GLAZE_NEW',
  /** Day on which the player last saw the pop-up that offers more diamonds for a payment. */
  WELFARE_RECHARGE_EGG_LOGIN = 'WELFARE_RECHARGE_EGG_LOGIN',
  /** Time at which the player turned off the activity pop-up for the rest of the day. */
  ACTIVITY_PUMP_SELECT = 'ACTIVITY_PUMP_SELECT',
  GLAZED_PAGODA_AUTO = 'GLAZED_PAGODA_AUTO',
  LIMIT_CONSUME_RANK_TEN = 'LIMIT_CONSUME_RANK_TEN',
  KF_LIMIT_CONSUME_RANK_TEN = 'KF_LIMIT_CONSUME_RANK_TEN',
  VIP_CUSTOMER_SHOW = 'VIP_CUSTOMER_SHOW',
  /** Time at which the player last looked at the packs of the guild war. */
  INVEST_GIFT = 'INVEST_GIFT',
}
