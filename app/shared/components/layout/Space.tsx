import { View } from 'react-native';

/** An empty square: the same distance in a row and in a column. */
export const Space = ({ size }: { size?: number }) => <View style={{ width: size, height: size }} />;
export const Space10 = () => <Space size={10} />;
export const Space20 = () => <Space size={20} />;
export const Space30 = () => <Space size={30} />;
