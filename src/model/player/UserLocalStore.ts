/**
 * Saves values on the device instead of the server: the player's choices, hints that the player has hidden, and the
 * servers on which the account has played.
 */
import { gameContext } from '../../core/util/gameContext';
import { localStore } from '../../core/util/localStore';
import { TimerUtils } from '../../core/util/TimerUtils';
import { flag, mark, number, own, type Part } from './deviceChoice';

/** Milliseconds until a message saved by `saveReconnectMsg` expires. */
const RECONNECT_MESSAGE_LIFE = 120_000;

/**
 * Uses the server's time, not the device clock, so values compared with this text change over when
 * the server's date does. It runs on each call, because a session can last past midnight.
 */
const today = () => TimerUtils.format(TimerUtils.serverTime, 'yyyy-MM-dd');
/**
 * Starts with the account's `openId` instead of the player ID that `own` adds, so the list belongs
 * to the account and not to one player.
 */
const loginServersKey = () => `${gameContext.account()?.openId ?? ''}_Login_Server_Id_List`;
const dialogOptionsKey = () => own('_Dialog_Option_Record');
/**
 * The fallback `{}` lets callers look up or spread the record even before an answer has been
 * saved.
 */
const dialogOptions = () => localStore.getJson<Record<number, number>>(dialogOptionsKey(), {});

// Shared by all players on this device

const agreeStatement = flag(() => '0_AgreeStatementFlag');
const agreeStatementCheck = flag(() => '0_AgreeStatementCheckFlag');
/**
 * The shop ID is part of the key, so each shop has its own value: `setShopGetInfoTime(7, 500)`
 * saves "500" under `Shop_Get_Info_Time_7`. A shop without a saved value reads as 0.
 */
const shopGetInfoTime = number((shopId: number) => `Shop_Get_Info_Time_${shopId}`);

// Saved for each player: choices, skipped animations, and what the player has seen

const upgradeChoice = number(() => own('UPGRADE_CHOICE_KEY'), 1);
/**
 * `own` runs inside the arrow function, so the key is built at each call for the player who is
 * logged in then. Building it once while the module loads would tie it to whatever player data
 * existed at that moment. Missing, empty or non-numeric text reads as 1, but a saved 0 stays 0,
 * because the text "0" isn't empty.
 */
const vehicleChoice = number(() => own('VehicleChoice'), 1);
const petChoice = number(() => own('PetChoice'), 1);
const getInfoGuideNum = number(() => own('GetInfoGuideNum'));
const mainlineWalkSpeedIndex = number(() => own('_Mainline_Walk_Speed_Index'));
/**
 * A flag is true only if the saved text is exactly "true", so it reads as false until it has been
 * set.
 */
const skipWishAni = flag(() => own('_Wish_Ani_Skip'));
const skipLimitLottyAni = flag(() => own('_LimitLotty_Ani_Skip'));
const mainlineSkipEventShow = flag(() => own('_Mainline_Skip_Event_Show'));
const zhaoMuState = flag(() => own('_ZHAO_MU_STATE_TEN'));
const guildPublicityState = flag(() => own('_GUILD_PUBLICITY_ONE_KEY'));
const dialogAutoPlay = flag(() => own('_Dialog_Auto_Play'));
const YYTD = flag(() => own('_YYTD'));
const vehicleSelect = flag(() => own('_VEHICLE_SELECT'));
/**
 * Separate from `vehicleChoice`: this one is a boolean under `_VEHICLE_CHOICE`, the other a number
 * under `VehicleChoice`. Changing one leaves the other as it is.
 */
const vehicleChoice2 = flag(() => own('_VEHICLE_CHOICE'));
const petSelect = flag(() => own('_PET_SELECT'));
const cityIconsFolded = flag(() => own('_City_Icons_Folded'));
const petLotterySkip = flag(() => own('_PET_LOTTERY_SKIP'));
/**
 * The setter takes only the parts of the key and no value, so it can set a mark but not take it
 * back. The getter accepts any text that isn't empty.
 */
const challengeRankNew = mark((a: Part, b: Part) => own(`CHALLENGE_RANK_NEW_${a}_${b}`), 'true');
const prank = mark((a: Part, b: Part, c: Part) => own(`prank${a}${b}-${c}`));
const firstGoto = mark((chapter: Part) => own(`${chapter}FirstGoto_Chapter`));
const isCheckEasyPassExchange = mark(() => own('_Check_Easy_Pass_Exchange'), 'true');
/**
 * The date is part of the key, so a mark set today is no longer found once the server's date
 * changes, and nothing has to reset it.
 */
