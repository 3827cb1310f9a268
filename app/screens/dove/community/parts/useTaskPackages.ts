import { useEffect, useState } from 'react';
import { PackageApi, type Package } from '@/services/api/PackageApi';
import { isSuccess } from '@/services/http/isSuccess';
import { GlobalIndicator } from '@/services/GlobalIndicator';

/** The packages on offer, each with what it earns when it is registered for this mission. */
export function useTaskPackages(missionCommunityId: string | null) {
  const [list, setList] = useState<(Package | Package[])[]>([]);
  const [failed, setFailed] = useState(false);
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    let isWanted = true;
    /** Also for whoever leaves before the answer. */
    const end = () => {
      if (isWanted) GlobalIndicator.hide();
      isWanted = false;
    };
    GlobalIndicator.show();
    setFailed(false);
    void PackageApi.getPackageList('', missionCommunityId).then((reply) => {
      if (!isWanted) return;
      end();
      const { data } = reply;
      if (Array.isArray(data)) setList(data);
      setFailed(!isSuccess(reply));
    });
    return end;
  }, [missionCommunityId, attempt]);

  return { list, failed, reload: () => setAttempt((count) => count + 1) };
}
