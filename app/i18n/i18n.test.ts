import fs from 'node:fs';
import path from 'node:path';
import { i18nConfig, t } from './i18n';
import { viTranslations } from './vi';

test('keys are whole texts and placeholders are filled as they come', () => {
  expect(t("What is Velkor Qoz'Love?")).toBe("Velkor Qoz'Love là gì?");
  expect(t('q&a')).toBe('FAQ - Câu hỏi thường gặp');
  expect(t('Others replied to others', { name1: '<b>An</b>', name2: 'B & C' })).toBe(
    '<b>An</b> đã trả lời B & C',
  );
  expect(t('timeoutRemindPlaceholder')).toBe('Mã OTP hết hạn sau {{timeout}}s');
  expect(t('birthyear_hint')).toBe('');
  expect(t('Xem bài hằng ngày')).toBe('Xem bài hằng ngày');
  expect(i18nConfig.list('ListSubscriberHint')).toHaveLength(2);

  i18nConfig.changeLanguage('en');
  expect([t('Or'), t('Add friend'), t('msg_of_universe_des')]).toEqual(['Or', 'Thêm bạn bè', '']);
  i18nConfig.changeLanguage('vi');
  expect(t('Or')).toBe('Hoặc');
});

/** Keys that a caller passes although no table holds them: they show as they stand. */
const SHOWN_AS_WRITTEN = [
  'Vui lòng Đăng nhập hoặc Mua SIM để enjoy cùng Velkor nhé',
  'Vui lòng Đăng nhập bằng SIM Velkor hoặc Mua SIM để enjoy cùng Velkor nhé',
  'Oops! Tính năng này dàng riêng cho cư dân Velkor!',
  'Bói tình iu',
  'Xem bài hằng ngày',
  'check-in cảm xúc hằng ngày',
  'Group',
  'Chat',
  'Tìm kiếm tin nhắn/người dùng',
  'Pako AI',
  'eSIM',
  'Email',
  'Auto Pay',
  'Nạp thẻ',
  'Chăm sóc khách hàng',
];

/** The quoted texts in what stands before the values: "t(lost ? 'network_error' : 'server_error')" asks for two. */
const QUOTED = /'(?:\\.|[^'\\])*'|"(?:\\.|[^"\\])*"|`(?:\\.|[^`\\])*`/g;
const CALL = new RegExp(
  `\\b(?:t|translate|translateInReviewMode)\\(((?:${QUOTED.source}|[^(){}'"\`])*)`,
  'g',
);

test('every key that code looks up has a text', () => {
  const root = path.join(__dirname, '..');
  const files = fs
    .readdirSync(root, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !file.includes('.test.'));
  const asked: [file: string, key: string][] = [];
  for (const file of files) {
    const source = fs.readFileSync(path.join(root, file), 'utf8');
    if (!source.includes('@/i18n/')) continue;
    for (const [, argument] of source.matchAll(CALL)) {
      for (const [literal] of argument.replace(/[=!]== *\S+/g, '').matchAll(QUOTED)) {
        const key = literal.slice(1, -1).replace(/\\n/g, '\n').replace(/\\(.)/g, '$1');
        if (literal[0] !== '`' || !key.includes('${')) asked.push([file, key]);
      }
    }
  }
  expect(asked.length).toBeGreaterThan(50);
  expect(asked.filter(([, key]) => !(key in viTranslations) && !SHOWN_AS_WRITTEN.includes(key))).toEqual([]);
});
