import { useEffect, useMemo, useState } from 'react';
import {
  FlatList,
  Image,
  ImageBackground,
  ScrollView,
  StyleSheet,
  TouchableOpacity,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { useBusy } from '@/hooks/useBusy';
import { useWish } from '@/hooks/useWish';
import { useRequest } from '@/hooks/useRequest';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import CachedImage from '@/platform/cachedImage';
import DoveCoinStatButton from '@/shared/components/buttons/DoveCoinStatButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import Awaited from '@/shared/components/layout/Awaited';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import DovePako from '@/shared/components/mascot/DovePako';
import DovePetV2 from '@/shared/components/mascot/DovePetV2';
import AppText from '@/shared/components/text/AppText';
import { useLogged } from '@/store/account/selectors';
import { useMyCoin } from '@/store/dove/balances';
import { thunkEquipItem, thunkGetAllItem } from '@/store/dove/operations';
import { useClosetBg, useNoPetBg } from '@/store/dove/season';
import { useMyClosets, useMyPako } from '@/store/dove/selectors';
import { thunkGetMyPets, thunkShowPet } from '@/store/dove/socialOperations';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { askSteadily } from '@/store/known/askSteadily';
import { useKnown } from '@/store/known/useKnown';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { balanceText } from '@/utils/balanceText';
import { formatCurrency } from '@/utils/formatCurrency';
import { lastWish } from '@/services/http/lastWish';
import { sameId } from '@/utils/sameId';
import { tellFailure } from '@/services/http/tellFailure';
import { isSuccess } from '@/services/http/isSuccess';
import { useMissingMascot } from '../useMissingMascot';
import { actFor, levelNumber, sectionsOf } from './costumes';
import CostumeTile from './CostumeTile';
import { PANEL } from './panel';
import PetTile from './PetTile';
import { purchaseKey, useBuyCostume } from './useBuyCostume';

const W = Const.fullScreenWidth;
const H = Const.fullScreenHeight;
const COINS = { width: (W - 72) / 2, height: ((W - 72) / 2) * (30 / 140) };
const TABS = { width: 115, height: 56 };
/** How far above its lower edge, and below its arch, the season's picture has its stage. */
const BELOW = (442 / 390) * W;
const ABOVE = (272 / 390) * W;
const STAGE = (402 / 390) * W;
/** Between the phone's own bar and the arch, or the arch and the title. */
const AIR = 10;
const HEAD = 50;

/** How large the picture is around its stage: it reaches down to the edge, and no arch stands in the title. */
function zoomFor(feet: number, top: number) {
  const least = Math.max(1, (H - feet) / BELOW);
  const arch = feet - least * ABOVE - top;
  return arch > AIR && arch < HEAD ? (feet - top - AIR) / ABOVE : least;
}

const NONE: string[] = [];
const MOVING = 'closet/pet';

/** Where the mascot is dressed, and the pet chosen that walks beside him. */
export default function DoveClosetScreen({ route }: ScreenProps<'DoveClosetScreen'>) {
  const { catType, costumeCode, reload } = route.params ?? {};
  const [mission, setMission] = useState(route.params?.mission);
  const dispatch = useAppDispatch();
  const { icons, images } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const logged = useLogged();
  const ground = useClosetBg();
  const noPet = useNoPetBg();
  const pako = useMyPako();
  useMissingMascot();
  const mascot = useKnown(thunkGetDoveUser);
  const items = useKnown(thunkGetAllItem);
  const petsKnown = useKnown(thunkGetMyPets, {});
  // Their days and their state go on while the app is open.
  useEffect(() => {
    if (logged) askSteadily(thunkGetMyPets, {}, true);
  }, [logged]);
  const coins = useMyCoin(reload === true);
  const closets = useMyClosets();
  const myPets = useAppSelector((state) => state.dove.myPets);
  const buy = useBuyCostume(coins, mission?.missionOrder);

  const [tab, setTab] = useState('COSTUME');
  const [chosen, setCode] = useState(pako.costume?.itemCode);
  useRequest(route.params, () => {
    if (catType) setTab(catType);
    if (costumeCode) setCode(costumeCode);
    // Who comes back for coins still dresses for the mission that led here.
    if (route.params?.mission) setMission(route.params.mission);
  });
  const [chosenPet, setPetId] = useState(pako.petUserId);
  const code = chosen ?? pako.costume?.itemCode;
  const petId = chosenPet ?? pako.petUserId;

  const { ownedItems = NONE, equippedItems = NONE, levelCode: level } = pako;
  const owned = useMemo(() => new Set(ownedItems.map(String)), [ownedItems]);
  const worn = useMemo(() => new Set(equippedItems.map(String)), [equippedItems]);
  const sections = useMemo(() => sectionsOf(closets), [closets]);
  const pets = useMemo(() => (myPets ?? []).filter(({ state, image }) => state !== 'OFF' && image), [myPets]);
  const focused = useMemo(
    () => closets.find(({ itemType, itemCode }) => itemType === 'COSTUME' && itemCode === code),
    [closets, code],
  );
  const pet = pets.find(({ petUserId }) => sameId(petUserId, petId));
  const isBuying = useBusy(purchaseKey(focused?.itemId));
  const isMoving = sameId(useWish(MOVING), petId);

  const showPet = (petUserId: string | number) =>
    lastWish({ key: MOVING, wish: petUserId, send: () => dispatch(thunkShowPet(petUserId)).unwrap() }).then(
      (reply) => reply && !isSuccess(reply) && tellFailure(reply),
    );

  const panelTop = H - Math.max(bottom, 12) - PANEL.height;
  const tabsTop = panelTop - TABS.height - 4;
  // The stage stands clear of the tabs.
  const feet = Math.min(STAGE, tabsTop - 30);
  const zoom = zoomFor(feet, top);
  const ceiling = top + 60 + COINS.height;
  const size = Math.min((W * 2) / 3, feet - ceiling + 24);
  const isAsleep = pako.SLEEP_STATUS === 'SLEEPING';
  const onCostumes = tab === 'COSTUME';

  const act = actFor(focused, { owned, worn, level });
  const costumeAct = () => {
    if (!focused) return null;
    // Until the mascot's record is here, nobody knows what is owned and what fits.
    if (logged && !mascot.here)
      return <DovePrimaryButton {...BUTTON} title="Thử lại" busy={!mascot.failed} onPress={mascot.again} />;
    if (!act) return null;
    if (act === 'outgrown' || act === 'above') {
      const [limit, end] =
        act === 'above' ? [focused.requireLevelCode, 'trở lên'] : [focused.maxLevelCode, 'trở xuống'];
      return (
        <AppText color="#FFFFFF" kind="titleS14" center style={styles.note}>
          {`Chỉ dành cho cấp ${levelNumber(limit)} ${end}`}
        </AppText>
      );
    }
    if (act === 'wear')
      return (
        <DovePrimaryButton
          title="Diện ngay"
          {...BUTTON}
          onPress={() => void dispatch(thunkEquipItem(focused.itemId))}
        />
      );
    const before = Number(focused.beforeDiscountPriceByCoin) || 0;
    const price = formatCurrency(focused.priceByCoin, true);
    return (
      <DovePrimaryButton
        {...BUTTON}
        accessibilityLabel={`Mua ${focused.name ?? ''}, ${price} xu`}
        busy={isBuying}
        onPress={() => buy(focused)}
      >
        <View style={styles.price}>
          <Image source={icons.icCoin} style={styles.coin} />
          <AppText color="#FFFFFF" kind="titleS18">
            {price}
          </AppText>
          {before > focused.priceByCoin && (
            <AppText color="#FFFFFF" style={styles.before}>
              {formatCurrency(before, true)}
            </AppText>
          )}
        </View>
      </DovePrimaryButton>
    );
  };
  const petAct = () => {
    if (logged && !petsKnown.here)
      return (
        <DovePrimaryButton {...BUTTON} title="Thử lại" busy={!petsKnown.failed} onPress={petsKnown.again} />
      );
    if (!pet)
      return (
        <DovePrimaryButton
          title="Nhận pet lunnnn"
          {...BUTTON}
          onPress={() => NavigatorUtil.navigate('DovePetIntroScreen')}
        />
      );
    if (sameId(pet.petUserId, pako.petUserId)) return null;
    return (
      <DovePrimaryButton
        title="Đi chơi thuiiiii"
        {...BUTTON}
        busy={isMoving}
        onPress={() => void showPet(pet.petUserId)}
      />
    );
  };

  const next = onCostumes ? costumeAct() : tab === 'PET' ? petAct() : null;
  const isNamed = onCostumes && Boolean(focused);

  return (
    <View style={styles.screen}>
      <ErrorableImage
        source={ground}
        width={zoom * W}
        style={[styles.ground, { top: feet - zoom * STAGE, left: ((1 - zoom) * W) / 2 }]}
      />
      <View
        pointerEvents="none"
        style={[styles.mascot, { top: feet - size + 14, width: size, height: size, left: (W - size) / 2 }]}
      >
        <DovePako
          testItem={onCostumes && !isAsleep ? focused : undefined}
          autoPlay
          loop
          resizeMode="contain"
          style={styles.fill}
        />
      </View>
      {!isAsleep && (pako.pet || tab === 'PET') ? (
        <DovePetV2 petUserId={petId} style={[styles.pet, { top: feet - 74 }]} />
      ) : null}

      <DoveHeader headerText="Kho đồ" backgroundColor="transparent" />
      <ImageBackground source={images.img_coin_holder_bg} resizeMode="stretch" style={styles.coins}>
        <DoveCoinStatButton
          title={balanceText(coins, true)}
          iconLeft={icons.icCoin}
          imageLeftStyle={styles.ownCoin}
          styleTextTitle={styles.white}
          hideIconRight
          accessibilityLabel={`Lịch sử xu: ${balanceText(coins, true)}`}
          style={styles.fill}
          onPress={() => NavigatorUtil.navigate('DoveCoinHistoryScreen')}
        />
      </ImageBackground>

      <View style={[styles.tabs, { top: tabsTop }]}>
        {(
          [
            ['COSTUME', 'Trang phục', images.imgDoveCostumeActive, images.imgDoveCostumeInactive],
            ['PET', 'Pet', images.imgDovePetBtnActive, images.imgDovePetBtnInactive],
          ] as const
        ).map(([key, label, on, off]) => (
          <TouchableOpacity
            key={key}
            accessibilityRole="tab"
            accessibilityLabel={label}
            aria-selected={tab === key}
            hitSlop={10}
            onPress={() => setTab(key)}
          >
            <Image source={tab === key ? on : off} style={TABS} />
          </TouchableOpacity>
        ))}
      </View>

      <ImageBackground
        source={images.imgDoveClosetBg}
        resizeMode="stretch"
        style={[styles.panel, { top: panelTop }]}
      >
        <View style={[styles.grid, { top: PANEL.costumesTop }, !onCostumes && styles.hidden]}>
          {sections.length ? (
            <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.end}>
              {sections.map(({ key, name, header, costumes }, place) => (
                <View key={key} style={place > 0 && styles.next}>
                  <View accessibilityRole="header" accessibilityLabel={name} style={styles.header}>
                    <CachedImage source={header} contentFit="contain" style={styles.fill} />
                  </View>
                  <View style={styles.tiles}>
                    {costumes.map((item, i) => (
                      <View key={item.itemId} style={{ zIndex: costumes.length - i }}>
                        <CostumeTile
                          item={item}
                          level={level}
                          focused={item.itemCode === code}
                          owned={logged && !mascot.here ? undefined : owned.has(String(item.itemId))}
                          onPress={() => setCode(item.itemCode)}
                        />
                      </View>
                    ))}
                  </View>
                </View>
              ))}
            </ScrollView>
          ) : !items.here ? (
            <Awaited waits={[items]} what="các trang phục" />
          ) : (
            <ListEmptyComponent messageStyle={styles.white} />
          )}
        </View>
        <View style={[styles.grid, { top: PANEL.petsTop }, tab !== 'PET' && styles.hidden]}>
          <FlatList
            data={pets}
            numColumns={PANEL.columns}
            keyExtractor={({ petUserId }) => String(petUserId)}
            showsVerticalScrollIndicator={false}
            getItemLayout={(_, index) => {
              const length = PANEL.tile.height + PANEL.gap;
              return { length, offset: length * index, index };
            }}
            renderItem={({ item }) => (
              <PetTile
                pet={item}
                selected={sameId(item.petUserId, petId)}
                onPress={() => setPetId(item.petUserId)}
              />
            )}
            ListEmptyComponent={<ErrorableImage source={noPet} width={PANEL.width - 2 * PANEL.side} />}
            columnWrapperStyle={styles.line}
            contentContainerStyle={styles.end}
          />
        </View>
        <View pointerEvents="box-none" style={styles.acts}>
          <View style={styles.edge} />
          {isNamed && focused ? (
            <View style={styles.chip}>
              <AppText color="#FFFFFF" kind="titleS14" numberOfLines={1}>
                {focused.name}
              </AppText>
            </View>
          ) : null}
          <View style={styles.act}>{next}</View>
        </View>
      </ImageBackground>
    </View>
  );
}

