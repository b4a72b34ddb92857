import { createContext, type Ref, use } from 'react';
// biome-ignore lint/plugin: the one wrapper of the native Text
import { Text as NativeText, type TextProps as NativeTextProps, StyleSheet } from 'react-native';
import { fontSize, themeVars } from './theme';

/** What takes a press is a `Pressable`, which a finger can reach; a text is as small as its letters. */
export type TextProps = Omit<NativeTextProps, 'onPress' | 'onLongPress'> & { ref?: Ref<NativeText> };

const InsideText = createContext(false);

/** Text in the app's default size and colour. A text inside another inherits from it instead. */
export function Text({ style, ...props }: TextProps) {
  if (use(InsideText)) return <NativeText {...props} style={style} />;
  return (
    <InsideText value>
      <NativeText {...props} style={[styles.text, style]} />
    </InsideText>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: fontSize.main, color: themeVars.font.textMain },
});
