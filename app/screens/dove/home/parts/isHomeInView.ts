import { GlobalSettings } from '@/constants/GlobalSettings';

/** Tabs stay mounted: the home's own work rests while another screen is in view. */
export const isHomeInView = () => GlobalSettings.activeScreen === 'DoveHomeScreen';
