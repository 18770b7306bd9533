/*
 * Checks that a button works on the value an emptied field counts as, and that the field then
 * shows the result.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { changeLanguage } from '../../../i18n/i18n';
import { QuantityBox } from './QuantityBox';

/**
 * `QuantityBox` keeps no quantity itself, so a parent must hold it.
 */
const Box = () => {
  const [quantity, setQuantity] = useState(5);
  return <QuantityBox quantity={quantity} onChange={setQuantity} />;
};

it('shows what a button makes of an emptied field in which the cursor still stands', async () => {
  await changeLanguage('vi');
  await render(<Box />);
  await fireEvent.changeText(screen.getByDisplayValue('5'), '');
  expect(screen.getByDisplayValue('')).toBeTruthy();
  await fireEvent.press(screen.getByLabelText('Thêm một'));
  // Emptied counts as 1, and one more makes 2, not 6.
  expect(screen.getByDisplayValue('2')).toBeTruthy();
});
