/*
 * Shows one car's stocking needs: the plate and four facts on a card, then a table of its parts.
 * Everything comes from the route's `item`, so nothing is fetched here and the screen shows the
 * row as it was when passed on.
 */
import { StyleSheet, View } from 'react-native';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { color, common, size } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { Row, Rows, Table } from './Table';

/**
 * The order must match the cells built in `rows`, since a heading and its values are tied by
 * position alone.
 */
const HEAD = ['配件名称', '配件品牌', '配件型号', '数量'];
/**
 * Shared by the heading and the body. Different weights in the two would put their column lines
 * out of step.
 */
const WEIGHTS = [1, 1, 1, 1];

export default function StockingProductDetailScreen({ route }: ScreenProps<'StockingProductDetail'>) {
  const { carId, maintainMileage, carBrand, horsepower, carTypeId, productDetail } = route.params.item;
  const facts = [
    `预计保养公里数  ${maintainMileage ?? ''}万公里`,
    `品牌  ${carBrand ?? ''}`,
    `马力  ${horsepower ?? ''}`,
    `车型  ${carTypeId ?? ''}`,
  ];
  // A null or absent list becomes no rows, and the table is then left out altogether, heading
  // included. The empty-data box of `Rows` therefore never appears on this screen.
  const rows = (productDetail ?? []).map((part) => [part.part_name, part.part_brand, part.part_model, part.part_num]);

  return (
    <ScreenRoot title="产品明细" containerStyle={styles.page}>
      <View style={styles.top}>
        <Text style={styles.plate}>{carId}</Text>
        <View style={styles.facts}>
          {facts.map((fact) => (
            <Text key={fact} style={styles.fact}>
              {fact}
            </Text>
          ))}
        </View>
      </View>
      {rows.length > 0 ? (
        <Table style={styles.table}>
          <Row data={HEAD} flexArr={WEIGHTS} height={40} style={styles.head} textStyle={styles.cell} />
          <Rows data={rows} flexArr={WEIGHTS} textStyle={styles.cell} />
        </Table>
      ) : null}
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: color.background.blockBg },
  top: { ...common.card.standard, borderBottomWidth: 1, borderColor: color.background.pageBg },
  plate: { fontSize: size.main, fontWeight: 'bold', color: color.font.textMain },
  facts: { flexDirection: 'row', flexWrap: 'wrap' },
  fact: { width: '50%', marginTop: 12, fontSize: size.tips, color: color.font.textTips },
  table: { margin: 16 },
  head: { backgroundColor: color.background.headerBg },
  cell: { margin: 6, fontSize: size.tips },
});
