/**
 * A step of a funnel: buying or activating a SIM, logging in, topping up. The screens name every step here; this
 * build keeps none of them.
 */
export async function buildEvent(_name?: string, _params?: Record<string, unknown>): Promise<void> {}
