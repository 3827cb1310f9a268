import { card } from '../data/pictures';
import type { Routes } from '../http';

const person = (name: string, numbers: [number: string, type: string][], email?: string) => ({
  name,
  emails: email ? [{ address: email, type: 'home' }] : [],
  phoneNumbers: numbers.map(([number, type]) => ({ number, type })),
});

/** What the browser takes for the phone's contacts: saved the way people do. */
const contacts = [
  person('Bảo Ngọc', [['0912 345 679', 'di động']], 'baongoc@example.com'),
  person('Hải Đăng', [['+84 79 282 82 05', 'di động']]),
  person('Mẹ', [
    ['0903.112.233', 'di động'],
    ['849876543', 'cơ quan'],
  ]),
  person('Tuấn Kiệt', [['(+84) 912-345-670', 'di động']], 'tuankiet@example.com'),
  person('Xe khách Phương Nam', [['1900 1234', 'tổng đài']]),
  person('Thầy Minh', []),
  person('Nguyễn Hoàng Khánh Phương Thảo', [['0381 234 567', 'di động']]),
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
