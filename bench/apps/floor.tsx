/*
 * Starts an app that draws one fixed text, as the base for cold starts.
 */
import { Text } from 'react-native';
import { startWithScreen } from './startWithScreen';

export const start = () => startWithScreen(() => <Text>车队司机</Text>);
