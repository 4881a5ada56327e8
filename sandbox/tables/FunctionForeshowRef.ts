/** Sample announcements of functions that are still to open, with what waits for the player then. */
import type { FunctionForeshowRef as Row } from '../../src/core/config/FunctionOpenRefMgr';

export const FunctionForeshowRef: Row[] = [
  { refId: 308, order: 1, color: '#a8552f', pic: 'recruit', desc: '广发英雄帖，延揽各地贤才。', reward: '1_200118_1' },
  { refId: 1201, order: 2, color: '#7d4a8c', pic: 'arena', desc: '与城中同行一较高下。', reward: '1_100002_50' },
  { refId: 1702, order: 3, color: '#2f6f6a', pic: 'guild', desc: '同道相携，共谋商路。', reward: '1_100002_100' },
];
