import type { SocialPerson, SocialSignIn } from './types';

const people: SocialPerson[] = [
  { uid: 'social-001', email: 'khanhlinh@example.com', displayName: 'Lê Khánh Linh', photoURL: '' },
  { uid: 'social-002', email: 'quocbao@example.com', displayName: 'Phạm Quốc Bảo', photoURL: '' },
  // The back end holds a number for this one, which must be confirmed first.
  { uid: 'social-linked', email: 'minhanh@example.com', displayName: 'Nguyễn Minh Anh', photoURL: '' },
];

const NAMES = { GOOGLE: 'Google', APPLE: 'Apple', FACEBOOK: 'Facebook' };

const STYLE = {
  dialog:
    'border:0;border-radius:20px;padding:20px;width:280px;font:15px "BeVietnamPro-Regular",system-ui;color:#2C1148',
  row: 'display:block;width:100%;text-align:left;border:0;background:#F1F4FF;border-radius:14px;padding:12px 14px;margin-top:8px;font:inherit;color:inherit',
};

/** An account chooser plays the provider's own sign-in. */
const choose = (title: string) =>
  new Promise<SocialPerson | null>((done) => {
    const dialog = document.createElement('dialog');
    dialog.style.cssText = STYLE.dialog;
    dialog.setAttribute('aria-label', title);
    const heading = document.createElement('b');
    heading.textContent = title;
    dialog.append(heading);
    const answer = (person: SocialPerson | null) => {
      dialog.remove();
      done(person);
    };
    const add = (text: string, person: SocialPerson | null) => {
      const button = document.createElement('button');
      button.textContent = text;
      button.style.cssText = STYLE.row;
      button.onclick = () => answer(person);
      dialog.append(button);
    };
    for (const person of people) add(`${person.displayName} · ${person.email}`, person);
    add('Huỷ', null);
    dialog.oncancel = () => answer(null);
    document.body.append(dialog);
    dialog.showModal();
  });

export const socialSignIn: SocialSignIn = {
  async signIn(provider) {
    const person = await choose(`Đăng nhập bằng ${NAMES[provider]}`);
    return person && { profile: { providerData: [person] }, accessToken: `${provider}-${person.uid}` };
  },
  signOut: async () => {},
};
