import type { ReactNode } from 'react';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import { useS2SBg } from '@/store/dove/season';

/** The night that the referral lies on, if the season has one; else the season's usual ground. */
export default function ReferralGround({ children }: { children: ReactNode }) {
  const ground = useS2SBg();
  return <DoveBackground backgroundImage={ground}>{children}</DoveBackground>;
}
