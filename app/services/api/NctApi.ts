import { EndpointConfig } from '@/services/http/EndpointConfig';
import { post, quiet } from './send';

const charts = `${EndpointConfig.baseApiUrl}/others/nct/playlist/charts`;

/** The music service. `data`: the charts, each with its tracks in `items`. */
export const NctApi = {
  getPlayListV2: () => post(charts, null, quiet),
  getPlayList: () => post(charts),
};
