/*
 * Turns label and value pairs into a description table in the order given; the label is also the
 * React key, so labels must be unique within one list.
 */
import { Descriptions } from '@/components/table/Descriptions';
import type { DetailRow } from './types';

export function DetailRows({ rows, title, tint }: { rows: DetailRow[]; title?: string; tint?: string }) {
  return (
    <Descriptions title={title}>
      {rows.map(([label, value]) => (
        <Descriptions.Item key={label} label={label} labelColor={tint} valueColor={tint}>
          {value}
        </Descriptions.Item>
      ))}
    </Descriptions>
  );
}