const soulmateChapterRed = mark((id: Part) => own(`SoulmateMeetChapterItem${id}${today()}`));
const limitCaravanTodayShow = mark(() => own(`_LimitCaravanDailyShow_${new Date().getDate()}`));

export class UserLocalStore {
  static readonly MUSIC_KEY = 'MusicKey';
  /**
   * This is the bare name. `setGetInfoGuideNum` saves under the same name with the player ID in
   * front.
   */
  static readonly GET_INTO_GUIDE_NUM = 'GetInfoGuideNum';

  // Shared by all players on this device

  static readonly setAgreeStatement = agreeStatement.set;
  static readonly getAgreeStatement = agreeStatement.get;
  static readonly setAgreeStatementCheck = agreeStatementCheck.set;
  static readonly getAgreeStatementCheck = agreeStatementCheck.get;
  static readonly setShopGetInfoTime = shopGetInfoTime.set;
  static readonly getShopGetInfoTime = shopGetInfoTime.get;

  // Saved for each player: choices, skipped animations, and what the player has seen

  static readonly setUpgradeChoice = upgradeChoice.set;
  static readonly getUpgradeChoice = upgradeChoice.get;
  static readonly setVehicleChoice = vehicleChoice.set;
  static readonly getVehicleChoice = vehicleChoice.get;
  static readonly setPetChoice = petChoice.set;
  static readonly getPetChoice = petChoice.get;
  static readonly setGetInfoGuideNum = getInfoGuideNum.set;
  static readonly getGetInfoGuideNum = getInfoGuideNum.get;
  static readonly setMainlineWalkSpeedIndex = mainlineWalkSpeedIndex.set;
  static readonly getMainlineWalkSpeedIndex = mainlineWalkSpeedIndex.get;
  static readonly setSkipWishAni = skipWishAni.set;
  static readonly getSkipWishAni = skipWishAni.get;
  static readonly setSkipLimitLottyAni = skipLimitLottyAni.set;
  static readonly getSkipLimitLottyAni = skipLimitLottyAni.get;
  static readonly setMainlineSkipEventShow = mainlineSkipEventShow.set;
  static readonly getMainlineSkipEventShow = mainlineSkipEventShow.get;
  static readonly setZhaoMuState = zhaoMuState.set;
  static readonly getZhaoMuState = zhaoMuState.get;
  static readonly setGuildPublicityState = guildPublicityState.set;
  static readonly getGuildPublicityState = guildPublicityState.get;
  static readonly setDialogAutoPlay = dialogAutoPlay.set;
  static readonly getDialogAutoPlay = dialogAutoPlay.get;
  static readonly setYYTD = YYTD.set;
  static readonly getYYTD = YYTD.get;
  static readonly setVehicleSelect = vehicleSelect.set;
  static readonly getVehicleSelect = vehicleSelect.get;
  static readonly setVehicleChoice2 = vehicleChoice2.set;
  static readonly getVehicleChoice2 = vehicleChoice2.get;
  static readonly setPetSelect = petSelect.set;
  static readonly getPetSelect = petSelect.get;
  static readonly setCityIconsFolded = cityIconsFolded.set;
  static readonly getCityIconsFolded = cityIconsFolded.get;
  static readonly setPetLotterySkip = petLotterySkip.set;
  static readonly getPetLotterySkip = petLotterySkip.get;
  static readonly setChallengeRankNew = challengeRankNew.set;
  static readonly getChallengeRankNew = challengeRankNew.get;
  static readonly setPrank = prank.set;
  static readonly getPrank = prank.get;
  static readonly setFirstGoto = firstGoto.set;
  static readonly getFirstGoto = firstGoto.get;
  static readonly setIsCheckEasyPassExchange = isCheckEasyPassExchange.set;
  static readonly getIsCheckEasyPassExchange = isCheckEasyPassExchange.get;
  static readonly setSoulmateChapterRed = soulmateChapterRed.set;
  static readonly getSoulmateChapterRed = soulmateChapterRed.get;
  static readonly setLimitCaravanTodayShow = limitCaravanTodayShow.set;
  static readonly getLimitCaravanTodayShow = limitCaravanTodayShow.get;

  // Other values, such as lists and texts

  static saveMusic(value: unknown) {
    // The key has no player ID, so all players on this device share this value.
    localStore.setJson(UserLocalStore.MUSIC_KEY, value);
  }

  static getMusic() {
    return localStore.getJson<any>(UserLocalStore.MUSIC_KEY, null);
  }

