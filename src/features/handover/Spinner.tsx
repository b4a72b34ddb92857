/*
 * A large activity indicator with a spoken label, for loading states.
 */
import { ActivityIndicator } from 'react-native';
import { color, flexStyles } from '@/components/theme';

export const Spinner = () => (
  <ActivityIndicator aria-label="加载中" size="large" color={color.font.textMain} style={flexStyles.flex1} />
);
