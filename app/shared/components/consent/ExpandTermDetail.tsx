import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { wholeWords } from '@/utils/wholeWords';
import FoldingRow from '../rows/FoldingRow';
import AppText from '../text/AppText';
import { DecreePolicyArticles } from './DecreePolicyArticles';

interface Props {
  id: number | string;
  show?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** One article of the policy on personal data. */
export default function ExpandTermDetail({ id, ...row }: Props) {
  const article = DecreePolicyArticles.find((one) => one.id === Number(id));
  const paragraph = (key: string, words: string, inner = false) => (
    <AppText key={key} kind="secondaryS14" style={[styles.text, inner && styles.inner]}>
      {words}
    </AppText>
  );
  return (
    <FoldingRow
      {...row}
      title={
        <AppText kind="titleS14" color="primaryText">
          <AppText kind="titleS14" color="primary">
            {article?.title}
          </AppText>{' '}
          {article && wholeWords(article.name)}
        </AppText>
      }
    >
      <View>
        {article?.titleDetail ? paragraph('lead', article.titleDetail) : null}
        {article?.detail.flatMap(({ title, subTitle = [] }, i) => [
          paragraph(`${i}`, `${i + 1}. ${title}`),
          ...subTitle.map((part, j) => paragraph(`${i}.${j}`, `${i + 1}.${j + 1}. ${part.title}`, true)),
        ])}
      </View>
    </FoldingRow>
  );
}

const styles = StyleSheet.create({
  text: { lineHeight: 21, marginBottom: 6 },
  inner: { marginLeft: 20 },
});
