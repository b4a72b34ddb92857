/*
 * Renders the dialog first while loading and then with its text, pressing one button in each state
 * to see that the matching callback runs without arguments.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { RenderHtmlModal } from './RenderHtmlModal';

test('the announcement takes the place of a spinner, and its buttons work meanwhile', () => {
  const props = { visible: true, title: '沪昆高速封闭', onOk: jest.fn(), onDismiss: jest.fn() };
  render(<RenderHtmlModal {...props} isLoading />);
  expect(screen.getByLabelText('加载中')).toBeOnTheScreen();
  expect(screen.queryByText(props.title)).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: '查看详情' }));
  expect(props.onOk.mock.calls).toEqual([[]]);

  screen.rerender(<RenderHtmlModal {...props} />);
  expect(screen.getByRole('heading')).toHaveTextContent('任务公告');
  expect(screen.getByText(props.title)).toBeOnTheScreen();
  // Several controls may carry this label, so the last is pressed. The fallback satisfies the type
  // of at().
  fireEvent.press(screen.getAllByRole('button', { name: '关闭' }).at(-1) ?? screen.root);
  expect(props.onDismiss.mock.calls).toEqual([[]]);
});
