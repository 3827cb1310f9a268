import type { ReactNode } from 'react';
import { Image, Modal, Pressable, StyleSheet, View } from 'react-native';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import type { JourneyMission } from '@/store/dove/DoveSlice';
import { useAppSelector } from '@/store/hooks';
import type { ImageKey } from '@/theme/BaseImages';
import ErrorableImage from '@/theme/ErrorableImage';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';
import { rewardsOf } from './rewardsOf';

interface CardProps {
  ground: ImageKey;
  height: number;
  label: string;
  onClose: () => void;
  /** Over the upper edge. */
  crown?: ReactNode;
  children: ReactNode;
}

const WIDTH = 250;

/** A card over the dimmed map. A touch beside it closes it. */
function Card({ ground, height, label, onClose, crown, children }: CardProps) {
  const { images } = useAppTheme();
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="fade"
      aria-label={label}
      visible
      onRequestClose={onClose}
    >
      <View style={styles.screen}>
        <Pressable accessible={false} style={styles.backdrop} onPress={onClose} />
        {crown}
        <View style={[styles.card, { minHeight: height }]}>
          <Image source={images[ground]} resizeMode="stretch" style={styles.ground} />
          {children}
        </View>
      </View>
    </Modal>
  );
}

interface Props {
  mission: JourneyMission;
  finished: number;
  onStart: () => void;
  onClose: () => void;
}

/** What a mission of the festival is about, what it brings, and the way to it. */
export function FestivalMissionPopup({ mission, finished, onStart, onClose }: Props) {
  const { icons, images } = useAppTheme();
  const items = useAppSelector(({ dove }) => dove.allItems);
  const { missionOrder, name, description } = mission;
  const done = missionOrder <= finished;
  const ahead = missionOrder > finished + 1;
  const { coin, badges, boxes, costumes } = rewardsOf(mission, items ?? []);
  const chips = [
    { picture: icons.icCoin, count: coin, what: 'xu' },
    { picture: icons.icDoveBadge, count: badges, what: 'huy hiệu' },
    boxes
      ? { picture: icons.icDoveBox, count: boxes, what: 'hộp quà' }
      : { picture: icons.icDoveClothes, count: costumes, what: 'trang phục' },
  ].filter(({ count }) => count);
  const words = ahead ? 'Hoàn thành nhiệm vụ phía trước để thực hiện' : description;

  return (
    <Card
      ground="img_festival_mission_popup"
      height={268}
      label={name}
      onClose={onClose}
      crown={<ErrorableImage source={images.img_journey_pako_festival} width={150} style={styles.pako} />}
    >
      <View style={styles.ribbon}>
        <AppText kind="titleS14" color="#FFFFFF">{`Nhiệm vụ ${missionOrder}`}</AppText>
      </View>
      <AppText kind="titleS18" color="#7A0F3E" center numberOfLines={2}>
        {name}
      </AppText>
      {words ? (
        <AppText kind="primary" color="#5A2A4A" center>
          {words}
        </AppText>
      ) : null}
      <View style={styles.chips}>
        {chips.map(({ picture, count, what }) => (
          <View accessible key={what} role="img" aria-label={`${count} ${what}`} style={styles.chip}>
            <View style={styles.disc}>
              <Image source={picture} resizeMode="contain" style={styles.picture} />
            </View>
            <AppText kind="titleS14" color="#B3134F">
              {count}
            </AppText>
          </View>
        ))}
      </View>
      {done ? (
        <DovePrimaryButton
          title="Đã hoàn thành"
          bgColor="#A7DDFF"
          shadowColor="#A7DDFF"
          titleStyle={styles.doneTitle}
          width={180}
          height={32}
          onPress={onClose}
        />
      ) : (
        <DovePrimaryButton
          title={ahead ? 'OK' : 'Thực hiện ngay!'}
          width={180}
          height={32}
          delta={3}
          onPress={ahead ? onClose : onStart}
        />
      )}
    </Card>
  );
}

export function ComingSoonPopup({ onClose }: { onClose: () => void }) {
  return (
    <Card ground="img_festival_coming_mission_popup" height={139} label="Coming soon" onClose={onClose}>
      <AppText kind="titleS18" color="#FFFFFF" center>
        Coming soon
      </AppText>
      <AppText color="#FFFFFF" center>
        Nhiệm vụ sẽ sớm được mở thuiiii
      </AppText>
      <DovePrimaryButton title="OK" width={140} height={32} delta={3} onPress={onClose} />
    </Card>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: {
    ...StyleSheet.absoluteFill,
    backgroundColor: 'rgba(0,0,0,0.3)',
    cursor: 'auto' as 'pointer',
  },
  pako: { marginBottom: -34, pointerEvents: 'none' },
  card: {
    width: WIDTH,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    gap: 12,
    paddingHorizontal: 20,
    paddingTop: 28,
    paddingBottom: 24,
  },
  ground: { position: 'absolute', top: 0, left: 0, width: WIDTH, height: '100%' },
  ribbon: {
    position: 'absolute',
    top: -18,
    height: 34,
    justifyContent: 'center',
    paddingHorizontal: 18,
    borderRadius: 17,
    borderWidth: 1.5,
    borderColor: '#FFE9B8',
    backgroundColor: '#E2305F',
    ...hardEdge('#8A0F44'),
  },
  chips: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-evenly' },
  chip: { alignItems: 'center', gap: 4 },
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: '#FFC93F',
    backgroundColor: '#FFFFFF',
  },
  picture: { width: 24, height: 24 },
  doneTitle: { color: '#14388E' },
});
