/** What the shops earn. For now everybody's earn the same. */
import type { Feature } from '../Feature';

const INCOME = 720;

export const income: Feature['income'] = () => INCOME;

export const record: Feature['record'] = (player, server) => ({ makeMoneySpeed: BigInt(server.income(player)) });
