import { useEffect, useImperativeHandle, useRef, type ReactElement, type Ref } from 'react';
import { ScrollView, View, type NativeScrollEvent, type StyleProp, type ViewStyle } from 'react-native';
import { turnPages } from '@/platform/glide';

export interface PagerHandle {
  goTo: (index: number, animated?: boolean) => void;
}

interface Props {
  /** Width of one page. */
  width: number;
  length: number;
  page: (index: number) => ReactElement;
  /** The page in view, whenever another one has come to rest. */
  onIndex?: (index: number) => void;
  pagerRef?: Ref<PagerHandle>;
  style?: StyleProp<ViewStyle>;
}

/** Pages side by side, one in view at a time. */
export default function DovePager({ width, length, page, onIndex, pagerRef, style }: Props) {
  const scroll = useRef<ScrollView>(null);
  const last = useRef(0);

  useImperativeHandle(
    pagerRef,
    () => ({ goTo: (index, animated = true) => turnPages(scroll.current, index * width, animated) }),
    [width],
  );

  // The page in view stays in view when the pages change their width.
  useEffect(() => turnPages(scroll.current, last.current * width, false), [width]);

  const onScroll = ({ nativeEvent }: { nativeEvent: NativeScrollEvent }) => {
    const index = Math.min(length - 1, Math.max(0, Math.round(nativeEvent.contentOffset.x / width)));
    if (index === last.current) return;
    last.current = index;
    onIndex?.(index);
  };

  return (
    <ScrollView
      ref={scroll}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      style={[{ width }, style]}
    >
      {Array.from({ length }, (_, index) => (
        <View key={index} style={{ width }}>
          {page(index)}
        </View>
      ))}
    </ScrollView>
  );
}
