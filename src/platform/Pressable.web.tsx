import type { ReactNode } from 'react';
import { Pressable as BrowserPressable, type Insets, type PressableProps, View } from 'react-native';

type Props = PressableProps & { children?: ReactNode; hitSlop?: Insets };

/** The browser's pressable ignores `hitSlop`. Here it is an unseen margin, which neighbours cover as on Android. */
export function Pressable({ hitSlop: { top = 0, right = 0, bottom = 0, left = 0 } = {}, children, ...props }: Props) {
  const margin = { position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left } as const;
  return (
    <BrowserPressable {...props}>
      {top || right || bottom || left ? <View style={margin} /> : null}
      {children}
    </BrowserPressable>
  );
}
