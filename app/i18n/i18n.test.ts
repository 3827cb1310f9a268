import fs from 'node:fs';
import path from 'node:path';
import { i18nConfig, t } from './i18n';
import { viTranslations } from './vi';

test('keys are whole texts and placeholders are filled as they come', async () => {
  expect(t("What is Velkor Qoz'Love?")).toBe("Velkor Qoz'Love là gì?");
  expect(t('q&a')).toBe('FAQ - Câu hỏi thường gặp');
  expect(t('Others replied to others', { name1: '<b>An</b>', name2: 'B & C' })).toBe(
    '<b>An</b> đã trả lời B & C',
  );
  expect(t('timeoutRemindPlaceholder')).toBe('Mã OTP hết hạn sau {{timeout}}s');
  expect(t('birthyear_hint')).toBe('');
  expect(t('Xem bài hằng ngày')).toBe('Xem bài hằng ngày');
  expect(i18nConfig.t('ListSubscriberHint', { returnObjects: true })).toHaveLength(2);

  await i18nConfig.changeLanguage('en');
  expect([t('Or'), t('Add friend'), t('msg_of_universe_des')]).toEqual(['Or', 'Thêm bạn bè', '']);
  await i18nConfig.changeLanguage('vi');
  expect(t('Or')).toBe('Hoặc');
});

/** Keys that a caller passes although no table holds them: they show as they stand. */
const SHOWN_AS_WRITTEN = [
  'Vui lòng Đăng nhập hoặc Mua SIM để enjoy cùng Velkor nhé',
  'Oops! Tính năng này dàng riêng cho cư dân Velkor!',
  'Vui lòng Đăng nhập bằng SIM Velkor hoặc Mua SIM để enjoy cùng Velkor nhé',
  'Bói tình iu',
  'Xem bài hằng ngày',
  'check-in cảm xúc hằng ngày',
];

test('every key that code looks up has a text', () => {
  const root = path.join(__dirname, '..');
  const files = fs
    .readdirSync(root, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !file.includes('.test.'));
  const lacking: string[] = [];
  for (const file of files) {
    const source = fs.readFileSync(path.join(root, file), 'utf8');
    for (const [, quote, key] of source.matchAll(/\bt\(\s*(['"`])((?:\\.|(?!\1)[^\\])*)\1/g)) {
      const text = key.replace(/\\(['"])/g, '$1').replace(/\\n/g, '\n');
      const composed = quote === '`' && text.includes('${');
      if (!composed && !(text in viTranslations) && !SHOWN_AS_WRITTEN.includes(text))
        lacking.push(`${file}: ${text}`);
    }
  }
  expect(lacking).toEqual([]);
});
