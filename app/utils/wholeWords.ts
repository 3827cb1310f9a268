/** Two syllables, one word: a line that ends between them makes the reader stumble. */
const WORDS =
  /(?:sử dụng|tiếp thị|thanh toán|thông tin|thời hạn|thời gian|điện thoại|dữ liệu|cá nhân|dịch vụ|khách hàng|giấy tờ|giao hàng|đăng nhập|miễn phí|cà phê|(?:TP\. )?Hồ Chí Minh|Hà Nội|Đà Nẵng|Cần Thơ)(?![\p{L}])/giu;

/** Keeps the words that short lines of the app's narrow places would break in two, and an amount with its đ. */
export const wholeWords = (text: string) =>
  String(text)
    .replace(WORDS, (word) => word.replace(/ /g, '\u00A0'))
    .replace(/(\d) (?=đ(?!\p{L}))/gu, '$1\u00A0');
