/** Placeholder pictures for the spokesman (title of the wealthiest player), drawn by code. */
import { type Column, is, item, type Pictures, sign, tag } from '../looks';

export const pictures: Pictures = {
  'ui/spokesman': {
    'hall.jpg': is('honourStage', 750, 1624, '0.7'),
    privilege: is('feature', 96, 96, 'token'),
    reward: is('feature', 96, 96, 'chest'),
    packet: item('红包', 96),
    wealth: item('金元宝', 48),
    ban1: sign('lock', 96),
    ban2: sign('cross', 96),
    now: tag('red:本届', 88, 38),
  },
};

export const columns: readonly Column[] = [['AvatarFrameRef', 'icon', 'ui/personnel/avatarFrame/*.png']];
