/*
 * Draws a dialog that leads through fetching and installing an APK with a single button. The hook
 * holds the state: a press sets it and calls the native installer, whose progress events then move
 * the bar and change the button's label. Hiding the dialog puts the state back to the start.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Release } from '@/core/api/versions';
import { BTN_TYPE, type BtnType, NativeUpdateVersion, onApkProgress } from '@/platform/apkInstaller';
import { Button } from './kit/Button';
import { Mask } from './kit/Mask';
import { Text } from './Text';
import { color, size } from './theme';

interface Props {
  show: boolean;
  appInfo?: Release;
  installUrl?: string;
}

interface Download {
  btnType: BtnType;
  percent: number;
}

/**
 * One shared object, so a reset from this very state sets the same reference and causes no further
 * change.
 */
const NOT_STARTED: Download = { btnType: BTN_TYPE.ready, percent: 0 };

/**
 * The figure shows just while downloading: at 40 percent the label reads 下载中...40%, and the other
 * states ignore it.
 */
const labelOf = ({ btnType, percent }: Download) =>
  ({
    [BTN_TYPE.ready]: '立即下载',
    [BTN_TYPE.downloading]: `下载中...${percent}%`,
    [BTN_TYPE.downloaded]: '重新安装',
    [BTN_TYPE.failed]: '下载失败，点击下载',
  })[btnType];

function useApkDownload(show: boolean, apkUrl: string) {
  const [download, setDownload] = useState(NOT_STARTED);

  useEffect(() => {
    // An event without a figure counts as 0 percent. The error is looked at first, so it wins over
    // `done`.
    const subscription = onApkProgress(({ error, done, percent = 0 }) => {
      if (error) {
        console.log('下载失败');
        setDownload({ btnType: BTN_TYPE.failed, percent: 0 });
      } else if (done) {
        console.log('升级成功');
        // Keeps the last figure, so the bar stays where the final progress event left it.
        setDownload((held) => ({ ...held, btnType: BTN_TYPE.downloaded }));
      } else {
        // Changes the number alone; that a download is running was already recorded by `press`.
        setDownload((held) => ({ ...held, percent }));
      }
    });
    // Without the removal, events would go on reaching a component that has gone.
    return () => subscription.remove();
  }, []);

  // Resets what is displayed and makes no call to the installer.
  useEffect(() => {
    if (!show) setDownload(NOT_STARTED);
  }, [show]);

  function press() {
    // After a finished download the state is left alone, so the button stays enabled and the
    // installation can be asked for again.
    if (download.btnType !== BTN_TYPE.downloaded) setDownload({ btnType: BTN_TYPE.downloading, percent: 0 });
    // `download` is still the value from the last render, so the installer learns the state before
    // the press: a first press sends `ready`, not `downloading`, and a retry sends `failed`.
    NativeUpdateVersion.update({ apkUrl, btnType: download.btnType });
  }

  return [download, press] as const;
}

/** Offers a newer APK and follows its download. The user cannot close it. */
export function ControlledFirUpdate({ show, appInfo, installUrl }: Props) {
  const [download, press] = useApkDownload(show, installUrl ?? '');
  return (
    <Mask visible={show} maskClosable={false} style={styles.layer}>
      <View style={styles.card}>
        <Text role="heading" style={styles.title}>
          升级到最新版本
        </Text>
        <Text style={styles.version}>{`v${appInfo?.versionShort || appInfo?.versionNum || ''}`}</Text>
        <ScrollView style={styles.changes}>
          <Text style={styles.changesText}>
            {appInfo?.changelog || appInfo?.releaseContent || '版本更新，请更新下载！'}
          </Text>
        </ScrollView>
        <View role="progressbar" aria-label="下载进度" aria-valuenow={download.percent} style={styles.track}>
          <View style={[styles.bar, { width: `${download.percent}%` }]} />
        </View>
        <Button
          type="primary"
          size="large"
          rounded={24}
          textStyle={styles.label}
          disabled={download.btnType === BTN_TYPE.downloading}
          onPress={press}
        >
          {labelOf(download)}
        </Button>
      </View>
    </Mask>
  );
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  card: { width: '80%', maxWidth: 340, padding: 24, borderRadius: 16, backgroundColor: color.background.modalBg },
  title: { fontSize: size.H3, fontWeight: size.midWeight, textAlign: 'center' },
  version: { marginTop: 6, fontSize: size.minor, color: color.theme, textAlign: 'center' },
  changes: { minHeight: 60, maxHeight: 220, marginTop: 18 },
  changesText: { fontSize: size.minor, lineHeight: 22 },
  track: {
    height: 4,
    marginVertical: 18,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: color.upload.background,
  },
  bar: { height: '100%', backgroundColor: color.theme },
  label: { fontSize: size.main },
});
