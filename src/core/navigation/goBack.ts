import { CommonActions } from '@react-navigation/native';
import { QelAmapNavi } from '../bridges/navi';
import { PageControl } from '../bridges/pageControl';
import { type Screen, whenInView } from './screenInView';
import type { Navigation, RouteName, RouteParams } from './types';

/** Goes back in the app; from the first screen of a page that the navigation page opened, leaves that page. */
export function smartGoBack(navigation?: Pick<Navigation, 'canGoBack' | 'goBack'> & Screen) {
  if (navigation?.canGoBack()) navigation.goBack();
  // The page control closes whichever page is in front.
  else whenInView(navigation, PageControl.goBack);
}

/** Returns to the navigation page after a save. It is told twice, since it may not be in front yet the first time. */
export function goBackFromNaviPage(navigation: Navigation) {
  whenInView(navigation, () => {
    PageControl.goBack();
    for (const delay of [0, 300]) setTimeout(() => QelAmapNavi.closePopup(), delay);
  });
}

export const navigateToMainWithRoute = <Name extends RouteName>(name: Name, params?: RouteParams[Name]) =>
  PageControl.navigateToMainWithRoute(name, params ?? {});

/** Returns to the last route of that name, or opens it. The parameters join its own unless `merge` is false. */
export function popToIfExistsElseNavigate<Name extends RouteName>(
  navigation: Pick<Navigation, 'dispatch'> | undefined,
  name: Name,
  params?: Partial<NonNullable<RouteParams[Name]>>,
  { merge = true } = {},
) {
  navigation?.dispatch(CommonActions.navigate(name, params ?? {}, { merge, pop: true }));
}
