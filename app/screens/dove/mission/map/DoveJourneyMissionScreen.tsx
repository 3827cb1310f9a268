import type { ComponentType } from 'react';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useAppSelector } from '@/store/hooks';
import DoveCultureJourneyMissionScreen from './DoveCultureJourneyMissionScreen';
import DoveFestivalJourneyMissionScreen from './DoveFestivalJourneyMissionScreen';
import DoveIceJourneyMissionScreen from './DoveIceJourneyMissionScreen';

const maps: Record<string, ComponentType> = {
  SEASON_SAO_THUY: DoveIceJourneyMissionScreen,
  SEASON_FESTIVAL: DoveFestivalJourneyMissionScreen,
  SEASON_CULTURE: DoveCultureJourneyMissionScreen,
};

/** The map of the season. The season's record comes anew all the time: only another code changes the map. */
export default function DoveJourneyMissionScreen() {
  const code = useAppSelector(({ dove }) => dove.season?.seasonCode ?? '');
  const Map = Object.hasOwn(maps, code) ? maps[code] : null;
  if (Map) return <Map />;
  return (
    <DoveBackground>
      <DoveHeader backgroundColor="transparent" />
    </DoveBackground>
  );
}
