/** Placeholder pictures for tasks, drawn by code. */
import { item, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/task': { rw_8: item('宝箱'), rw_9: item('礼盒') },
};
