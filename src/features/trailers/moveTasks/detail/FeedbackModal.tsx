/*
 * Lets the driver report an exception on a task, with a type, photos and a description, or replace
 * the report that the task holds. The outer component looks up the exception types and mounts the
 * panel only while it is visible. The panel keeps the entries in its own state; on submission
 * `prepare` checks them and `send` carries them off. Closing the panel does not stop a report
 * under way, so its outcome may arrive when the panel is gone.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { TextInput } from '@/components/kit/TextInput';
import { LoadAgain } from '@/components/LoadAgain';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, common, flexStyles, fontSize, size } from '@/components/theme';
import { quietly } from '@/core/async/quietly';
import type { EnumRecord } from '@/core/enums';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import type { Awaiting } from '@/core/hooks/useLookUp';
import { useMounted } from '@/core/hooks/useMounted';
import type { Answer } from '@/core/http/envelope';
import { itsFiles } from '@/core/send/marks';
import { useUploadScope } from '@/core/send/UploadBoundary';
import { useSend } from '@/core/send/useSend';
import { toast } from '@/platform/toast';
import { ORANGE, TONES } from '../look';
import { TaskButton } from '../TaskButton';
import type { ExceptionFields, MoveTrailerTaskRecord } from '../types';
import { PanelPhoto, PanelTitle } from './panelParts';
import { SlidingPanel } from './SlidingPanel';

/**
 * The group of enum values to look up; the same key then picks the list out of `enumDatas`.
 */
const EXCEPTION_TYPES = '90700';

interface Props {
  /** The task with the report that it holds. */
  task: MoveTrailerTaskRecord;
  /**
   * Comes from the owner, as does `isReporting`, so both outlast a single opening of the panel.
   */
  send: (fields: ExceptionFields) => Promise<Answer>;
  /** A report is on its way, maybe one of an earlier opening. */
  isReporting: boolean;
  refetch: () => Promise<Answer<MoveTrailerTaskRecord>>;
  onClose: () => void;
}

/**
 * The look-up sits out here so that it belongs to the modal and not to one opening. The panel is
 * unmounted when hidden, which is what discards unsent entries and lets the next opening start
 * from the task again.
 */
export function FeedbackModal({ visible, ...props }: Props & { visible: boolean }) {
  const lookUp = useEnumLookUp(EXCEPTION_TYPES);
  // Empty until the types have arrived, so the panel can open before that and shows no choices
  // yet.
  const types = lookUp.enumDatas[EXCEPTION_TYPES] ?? [];
  return visible ? <FeedbackPanel {...props} types={types} lookUp={lookUp} /> : null;
}

/**
 * `types` is what the driver can choose from, while `lookUp` is the request behind it, handed to
 * `LoadAgain`.
 */
type PanelProps = Props & { types: readonly EnumRecord[]; lookUp: Awaiting };

