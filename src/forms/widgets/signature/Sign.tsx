/*
 * Draws one signature box that shows a running upload, a failed one, the stored picture or a
 * prompt, in that order of precedence. Its only state is whether the drawer is open. A saved
 * drawing goes up through `onSignChange`, and the box changes its face when the parent hands down
 * new props.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, common, flexStyles, size } from '@/components/theme';
import { StoredImage } from '@/media/StoredImage';
import { RetryFace } from '@/media/tiles/RetryFace';
import { UploadingFace } from '@/media/tiles/UploadingFace';
import { SignDrawer } from './SignDrawer';

export interface SignProps {
  /** The file id of the signature's picture. */
  value?: string;
  loading?: boolean;
  /** The last drawing did not reach the server. */
  isFailed?: boolean;
  /** Receives the saved drawing as a PNG data URL. */
  onSignChange?: (dataUrl: string) => void;
  onStop?: () => void;
  onRetry?: () => void;
  onDiscard?: () => void;
  disabled?: boolean;
  /**
   * Serves as the visible prompt and as its accessible name. Undefined selects the default text,
   * which `MultiSign` relies on for a signer without a name.
   */
  placeholder?: string;
  reSignText?: string;
}

/** One signature, or the prompt for it. */
export function Sign({
  value,
  loading,
  isFailed,
  onSignChange,
  onStop,
  onRetry,
  onDiscard,
  disabled,
  placeholder = '点击进行签名',
  reSignText = '重新签名',
}: SignProps) {
  const [visible, setVisible] = useState(false);
  const open = () => setVisible(true);

  function renderContent() {
    // Upload states come before `value`, so a replacement being uploaded hides the former picture
    // until it ends or is discarded.
    if (loading) return <UploadingFace onStop={onStop} />;
    if (isFailed) return <RetryFace onRetry={onRetry} onDelete={onDiscard} />;
    // The empty text of an unsigned entry is falsy and falls through to the prompt.
    if (value) return <StoredImage fileId={value} fit="scale-down" style={flexStyles.flex1} />;
    return (
      <Pressable role="button" aria-label={placeholder} disabled={disabled} onPress={open} style={styles.prompt}>
        <Text style={styles.faint}>{placeholder}</Text>
      </Pressable>
    );
  }

  return (
    <View testID="signature" style={styles.box}>
      {renderContent()}
      {disabled || loading || isFailed ? null : (
        <Pressable role="button" aria-label={reSignText} onPress={open} style={styles.reSign}>
          <Text style={[styles.faint, styles.small]}>{reSignText}</Text>
        </Pressable>
      )}
      {visible ? (
        <SignDrawer
          visible
          setVisible={setVisible}
          handleOK={(dataUrl) => {
            // Closing also unmounts the drawer, so the next opening mounts a new one.
            setVisible(false);
            onSignChange?.(dataUrl);
          }}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...common.borderContent, height: 120, marginBottom: 10, justifyContent: 'center' },
  prompt: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  reSign: { position: 'absolute', top: 0, right: 0, padding: 8 },
  faint: { color: color.font.textIgnore },
  small: { fontSize: size.minor },
});
