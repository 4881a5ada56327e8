/** What is painted for what players do to each other in the chat. */
import { is, numbered, type Pictures, tag } from '../looks';

export const pictures: Pictures = {
  // What players do to each other in the chat.
  'ui/interaction': {
    ...numbered('face', 4, () => is('pet', 120, 120)),
    board1: tag('red:欠我一顿饭', 170, 44),
    board2: tag('green:街坊一枝花', 170, 44),
    board3: tag('blue:今日打烊', 170, 44),
    board4: tag('purple:谁动我糕点', 170, 44),
    ...numbered('ink', 2, (n) => is('avatarFrame', 130, 130, `ink${n}`)),
    ...numbered('inkBubble', 2, () => is('chatBubble', 96, 80, 'festive', { grid: '36,28,24,28' })),
    wine: is('avatarFrame', 130, 130, 'wine'),
    wineBubble: is('chatBubble', 96, 80, 'festive', { grid: '36,28,24,28' }),
  },
};
