import { useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import CachedImage from '@/platform/cachedImage';
import { inChat, pickPhoto } from '@/services/pickPhoto';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import TabBar from '@/shared/components/lists/TabBar';
import AppText from '@/shared/components/text/AppText';
import { useUserId } from '@/store/account/selectors';
import { groupEdits } from '@/store/chat/groupEdits';
import { thunkGetGroups } from '@/store/chat/operations';
import type { ChatGroup } from '@/store/chat/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';
import { UNKNOWN } from '@/utils/balanceText';
import { sameId } from '@/utils/sameId';
import DoveListMembers from './parts/DoveListMembers';
import { mediaTabs } from './parts/SharedMedia';

const tabs = [{ key: 'members', title: 'Thành viên', render: DoveListMembers }, ...mediaTabs];

/** A group: its picture and name, who is in it, and what was sent there. */
export default function DoveDetailGroup({ route }: ScreenProps<'DoveDetailGroup'>) {
  const { groupId = '' } = route.params ?? {};
  const dispatch = useAppDispatch();
  const { icons, images } = useAppTheme();
  const me = useUserId();
  const stored = useAppSelector(({ chat }) => chat.groups.find((one) => sameId(one.groupId, groupId)));
  // Who comes by a link hasn't seen their groups yet.
  useKnown(thunkGetGroups);
  // Who leaves the group sees it until the next screen has come.
  const last = useRef<ChatGroup>(undefined);
  if (stored) last.current = { ...stored, name: stored.name || last.current?.name };
  const { name, image, users = [] } = last.current ?? {};

  const admins = users.filter(({ role }) => role === 'ADMIN');
  const mayRename = admins.some(({ basicProfile }) => sameId(basicProfile?.id, me));
  const mayChangeImage = sameId(admins[0]?.basicProfile?.id, me);

  const from = async (place: 'photos' | 'camera', maxSize: number) => {
    const picked = await pickPhoto(place, { maxSize, quality: 0.5 }, inChat);
    if (picked) void dispatch(groupEdits.setImage(groupId, picked));
  };
  const changeImage = () =>
    showDoveConfirmDialog({
      title: 'Đổi ảnh nền',
      message: t('Pick photo from'),
      options: [
        { title: t('Photo library'), type: 'default', onPress: () => void from('photos', 1024) },
        { title: t('Camera'), type: 'cancel', onPress: () => void from('camera', 2048) },
      ],
    });

  return (
    <DoveBackground>
      <DoveHeader
        headerText={name}
        backgroundColor="transparent"
        rightIcon={mayRename ? icons.icEdit : undefined}
        rightLabel="Đổi tên nhóm"
        onPressRightIcon={() => NavigatorUtil.navigate('DoveRenameActionSheet', { groupId })}
      />
      <AppText kind="secondary18" color="#FFFFFF" center style={styles.count}>
        {last.current ? t('Members', { length: users.length }) : UNKNOWN}
      </AppText>
      <DaySheet>
        <View style={styles.banner}>
          {image ? (
            <CachedImage source={{ uri: image }} style={styles.picture} />
          ) : (
            <Image source={images.imgGroup} resizeMode="cover" style={styles.picture} />
          )}
          {mayChangeImage && (
            <PictureButton
              label="Đổi ảnh nền"
              icon={icons.icUploadAvatar}
              iconStyle={styles.camera}
              hitSlop={8}
              style={styles.change}
              onPress={changeImage}
            />
          )}
        </View>
        <TabBar softEdge routes={tabs} style={styles.tabs} tabBarStyle={styles.row} tabStyle={styles.tab} />
      </DaySheet>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  count: { marginTop: -16, marginBottom: 12 },
  banner: {
    height: 152,
    margin: 20,
    marginBottom: 8,
    borderRadius: 12,
    ...hardEdge('#99C9F1'),
  },
  picture: { width: '100%', height: '100%', borderRadius: 12 },
  change: { position: 'absolute', top: 8, right: 8 },
  camera: { width: 40, height: 40 },
  tabs: { flex: 1, height: 'auto' },
  row: { paddingHorizontal: 20 },
  tab: { paddingHorizontal: 0 },
});
