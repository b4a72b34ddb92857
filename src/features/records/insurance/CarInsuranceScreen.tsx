/*
 * Finds the insurance policies of a vehicle by its plate and lists them under the search form. A
 * search reads the form through its ref and hands the plate to the model; the policies then come
 * back through the store. "查看详情" passes the whole policy on to the details screen, because a
 * policy has no id by which it could be read again.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { ListItem } from '@/components/list/ListItem';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color, common, size } from '@/components/theme';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import { newsIcon } from '@/icons/records';
import { carInsurance } from './model';

/**
 * Kept outside the component, so the form gets the same rows on each render.
 */
const ROWS: FormFieldItem<{ carId: string }>[] = [
  { label: '车牌号', name: 'carId', type: 'input', placeholder: '请输入车牌号', rules: { required: '请输入车牌号' } },
];

export default function CarInsuranceScreen({ navigation }: ScreenProps<'CarInsurance'>) {
  const form = useRef<QuickFormHandle<{ carId: string }>>(null);
  const policies = useModel(carInsurance, (state) => state.dataSource);

  // Leaving the screen puts the whole model back to its initial state, the plate as well as the
  // policies, so the next visit doesn't open on the former result.
  useEffect(() => () => carInsurance.resetState(), []);

  // Without a form or without values from it no request is made, and the policies shown stay.
  // `loading` goes to the button, which shows the search under way.
  const [search, loading] = useSingleFlight(async () => {
    const values = await form.current?.getValues();
    if (values) await carInsurance.selectCarInsurance(values);
  });

  // The gradient lies behind the whole screen and is seen only because root, header and container
  // are all made transparent. The title is an element rather than a string so that it can have its
  // own light colour. `keyboardShouldPersistTaps` lets a tap on "查询" work while the keyboard is
  // still open, instead of only closing it.
  return (
    <LinearGradient colors={['#3554CE', '#35BCCC']} style={common.flex1}>
      <ScreenRoot
        title={
          <Text role="heading" style={styles.title}>
            车辆保险
          </Text>
        }
        barStyle="light-content"
        backIconColor={color.icon.light}
        rootStyle={styles.clear}
        headerStyle={styles.clear}
        containerStyle={styles.clear}
      >
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <View style={styles.query}>
            <QuickForm
              ref={form}
              data={ROWS}
              enableAutomaticScroll={false}
              buttons={[{ label: '查询', loading, onPress: search }]}
            />
          </View>
          {policies.map((data, position) => (
            <ListItem
              // biome-ignore lint/suspicious/noArrayIndexKey: policies have no id, and two can be of one product
              key={position}
              icon={<Icons xml={newsIcon} size={20} />}
              contentTitle={data.insuranceProductType?.value}
              contentData={[
                { label: '有效期', value: data.expireTime },
                { label: '保险公司', value: data.insuranceCompany },
              ]}
              btns={[{ label: '查看详情', onPress: () => navigation.navigate('CarInsuranceDetails', { data }) }]}
            />
          ))}
        </ScrollView>
      </ScreenRoot>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  clear: { backgroundColor: 'transparent' },
  title: { textAlign: 'center', fontSize: size.main, fontWeight: size.midWeight, color: color.font.textInBg },
  content: { paddingVertical: 16 },
  query: { marginHorizontal: 16, borderRadius: 4, backgroundColor: color.background.blockBg },
});
