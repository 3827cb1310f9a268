import { useMemo } from 'react';
import { FlatList, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import Awaited from '@/shared/components/layout/Awaited';
import FootPicture from '@/shared/components/layout/FootPicture';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import AppText from '@/shared/components/text/AppText';
import { fetchConfig } from '@/store/app/operations';
import { useConfig } from '@/store/app/selectors';
import { useKnown } from '@/store/known/useKnown';
import ErrorableImage from '@/theme/ErrorableImage';
import { hardEdge } from '@/theme/hardEdge';
import { isUrl } from '@/utils/isUrl';
import Ground from './Ground';
import { readTerms } from './terms';

const WIDTH = Const.fullScreenWidth - 40;
/** On the narrowest phones a third line would run out of the card. */
const LETTERS = WIDTH < 300 ? { fontSize: 18, lineHeight: 25 } : { fontSize: 22, lineHeight: 30 };

/** The documents that the app is used under. */
export default function DoveTermAndConditionScreen() {
  const { termsAndConditions } = useConfig() as { termsAndConditions?: unknown };
  const config = useKnown(fetchConfig);
  const terms = useMemo(() => readTerms(termsAndConditions), [termsAndConditions]);
  return (
    <Ground>
      <DoveHeader
        headerText={t('term_and_condition')}
        backgroundColor="transparent"
        titleStyle={styles.header}
      />
      <FlatList
        data={terms}
        keyExtractor={(_, index) => String(index)}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
        ListFooterComponent={terms.length ? <FootPicture name="reader" /> : null}
        ListFooterComponentStyle={terms.length ? styles.foot : undefined}
        ListEmptyComponent={
          config.sure ? (
            <ListEmptyComponent messageStyle={styles.white} />
          ) : (
            <Awaited open waits={[config]} what="các điều khoản" />
          )
        }
        renderItem={({ item: { title = '', link, bg } }) => (
          <TouchableOpacity
            accessibilityRole={isUrl(link) ? 'button' : undefined}
            accessibilityLabel={title.replace(/\n/g, ' ')}
            disabled={!isUrl(link)}
            style={styles.edge}
            onPress={() => NavigatorUtil.navigate('DetailTermScreen', { title, link })}
          >
            <View style={styles.card}>
              <ErrorableImage source={bg} width={WIDTH} />
            </View>
            <AppText kind="titleS20" color="#000000" style={styles.title}>
              {title}
            </AppText>
          </TouchableOpacity>
        )}
      />
    </Ground>
  );
}

const styles = StyleSheet.create({
  header: { fontSize: 20 },
  white: { color: '#FFFFFF' },
  list: { flexGrow: 1, gap: 20, paddingHorizontal: 20, paddingTop: 12 },
  edge: { width: WIDTH, borderRadius: 12, ...hardEdge('#1B1466', 4) },
  // Its title can be read before its picture is there.
  card: { minHeight: 92, borderRadius: 12, overflow: 'hidden', backgroundColor: '#FFF6EB' },
  foot: { flexGrow: 1 },
  title: { position: 'absolute', top: 20, left: 20, right: 110, ...LETTERS },
});
