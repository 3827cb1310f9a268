import { tile } from '../data/pictures';

export interface Answer {
  /** "component": made of blocks, shown when it is whole. */
  type: 'text' | 'component';
  content: string;
  /** For the older assistant, who knows no blocks. */
  plain?: string;
  /** A person answers from here on. */
  agent?: boolean;
}

const text = (content: string): Answer => ({ type: 'text', content });

interface PackageCell {
  packageName: string;
  packageVolume: string;
  packageDuration: string;
  customData: string;
}
const grid = (type: string, column: number, cells: object[]) =>
  `\${${JSON.stringify({
    type,
    data: {
      row: Math.ceil(cells.length / column),
      column,
      items: cells.map((data, i) => ({ id: i + 1, data })),
    },
  })}}$`;

const packages = [
  ['VK120', '7GB', '30 ngày'],
  ['VK90', '5GB', '30 ngày'],
  ['VK60', '3GB', '30 ngày'],
  ['VKD15', '5GB', '3 ngày'],
].map(([packageName, packageVolume, packageDuration]): PackageCell => ({
  packageName,
  packageVolume,
  packageDuration,
  customData: `Kể mình nghe về gói ${packageName}`,
}));

/** As the older platform writes blocks: keys and addresses without quotes, words of another language. */
const menu = () =>
  `\${{type: 'table', data: {row: 2, column: 2, items: [
  {id: 1, data: {text: 'Gói cước', icon: ${tile('📶', '#2465FD')}, customData: 'Gói nào nhiều data?'}},
  {id: 2, data: {text: 'Nạp tiền', icon: ${tile('💳', '#E31D93')}, customData: 'Nạp tiền thế nào?'}},
  {id: 3, data: {text: 'Gặp nhân viên', icon: None, customData: 'Tôi cần gặp nhân viên'}},
  {id: 4, data: {text: 'Kích hoạt SIM', icon: None, customData: 'Kích hoạt SIM thế nào?'}}]}}}$`;

const about: Record<string, string> = {
  VK120: '120.000 đ một tháng, 7 GB mỗi ngày',
  VK90: '90.000 đ một tháng, 5 GB mỗi ngày',
  VK60: '60.000 đ một tháng, 3 GB mỗi ngày',
  VKD15: '15.000 đ cho 3 ngày, 5 GB dùng dần',
};

/** What both assistants know, by words of the question. The first row that fits answers. */
const KNOWN: [words: RegExp, answer: (question: string) => Answer][] = [
  [
    /VK\w?\d+/,
    (question) => {
      const code = /VK\w?\d+/.exec(question)![0];
      return text(
        `Gói **${code}** giá ${about[code] ?? 'tuỳ nơi bạn ở'}:\n\n- Gọi nội mạng miễn phí\n- Lướt mạng xã hội không trừ data\n\nBạn vào mục *Cửa hàng* để đăng ký nha!`,
      );
    },
  ],
  [
    /nhân viên|tổng đài/i,
    () => ({ ...text('Mình chuyển bạn qua một bạn nhân viên nhé, chờ xíu nè.'), agent: true }),
  ],
  [
    /so sánh|bảng giá/i,
    () =>
      text(
        'So nhanh ba gói tháng nè:\n\n| Gói | Mỗi ngày | Giá |\n|---|---|---|\n| VK60 | 3 GB | 60.000 đ |\n| VK90 | 5 GB | 90.000 đ |\n| VK120 | 7 GB | 120.000 đ |',
      ),
  ],
  [
    /gói|data|mạng/i,
    () => ({
      ...text(
        `Có 4 gói nhiều data nè. Chạm vào một gói để mình kể thêm nha!\n${grid('packageTable', 2, packages)}`,
      ),
      plain:
        'Bạn hay lướt mạng thì thử Velkor Vibe nhé: 90.000 đ một tháng, 5 GB mỗi ngày và gọi nội mạng miễn phí.',
    }),
  ],
  [
    /nạp|thẻ|tiền/i,
    () =>
      text('Vào mục **Nạp tiền**, chọn thẻ cào hoặc thẻ ngân hàng. Nạp từ 100.000 đ còn được tặng Zorbit.'),
  ],
  [
    /sim|kích hoạt/i,
    () =>
      text(
        'Bạn chuẩn bị căn cước và số serial trên SIM, rồi mở mục **Kích hoạt SIM**. Khoảng năm phút là xong.',
      ),
  ],
  [
    /xu|pako|ăn|ngủ/i,
    () =>
      text(
        'Pako cần ăn khoảng sáu tiếng một lần và ngủ đủ tám tiếng. Chăm đều là lên cấp, nhận xu nhanh lắm!',
      ),
  ],
  [
    /chào|hello|giúp|menu/i,
    () => ({ type: 'component', content: `Chào bạn! Mình giúp được gì nè?\n${menu()}` }),
  ],
];
const UNKNOWN = 'Câu này Pako chưa rành. Bạn hỏi về gói cước, nạp tiền hoặc SIM nhé, Pako trả lời liền!';

export const answerTo = (question: string): Answer =>
  KNOWN.find(([words]) => words.test(question))?.[1](question) ?? text(UNKNOWN);

export function plainAnswerTo(question: string) {
  const { plain, content } = answerTo(question);
  return plain ?? content.replace(/\$\{[\s\S]*?\}\$|\*+/g, '').trim();
}

export const HINTS = ['Gói cước cho học sinh', 'Cách kiếm thêm xu', 'So sánh các gói tháng', 'Gặp nhân viên'];
