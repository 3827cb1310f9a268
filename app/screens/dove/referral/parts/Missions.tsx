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

const row = (cards: ReactNode) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.wide}
    contentContainerStyle={styles.offers}
  >
    {cards}
  </ScrollView>
);

/** The three ways to bring a friend, each with its newest offers. One without an offer isn't shown. */
export default function Missions({ offers }: { offers: S2SReward[] }) {
  const steps = {
    PTM: useS2SPtmInstruction(),
    PACKAGE: useS2SPackageInstruction(),
    DOWNLOAD: useS2SDownloadInstruction(),
  };
  const newest = (type: S2SReward['type']) => offers.filter((one) => one.type === type).slice(-SHOWN);
  const [sims, packages] = [newest('PTM'), newest('PACKAGE')];
  const download = offers.find(({ type }) => type === 'DOWNLOAD');
  const showAll = (type: string) => () => NavigatorUtil.navigate('DoveS2SRewardScreen', { type });

  return (
    <>
      <Heading title="Mission mời bạn" />
      <View style={styles.missions}>
        {sims.length > 0 && (
          <Mission
            type="PTM"
            title="Quà mời bạn mua SIM kèm gói"
            steps={steps.PTM}
            button="Mời mua SIM kèm gói"
            onAll={showAll('PTM')}
          >
            {row(
              sims.map((offer, i) => (
                <View key={i} style={styles.offer}>
                  <OfferCard
                    light
                    offer={offer}
                    title="Mời mua SIM kèm gói"
                    onPress={() => void shareOffer('PTM', offer.Package?.code)}
                  />
                </View>
              )),
            )}
          </Mission>
        )}
        {packages.length > 0 && (
          <Mission
            type="PACKAGE"
            title="Quà mời bạn mua gói cước"
            steps={steps.PACKAGE}
            button="Mời mua gói cước"
            onAll={showAll('PACKAGE')}
          >
            {row(
              packages.map((offer, i) => (
                <View key={i} style={styles.offer}>
                  <OfferCard
                    light
                    offer={offer}
                    title="Mời mua gói cước này"
                    onPress={() => void copyOffer('PACKAGE', offer.Package?.code)}
                  />
                </View>
              )),
            )}
          </Mission>
        )}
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