  static saveReconnectMsg(message: string) {
    localStore.set('rcmsg', message);
    // The time is saved next to the text because `getReconnectMsg` needs both: a text without a
    // time counts as expired.
    localStore.set('rctime', String(TimerUtils.serverTime));
  }

  static getReconnectMsg() {
    const time = localStore.get('rctime');
    // The limit itself still counts as fresh: a message saved at 1,000,000 is returned up to
    // 1,120,000, and from 1,120,001 on the result is null. Reading doesn't delete the message,
    // which `clearReconnectMsg` does.
    const isFresh = !!time && TimerUtils.serverTime - Number(time) <= RECONNECT_MESSAGE_LIFE;
    return isFresh ? localStore.get('rcmsg') : null;
  }

  static clearReconnectMsg() {
    localStore.remove('rcmsg');
    localStore.remove('rctime');
  }

  static getLoginServerIdList() {
    // Drops entries that are null or have no `serverId` or a `serverId` of 0, so callers can read
    // `serverId` from each entry without checking.
    return localStore.getJson<{ serverId: number }[]>(loginServersKey(), []).filter((entry) => entry?.serverId);
  }

  static addLoginServerIdList(serverId: number) {
    const list = UserLocalStore.getLoginServerIdList();
    // A server that is already listed isn't added again, and the list keeps its order.
    if (list.some((entry) => entry.serverId === serverId)) return;
    // Writes back the filtered list, so unusable entries disappear from the device with the next
    // new server.
    localStore.setJson(loginServersKey(), [...list, { serverId }]);
  }

  /**
   * Returns the player's latest answer to the dialogue line `dialogueId`, as the ID of the line that follows the
   * answer. Returns 0 if the player hasn't answered yet.
   */
  static getDialogOptionRecord(dialogueId: number) {
    return dialogOptions()[dialogueId] ?? 0;
  }

  static setDialogOptionRecord(dialogueId: number, option: number) {
    // All answers share one saved object, so it is read, changed in one place and written back
    // whole. With `{10: 11}` saved, the call `(10, 12)` leaves `{10: 12}`, and answers to other
    // lines stay.
    localStore.setJson(dialogOptionsKey(), { ...dialogOptions(), [dialogueId]: option });
  }

  static setChatSysTipsHide() {
    // Saves the date instead of a flag, so the tips stay hidden only until the server's date
    // changes. The key is the same every day, so each new date overwrites the last.
    localStore.set(own('ChatSysTipsHide'), today());
  }

  static getChatSysTipsHide() {
    return localStore.get(own('ChatSysTipsHide')) === today();
  }

  static setEquipSelect(text: string) {
    localStore.set(own('equipNew'), text);
  }

  static getEquipSelect() {
    // `||` also replaces an empty text, so saving one brings back the default selection.
    return localStore.get(own('equipNew')) || '0_1_2_3';
  }

  static setBtnVip(isShown: boolean) {
    // Saved as "1" or "0", unlike the values built with `flag`, which are "true" or "false". The
    // getter depends on this format.
    localStore.set(own('GET_IDENTITY_HEAD_VIP'), isShown ? '1' : '0');
  }

  static getBtnVip() {
    return localStore.get(own('GET_IDENTITY_HEAD_VIP')) === '1';
  }

  static setTalentSelectTag(tag: number) {
    localStore.set(own('_Talent_Select_Tag'), String(tag));
  }

  static getTalentSelectTag() {
    // The result is only ever 0 or 1: a missing value or "0" gives 0, and any other saved tag
    // gives 1.
    return (localStore.get(own('_Talent_Select_Tag')) || '0') === '0' ? 0 : 1;
  }

  static setVehicleFirstGet(ids: readonly number[]) {
    // The IDs 3 and 8 become "3,8". An empty list becomes an empty text, which the getter turns
    // back into an empty list.
    localStore.set(own('_VehicleFirstGet'), ids.join(','));
  }

  static getVehicleFirstGet() {
    const text = localStore.get(own('_VehicleFirstGet'));
    // The check is needed because splitting an empty text gives one empty piece, which `Number`
    // would turn into the ID 0.
    return text ? text.split(',').map(Number) : [];
  }

  static setGetFurnitureLottery(a: Part, b: Part) {
    localStore.set(`${a}${b}${own('FurnitureLotteryNew')}`, '1');
  }

  static getGetFurnitureLotteryNew(a: Part, b: Part) {
    // Returns a number, not a boolean: 1 after `setGetFurnitureLottery` with the same two parts in
    // the same order, and 0 before, since `Number(null)` is 0.
    return Number(localStore.get(`${a}${b}${own('FurnitureLotteryNew')}`));
  }
}
