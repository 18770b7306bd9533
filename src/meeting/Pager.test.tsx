/*
 * Renders Pager with empty pages, sends layout, scroll and content-size events to its ScrollView
 * by hand, and then checks turnTo or the mocked scrollTo. Each test first sends a layout 390 wide,
 * because Pager ignores scrolls until it has a width and multiplies that width by the index to
 * find where to scroll.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, View } from 'react-native';
import { Pager } from './Pager';

test('turning the phone moves the pages, but doesn’t count as turning a page', () => {
  const turnTo = jest.fn();
  const pages = ['lan', 'anh', 'duc'].map((id) => ({ id, nodes: [] }));
  render(<Pager sight={{ pages, index: 2, turnTo }} renderPage={() => <View />} />);
  const pager = screen.UNSAFE_getByType(ScrollView);
  const scroll = (x: number, width: number) =>
    fireEvent.scroll(pager, {
      nativeEvent: { contentOffset: { x }, layoutMeasurement: { width } },
    });

  fireEvent(pager, 'layout', { nativeEvent: { layout: { width: 390, height: 700 } } });
  // The scroll view is already 844 wide while the pages still measure 390, so Pager drops this
  // event. Without that check, 326 / 390 = 0.84 would round to 1 and count as turning from page 2
  // to page 1.
  scroll(326, 844);
  expect(turnTo).not.toHaveBeenCalled();
  // Both widths agree now, so 390 / 390 = 1 is taken as the doctor's own turn, away from index 2.
  scroll(390, 390);
  expect(turnTo).toHaveBeenCalledWith(1);
});

test('a page that is chosen elsewhere comes into sight', () => {
  const pages = ['lan', 'slides'].map((id) => ({ id, nodes: [] }));
  const pagerAt = (index: number) => (
    <Pager sight={{ pages, index, turnTo() {} }} renderPage={() => <View />} />
  );
  render(pagerAt(0));
  const pager = screen.UNSAFE_getByType(ScrollView);
  fireEvent(pager, 'layout', { nativeEvent: { layout: { width: 390, height: 700 } } });
  screen.rerender(pagerAt(1));
  expect(pager.instance.scrollTo).toHaveBeenLastCalledWith({ x: 390, animated: false });
});

test('a new page comes into sight on phones that scroll before they draw it', () => {
  const page = (id: string) => ({ id, nodes: [] });
  const pagerOf = (...ids: string[]) => (
    <Pager
      sight={{ pages: ids.map(page), index: ids.length - 1, turnTo() {} }}
      renderPage={() => <View />}
    />
  );
  render(pagerOf('slides'));
  const pager = screen.UNSAFE_getByType(ScrollView);
  fireEvent(pager, 'layout', { nativeEvent: { layout: { width: 390, height: 700 } } });
  screen.rerender(pagerOf('slides', 'lan'));
  const scrollTo = jest.mocked(pager.instance.scrollTo);
  // Forgets the scrolls that the layout and the new page caused, so that only the one after the
  // content has grown to 2 × 390 = 780 can pass.
  scrollTo.mockClear();
  fireEvent(pager, 'contentSizeChange', 780, 700);
  expect(scrollTo).toHaveBeenCalledWith({ x: 390, animated: false });
});
