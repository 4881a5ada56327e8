/** Placeholder pictures for the pranks that players play on each other in the chat, drawn by code. */
import { is, numbered, type Pictures, tag } from '../looks';

const bubble = (look: string) => is('prankBubble', 96, 80, look, { grid: '36,28,24,28' });

export const pictures: Pictures = {
  'ui/interaction': {
    ...numbered('face', 4, (n) => is('pet', 120, 120, ['pet_03', 'pet_08', 'pet_01', 'pet_02'][Number(n) - 1])),
    // Icon for each kind of prank.
    ...numbered('trick', 4, (n) => is('item', 80, 80, ['mask', 'plaque', 'inkstone', 'wine'][Number(n) - 1])),
    board1: tag('red:欠我一顿饭', 170, 44),
    board2: tag('green:街坊一枝花', 170, 44),
    board3: tag('blue:今日打烊', 170, 44),
    board4: tag('purple:谁动我糕点', 170, 44),
    ...numbered('ink', 2, (n) => is('prankFrame', 130, 130, `ink${n}`)),
    ...numbered('inkBubble', 2, (n) => bubble(`ink${n}`)),
    wine: is('prankFrame', 130, 130, 'wine'),
    wineBubble: bubble('wine'),
  },
};
