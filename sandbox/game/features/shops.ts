/** What the shops earn. For now everybody has only the first one, with its first workers. */
import type { Feature } from '../Feature';

const INCOME = 60;

export const income: Feature['income'] = () => INCOME;

export const record: Feature['record'] = (player, server) => ({ makeMoneySpeed: BigInt(server.income(player)) });
