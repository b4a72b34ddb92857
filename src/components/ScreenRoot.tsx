/*
 * Builds the frame that pages are drawn in. Each safe-area side is padded on the root when it is
 * listed in edges, and a top inset left out there is handed to the header, which grows under the
 * status bar. The page type picks one set of backgrounds, over which the caller's styles are laid.
 * The header's icon goes back through backFun or smartGoBack, while the phone's key is handled
 * apart from it by useSmartBack.
 */
import type { ReactNode } from 'react';
import { StatusBar, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import { smartGoBack } from '@/core/navigation/goBack';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useSmartBack } from '@/core/navigation/useSmartBack';
import { AboveBarContext, useInsets } from './hooks/useInsets';
import { useScreenFocused } from './hooks/useScreenFocused';
import { KeyboardSpace } from './kit/KeyboardSpace';
import { SendingCover } from './kit/SendingCover';
import { LoadingCover } from './Loading';
import { BackButton, ScreenHeader } from './ScreenHeader';
import { color } from './theme';

/**
 * The top is left out so that the header's colour reaches up behind the translucent status bar.
 */
const DEFAULT_EDGES: readonly Edge[] = ['right', 'bottom', 'left'];

export type ScreenRootProps = {
  title?: ReactNode;
  /** Replaces the back icon; an empty value keeps it. */
  headerLeft?: ReactNode;
  headerRight?: ReactNode;
  headerStyle?: StyleProp<ViewStyle>;
  headerRightStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  rootStyle?: StyleProp<ViewStyle>;
  /**
   * With the default edges nothing then pads the top, so the content begins under the status bar.
   */
  noHeader?: boolean;
  loading?: boolean;
  /** Called by the header's back icon instead of going back. The phone's back key never calls it. */
  backFun?: () => void;
  backIconColor?: string;
  /**
   * A modal gets its own backgrounds and a cross in place of the chevron.
   */
  pageType?: 'screen' | 'modal';
  barStyle?: 'dark-content' | 'light-content';
  /** The sides whose safe-area insets stay clear. */
  edges?: readonly Edge[];
  children?: ReactNode;
};

/** An empty background colour means none at all. */
function withClearBackground(style: StyleProp<ViewStyle>): StyleProp<ViewStyle> {
  // The style may be nested arrays, so it is flattened to find the colour that wins. The
  // transparent one is added last, because the later style overrides the earlier.
  return StyleSheet.flatten(style)?.backgroundColor === '' ? [style, styles.clear] : style;
}

/** The frame of a screen: safe area, status bar, header, page background, loading mask and the back key. */
export function ScreenRoot({
  title = '',
  headerLeft,
  headerRight,
  headerStyle,
  headerRightStyle,
  containerStyle,
  rootStyle,
  noHeader = false,
  loading = false,
  backFun,
  backIconColor = color.icon.iconMain,
  pageType = 'screen',
  barStyle = 'dark-content',
  edges = DEFAULT_EDGES,
  children,
}: ScreenRootProps) {
  useSmartBack();
  const navigation = useAppNavigation();
  const focused = useScreenFocused();
  const insets = useInsets();

  const modal = pageType !== 'screen';
  const look = modal ? modalLook : screenLook;
  // With a top inset of 47 and the default edges this gives 0, and the header receives 47 - 0 =
  // 47. With 'top' listed the root pads 47 and the header receives 0, so the inset is never
  // counted twice.
  const inset = (edge: Edge) => (edges.includes(edge) ? insets[edge] : 0);
  const safeArea = {
    paddingTop: inset('top'),
    paddingRight: inset('right'),
    paddingBottom: inset('bottom'),
    paddingLeft: inset('left'),
  };
  // The test is for any falsy value, so null, false and an empty text keep the back icon.
  const left = headerLeft || (
    <BackButton modal={modal} tint={backIconColor} onPress={backFun ?? (() => smartGoBack(navigation))} />
  );

  // rootStyle comes last and can override the safe-area padding. LoadingCover is a child of the
  // root, after header and content, while SendingCover sits inside the content.
  return (
    <View style={[styles.root, safeArea, look.root, rootStyle]}>
      {/* Tabs stay mounted, so only the screen in view may style the bar. */}
      {focused ? <StatusBar animated translucent barStyle={barStyle} backgroundColor="rgba(0,0,0,0)" /> : null}
      <KeyboardSpace>
        {noHeader ? null : (
          <ScreenHeader
            title={title}
            left={left}
            right={headerRight}
            topInset={insets.top - inset('top')}
            style={[look.header, withClearBackground(headerStyle)]}
            rightStyle={headerRightStyle}
          />
        )}
        <View style={[styles.content, look.content, withClearBackground(containerStyle)]}>
          <AboveBarContext value>{children}</AboveBarContext>
          <SendingCover />
        </View>
      </KeyboardSpace>
      {loading ? <LoadingCover /> : null}
    </View>
  );
}

/**
 * The root has no background here, so a page that clears its header and content shows what lies
 * behind the frame. Both looks need the same three keys, since one variable stands for either.
 */
const screenLook = StyleSheet.create({
  root: {},
  header: { backgroundColor: color.background.headerBg },
  content: { backgroundColor: color.background.pageBg },
});

const modalLook = StyleSheet.create({
  root: { backgroundColor: color.background.modalBg },
  header: { backgroundColor: color.background.modalHeaderBg },
  content: { backgroundColor: color.background.modalBg },
});

const styles = StyleSheet.create({
  root: { flex: 1, overflow: 'hidden' },
  content: { flex: 1 },
  clear: { backgroundColor: 'transparent' },
});
