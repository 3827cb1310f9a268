export const sleep = (ms = 0) => new Promise<void>((done) => setTimeout(done, ms));
