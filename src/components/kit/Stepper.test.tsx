/*
 * Runs a table of cases, each of which renders a stepper, does one thing to it and compares the
 * last value reported.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Stepper, type StepperProps } from './Stepper';

/**
 * Returns a function because the table is built before anything is rendered for `screen` to
 * search.
 */
const press = (label: string) => () => fireEvent.press(screen.getByLabelText(label));
const type = (text: string) => () => fireEvent.changeText(screen.getByLabelText('数量'), text);

// Cases without limits rely on the defaults 0 and 10, hence 25 becoming 10.
test.each<[string, Partial<StepperProps>, () => void, number | null]>([
  ['decimal steps stay exact', { value: 0.2, step: 0.1 }, press('增加'), 0.3],
  ['the upper limit holds', { value: 2, max: 2 }, press('增加'), 2],
  ['minus confirms a zero that was only shown', {}, press('减少'), 0],
  ['a typed number is capped', { value: 1 }, type('25'), 10],
  ['an emptied field falls to the lower limit', { value: 3, min: 1 }, type(''), 1],
  ['unless it may be empty', { value: 3, emptied: true }, type(''), null],
])('%s', (_name, props, action, expected) => {
  const onChange = jest.fn();
  render(<Stepper {...props} onChange={onChange} />);
  action();
  expect(onChange).toHaveBeenLastCalledWith(expected);
});
