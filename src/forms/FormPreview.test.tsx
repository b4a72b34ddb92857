/*
 * Pins that the preview renders a bare `View` with no children, even when given a field.
 */
import { render, screen } from '@testing-library/react-native';
import { FormPreview } from './FormPreview';

test('the preview is an empty box, whatever fields it is given', () => {
  render(<FormPreview datas={[{ name: 'remark', label: '备注' }]} />);
  expect(screen.toJSON()).toMatchObject({ type: 'View', children: null });
});
