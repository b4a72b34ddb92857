/*
 * Scrolls through the emergency posters in one centred column, each exposed to screen readers as a
 * single image named by its title.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { AboveBar } from '@/components/kit/AboveBar';
import { color } from '@/components/theme';
import { emergencyPictures } from './emergencyPictures';

export default function EmergencyManagementScreen() {
  // Heights follow from this: a 400 wide window gives 360, so a 750 by 430 guide is about 206
  // high.
  const width = useWindowDimensions().width * 0.9;
  return (
    <AboveBar style={styles.page}>
      <ScrollView contentContainerStyle={styles.pictures}>
        {emergencyPictures.map(({ title, xml, aspectRatio }) => (
          <View key={title} accessible role="img" aria-label={title}>
            <Icons xml={xml} width={width} height={width / aspectRatio} />
          </View>
        ))}
      </ScrollView>
    </AboveBar>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: color.background.blockBg },
  pictures: { alignItems: 'center', paddingVertical: 15 },
});
