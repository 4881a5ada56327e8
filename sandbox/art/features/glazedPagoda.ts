/** What is painted for the glazed pagoda. */
import { item, type Pictures } from '../looks';

export const pictures: Pictures = { 'ui/glazedPagoda': { roof: item('宝塔', 260) } };
