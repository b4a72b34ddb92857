import { useNavigation } from '@react-navigation/native';
import type { Navigation } from './types';

/** The enclosing screen's navigation object, typed with the app's routes. */
export const useAppNavigation = () => useNavigation<Navigation>();
