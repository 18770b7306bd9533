/*
 * Starts the sandbox and a browser side by side, runs the four measurements with them and prints
 * one table, together with the size of the Android bundle if one has been built.
 */
import { globSync, statSync } from 'node:fs';
import { startBrowser, startSandbox } from '../../e2e/app.ts';
import { measureChat } from './chat.ts';
import { measureLongList } from './longList.ts';
import { measureRoom } from './room.ts';
import { measureStart } from './start.ts';

const bundleSize = () => {
  const [bundle] = globSync('node_modules/.cache/android/_expo/static/js/android/*.hbc');
  return bundle ? `${(statSync(bundle).size / 1_000_000).toFixed(2)} MB` : 'not built yet';
};

const [sandbox, browser] = await Promise.all([startSandbox(), startBrowser()]);
// The awaits are worked off in the order written, so no measurement slows down another.
console.table({
  'Hermes bundle': bundleSize(),
  ...(await measureStart(browser, sandbox.address)),
  ...(await measureChat(browser, sandbox.address)),
  ...(await measureRoom(browser, sandbox.address)),
  ...(await measureLongList(browser, sandbox.address)),
});
process.exit();