/** Exists for one opening: it starts from the task's report and then keeps the driver's entries. */
function FeedbackPanel({ types, lookUp, task, send, isReporting, refetch, onClose }: PanelProps) {
  // By key, so that the saved type is selected as soon as the types arrive.
  const [typeKey, setTypeKey] = useState(Array.isArray(task.exceptionType) ? undefined : task.exceptionType?.key);
  // Copied from the task once, at mounting. A task that is read again while the panel is open does
  // not overwrite what the driver has typed.
  const [exceptionDesc, setDescription] = useState(task.exceptionDesc ?? '');
  const [exceptionImage, setPhotoIds] = useState(task.exceptionImage ?? []);
  // Read when a report is done, so that a panel already closed does not call `onClose` and shut a
  // later one.
  const mounted = useMounted();
  const uploads = useUploadScope();
  // Word of a lost reading would be taken for that on his report.
  const reread = () => quietly(refetch);

  // Gives the fields to send, or undefined when something stands in the way. Uploads are asked
  // first, then a report under way, then the type, then the photos, so the driver gets one message
  // at a time. The type is held by key but sent by name. While the types are still loading, even a
  // saved key finds no name and the driver is asked to choose. The description may be empty.
  function prepare(): ExceptionFields | undefined {
    if (uploads.refuses()) return undefined;
    const exceptionType = types.find(({ key }) => key === typeKey)?.name;
    if (isReporting) toast.info('提交中，请稍候');
    else if (!exceptionType) toast.warning('请选择异常类型');
    else if (exceptionImage.length === 0) toast.warning('请上传现场照片');
    else return { exceptionType, exceptionImage, exceptionDesc };
  }

  // `submitting` drives the spinner, whereas `prepare` goes by `isReporting`, which can still be
  // true from an earlier opening. The quiet `reread` is used in both places, so a failed reading
  // is not mistaken for a failed report.
  const [submit, submitting] = useSend(send, {
    // It freezes nothing: he can close the panel, and the report goes on.
    record: () => task.taskId,
    prepare,
    reread,
    mark: itsFiles(reread, { isReplaced: true }),
    tell: '',
    // He may have closed this panel meanwhile, and opened another.
    onDone: () => mounted.current && onClose(),
  });

  // Covers the whole panel but takes no touches, so the cancel button under it still works while
  // the report is being sent.
  const spinner = submitting ? (
    <ActivityIndicator
      aria-label="提交中"
      size="large"
      color={ORANGE}
      style={[StyleSheet.absoluteFill, styles.spinner]}
    />
  ) : null;

  // The cancel button uses the `handleClose` that `SlidingPanel` passes in, while a finished
  // report calls `onClose` directly. The radio pills compare keys, so at most one type is
  // selected, and pressing the selected pill again does not clear it.
  return (
    <SlidingPanel onClose={onClose} overlay={spinner}>
      {(handleClose) => (
        <>
          <PanelTitle required text="异常类型" />
          <LoadAgain lookUps={[lookUp]} />
          <View role="radiogroup" style={styles.row}>
            {types.map(({ key, value }) => (
              <TouchableOpacityEm
                key={key}
                role="radio"
                aria-label={value}
                aria-checked={key === typeKey}
                style={[styles.pill, key === typeKey && styles.activePill]}
                onPress={() => setTypeKey(key)}
              >
                <Text style={[styles.pillText, key === typeKey && styles.activeText]}>{value}</Text>
              </TouchableOpacityEm>
            ))}
          </View>
          <PanelTitle required text="拍照上传" />
          <PanelPhoto ids={exceptionImage} onChange={setPhotoIds} />
          <PanelTitle text="异常描述" />
          <TextInput
            multiline
            aria-label="异常描述"
            placeholder="请输入异常情况描述"
            placeholderTextColor={color.input.placeholder}
            maxLength={500}
            value={exceptionDesc}
            onChangeText={setDescription}
            style={styles.description}
          />
          <View style={styles.row}>
            <TaskButton plain label="取消" style={flexStyles.flex1} onPress={handleClose} />
            <TaskButton label="确认" style={flexStyles.flex1} onPress={() => submit()} />
          </View>
        </>
      )}
    </SlidingPanel>
  );
}

/**
 * The active styles come after the basic ones in the style arrays and replace only the colours, so
 * a pill keeps its size when selected.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  pill: {
    ...common.borderContent,
    flexShrink: 1,
    justifyContent: 'center',
    paddingHorizontal: 10,
    paddingVertical: 7,
    borderRadius: 17,
  },
  activePill: { borderColor: TONES.orange.color, backgroundColor: TONES.orange.backgroundColor },
  pillText: { textAlign: 'center', fontSize: fontSize.common },
  activeText: { color: TONES.orange.color },
  description: {
    height: 100,
    padding: 10,
    borderRadius: 8,
    textAlignVertical: 'top',
    fontSize: size.minor,
    color: color.font.textMain,
    backgroundColor: color.background.pageBg,
  },
  spinner: { pointerEvents: 'none' },
});
