/** Titles that come with what was paid. */
export const CustomRumorMain = () => null;
export const CustomRumorDialog = () => ({ playerId: 111, playerName: '申屠瓦', title: 1900103 });
