/*
 * Shows a row of photos over the whole window and lets the user zoom, swipe, close or save. The
 * viewer holds the page number and passes it to the gesture hook, which reports page turns and
 * taps back and returns the animated values that move the row and enlarge the current photo.
 * Saving hands the current page's source to `savePhoto`, the same object that the picture is
 * loaded from.
 */
import { useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { WindowLayer } from '@/components/kit/WindowLayer';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, fontSize, themeVars } from '@/components/theme';
import { useFileSource } from '@/core/hooks/useFileSource';
import { Picture, type PictureProps } from '@/platform/Picture';
import { isLocalUri } from '../fileNames';
import { NO_BROWSER_GESTURES } from '../noBrowserGestures';
import { Menus } from './Menus';
import { savePhoto } from './saveToCameraRoll';
import { useZoomGestures } from './useZoomGestures';

interface Props {
  visible?: boolean;
  /** File ids; a local address stands for a photo that has none yet. */
  uris?: readonly string[];
  /** One ready address on the file service, used without `uris`. */
  uri?: string;
  index?: number;
  onCancle?: () => void;
}

/** Shows photos full screen, with pinch zoom and swiping; a tap closes it. */
export function ImageShow({ visible = false, ...props }: Props) {
  // Hiding unmounts the viewer, so page, zoom and menu state are dropped and the next opening
  // starts afresh at `index`.
  return visible ? <Viewer {...props} /> : null;
}

function Viewer({ uris, uri = '', index = 0, onCancle }: Props) {
  const sourceOf = useFileSource();
  // `uris` wins whenever it is given, even when empty. A single `uri` takes the place of the
  // address in a source from the hook and keeps that source's other fields.
  const sources = uris?.map((entry) => (isLocalUri(entry) ? { uri: entry } : sourceOf(entry))) ?? [
    { ...sourceOf(''), uri },
  ];
  const frame = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  // `index` counts from zero and is read at mounting; changing it while the viewer is open does
  // not turn the page.
  const [page, setPage] = useState(index);
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const { panHandlers, position, zoomTransform } = useZoomGestures({
    frame,
    page,
    pageCount: sources.length,
    onPage: setPage,
    onTap: () => onCancle?.(),
  });

  function saveToLocal() {
    setIsMenuOpen(false);
    // If there is no source for this page, the empty address lets `savePhoto` tell the user that
    // it could not save.
    void savePhoto(sources[page] ?? { uri: '' });
  }

  // A close request shuts an open menu first, and the viewer when no menu is open. The row moves
  // left by `position` times the frame width: position 1.5 in a frame 400 wide gives -600. Just
  // the current page and its direct neighbours are mounted, and since pages are placed absolutely
  // at their own offset, those left out do not shift the rest. The zoom applies to the current
  // page alone.
  return (
    <WindowLayer onRequestClose={isMenuOpen ? () => setIsMenuOpen(false) : onCancle}>
      <View role="button" aria-label="关闭预览" accessible style={styles.stage} {...panHandlers}>
        <Animated.View
          style={[styles.pages, { transform: [{ translateX: Animated.multiply(position, -frame.width) }] }]}
        >
          {sources.map((source, at) =>
            Math.abs(at - page) > 1 ? null : (
              <Animated.View
                // biome-ignore lint/suspicious/noArrayIndexKey: a list may hold the same photo twice
                key={at}
                style={[
                  styles.page,
                  { left: at * frame.width, width: frame.width },
                  at === page && { transform: zoomTransform },
                ]}
              >
                <Photo source={source} />
              </Animated.View>
            ),
          )}
        </Animated.View>
      </View>
      <View style={[styles.bar, { top }]}>
        {sources.length > 1 ? <Text style={styles.barText}>{`${page + 1}/${sources.length}`}</Text> : null}
        <TouchableOpacityEm aria-label="更多" onPress={() => setIsMenuOpen(true)} style={styles.more}>
          <Text style={styles.barText}>•••</Text>
        </TouchableOpacityEm>
      </View>
      {isMenuOpen ? <Menus cancel={() => setIsMenuOpen(false)} saveToLocal={saveToLocal} /> : null}
    </WindowLayer>
  );
}

function Photo({ source }: Pick<PictureProps, 'source'>) {
  // Both loading and failing end this, or the spinner would turn forever on a broken photo. A page
  // that was unmounted on the way starts loading again.
  const [isLoading, setIsLoading] = useState(true);
  return (
    <>
      <Picture
        source={source}
        fit="contain"
        label="大图"
        style={styles.photo}
        onLoad={() => setIsLoading(false)}
        onError={() => {
          setIsLoading(false);
          console.warn('Could not load the photo', source.uri);
        }}
      />
      {isLoading ? <ActivityIndicator size="large" color={color.icon.light} style={StyleSheet.absoluteFill} /> : null}
    </>
  );
}

const BAR_HEIGHT = 50;

/**
 * The row of pages takes no touches, which leaves them to the stage with the gesture handlers. The
 * bar lets touches through except on its children.
 */
const styles = StyleSheet.create({
  stage: { flex: 1, overflow: 'hidden', backgroundColor: themeVars.black, ...NO_BROWSER_GESTURES },
  pages: { flex: 1, pointerEvents: 'none' },
  page: { position: 'absolute', top: BAR_HEIGHT, bottom: BAR_HEIGHT, alignItems: 'center' },
  photo: { flex: 1, width: '100%', maxWidth: 500 },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: BAR_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  barText: { fontSize: fontSize.main, color: color.font.textInBg },
  more: { position: 'absolute', right: 0, padding: 16 },
});
