/*
 * Runs the real route table in a stack of nearly empty screens and checks which routes stay open
 * after each move. Moves go through the shared navigation functions, and opened() reads the result
 * from the state of navigationRef, so nothing depends on what a screen draws. Two routes get small
 * components that hand their own navigation functions to the tests through own and leave. A test
 * can thus call these late, when another screen already lies on top.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { navigate, navigationRef, replace } from '../navigation/navigationService';
import { idOf } from '../navigation/route';
import { type OwnScreen, useOwnScreen } from '../navigation/useOwnScreen';
import { useUnsavedGuard } from '../navigation/useUnsavedGuard';
import { inAppRoutes } from './routes';

const Stack = createNativeStackNavigator();
const Empty = () => null;

let own: OwnScreen;
const Asking = () => {
  own = useOwnScreen();
  return null;
};
let leave: ReturnType<typeof useUnsavedGuard>['leave'];
const Saving = () => {
  ({ leave } = useUnsavedGuard(true, { isSaving: true }));
  return null;
};
const screens: Record<string, () => null> = { CircleWaiting: Asking, AddCircle: Saving };

/** What lies above the tabs: each route with what its first parameter says */
const opened = () => {
  const [, ...above] = navigationRef.getRootState()?.routes ?? [];
  // A plan with the id 7001 reads "CareplanParticipatingDetail 7001"; a route without parameters
  // is its bare name, since trim removes the space.
  return above.map(({ name, params }) => `${name} ${Object.values(params ?? {})[0] ?? ''}`.trim());
};

const go = (way: () => void) => act(async () => way());
const plan = (id: number | string) =>
  go(() => navigate('CareplanParticipatingDetail', { person_diseases_id: id }));
const records = (id: number) => go(() => navigate('HealthRecords', { person_diseases_id: id }));

beforeEach(() => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="TabBar" component={Empty} />
        {Object.entries(inAppRoutes).map(([name, entry]) => (
          <Stack.Screen
            key={name}
            name={name}
            component={screens[name] ?? Empty}
            getId={idOf(entry)}
          />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
});

test('another patient has another screen and another way back; the same one comes back', async () => {
  await plan(7001);
  await records(7001);
  await plan(7002);
  await records(7002);
  expect(opened()).toEqual([
    'CareplanParticipatingDetail 7001',
    'HealthRecords 7001',
    'CareplanParticipatingDetail 7002',
    'HealthRecords 7002',
  ]);

  // A notice names the plan in text.
  await go(() => replace('CareplanParticipatingDetail', { person_diseases_id: '7002' }));
  // Of four routes three are left: the records of 7002 are gone and the plan is there once,
  // because the text '7002' and the number count as the same id.
  expect(opened()).toHaveLength(3);
  await plan('7001');
  expect(opened()).toEqual(['CareplanParticipatingDetail 7001']);
  await go(() => replace('CareplanParticipatingDetail', { person_diseases_id: '7003' }));
  expect(opened()).toEqual(['CareplanParticipatingDetail 7003']);
});

test('a choice opens above the form that asks for it, once', async () => {
  // React Navigation warns about functions in parameters, and onSet is one.
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const choose = () => go(() => navigate('SelectPatient', { onSet: () => {} }));
  await choose();
  await plan(7001);
  await choose();
  await choose();
  // The second choice opens because a plan lies above the first; the third adds nothing, as a
  // choice is already on top. Only names are compared, since the parameter is a function.
  expect(opened().map((route) => route.split(' ')[0])).toEqual([
    'SelectPatient',
    'CareplanParticipatingDetail',
    'SelectPatient',
  ]);
});

test.each<[string, 'CircleWaiting' | 'AddCircle', () => void, string[]]>([
  ['opens nothing', 'CircleWaiting', () => own.navigate('ListTopic'), ['CircleWaiting', 'Pacs 1']],
  ['closes only its own screen', 'CircleWaiting', () => own.goBack(), ['Pacs 1']],
  ['replaces nobody else', 'CircleWaiting', () => own.replace('ListTopic'), ['Pacs 1']],
  ['closes the form that was saved', 'AddCircle', () => leave(), ['Pacs 1']],
])('a late answer %s', async (_, asking, answer, left) => {
  await go(() => navigate(asking));
  await go(() => navigate('Pacs', { person_diseases_id: 1 }));
  // The answer comes twice: by the second time its screen may be gone, and Pacs still has to stay.
  for (const _time of ['first', 'second']) {
    await go(answer);
    expect(opened()).toEqual(left);
  }
});

test.each([
  ['opens what comes next in their place', 'AccountScreen'],
  ['leaves alone what the doctor has opened meanwhile', 'Pacs'],
] as const)('what was done in two steps closes both, and %s', async (_, end) => {
  await records(7001);
  await go(() => navigate('ListTopic'));
  await go(() => navigate('CircleWaiting'));
  if (end === 'Pacs') await go(() => navigate(end, { person_diseases_id: '' }));
  await go(() => {
    // Under another screen replace removes only CircleWaiting, as the table above shows, so it
    // takes dropStep to remove ListTopic as well.
    own.dropStep();
    own.replace('AccountScreen');
  });
  expect(opened()).toEqual(['HealthRecords 7001', end]);
});
