import { useEffect, useRef, useState } from 'react';
import type { FlatList } from 'react-native';
import { permissions } from '@/platform/permissions';
import { useEffectEvent } from '@/platform/useEffectEvent';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import ServerList from '@/shared/components/lists/ServerList';
import DoveRenderStoreItem from '@/shared/components/stores/DoveRenderStoreItem';
import type { VendingMachine } from '@/store/community/records';
import { machineKey, useMachines } from './useMachines';

/** A card that was opened scrolls up once its map has its height. */
const PAUSE = 750;

interface MachineProps {
  machine: VendingMachine;
  showMap: boolean;
  onPress: () => void;
}

function CommunityRenderMachineItem({ machine, showMap, onPress }: MachineProps) {
  const { name, address, coordinates } = machine;
  const [latitude, longitude] = Array.isArray(coordinates) ? coordinates : [];
  return (
    <DoveRenderStoreItem item={{ name, address, latitude, longitude }} showMap={showMap} onPress={onPress} />
  );
}

/** The vending machines near the student; one of them shows its map. */
export default function CommunitySnbMachineTab() {
  const { list, trouble, again } = useMachines();
  const [open, setOpen] = useState<string>();
  const cards = useRef<FlatList>(null);
  // A new search may have moved it in the list meanwhile, or taken it out.
  const scrollTo = useEffectEvent((key: string) => {
    const index = list.rows.findIndex((machine) => machineKey(machine) === key);
    if (index >= 0) cards.current?.scrollToIndex({ index, viewOffset: 10, animated: true });
  });
  useEffect(() => {
    if (open === undefined) return undefined;
    const timer = setTimeout(() => scrollTo(open), PAUSE);
    return () => clearTimeout(timer);
  }, [open]);

  if (trouble === 'refused')
    return (
      <LoadFailed
        message={'Pako chưa biết bạn đang ở đâu.\nBật quyền vị trí cho Velkor để thấy máy gần bạn nha.'}
        act="Mở cài đặt"
        onAgain={permissions.openSettings}
      />
    );
  if (trouble === 'lost')
    return (
      <LoadFailed
        message={'Chưa tìm được vị trí của bạn.\nBạn bật định vị trên máy rồi thử lại nhé.'}
        onAgain={() => void again()}
      />
    );
  return (
    <ServerList
      list={list}
      listRef={cards}
      gap={12}
      rowHeight={86}
      row={(machine) => {
        const key = machineKey(machine);
        return (
          <CommunityRenderMachineItem machine={machine} showMap={key === open} onPress={() => setOpen(key)} />
        );
      }}
    />
  );
}
