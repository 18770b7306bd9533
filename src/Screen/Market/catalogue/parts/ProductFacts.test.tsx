/*
 * Renders a product whose description has an `h3` and an `h5`, and compares the fonts that the two
 * texts end up with.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { EcomProduct } from '../../../../api/records/market';
import { FontPicker } from '../../../../utils/FontPicker';
import { ProductFacts } from './ProductFacts';

// `HtmlContent` itself does the rendering here, so the fonts below come from real tag styles.
jest.mock('../../../../Components/texts/HtmlView', () => ({
  HtmlView: jest.requireActual('../../../../Components/texts/html/HtmlContent').default,
}));

test('only the titles in a product’s description are bold', () => {
  const description = '<h3>Công dụng</h3><h5>Dùng sau bữa ăn</h5>';
  render(<ProductFacts product={{ name: 'Men vi sinh', description } as EcomProduct} />);
  // Flattening merges nested styles, the later ones winning.
  const fontOf = (text: string) =>
    StyleSheet.flatten(screen.getByText(text).props.style).fontFamily;
  expect(fontOf('Công dụng')).toBe(FontPicker.bold);
  expect(fontOf('Dùng sau bữa ăn')).toBe(FontPicker.normal);
});
