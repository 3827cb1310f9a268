import { routes as assistant } from './chat/assistant';
import { routes as calls } from './chat/callFrames';
import { routes as chat } from './chat/chat';
import { routes as friends } from './chat/friends';
import { routes as groups } from './chat/groups';
import { routes as loyalty } from './chat/loyalty';
import { routes as miniApps } from './chat/miniApps';
import { routes as notifications } from './chat/notifications';
import { routes as user } from './chat/user';
import { routes as areas } from './content/areas';
import { routes as gifts } from './content/gifts';
import { routes as promotions } from './content/promotions';
import { routes as stickers } from './content/stickers';
import { routes as contestMissions } from './contest/missions';
import { routes as contestQuiz } from './contest/quiz';
import { routes as contestRewards } from './contest/rewards';
import { routes as schools } from './contest/schools';
import { routes as pictures } from './data/pictures';
import { routes as art } from './game/art';
import { routes as clan } from './game/clan';
import { routes as closet } from './game/closet';
import { routes as mascot } from './game/mascot';
import { routes as missions } from './game/missions';
import { routes as pets } from './game/pets';
import { routes as puzzle } from './game/puzzle';
import { routes as quiz } from './game/quiz';
import { routes as ranks } from './game/ranks';
import { routes as referral } from './game/referral';
import { routes as season } from './game/season';
import type { Routes } from './http';
import { routes as account } from './main/account';
import { routes as activation } from './main/activation';
import { routes as auth } from './main/auth';
import { routes as bills } from './main/bills';
import { routes as config } from './main/config';
import { routes as lifestyle } from './main/lifestyle';
import { routes as music } from './main/music';
import { routes as packages } from './main/packages';
import { routes as payments } from './main/payments';
import { routes as shop } from './main/shop';
import { routes as documents } from './pages/documents';
import { routes as miniAppPages } from './pages/miniApp';
import { routes as pay } from './pages/pay';
import { routes as site } from './pages/site';
import { routes as letters } from './pages/page';
import { routes as terms } from './pages/terms';
import { routes as wallet } from './pages/wallet';
import { routes as agents } from './phone/agents';
import { routes as contacts } from './phone/contacts';
import { routes as identityPictures } from './phone/identityPictures';
import { routes as inbox } from './phone/inbox';
import { routes as rooms } from './phone/rooms';
import { routes as socialAccounts } from './phone/socialAccounts';

/** Every group of endpoints, in the order in which a path is looked up. */
export const routes: Routes = {
  ...account,
  ...activation,
  ...agents,
  ...areas,
  ...art,
  ...assistant,
  ...auth,
  ...bills,
  ...calls,
  ...chat,
  ...clan,
  ...closet,
  ...config,
  ...contestMissions,
  ...contestQuiz,
  ...contestRewards,
  ...documents,
  ...friends,
  ...contacts,
  ...inbox,
  ...gifts,
  ...groups,
  ...identityPictures,
  ...lifestyle,
  ...loyalty,
  ...mascot,
  ...miniApps,
  ...miniAppPages,
  ...missions,
  ...puzzle,
  ...quiz,
  ...music,
  ...notifications,
  ...packages,
  ...pay,
  ...payments,
  ...pets,
  ...pictures,
  ...promotions,
  ...ranks,
  ...referral,
  ...rooms,
  ...schools,
  ...season,
  ...stickers,
  ...shop,
  ...site,
  ...socialAccounts,
  ...letters,
  ...terms,
  ...user,
  ...wallet,
};
