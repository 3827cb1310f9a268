const TURN = 5000;

/** The turns at the wheel that a top-up earns. */
export const turnsFor = (amount: unknown) => {
  const turns = Number(amount) / TURN;
  return turns >= 1 ? Math.round(turns) : 0;
};
