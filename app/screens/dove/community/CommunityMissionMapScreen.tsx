import DoveBackground from '@/shared/components/layout/DoveBackground';

/** Links of earlier days still lead here. */
export default function CommunityMissionMapScreen() {
  return <DoveBackground />;
}
