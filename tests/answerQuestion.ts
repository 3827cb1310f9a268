import type { Page } from 'playwright-core';
import { questions } from '../standins/contest/questions';
import { inView, until } from './enter';

/** For `standin.world.quiz`: a busy machine has time to answer, too. */
export const UNHURRIED = { limitTime: 120 };

/** Answers the contest's question in view, of which the tag tells the number, and sends that. */
export async function answerQuestion(page: Page, tag: string, right: boolean, send = 'Okiee') {
  await inView(page.getByText(tag, { exact: true }))
    .first()
    .waitFor();
  const known = questions.map(([words]) => inView(page.getByText(words, { exact: true })));
  await page.waitForFunction(() => !document.querySelector('[aria-busy=true]'));
  const [, good, [bad]] = await until(async () => {
    const counts = await Promise.all(known.map((one) => one.count()));
    return questions[counts.findIndex(Boolean)];
  });
  await inView(page.getByRole('radio', { name: new RegExp(`^[A-D]\\. ${right ? good : bad}$`) })).click();
  await inView(page.getByRole('button', { name: send }))
    .last()
    .click();
}
