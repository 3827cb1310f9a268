import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import {
  useS2SDownloadInstruction,
  useS2SPackageInstruction,
  useS2SPtmInstruction,
} from '@/store/dove/season';
import type { S2SReward } from '@/store/dove/socialRecords';
import ErrorableImage from '@/theme/ErrorableImage';
import { FontSize } from '@/theme/FontSize';
import { glass } from '@/theme/night';
import { prizesOf } from '../referral';
import { copyOffer, shareOffer } from '../useReferral';
import Heading from './Heading';
import OfferCard from './OfferCard';
import PrizeStrip from './PrizeStrip';

const WIDTH = Const.fullScreenWidth - 40;
/** The newest offers stand at the end. */
const SHOWN = 5;

interface MissionProps {
  type: S2SReward['type'];
  title: string;
  /** The season's picture of the three steps. */
  steps?: string;
  button: string;
  onAll?: () => void;
  children: ReactNode;
}

function Mission({ type, title, steps, button, onAll, children }: MissionProps) {
  return (
    <View>
      <Heading small title={title} onAll={onAll} />
      {children}
      <AppText color="#FFFFFF" style={styles.steps}>
        3 bước nhận quà
      </AppText>
      <View>
        <ErrorableImage source={steps} width={WIDTH} />
        <DovePrimaryButton
          title={button}
          width={140}
          height={24}
          delta={3}
          titleStyle={styles.label}
          style={[styles.button, !steps && styles.alone]}
          onPress={() => void shareOffer(type)}
        />
      </View>
    </View>
  );
}

/** What friends buy: each kind with the words of its offers, and how their links are handed out. */
const BOUGHT = [
  {
    type: 'PTM',
    title: 'Quà mời bạn mua SIM kèm gói',
    button: 'Mời mua SIM kèm gói',
    invite: 'Mời mua SIM kèm gói',
    handOut: shareOffer,
  },
  {
    type: 'PACKAGE',
    title: 'Quà mời bạn mua gói cước',
    button: 'Mời mua gói cước',
    invite: 'Mời mua gói cước này',
    handOut: copyOffer,
  },
] as const;

/** The three ways to bring a friend, each with its newest offers. One without an offer isn't shown. */
export default function Missions({ offers }: { offers: S2SReward[] }) {
  const steps = {
    PTM: useS2SPtmInstruction(),
    PACKAGE: useS2SPackageInstruction(),
    DOWNLOAD: useS2SDownloadInstruction(),
  };
  const newest = (type: S2SReward['type']) => offers.filter((one) => one.type === type).slice(-SHOWN);
  const download = offers.find(({ type }) => type === 'DOWNLOAD');

  return (
    <>
      <Heading title="Mission mời bạn" />
      <View style={styles.missions}>
        {BOUGHT.filter(({ type }) => newest(type).length).map(({ type, title, button, invite, handOut }) => (
          <Mission
            key={type}
            type={type}
            title={title}
            steps={steps[type]}
            button={button}
            onAll={() => NavigatorUtil.navigate('DoveS2SRewardScreen', { type })}
          >
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              style={styles.wide}
              contentContainerStyle={styles.offers}
            >
              {newest(type).map((offer, i) => (
                <View key={i} style={styles.offer}>
                  <OfferCard
                    light
                    offer={offer}
                    title={invite}
                    onPress={() => void handOut(type, offer.Package?.code)}
                  />
                </View>
              ))}
            </ScrollView>
          </Mission>
        ))}
        {download && (
          <Mission type="DOWNLOAD" title="Quà mời bạn tải App" steps={steps.DOWNLOAD} button="Mời tải App">
            <View style={[glass, styles.gifts]}>
              <PrizeStrip even prizes={prizesOf(download)} />
            </View>
          </Mission>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  missions: { gap: 20 },
  wide: { marginHorizontal: -20 },
  offers: { gap: 16, paddingHorizontal: 20 },
  offer: { width: 264 },
  gifts: { paddingVertical: 14 },
  steps: { marginTop: 16, marginBottom: 8 },
  button: { position: 'absolute', right: 12, bottom: 12 },
  alone: { position: 'relative', alignSelf: 'flex-end' },
  label: { fontSize: FontSize.s_12, paddingHorizontal: 4 },
});
