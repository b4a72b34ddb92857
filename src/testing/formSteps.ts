/*
 * Form actions for tests, which find controls by their accessible role and label.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

// Each step awaits the validation that it may start.

export const press = (name: string, role = 'button') =>
  act(async () => fireEvent.press(screen.getByRole(role, { name })));

export const type = (label: string, text: string) =>
  act(async () => fireEvent.changeText(screen.getByLabelText(label), text));

/**
 * The options must be radios that appear once the field's button is pressed.
 */
export async function choose(field: string, option: string) {
  await press(field);
  await press(option, 'radio');
  await press('确定');
}
