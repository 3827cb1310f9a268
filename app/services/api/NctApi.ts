import type { NctTrack } from '@/store/nct/NctSlice';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { post, quiet } from './send';

const charts = `${EndpointConfig.baseApiUrl}/others/nct/playlist/charts`;

/** The charts, as a list or as a record of them. */
type Charts = Record<string, { items?: NctTrack[] } | null>;

/** The music service. */
export const NctApi = {
  getPlayListV2: () => post<Charts>(charts, null, quiet),
  getPlayList: () => post<Charts>(charts),
};
