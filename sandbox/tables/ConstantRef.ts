/**
 * Sample data table of settings, such as the maximum length of a player's name. Client and server find each setting by
 * its name.
 */
import type { ConstantRef as Row } from '../../src/core/config/ConstantRefMgr';

export const ConstantRef: Row[] = [
  { refId: 'PLAYER_NICKNAME_MIN_LEN', value: '4' },
  { refId: 'PLAYER_NICKNAME_MAX_LEN', value: '18' },
  { refId: 'PLAYER_RENAME_COST', value: '1_100002_200' },
  { refId: 'DEFAULT_AUTOGRAPH', value: '和气生财，诚信为本。' },
  { refId: 'PLAYER_DECLARATION_MIN_LEN', value: '1' },
  { refId: 'PLAYER_DECLARATION_MAX_LEN', value: '90' },
  { refId: 'CHAT_MSG_MAX_LEN', value: '120' },
  { refId: 'WeiXinPushReward', value: '1_100002_50,1_200118_1' },
  { refId: 'maxMarketingPoint', value: '100' },
  { refId: 'talentAcquisition', value: '165_1,71' },
  { refId: 'ADCount', value: '5' },
  { refId: 'ADReward', value: '1_100002_10' },
  { refId: 'paraCritRate', value: '100' },
  { refId: 'paraCritRate2', value: '100' },
  { refId: 'auditServerForbidFuncForAndroid', value: '801' },
  { refId: 'auditServerForbidFuncForIos', value: '801,1306' },
];
