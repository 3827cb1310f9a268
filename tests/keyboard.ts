import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { button, inView, until } from './enter';

/** How much of a phone's screen it takes, without the phone's own bar. */
const HEIGHT = 260;

/** A keyboard rises under whatever is typed into, as on a phone: a computer's browser has none. Before the app starts. */
export const giveKeyboard = (page: Page) =>
  page.addInitScript((height) => {
    for (const type of ['focusin', 'focusout'])
      document.addEventListener(
        type,
        () =>
          setTimeout(() => {
            const left = innerHeight - (document.activeElement?.matches('input, textarea') ? height : 0);
            if (left === visualViewport!.height) return;
            Object.defineProperty(visualViewport, 'height', { configurable: true, value: left });
            visualViewport!.dispatchEvent(new Event('resize'));
          }, 50),
        true,
      );
  }, HEIGHT);

/** A phone scrolls the field in hand into sight by itself, but only as far as its page reaches. */
const seesWhole = (target: Locator, height: number) =>
  target.evaluate((element, covered) => {
    element.scrollIntoView({ block: 'nearest' });
    const { top, bottom } = element.getBoundingClientRect();
    return top >= 0 && bottom <= innerHeight - covered + 1;
  }, height);

/** Clicks into a field and types: the words arrive, and are seen above the keyboard, as is the button that sends them. */
export async function typeInto(page: Page, name: string, words: string, send: string) {
  const field = inView(page.getByLabel(name, { exact: true })).last();
  await field.click();
  await until(() => page.evaluate(() => innerHeight - visualViewport!.height > 0));
  await page.keyboard.type(words);
  assert.equal(await field.inputValue(), words, `${name} didn't take what was typed`);
  await until(() => seesWhole(field, HEIGHT)).catch(() => assert.fail(`the keyboard covers "${name}"`));
  await until(() => seesWhole(button(page, send), HEIGHT)).catch(() =>
    assert.fail(`the keyboard covers "${send}" while "${name}" is typed`),
  );
}

/** What the keys have reached, as a screen reader names it. */
export const reached = (page: Page) =>
  page.evaluate(() => {
    const { activeElement: one } = document;
    return one === document.body ? '' : (one!.ariaLabel ?? one!.textContent ?? '');
  });

/** Goes on by Tab until it reaches what begins so, and tells how far that was. */
export async function tabTo(page: Page, name: string, most = 40) {
  for (let steps = 1; steps <= most; steps++) {
    await page.keyboard.press('Tab');
    if ((await reached(page)).startsWith(name)) return steps;
  }
  throw new Error(`no Tab of ${most} leads to "${name}"`);
}
