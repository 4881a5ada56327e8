/** Other players' cards, friends, applications and flowers. */
export const OtherPlayerDescDialog = () => [111];
export const OtherPlayerDescDialog$elsewhere = () => [112, 2];
export const OtherBattleTalentDialog = () => [111];
export const FriendMakeMoneyDialog = () => [111];
