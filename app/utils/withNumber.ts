/** Words with the number that they lead to, "hotline CSKH 18001090"; the configuration may name none. */
export const withNumber = (words: string, number: unknown) => (number ? `${words} ${String(number)}` : words);
