import DoveBackground from '@/shared/components/layout/DoveBackground';

/** Keeps the place of a map that isn't there yet. Only links name it; the phone's own way back leaves it. */
export default function CommunityMissionMapScreen() {
  return <DoveBackground />;
}
