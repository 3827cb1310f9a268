import type { Routes } from '../http';

const account = (uid: string, displayName: string, email: string) => ({
  uid,
  displayName,
  email,
  photoURL: '',
});

/** Who can log in with Google, Apple or Facebook in the browser. */
const people = [
  account('social-001', 'Lê Khánh Linh', 'khanhlinh@example.com'),
  account('social-002', 'Phạm Quốc Bảo', 'quocbao@example.com'),
  // This one belongs to a number, which must be confirmed first: see `chat/user.ts`.
  account('social-linked', 'Nguyễn Minh Anh', 'minhanh@example.com'),
];

export const routes: Routes = {
  'GET /phone/social-accounts': () => people,
};
