import { type ReactNode, useEffect, useRef } from 'react';
import {
  Keyboard,
  type NativeScrollEvent,
  type ScrollView as NativeScrollView,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { ScrollView } from '@/components/ScrollView';

export interface FormScrollSettings {
  /** Scrolls the focused input into sight. */
  enableAutomaticScroll?: boolean;
  /** Returns to the former position when the keyboard closes. */
  enableResetScrollToCoords?: boolean;
}

export function FormScrollView({
  enableAutomaticScroll = true,
  enableResetScrollToCoords = true,
  style,
  children,
}: FormScrollSettings & { style: StyleProp<ViewStyle>; children: ReactNode }) {
  const scroller = useRef<NativeScrollView>(null);
  // Where the user last left the form: the scrolling that the keyboard causes does not count.
  const restingOffset = useRef(0);
  const noteRest = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    restingOffset.current = nativeEvent.contentOffset.y;
  };

  useEffect(() => {
    if (!enableResetScrollToCoords) return;
    const listener = Keyboard.addListener('keyboardDidHide', () =>
      scroller.current?.scrollTo({ y: restingOffset.current }),
    );
    return () => listener.remove();
  }, [enableResetScrollToCoords]);

  return (
    <ScrollView
      ref={scroller}
      restingOffset={restingOffset}
      style={style}
      nestedScrollEnabled
      scrollsChildToFocus={enableAutomaticScroll}
      onScrollEndDrag={noteRest}
      onMomentumScrollEnd={noteRest}
    >
      {children}
    </ScrollView>
  );
}
