import { t } from '@/i18n/i18n';
import type { CommunityMission, CommunityUserMission } from '@/store/community/records';
import { formatCurrency } from '@/utils/formatCurrency';
import { wholeAmount } from '@/utils/wholeAmount';

/** What a mission has brought, else what it offers; empty without either. */
export function rewardText(mission: CommunityMission, entry?: CommunityUserMission) {
  const earned = entry ? entry.point : mission.point;
  const point = earned && formatCurrency(wholeAmount(earned), true);
  const turn = entry ? entry.turnPromotion : mission.turn;
  if (point && turn) return t('mission_reward', { point, turn });
  if (point) return t('mission_point', { point });
  return turn ? t('mission_turn', { turn }) : '';
}
