import { DecreePolicyArticles } from './DecreePolicyArticles';

/** Other texts name the articles' clauses by number: "theo Khoản 4 Điều 4". */
it('keeps the numbering that the contracts refer to', () => {
  const shape = DecreePolicyArticles.map(({ titleDetail, detail }) => [
    Boolean(titleDetail),
    detail.length,
    Object.fromEntries(detail.flatMap(({ subTitle }, i) => (subTitle ? [[i + 1, subTitle.length]] : []))),
  ]);
  expect(shape).toEqual([
    [false, 5, {}],
    [true, 23, { 23: 1 }],
    [false, 5, { 2: 5 }],
    [true, 17, {}],
    [true, 10, { 10: 4 }],
    [false, 2, {}],
    [true, 5, {}],
    [true, 7, { 5: 2, 6: 2, 7: 3 }],
    [true, 7, {}],
    [false, 6, {}],
    [false, 7, {}],
    [false, 5, { 2: 3 }],
    [false, 5, {}],
  ]);
});
