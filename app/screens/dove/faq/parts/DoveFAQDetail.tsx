import type { StyleProp, ViewStyle } from 'react-native';
import FoldingRow from '@/shared/components/rows/FoldingRow';
import AppText from '@/shared/components/text/AppText';
import { wholeWords } from '@/utils/wholeWords';
import type { FAQRecord } from '../FAQData';

interface Props {
  id: number | string;
  FAQData: readonly FAQRecord[];
  show?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A question that opens to its answer. */
export default function DoveFAQDetail({ id, FAQData, ...row }: Props) {
  const record = FAQData.find((one) => one.id === Number(id));
  return (
    <FoldingRow {...row} title={wholeWords(record?.question ?? '')}>
      <AppText kind="secondaryS14" style={{ lineHeight: 21 }}>
        {record?.answer}
      </AppText>
    </FoldingRow>
  );
}
