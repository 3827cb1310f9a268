/**
 * What `rows` say beyond `known`. Each copy stands for one row only: who writes "Ok" twice has said it twice. `known`
 * is looked through in its order.
 */
export function withoutCopies<Row>(rows: Row[], known: Row[], isCopy: (one: Row, other: Row) => boolean) {
  const left = [...known];
  return rows.filter((row) => {
    const at = left.findIndex((one) => isCopy(one, row));
    if (at >= 0) left.splice(at, 1);
    return at < 0;
  });
}
