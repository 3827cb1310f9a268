import { useRef, type RefObject } from 'react';
import type { LayoutChangeEvent, LayoutRectangle, ScrollView } from 'react-native';

/** The e-mail's heading and field, at the foot of what the buyer fills in. */
const EMAIL = 110;

/** Where the fields of a long page stand: whoever has pressed the button at its foot is led up to the one that is wrong. */
export function useFormPlaces(page: RefObject<ScrollView | null>) {
  const parts = useRef<Partial<Record<'buyer' | 'address', LayoutRectangle>>>({});
  return {
    keep:
      (part: 'buyer' | 'address') =>
      ({ nativeEvent }: LayoutChangeEvent) =>
        void (parts.current[part] = nativeEvent.layout),
    show(field: string) {
      const { y = 0, height = 0 } = parts.current[field === 'address' ? 'address' : 'buyer'] ?? {};
      page.current?.scrollTo({ y: field === 'email' ? y + height - EMAIL : y, animated: true });
    },
  };
}
