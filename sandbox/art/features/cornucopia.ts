/** Placeholder picture for the treasure pot (players fill it with diamonds), drawn by code. */
import { item, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/cornucopia': { pot: item('聚宝盆', 340) },
};
