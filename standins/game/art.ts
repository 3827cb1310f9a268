import { RawReply, type Routes } from '../http';
import type { FilmName } from '../../tools/artwork/films';
import type { PetKind } from '../../tools/artwork/pets';
import type { CostumeName } from '../../tools/artwork/wardrobe';

/**
 * The game's pictures and films, drawn by the artwork tool when somebody first asks for them.
 * It is heavy, so it is loaded only then.
 */
type Costume = CostumeName | 'none';

const kept = new Map<string, Promise<string | Buffer | null>>();
const once = (key: string, make: () => Promise<string | Buffer | null>) => {
  if (!kept.has(key)) kept.set(key, make());
  return kept.get(key)!;
};

const drawFilm = async (name: string, level: number, costume: string) => {
  const { film, filmNames } = await import('../../tools/artwork/films');
  const { WARDROBE } = await import('../../tools/artwork/wardrobe');
  const known = costume === 'none' || Object.hasOwn(WARDROBE, costume);
  if (!filmNames.includes(name as FilmName) || !known) return null;
  const wear = costume === 'none' ? [] : WARDROBE[costume as CostumeName];
  return JSON.stringify(film(name as FilmName, { level: Math.min(6, Math.max(0, level)), wear }));
};

const drawSkeleton = async (costume: string) => {
  const { skeleton } = await import('../../tools/artwork/skeleton');
  const { WARDROBE } = await import('../../tools/artwork/wardrobe');
  if (!Object.hasOwn(WARDROBE, costume)) return null;
  return skeleton('pako', { wear: WARDROBE[costume as CostumeName] });
};
const skeletons = new Map<string, ReturnType<typeof drawSkeleton>>();

const PIXELS_PER_POINT = 2;
const drawScene = async (name: string) => {
  const { sceneSvg } = await import('../../tools/artwork/scenes');
  const { pixels, startPicture } = await import('../../tools/artwork/draw');
  startPicture();
  const scene = sceneSvg(name);
  if (!scene) return null;
  return (await pixels(scene.source, scene.width * PIXELS_PER_POINT)).webp({ quality: 88 }).toBuffer();
};

const missing = () => new RawReply(404, '');

/** Addresses as replies name them; the content host's own takes the place of "cms://" when they leave. */
export const filmUrl = (level: number, name: string, costume: Costume = 'none') =>
  `cms://art/pako/${level}/${costume}/${name}.json`;
/** The skeleton of a costume, for the skeletal player. */
export const skeletonUrls = (costume: CostumeName) => ({
  jsonUrl: `cms://art/skeleton/${costume}/pako.json`,
  atlasUrl: `cms://art/skeleton/${costume}/pako.atlas`,
});
export const sceneUrl = (name: string) => `cms://art/scene/${name}.webp`;
/** A pet as a picture: awake, tired, or not won yet. */
export const petUrl = (kind: PetKind, state: 'awake' | 'tired' | 'locked' = 'awake') =>
  sceneUrl(`pet-${kind}-${state}`);

export const routes: Routes = {
  'GET /art/pako/:level/:costume/:film': async ({ params: { level, costume, film } }) => {
    const name = film.replace('.json', '');
    const document = await once(`${level}/${costume}/${name}`, () => drawFilm(name, Number(level), costume));
    return document ? new RawReply(200, document, { 'content-type': 'application/json' }) : missing();
  },
  'GET /art/skeleton/:costume/:file': async ({ params: { costume, file } }) => {
    if (!skeletons.has(costume)) skeletons.set(costume, drawSkeleton(costume));
    const drawn = await skeletons.get(costume);
    if (drawn && file === 'pako.json')
      return new RawReply(200, drawn.json, { 'content-type': 'application/json' });
    if (drawn && file === 'pako.atlas')
      return new RawReply(200, drawn.atlas, { 'content-type': 'text/plain' });
    if (drawn && file === 'pako.png') return new RawReply(200, drawn.png, { 'content-type': 'image/png' });
    return missing();
  },
  'GET /art/scene/:name': async ({ params }) => {
    const name = params.name.replace('.webp', '');
    const picture = await once(name, () => drawScene(name));
    return picture
      ? new RawReply(200, picture, { 'content-type': 'image/webp', 'cache-control': 'max-age=3600' })
      : missing();
  },
};
