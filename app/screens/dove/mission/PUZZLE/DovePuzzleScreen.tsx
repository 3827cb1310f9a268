import { useCallback, useEffect, useRef, useState } from 'react';
import { Image, ImageBackground, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { useKeyboardHeight } from '@/hooks/useKeyboardHeight';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { useUnderWay } from '@/navigation/underWay';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import NextPicture from '@/shared/components/mission/NextPicture';
import { CUT } from '@/shared/components/mission/seasonPicture';
import AppText from '@/shared/components/text/AppText';
import Spoken from '@/shared/components/text/Spoken';
import { useLoadingPuzzleBg, usePuzzleBanner, usePuzzleBg, usePuzzleCompleteBg } from '@/store/dove/season';
import { AppDimensions } from '@/theme/AppDimensions';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { afterInteractions } from '@/utils/afterInteractions';
import { usedColumns } from './crossword';
import PuzzleRow from './PuzzleRow';
import { usePuzzle } from './usePuzzle';

/** A crossword: each word gives a letter of the keyword, and the server judges each as soon as it is full. */
export default function DovePuzzleScreen({ route }: ScreenProps<'DovePuzzleScreen'>) {
  const missionId = route.params?.mission?.missionId;
  const puzzle = usePuzzle(missionId);
  const { words, rows, verdicts, focus, checking, shaking, unjudged, setFocus } = puzzle;
  useUnderWay(rows.some((letters) => letters.some(Boolean)));
  const { images } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const grounds = { loading: useLoadingPuzzleBg(), playing: usePuzzleBg(), solved: usePuzzleCompleteBg() };
  const banner = usePuzzleBanner();
  const keyboard = useKeyboardHeight();
  const page = useRef<ScrollView>(null);
  const [filled, setFilled] = useState(Const.fullScreenHeight);

  const type = useRef(puzzle.typeInto);
  useEffect(() => {
    type.current = puzzle.typeInto;
  });
  // The same function for ever: a key then draws one row anew, not all of them.
  const onType = useCallback((...typed: Parameters<typeof puzzle.typeInto>) => type.current(...typed), []);
  const onFocus = useCallback((row: number, place: number) => setFocus({ row, place }), [setFocus]);

  // Without the keyboard the whole crossword is to be seen again.
  useEffect(() => {
    if (keyboard) return undefined;
    let task: { cancel: () => void } | undefined;
    const timer = setTimeout(() => {
      task = afterInteractions(() => page.current?.scrollTo({ y: 0, animated: true }));
    }, 300);
    return () => {
      clearTimeout(timer);
      task?.cancel();
    };
  }, [keyboard]);

  // The row in hand stays above the keyboard.
  const row = focus?.row;
  useEffect(() => {
    if (keyboard && row !== undefined)
      page.current?.scrollTo({ y: Math.max(0, row - 1) * 28, animated: true });
  }, [keyboard, row]);

  if (puzzle.stage === 'loading') {
    return (
      <DoveBackground backgroundImage={grounds.loading} fromTop>
        <DoveHeader backgroundColor="transparent" />
        <NextPicture uri={grounds.playing} />
        <View role="progressbar" aria-label="Đang xếp ô chữ" />
      </DoveBackground>
    );
  }

  const [from, to] = usedColumns(words);
  const question = (focus && words[focus.row]?.question) ?? '';
  const clue = focus && (
    <ImageBackground source={images.imgDovePuzzleQuestionBoard} resizeMode="stretch" style={styles.clue}>
      <Spoken
        calm
        kind="titleS16"
        center
        numberOfLines={4}
        adjustsFontSizeToFit
        // Browsers don't shrink it.
        style={question.length > LONG && styles.small}
      >
        {question}
      </Spoken>
    </ImageBackground>
  );

  return (
    <DoveBackground backgroundImage={grounds.playing} backgroundImageStyle={SKY} fromTop>
      <NextPicture uri={grounds.solved} />
      {CUT > 0 && !keyboard && Const.fullScreenHeight - filled >= PAKO && (
        <Image source={images.imgDovePuzzlePako} style={[styles.pako, { bottom: bottom + 6 }]} />
      )}
      <View style={styles.page}>
        <View style={styles.header}>
          <DoveHeader backgroundColor="transparent" />
        </View>
        <ScrollView
          ref={page}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          onContentSizeChange={(_, height) => setFilled(height)}
          contentContainerStyle={{ paddingTop: top + 20, paddingBottom: bottom + 20 }}
        >
          <ErrorableImage source={banner} width={WIDTH} style={styles.banner} />
          {words.map((word, i) => (
            <PuzzleRow
              key={i}
              row={i}
              word={word}
              from={from}
              to={to}
              letters={rows[i]}
              verdict={verdicts[i]}
              focus={focus?.row === i ? focus.place : null}
              open={verdicts[i] !== 'right' && (checking === null || focus?.row === i)}
              shakes={shaking?.row === i ? (shaking.red ? 'red' : 'plain') : null}
              onFocus={onFocus}
              onType={onType}
            />
          ))}
          {puzzle.stage === 'failed' && (
            <View style={styles.failed}>
              <AppText kind="titleS16" color="#FFFFFF" center>
                {missionId === undefined
                  ? 'Nhiệm vụ này không còn ở đây nữa. Quay lại bản đồ nha!'
                  : 'Ối, ô chữ chưa tới nơi.'}
              </AppText>
              <DovePrimaryButton
                title={missionId === undefined ? 'Quay lại' : 'Thử lại'}
                delta={3}
                width={200}
                onPress={() => (missionId === undefined ? NavigatorUtil.goBack() : void puzzle.load())}
              />
            </View>
          )}
          {!keyboard && <View style={styles.below}>{clue}</View>}
          {unjudged !== null && !shaking && (
            <View style={styles.failed}>
              <AppText color="#FFFFFF" center style={styles.note}>
                Pako chưa chấm được hàng này, bạn thử lại nha.
              </AppText>
              <DovePrimaryButton
                title="Chấm lại"
                delta={3}
                width={200}
                busy={checking !== null}
                onPress={() => void puzzle.check(unjudged)}
              />
            </View>
          )}
        </ScrollView>
        {keyboard > 0 && <View style={styles.above}>{clue}</View>}
      </View>
    </DoveBackground>
  );
}

/**
 * Short phones have no room for the Pako of the picture: they show the sky over him alone, and a smaller one where the
 * crossword and what belongs to it leave him so much.
 */
const SKY = CUT ? { height: 1.58 * Const.fullScreenHeight } : undefined;
const PAKO = 160;
/** Letters that two lines of the board hold. */
const LONG = 50;
const WIDTH = Const.fullScreenWidth - 2 * AppDimensions.mainPadding;

const styles = StyleSheet.create({
  page: { flex: 1 },
  pako: { position: 'absolute', alignSelf: 'center', width: 210, height: PAKO },
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
  banner: { alignSelf: 'center', marginTop: 24, marginBottom: 20 },
  clue: {
    width: WIDTH,
    height: (WIDTH * 84) / 338,
    alignSelf: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
    paddingBottom: 6,
  },
  small: { fontSize: 13, lineHeight: 17 },
  below: { marginTop: 20 },
  above: { paddingVertical: 8 },
  failed: { alignItems: 'center', gap: 12, marginTop: 20, marginHorizontal: AppDimensions.mainPadding },
  note: { textShadowColor: '#0B4A6E', textShadowRadius: 4 },
});
