import { createContext, useContext, useEffect, useMemo, useState, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { SafeAreaInsetsContext, type EdgeInsets } from 'react-native-safe-area-context';
import { IS_SHORT } from '@/constants/Const';
import { useOnTop } from '@/hooks/useInView';
import { useKeyboardHeight } from '@/hooks/useKeyboardHeight';
import { device } from '@/platform/device';

interface Room {
  /** What the phone's own bars take of the whole screen. */
  bars: EdgeInsets;
  /** The keyboard is there, and room has been made. */
  isOpen: boolean;
  /** For a page that makes room by itself. */
  leave: (isLeft: boolean) => void;
}

/** Whoever around makes room for the keyboard already. */
const RoomContext = createContext<Room | null>(null);

const NONE = { top: 0, right: 0, bottom: 0, left: 0 };

interface Props extends ViewProps {
  /** It stands in a window above the app, which the room made in the screen below doesn't reach. */
  inWindow?: boolean;
}

/**
 * Keeps its content above the keyboard: no phone makes room by itself. Every screen on `DoveBackground` has it, and
 * within another one it does nothing. It must reach down to the screen's lower edge, and may begin anywhere: the
 * toolkit's own view only knows those that begin at the top.
 */
export default function AboveKeyboard({ inWindow = false, ...props }: Props) {
  const isMade = useContext(RoomContext) !== null;
  return isMade && !inWindow ? <View {...props} /> : <RoomMaker {...props} />;
}

function RoomMaker({ style, children, ...props }: ViewProps) {
  const around = useContext(RoomContext);
  const insets = useContext(SafeAreaInsetsContext) ?? NONE;
  const bars = around?.bars ?? insets;
  const height = useKeyboardHeight();
  // What lies under another screen stays as it is.
  const isOnTop = useOnTop();
  const [isLeft, leave] = useState(false);
  const isOpen = height > 0 && isOnTop && !isLeft;
  // Android counts from the bar with its own buttons, over which the app draws, too.
  const covered = device.os === 'android' ? height + bars.bottom : height;
  const room = useMemo(() => ({ bars, isOpen, leave }), [bars, isOpen]);
  // The keyboard stands on the phone's bar: nothing above it has to keep clear of that.
  const left = useMemo(() => (isOpen ? { ...bars, bottom: 0 } : bars), [bars, isOpen]);
  return (
    <View {...props} style={[style, isOpen && { paddingBottom: covered }]}>
      <RoomContext value={room}>
        <SafeAreaInsetsContext value={left}>{children}</SafeAreaInsetsContext>
      </RoomContext>
    </View>
  );
}

interface GivesWayProps {
  /** Taller phones have room for both. */
  onShort?: boolean;
  children: ReactNode;
}

/** For what isn't a child of one's own. */
export function useGivesWay(onShort = false) {
  const isOpen = useContext(RoomContext)?.isOpen ?? false;
  return isOpen && (IS_SHORT || !onShort);
}

/** A picture, or whatever else nobody misses while they type: fields and their button get its room. */
export function GivesWay({ onShort, children }: GivesWayProps) {
  return useGivesWay(onShort) ? null : children;
}

/** For web pages: an iPhone makes room within them by itself. */
export function usePageMakesRoom() {
  const leave = useContext(RoomContext)?.leave;
  useEffect(() => {
    if (device.os !== 'ios') return undefined;
    leave?.(true);
    return () => leave?.(false);
  }, [leave]);
}
