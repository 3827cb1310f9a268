import type { StyleProp, ViewStyle } from 'react-native';
import Awaited from '@/shared/components/layout/Awaited';
import { thunkGetDoveSeason } from '@/store/dove/operations';
import { useKnown } from '@/store/known/useKnown';

interface Props {
  /** In the middle of a sentence. */
  what: string;
  style?: StyleProp<ViewStyle>;
}

/** Where a page has no season to show: it is on its way, or the last one has ended and the next not begun. */
export default function SeasonAwaited({ what, style }: Props) {
  return (
    <Awaited
      open
      waits={[useKnown(thunkGetDoveSeason)]}
      what={what}
      none="Chưa có mùa mới. Bạn quay lại sau nhé!"
      style={style}
    />
  );
}
