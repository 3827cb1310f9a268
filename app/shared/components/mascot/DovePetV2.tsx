import CachedImage from '@/platform/cachedImage';
import { TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';
import { appBridge } from '@/services/appBridge';
import { useAppSelector } from '@/store/hooks';
import { petPicture } from '@/store/dove/petAssets';
import { useMyPako } from '@/store/dove/selectors';

interface Props {
  /** The pet to show; without it the one beside the mascot, which opens nothing. */
  petUserId?: string | number | null;
  style?: StyleProp<ViewStyle>;
}

const SIZE = { width: 100, height: 100 };

/** A pet that the user raises with a friend. */
export default function DovePetV2({ petUserId, style }: Props) {
  const { petUserId: own } = useMyPako();
  const pets = useAppSelector(({ dove }) => dove.myPets);
  const id = String(petUserId ?? own);
  const pet = (pets ?? []).find((one) => String(one.petUserId) === id);
  if (pet?.state === 'LOCK') return null;
  const picture = petPicture(pet);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Pet"
      style={[SIZE, style]}
      onPress={() => petUserId && appBridge.NavigatorUtil?.navigate('DoveDetailPetScreen', { petUserId })}
    >
      <CachedImage source={picture} contentFit="contain" style={SIZE} />
    </TouchableOpacity>
  );
}
