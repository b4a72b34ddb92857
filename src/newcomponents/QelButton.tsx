import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Button, type ButtonProps } from '@/components/kit/Button';
import { Loading } from '@/components/Loading';
import { color, fontSize } from '@/components/theme';
import { useBackStep } from '@/core/navigation/useSmartBack';

export type QelButtonProps = ButtonProps & { disable?: boolean; buttonTextStyle?: StyleProp<TextStyle> };

/** The large dark-blue button. It has no press guard; while it loads, it masks the whole page but for the back key. */
export function QelButton({ loading = false, disable = false, buttonTextStyle, ...props }: QelButtonProps) {
  const goBack = useBackStep();
  return (
    <>
      <Button
        size="large"
        rounded={0}
        bordered={false}
        color={loading ? '#6D7278' : color.navy}
        loading={loading}
        disabled={disable}
        disabledStyle={null}
        textStyle={[styles.label, buttonTextStyle]}
        {...props}
      />
      <Loading loading={loading} onBack={goBack} />
    </>
  );
}

const styles = StyleSheet.create({
  label: { fontSize: fontSize.big, fontWeight: '500', color: color.font.textInBg },
});
