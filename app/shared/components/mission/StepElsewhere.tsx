import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useMissionStep } from '@/hooks/useMissionStep';
import { t } from '@/i18n/i18n';
import { appBridge } from '@/services/appBridge';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import Awaited from '@/shared/components/layout/Awaited';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import { thunkGetAllMission, thunkGetDoveSeason } from '@/store/dove/operations';
import { useSeason } from '@/store/dove/selectors';
import type { JourneyMission } from '@/store/dove/DoveSlice';
import { useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { AppDimensions } from '@/theme/AppDimensions';

/** The season of now has neither a step's mission nor its picture: an old link or notice has led there. */
export function useIsElsewhere(mission: JourneyMission | undefined, picture: string | undefined) {
  const season = useSeason();
  const isKnown = useAppSelector(({ dove }) => Boolean(dove.missions?.length));
  return Boolean(season) && isKnown && !mission && !picture;
}

/** A screen for a step that only one season has: elsewhere it says so, and it offers nothing until that is known. */
export function stepOf<Props extends object>(
  missionAction: string,
  usePicture: () => string | undefined,
  Screen: ComponentType<Props>,
) {
  return function StepOfSeason(props: Props) {
    const { mission } = useMissionStep(missionAction);
    const picture = usePicture();
    const waits = [useKnown(thunkGetDoveSeason), useKnown(thunkGetAllMission)];
    if (useIsElsewhere(mission, picture)) return <StepElsewhere />;
    if (mission || picture || waits.every(({ here }) => here)) return <Screen {...props} />;
    return (
      <DoveBackground>
        <Awaited open waits={waits} what="nhiệm vụ này" />
      </DoveBackground>
    );
  };
}

/** In the place of a step of another season: the way to the journey that is open now. */
export default function StepElsewhere() {
  const { bottom } = useSafeAreaInsets();
  return (
    <DoveBackground>
      <DoveHeader headerText={t('Missions')} backgroundColor="transparent" />
      <ListEmptyComponent
        message={'Nhiệm vụ này thuộc một mùa khác.\nCùng đi tiếp hành trình đang mở nhé!'}
        style={styles.middle}
        messageStyle={styles.words}
      />
      <View style={[styles.act, { marginBottom: Math.max(bottom, 16) + 20 }]}>
        <DovePrimaryButton
          title="Xem hành trình"
          height={48}
          delta={3}
          onPress={() => appBridge.NavigatorUtil?.openSeasonJourney(undefined, undefined, true)}
        />
      </View>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, height: undefined, paddingHorizontal: 20 },
  words: { fontSize: 16, lineHeight: 24, color: '#FFFFFF' },
  act: { marginHorizontal: AppDimensions.mainPadding },
});
