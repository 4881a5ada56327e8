/** How a row's button looks while its reward waits, and before. */
export const claimLook = {
  open: { skin: 'ui/noCompress/scale9/scale9_com_btn_new_small_03.png', labelStrokeColor: '#ee685f' },
  closed: { skin: 'ui/noCompress/scale9/scale9_com_btn_new_small_04.png', labelStrokeColor: '#949494' },
};
