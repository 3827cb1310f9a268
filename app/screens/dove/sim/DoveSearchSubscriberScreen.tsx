import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useNavigationState } from '@react-navigation/native';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useRequest } from '@/hooks/useRequest';
import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import { useUnderWay } from '@/navigation/underWay';
import { onBackKey } from '@/platform/backKey';
import { keyboard } from '@/platform/keyboard';
import { Kept } from '@/platform/tabSlide';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { GivesWay } from '@/shared/components/layout/AboveKeyboard';
import DayPage from '@/shared/components/layout/DayPage';
import { HAIR } from '@/shared/components/layout/SoftEdge';
import { useRenamed } from '@/shared/components/text/useSaid';
import { useAppSelector } from '@/store/hooks';
import DoveDetailSubscriberScreen from './DoveDetailSubscriberScreen';
import DovePaymentSubscriberScreen from './DovePaymentSubscriberScreen';
import DoveChooseSubscriberScreen from './DoveChooseSubscriberScreen';
import type { SimSteps } from './params';
import { askDiscardCart } from './parts/askDiscardCart';
import DoveRoadMap from '@/shared/components/progress/DoveRoadMap';
import { store } from '@/store/store';
import { Partner } from './parts/Partner';
import { toStep } from './parts/toStep';

const Steps = createBottomTabNavigator<SimSteps>();

const CHECKOUT = 2;
const NAMES = [
  'DoveSearchSubscriberScreen_step0',
  'DoveSearchSubscriberScreen_step1',
  'DoveSearchSubscriberScreen_step2',
] as const satisfies (keyof SimSteps)[];
const TITLES = ['Choose SIM', 'Choose package', 'Checkout'] as const;

interface StepProps {
  route: { key: string };
  children: ReactNode;
}

function Step({ route, children }: StepProps) {
  const current = useNavigationState<SimSteps, string>(({ routes, index }) => routes[index].key);
  return <Kept isShown={current === route.key}>{children}</Kept>;
}

/** Buying a number in three steps. It looks after the cart: whoever is about to lose it by going back is asked. */
export default function DoveSearchSubscriberScreen({
  navigation,
  route,
}: ScreenProps<'DoveSearchSubscriberScreen'>) {
  const [index, setIndex] = useState(0);
  useRenamed(t(TITLES[index]));
  const held = useAppSelector(({ subscriber }) => subscriber.cart.length);
  const isGuarded = index === CHECKOUT || (index === 0 && held > 0);
  const { params } = route;
  const [from, setFrom] = useState<string>();
  // A later link doesn't take the buyer from the partner who sent them.
  useRequest(params, () => params?.from && setFrom(params.from));
  const isOpen = useRef(false);
  // The number that a later link names joins the cart and the form that are there.
  const takeNumber = useEffectEvent(() => {
    const { msisdn, sim } = params ?? {};
    const isLater = isOpen.current;
    isOpen.current = true;
    // An order stays what the buyer has seen.
    if (!isLater || store.getState().subscriber.order) return;
    if (msisdn) toStep(NAMES[1], { sim: { msisdn } });
    else if (sim?.msisdn) toStep(NAMES[0], { sim });
  });
  useEffect(() => takeNumber(), [params]);
  const isSettled = useAppSelector(({ subscriber }) => Boolean(subscriber.order?.status));
  useUnderWay(index === 1 || (held > 0 && !isSettled), isGuarded);

  const stepBack = () => {
    if (index === 0) return navigation.goBack();
    setIndex(0);
    toStep(NAMES[0]);
  };
  const back = () => {
    if (!isGuarded || askDiscardCart(stepBack)) stepBack();
  };

  const onKey = useEffectEvent(() => isGuarded && navigation.isFocused() && !askDiscardCart(stepBack));
  useEffect(() => onBackKey(() => onKey()), []);

  const onRemove = useEffectEvent<Parameters<typeof navigation.addListener<'beforeRemove'>>[1]>((event) => {
    const { action } = event.data;
    // A payment page that goes back twice means itself both times.
    if (action.source?.includes('DovePaymentWebviewScreen')) return event.preventDefault();
    if (!navigation.isFocused() || !isGuarded) return;
    keyboard.dismiss();
    if (!askDiscardCart(() => navigation.dispatch(action))) event.preventDefault();
  });
  useEffect(() => navigation.addListener('beforeRemove', (event) => onRemove(event)), [navigation]);

  useEffect(() => {
    navigation.setOptions({ gestureEnabled: index !== CHECKOUT && held === 0 });
  }, [navigation, index, held]);

  return (
    <DayPage title={t(TITLES[index])} onBackPress={back}>
      <GivesWay onShort>
        <DoveRoadMap
          disabled
          currentIndex={index}
          options={TITLES.map((title, i) => ({ title: String(i + 1), subtitle: t(title) }))}
          style={styles.steps}
        />
      </GivesWay>
      <Partner value={from}>
        <Steps.Navigator
          backBehavior="order"
          tabBar={() => null}
          screenLayout={(step) => <Step {...step} />}
          screenOptions={{ headerShown: false, lazy: true, sceneStyle: styles.scene }}
          screenListeners={(step) => ({ focus: () => setIndex(NAMES.indexOf(step.route.name)) })}
        >
          <Steps.Screen name={NAMES[0]} component={DoveChooseSubscriberScreen} initialParams={route.params} />
          <Steps.Screen name={NAMES[1]} component={DoveDetailSubscriberScreen} />
          <Steps.Screen name={NAMES[2]} component={DovePaymentSubscriberScreen} />
        </Steps.Navigator>
      </Partner>
    </DayPage>
  );
}

const styles = StyleSheet.create({
  steps: { marginTop: 12, marginHorizontal: 12, marginBottom: 4 },
  // A step covers those that stay mounted below it, and cuts its list's fade off at its own edge.
  scene: { backgroundColor: 'white', paddingTop: HAIR },
});
