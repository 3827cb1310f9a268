import { Button, Text, View } from 'react-native';
import { i18nConfig, t } from '@/i18n/i18n';
import { translate } from '@/i18n/translate';
import { ResponseHandlers } from '@/services/http/ResponseHandlers';
import Header from '@/shared/components/layout/Header';
import { AppActions } from '@/store/app/AppSlice';
import { useCurrentLanguage } from '@/store/app/selectors';
import { useAppDispatch } from '@/store/hooks';

const showPoints = () => ResponseHandlers.handleResponseGetPoint({ data: { point: 100 }, url: '' });
const showToast = () => ResponseHandlers.handleResponseMessage({ displayMessage: 'hello' });

export default function TestChangeLanguageScreen() {
  const dispatch = useAppDispatch();
  const language = useCurrentLanguage();
  const change = () => {
    const next = language === 'vi' ? 'en' : 'vi';
    dispatch(AppActions.updateLanguage(next));
    i18nConfig.changeLanguage(next);
  };
  return (
    <View style={{ flex: 1, backgroundColor: 'white' }}>
      <Header headerText="Thay đổi ngôn ngữ" />
      <Button title="test change language" onPress={change} />
      <Button title="show dialog" onPress={showPoints} />
      <Button title="show toast" onPress={showToast} />
      <Text>{`Ngôn ngữ hiện tại ${language}`}</Text>
      <Text>translate func</Text>
      <Text>{translate(t, 'app_name')}</Text>
      <Text>t func</Text>
      <Text>{t('app_name')}</Text>
    </View>
  );
}
