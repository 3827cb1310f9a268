import {
  addDoc,
  collection,
  deleteDoc,
  doc,
  getDocs,
  getFirestore,
  onSnapshot,
  setDoc,
} from '@react-native-firebase/firestore';
import type { Rooms } from './types';

export const rooms: Rooms = {
  create(name) {
    const room = doc(collection(getFirestore(), name));
    const listOf = (list: string) => collection(room, list);
    return {
      id: room.id,
      set: (record) => setDoc(room, record),
      add: (list, entry) => addDoc(listOf(list), entry),
      follow: (tell) => onSnapshot(room, (now) => tell(now.data())),
      followList: (list, tell) =>
        onSnapshot(listOf(list), (now) => {
          for (const change of now.docChanges()) if (change.type === 'added') tell(change.doc.data());
        }),
      async remove(lists) {
        const found = await Promise.all(lists.map((list) => getDocs(listOf(list)).catch(() => null)));
        const entries = found.flatMap((one) => one?.docs.map(({ ref }) => ref) ?? []);
        await Promise.all([...entries, room].map((one) => deleteDoc(one).catch(() => {})));
      },
    };
  },
};
