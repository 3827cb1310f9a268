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

/**
 * The same for what the user sees before the server has agreed: until then any answer may still bring the old state.
 * Questions wait for the changes under way, and are asked once more when another one has begun meanwhile.
 */
export function inTurn() {
  let changes = 0;
  let running: Promise<unknown> = Promise.resolve();
  return {
    async reading<Reply>(ask: () => Promise<Reply>): Promise<Reply> {
      for (;;) {
        const known = changes;
        await running;
        const reply = await ask();
        if (known === changes) return reply;
      }
    },
    changing<Reply>(sent: Promise<Reply>): Promise<Reply> {
      changes++;
      running = Promise.allSettled([running, sent]);
      return sent;
    },
  };
}
