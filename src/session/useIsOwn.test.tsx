import { renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { SetDoctorInfoReducer } from '../store/actions';
import { store } from '../store/store';
import { useIsOwn } from './useIsOwn';

it('knows a record by either of the doctor’s names', () => {
  const doctor = { name: 'BS.CK2 Lê Văn An', user: { name: 'Lê Văn An' } };
  store.dispatch(SetDoctorInfoReducer(doctor as never));
  const { result } = renderHook(useIsOwn, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const authors = ['BS.CK2 Lê Văn An', 'Lê Văn An ', 'Lê Văn Bình'];
  expect(authors.map((name) => result.current({ name }))).toEqual([true, true, false]);
});
