/*
 * Lets the user settle on a vehicle without the camera, by a search on the server or by tapping a
 * number the caller already expects. The panel holds no choice of its own: search results and
 * chips both go out through `onChoose`, and the caller passes the chosen id back in as `value`.
 * Choosing confirms nothing; that takes a separate press, which calls `onConfirm` without an id,
 * so the caller has to remember it.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInsets } from '@/components/hooks/useInsets';
import { Pressable } from '@/components/kit/Pressable';
import { QelButton } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { cardSurface, color, flexStyles, size } from '@/components/theme';
import { textOption } from '@/core/helpers/options';
import type { CarType, ScanPageParams } from '@/core/scanPage';
import { SearchModal, type SearchModalHandle, type SearchModalProps } from '@/forms/widgets/search/SearchModal';

/**
 * The search for each kind of vehicle. As a `Record` over `CarType` it has to gain an entry when a
 * kind is added. The empty kind stands for no particular one and has its own endpoint.
 */
const SEARCHES: Record<CarType, SearchModalProps> = {
  HEAD: { action: '/api/basicDataPub/car/selectByIdAndType' },
  HANGING: { action: '/api/basicDataPub/trailer/selectTrailerId' },
  '': {
    action: '/api/basicDataPub/carTrailerInventory/selectCarTrailer',
    actionPayload: { carTrailerId: '' },
    // This endpoint's answer is handled as bare strings, which have to be made into options before
    // the modal can list them.
    formatOptions: (plates: string[]) => plates.map(textOption),
  },
};

/**
 * The two expected numbers are optional in effect: an empty or absent one simply gets no chip.
 */
interface Props extends Pick<ScanPageParams, 'preCarId' | 'preTrailerId'> {
  carType: CarType;
  /**
   * The id chosen so far. While it is empty, the box shows the placeholder instead.
   */
  value: string;
  /**
   * Also the box's accessible name, which therefore stays the same after a choice.
   */
  placeholder: string;
  warning?: string | null;
  /**
   * When false, no search modal is mounted and a press on the box does nothing; the chips still
   * work.
   */
  searchable: boolean;
  /**
   * Gets the bare id, without the label that the chip shows before it.
   */
  onChoose: (id: string) => void;
  onConfirm: () => void;
  onCancel: () => void;
}

/** Picks a vehicle from the server's search, or one of those that the caller expects. */
export function ManualPanel({ carType, value, placeholder, warning, searchable, onChoose, ...props }: Props) {
  // Filled by the modal, so it stays null while `searchable` is false; hence the `?.` where the
  // box is pressed.
  const search = useRef<SearchModalHandle>(null);
  const { top } = useInsets();
  // A wanted kind hides the other kind's chip. With `preCarId` "A1" and `preTrailerId` "B2",
  // "HEAD" offers only A1, "HANGING" only B2, and the empty kind both.
  const shortcuts = [
    { label: '车牌号：', id: carType === 'HANGING' ? undefined : props.preCarId },
    { label: '车挂号：', id: carType === 'HEAD' ? undefined : props.preTrailerId },
  ];

  return (
    <View style={[styles.panel, { paddingTop: top + 110 }]}>
      <Pressable role="button" aria-label={placeholder} style={styles.box} onPress={() => search.current?.show()}>
        <Text style={value ? styles.value : styles.placeholder}>{value || placeholder}</Text>
      </Pressable>
      {warning ? <Text style={styles.warning}>{warning}</Text> : null}
      <View style={styles.shortcuts}>
        {shortcuts.map(({ label, id }) =>
          id ? (
            <Pressable
              key={label}
              role="button"
              aria-label={label + id}
              style={styles.chip}
              onPress={() => onChoose(id)}
            >
              <Text style={styles.chipText}>{label + id}</Text>
            </Pressable>
          ) : null,
        )}
      </View>
      <View style={styles.buttons}>
        <QelButton type="cancel" freezeTime={500} style={flexStyles.flex1} onPress={props.onCancel}>
          取消
        </QelButton>
        <QelButton freezeTime={500} style={flexStyles.flex1} onPress={props.onConfirm}>
          确定
        </QelButton>
      </View>
      {searchable ? <SearchModal searchRef={search} {...SEARCHES[carType]} onChangeResult={onChoose} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, gap: 12, paddingHorizontal: 24, backgroundColor: color.background.pageBg },
  box: {
    ...cardSurface,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: color.border.split,
  },
  value: { fontSize: size.H2, fontWeight: 'bold' },
  placeholder: { fontSize: size.H3, color: color.font.textTips },
  warning: { fontSize: size.minor, color: color.font.textEmphasisTips },
  shortcuts: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { paddingHorizontal: 12, paddingVertical: 10, borderRadius: 20, backgroundColor: color.background.blockBg },
  chipText: { fontSize: size.minor, color: color.font.textLink },
  buttons: { flexDirection: 'row', gap: 16, marginTop: 24 },
});
