/**
 * Sample data table of words that players may not write. They are readable here; `pack.ts` scrambles them for the
 * client.
 */
import type { ShieldWordRef as Row } from '../../src/core/config/ShieldWordRefMgr';

const words = ['假货', '骗子', '奸商', '代练', '外挂', '官方客服'];

export const keys = { ShieldWordRef: ['k'] };

export const ShieldWordRef: Row[] = words.map((v, index) => ({ k: index + 1, v }));
