/** The assistant's socket of the latest attempt. Whoever needs it takes the current one at the moment of use. */
export const PakoAISocketRef: { current: WebSocket | null } = { current: null };
