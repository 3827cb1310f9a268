import { StackActions } from '@react-navigation/native';
import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import PackagePage from '@/shared/packages/PackagePage';
import { sourceOfMission } from '@/store/community/contestMissionSource';
import ContestPackageHead from './parts/ContestPackageHead';

/** A package whose registration counts for a mission of the contest. */
export default function CommunityPackageDetailScreen({
  route: { params },
  navigation,
}: ScreenProps<'CommunityPackageDetailScreen'>) {
  /** The mission is done, so its packages close, too. Whatever else lies below stays open. */
  const leave = () => {
    const { routes, index } = navigation.getState();
    const isTaskBelow = routes[index - 1]?.name === 'CommunityTaskRegisterScreen';
    navigation.dispatch(StackActions.pop(isTaskBelow ? 2 : 1));
  };
  return (
    <PackagePage
      params={params}
      head={(pack) => <ContestPackageHead pack={pack} />}
      missionCommunityId={sourceOfMission(params?.mission)}
      registeredTitle={t('great')}
      onRegistered={leave}
    />
  );
}
