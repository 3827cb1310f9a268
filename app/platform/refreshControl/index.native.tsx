import { RefreshControl } from 'react-native';
import type { RefreshControlType } from './types';

const PullToRefresh: RefreshControlType = ({ color, ...props }) => (
  <RefreshControl {...props} colors={[color]} tintColor={color} />
);

export default PullToRefresh;
