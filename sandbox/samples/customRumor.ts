/** Sample data with which `npm run shot` draws the screens of the titles that players get for payments. */
export const CustomRumorMain = () => null;
export const CustomRumorDialog = () => ({ playerId: 111, playerName: '申屠瓦', title: 1900103 });
