/** Chinese numerals for the numbers of chapters: 21 is 二十一, 105 is 一百零五. */
const DIGITS = '零一二三四五六七八九';

export function chapterNumber(chapter: number): string {
  const [hundreds, tens, ones] = [Math.floor(chapter / 100), Math.floor(chapter / 10) % 10, chapter % 10];
  const last = ones ? DIGITS[ones] : '';
  if (!hundreds) {
    if (!tens) return DIGITS[ones];
    return `${tens > 1 ? DIGITS[tens] : ''}十${last}`;
  }
  const rest = tens ? `${DIGITS[tens]}十${last}` : last && `零${last}`;
  return `${DIGITS[hundreds]}百${rest}`;
}
