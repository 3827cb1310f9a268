import { putAway } from './putAway';

const STYLE = {
  dialog:
    'border:0;border-radius:20px;padding:20px;width:280px;max-height:70vh;overflow:auto;box-sizing:border-box;font:15px "BeVietnamPro-Regular",system-ui;color:#2C1148',
  row: 'display:block;width:100%;text-align:left;border:0;background:#F1F4FF;border-radius:14px;padding:12px 14px;margin-top:8px;font:inherit;color:inherit;cursor:pointer',
};

/** A list in a dialog plays a chooser of the phone or of a provider. Null when the user gives up. */
export const chooseInBrowser = <Item>(title: string, items: Item[], describe: (item: Item) => string) =>
  new Promise<Item | null>((done) => {
    const dialog = document.createElement('dialog');
    dialog.style.cssText = STYLE.dialog;
    dialog.setAttribute('aria-label', title);
    const heading = document.createElement('b');
    heading.textContent = title;
    dialog.append(heading);
    const answer = (item: Item | null) => {
      putAway(dialog);
      done(item);
    };
    const add = (text: string, item: Item | null) => {
      const button = document.createElement('button');
      button.textContent = text;
      button.style.cssText = STYLE.row;
      button.onclick = () => answer(item);
      dialog.append(button);
    };
    for (const item of items) add(describe(item), item);
    add('Huỷ', null);
    dialog.oncancel = () => answer(null);
    document.body.append(dialog);
    dialog.showModal();
  });
