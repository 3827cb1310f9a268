import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useWhileOnTop } from '@/hooks/useWhileInView';
import { PackageApi, type Package } from '@/services/api/PackageApi';
import { inForm } from '@/services/http/rowsOf';
import { GlobalIndicator } from '@/services/GlobalIndicator';
import { useRegisteredPackages } from '@/store/account/selectors';

interface Question {
  id?: string | number | null;
  code?: string | null;
  missionCommunityId?: string | null;
}

/** One package with what this subscriber has of it. Every return to the screen asks anew; the newest question counts. */
export function usePackageDetail({ id = null, code = null, missionCommunityId = null }: Question) {
  const [pack, setPack] = useState<Package | null>(null);
  const [failed, setFailed] = useState(false);
  const newest = useRef(0);
  const isWaiting = useRef(false);
  const navigation = useNavigation();

  /** The busy sign is for the user who waits: it goes with the newest answer, whoever has asked for that. */
  const endWait = useCallback(() => {
    if (isWaiting.current) GlobalIndicator.hide();
    isWaiting.current = false;
  }, []);

  const load = useCallback(
    async (quietly = false) => {
      const mine = ++newest.current;
      setFailed(false);
      if (!quietly) {
        isWaiting.current = true;
        GlobalIndicator.show();
      }
      const reply = await PackageApi.getPackageDetail(id, code, missionCommunityId);
      if (mine !== newest.current) return;
      endWait();
      if (reply.data) setPack(inForm(reply.data, { code: '', registered: false, cancelOld: false }));
      else setFailed(true);
    },
    [id, code, missionCommunityId, endWait],
  );

  useWhileOnTop(() => {
    void load();
    return () => {
      newest.current++;
      endWait();
    };
  }, [load]);

  // A registration that another screen has begun may end while this one is in view.
  const registeredPackages = useRegisteredPackages();
  const isInUse = registeredPackages.some(({ packageCode }) => packageCode === pack?.code);
  const isOutdated = isInUse && Boolean(pack) && !pack?.registered;
  useEffect(() => {
    if (isOutdated && navigation.isFocused()) void load(true);
  }, [isOutdated, navigation, load]);

  return { pack, failed, reload: () => void load() };
}
