import { configureStore } from '@reduxjs/toolkit';
import { storage } from '@/platform/storage';
import { followSession } from '@/store/account/followSession';
import { makePersistor } from '@/store/persistence/persistence';
import { rootReducer } from '@/store/rootReducer';

/** One run of the app in a unit test: the state of the run before is what its storage holds. */
export function launch() {
  const store = configureStore({
    reducer: rootReducer,
    middleware: (standard) => standard({ serializableCheck: false, immutableCheck: false }),
  });
  followSession(store);
  const persistor = makePersistor(store);
  const restored = new Promise<void>((done) => persistor.subscribe(done));
  return { store, persistor, restored, state: () => store.getState() };
}

/** The same, once it has read what was stored. */
export const start = async () => {
  const run = launch();
  await run.restored;
  return run;
};

export const emptyStorage = () => storage.change({ set: {}, removeAll: [''] });
export const allEntries = async () => JSON.stringify(await storage.getAll(''));
