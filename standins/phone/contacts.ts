import { card } from '../data/pictures';
import type { Routes } from '../http';

interface More {
  email?: string;
  familyName?: string;
  /** Day, month and year. */
  born?: [number, number, number];
}
const person = (name: string, numbers: [number: string, type: string][], more: More = {}) => ({
  name,
  familyName: more.familyName,
  givenName: name.replace(`${more.familyName} `, ''),
  birthday: more.born && { day: more.born[0], month: more.born[1], year: more.born[2] },
  emails: more.email ? [{ address: more.email, type: 'home' }] : [],
  phoneNumbers: numbers.map(([number, type]) => ({ number, type })),
});

/** What the browser takes for the phone's contacts: saved the way people do. */
const contacts = [
  person('Bảo Ngọc', [['0912 345 679', 'di động']], { email: 'baongoc@example.com', born: [14, 2, 2005] }),
  person('Hải Đăng', [['+84 79 282 82 05', 'di động']]),
  person('Mẹ', [
    ['0903.112.233', 'di động'],
    ['849876543', 'cơ quan'],
  ]),
  person('Tuấn Kiệt', [['(+84) 912-345-670', 'di động']], { email: 'tuankiet@example.com' }),
  person('Xe khách Phương Nam', [['1900 1234', 'tổng đài']]),
  person('Thầy Minh', []),
  person('Nguyễn Hoàng Khánh Phương Thảo', [['0381 234 567', 'di động']], { familyName: 'Nguyễn' }),
  person('Đặng Hà My', [['0912 555 010', 'di động']], { familyName: 'Đặng', born: [3, 12, 2004] }),
  person('Lê Quang Minh', [['0912 555 011', 'di động']], { familyName: 'Lê' }),
  person('Lê Khánh Vy', [['0912 555 012', 'di động']], { familyName: 'Lê', born: [30, 6, 2003] }),
  person('Bà ngoại', [['0903456789', 'nhà']]),
];

export const routes: Routes = {
  'GET /phone/contacts': () => contacts,
  // Plays whatever page a message links to.
  'GET /phone/page': ({ query }) => ({
    title: 'Pako kể chuyện',
    description: `Một trang thử của ${new URL(query.get('url') ?? 'https://velkor.example').hostname}`,
    image: card('🪐', '#DDE6FF'),
  }),
};
