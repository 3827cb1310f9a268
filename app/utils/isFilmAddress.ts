/** Of what has only its address: the ending tells a film from a picture. */
export const isFilmAddress = (url: string | undefined) => /\.(mp4|mov|m4v|3gp|webm)(\?|$)/i.test(url ?? '');
