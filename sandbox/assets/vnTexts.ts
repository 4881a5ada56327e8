/** Sample texts in Vietnamese, for the font test of the test console. */
const texts = [
  'Chào mừng bạn đến với phố cổ Kim Lăng!',
  'Cửa hàng của bạn đã mở cửa.',
  'Nhận thưởng mỗi ngày lúc 0 giờ.',
  'Không đủ kim cương, hãy nạp thêm.',
  'Trang phục mới đã được thêm vào tủ.',
  'Người quản lý đang chờ lệnh của bạn.',
];

export const vnTexts = texts.map((vn, index) => ({ dictId: index + 1, vn }));
