/*
 * Mounts four upload examples, one for a video, one for a single item and two for grids, and
 * prints what their callbacks deliver. Each example owns its state, so using or clearing one
 * leaves the others alone. Within an example the data goes in a circle: the control reports a
 * change, the state takes it, and it returns to the control as `value` and to the blocks below as
 * text.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, fontSize } from '@/components/theme';
import { MediaMultiUpload, type MediaMultiUploadProps } from '@/media/items/MediaMultiUpload';
import { MediaUpload } from '@/media/items/MediaUpload';
import type { MediaItem } from '@/media/items/mediaItem';
import type { VideoDebugInfo, VideoDetails } from '@/media/video/useVideoUpload';
import { VideoUpload } from '@/media/video/VideoUpload';
import { DemoCard, DemoRow, JsonBlock } from './DemoCard';

/** A file that the development file service holds. */
const SAMPLE_FILE_ID = 'sample-photo';
/**
 * One limit for all the examples, so that their behaviour can be compared.
 */
const DURATION_LIMIT = 60;

/** A developer's screen: each upload control with what it reports. Nothing in the app leads to it. */
export default function VideoUploadDemoScreen() {
  return (
    <SafeAreaView edges={['bottom']} style={styles.page}>
      <ScrollView contentContainerStyle={styles.column}>
        <Text style={styles.heading}>VideoUpload Demo</Text>
        <Text style={styles.intro}>用于测试视频选择、拍摄、校验、上传、预览和重传。</Text>
        <VideoExample />
        <SingleExample />
        <GridExample title="混合多选示例" name="mixed" mediaType="mixed" maxCount={6} enableWatermark />
        <GridExample title="视频多选示例" name="video" mediaType="video" maxCount={4} label="视频" cameraOnly />
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * What the video control has reported so far, kept together so that a single assignment can clear
 * it.
 */
interface VideoReports {
  /**
   * Also the control's `value`: emptying it empties the control.
   */
  fileId: string;
  /**
   * Replaced with every change of the file, even by `undefined`, so it doesn't outlive the file it
   * describes.
   */
  meta?: VideoDetails;
  /**
   * Stays after a later success, since a change of the file writes only `fileId` and `meta`. Only
   * the clear button empties it.
   */
  lastError: string;
  /**
   * Counts the calls of `onRetry` since the last clearing, whatever became of them.
   */
  retries: number;
  /**
   * The latest report only; earlier ones can be found in the console.
   */
  debugInfo?: VideoDebugInfo;
}

/**
 * Both the starting state and what the clear button restores. It has no `meta` or `debugInfo`, and
 * since it replaces the state instead of being merged, those two disappear as well.
 */
const NO_REPORTS: VideoReports = { fileId: '', lastError: '', retries: 0 };

/**
 * The only example that shows errors and retries and the only one with a clear button.
 */
function VideoExample() {
  const [reports, setReports] = useState(NO_REPORTS);
  // Merges into the newest state, not the one of the last render. Two callbacks in a row, say an
  // error followed by debug info, therefore both survive.
  const update = (changes: Partial<VideoReports>) => setReports((now) => ({ ...now, ...changes }));

  return (
    <>
      <DemoCard title="默认示例">
        <VideoUpload
          value={reports.fileId}
          durationLimit={DURATION_LIMIT}
          videoQuality="medium"
          onChange={(fileId, meta) => update({ fileId, meta })}
          onError={(lastError) => update({ lastError })}
          onRetry={() => update({ retries: reports.retries + 1 })}
          onDebugInfo={(debugInfo) => {
            // Logged in full because the block on the screen holds only the latest report.
            console.info('VideoUpload debug info:', JSON.stringify(debugInfo, null, 2));
            update({ debugInfo });
          }}
        />
        <TouchableOpacityEm aria-label="清空状态" onPress={() => setReports(NO_REPORTS)} style={styles.clear}>
          <Text style={styles.clearText}>清空状态</Text>
        </TouchableOpacityEm>
      </DemoCard>
      <DemoCard title="当前结果">
        <DemoRow label="fileId" text={reports.fileId} />
        <DemoRow label="最近错误" text={reports.lastError} isError={reports.lastError !== ''} />
        <DemoRow label="重传次数" text={String(reports.retries)} />
        <JsonBlock label="debugInfo" value={reports.debugInfo} />
        <JsonBlock label="meta" value={reports.meta} />
      </DemoCard>
    </>
  );
}

/**
 * Starts from a stored file, which shows how the control treats a value it did not upload itself.
 */
function SingleExample() {
  // Only the id is given at the start. The details below remain an empty list until the control
  // reports its items.
  const [id, setId] = useState(SAMPLE_FILE_ID);
  const [items, setItems] = useState<readonly MediaItem[]>([]);
  return (
    <DemoCard title="MediaUpload 单选示例">
      <MediaUpload
        value={id}
        mediaType="mixed"
        durationLimit={DURATION_LIMIT}
        enableWatermark
        onChange={setId}
        onItemsChange={setItems}
      />
      <JsonBlock label="singleValue(id)" value={id} />
      <JsonBlock label="singleItems(detail)" value={items} />
    </DemoCard>
  );
}

/**
 * `name` only makes the block labels distinct: "mixed" yields "mixedValue(ids)" and
 * "mixedItems(detail)". The remaining options go to the control first, so the value, the limit and
 * the two handlers set here win over any passed in.
 */
function GridExample({ title, name, ...options }: MediaMultiUploadProps & { title: string; name: string }) {
  // The ids drive the control; the items are merely displayed and never handed back.
  const [ids, setIds] = useState<string[]>([]);
  const [items, setItems] = useState<readonly MediaItem[]>([]);
  return (
    <DemoCard title={title}>
      <MediaMultiUpload
        {...options}
        value={ids}
        durationLimit={DURATION_LIMIT}
        onChange={setIds}
        onItemsChange={setItems}
      />
      <JsonBlock label={`${name}Value(ids)`} value={ids} />
      <JsonBlock label={`${name}Items(detail)`} value={items} />
    </DemoCard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F5F7FA' },
  column: { gap: 12, padding: 16 },
  heading: { fontSize: 22, fontWeight: 'bold' },
  intro: { fontSize: fontSize.minor, color: color.font.textTips },
  clear: {
    alignSelf: 'flex-start',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 6,
    backgroundColor: color.navy,
  },
  clearText: { fontSize: fontSize.minor, color: color.font.textInBg },
});
