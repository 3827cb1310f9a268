/**
 * For what the user's own actions change: a question that left before a change and is answered after it would bring
 * the old state back, so it is asked once more. Changes go through `changing`, questions through `reading`.
 */
export function afterChanges() {
  let changes = 0;
  const reading = async <Reply>(ask: () => Promise<Reply>): Promise<Reply> => {
    const known = changes;
    const reply = await ask();
    return known === changes ? reply : reading(ask);
  };
  const changing = async <Reply>(sent: Promise<Reply>): Promise<Reply> => {
    const reply = await sent;
    changes++;
    return reply;
  };
  return { reading, changing };
}
