import { Text, type StyleProp, type ViewStyle } from 'react-native';
import FoldingRow from '@/shared/components/rows/FoldingRow';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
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
  const { colors } = useAppTheme();
  const record = FAQData.find((one) => one.id === Number(id));
  const [, number = '', question = ''] = /^(\d+\.)?(.*)$/.exec(record?.question ?? '') ?? [];
  return (
    <FoldingRow
      {...row}
      title={
        <>
          <Text style={{ color: colors.primaryShadow }}>{number}</Text>
          {question}
        </>
      }
    >
      <AppText kind="secondaryS14" style={{ lineHeight: 21 }}>
        {record?.answer}
      </AppText>
    </FoldingRow>
  );
}
