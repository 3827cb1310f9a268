/** The packaged faces by family name. */
export const faces = {
  'BeVietnamPro-Light':
    require('@expo-google-fonts/be-vietnam-pro/300Light/BeVietnamPro_300Light.ttf') as number,
  'BeVietnamPro-Regular':
    require('@expo-google-fonts/be-vietnam-pro/400Regular/BeVietnamPro_400Regular.ttf') as number,
  'BeVietnamPro-Medium':
    require('@expo-google-fonts/be-vietnam-pro/500Medium/BeVietnamPro_500Medium.ttf') as number,
  'BeVietnamPro-SemiBold':
    require('@expo-google-fonts/be-vietnam-pro/600SemiBold/BeVietnamPro_600SemiBold.ttf') as number,
  'BeVietnamPro-Bold':
    require('@expo-google-fonts/be-vietnam-pro/700Bold/BeVietnamPro_700Bold.ttf') as number,
  'Grandstander-SemiBold':
    require('@expo-google-fonts/grandstander/600SemiBold/Grandstander_600SemiBold.ttf') as number,
};