const BUTTON = { width: 220, height: 40, delta: 3 };
/** The panel's lower edge stays free. */
const RIM = 6;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#2B2F96', overflow: 'hidden' },
  ground: { position: 'absolute' },
  fill: { flex: 1, top: 0, width: '100%' },
  mascot: { position: 'absolute' },
  pet: { position: 'absolute', left: W / 16 },
  coins: { ...COINS, alignSelf: 'center' },
  ownCoin: { left: -6, width: COINS.height + 6, height: COINS.height + 6 },
  tabs: { position: 'absolute', left: 0, right: 0, flexDirection: 'row', justifyContent: 'center', gap: 4 },
  panel: { position: 'absolute', left: 20, width: PANEL.width, height: PANEL.height },
  grid: { position: 'absolute', left: 0, right: 0, bottom: PANEL.foot },
  hidden: { display: 'none' },
  next: { marginTop: 4 },
  // Two rows and the next heading are in sight before anybody has scrolled.
  header: { height: PANEL.heading, marginBottom: 2, marginHorizontal: PANEL.side },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', rowGap: PANEL.gap, paddingHorizontal: PANEL.side },
  line: { marginBottom: PANEL.gap, paddingHorizontal: PANEL.side },
  end: { paddingBottom: 24 },
  white: { color: '#FFFFFF' },
  acts: { position: 'absolute', left: 0, right: 0, bottom: RIM, height: PANEL.foot, alignItems: 'center' },
  edge: {
    position: 'absolute',
    top: RIM,
    left: 14,
    right: 14,
    height: 2,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  chip: {
    position: 'absolute',
    top: -18,
    maxWidth: '70%',
    minWidth: 120,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 14,
    borderWidth: 1.5,
    borderColor: 'rgba(169,164,255,0.6)',
    backgroundColor: '#0B0A3E',
  },
  act: { flex: 1, justifyContent: 'center', paddingTop: 14 },
  note: { paddingHorizontal: 16 },
  price: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  coin: { width: 26, height: 26 },
  before: { textDecorationLine: 'line-through' },
});
