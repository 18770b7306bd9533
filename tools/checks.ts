import { spawn } from 'node:child_process';
import { availableParallelism } from 'node:os';

type Check = { name: string; command: string };
type Result = Check & { ok: boolean; seconds: number; output: string };

const half = Math.ceil(availableParallelism() / 2);

/** A test that hangs, or leaves something running, holds up nobody. */
const nodeTest = `node --test --test-concurrency=${half} --test-timeout=300000 --test-force-exit`;

/** Each needs the one before. Journeys have half the cores: a browser beside a test needs one too. */
const app: Check[] = [
  { name: 'browser build', command: 'script/build' },
  {
    name: 'journeys in the browser',
    command: `${nodeTest} "e2e/**/*.e2e.ts"`,
  },
];

/** These run one after the other beside the journeys, on the other half. */
const others: Check[] = [
  { name: 'format and lint', command: 'biome ci .' },
  { name: 'types', command: 'tsc --noEmit -p .' },
  { name: 'unit and screen tests', command: `jest --ci --forceExit --maxWorkers=${half}` },
  {
    name: 'sandbox tests',
    command: `${nodeTest} "sandbox/**/*.spec.ts"`,
  },
  {
    name: 'Android bundle',
    command: 'expo export --platform android --output-dir node_modules/.cache/android',
  },
  { name: 'native projects', command: 'tools/nativeProjects' },
];

const run = ({ name, command }: Check) =>
  new Promise<Result>((resolve) => {
    const start = Date.now();
    const child = spawn('bash', ['-c', command], { stdio: ['ignore', 'pipe', 'pipe'] });
    let output = '';
    child.stdout.on('data', (chunk) => {
      output += chunk;
    });
    child.stderr.on('data', (chunk) => {
      output += chunk;
    });
    child.on('close', (code) => {
      const seconds = Math.round((Date.now() - start) / 1000);
      console.log(`${code === 0 ? '✓' : '✗'} ${name} (${seconds} s)`);
      resolve({ name, command, ok: code === 0, seconds, output });
    });
  });

/** Jest says "Tests: 3 passed", Node's runner "ℹ pass 3" and, without a terminal, "# pass 3". */
const countOf = (outcome: 'pass' | 'fail', output: string) => {
  const jest = output.match(new RegExp(`^Tests:.*?(\\d+) ${outcome}ed`, 'm'));
  const node = output.match(new RegExp(`^(?:ℹ|#) ${outcome} (\\d+)`, 'm'));
  return Number((jest ?? node)?.[1] ?? 0);
};

const results: Result[] = [];
const runAll = async (checks: Check[], goesOn: (result: Result) => boolean) => {
  for (const check of checks) {
    const result = await run(check);
    results.push(result);
    if (!goesOn(result)) return;
  }
};
await Promise.all([runAll(app, ({ ok }) => ok), runAll(others, () => true)]);

const failed = results.filter(({ ok }) => !ok);
for (const { name, command, output } of failed) {
  console.log(`\n──── ${name}: ${command}\n${output.slice(-20_000)}`);
}

const tests = (outcome: 'pass' | 'fail') =>
  results.reduce((sum, { output }) => sum + countOf(outcome, output), 0);
const brokenWithoutTest = failed.filter(({ output }) => countOf('fail', output) === 0).length;
console.log(`\n${tests('pass')} passed, ${tests('fail') + brokenWithoutTest} failed`);
process.exitCode = failed.length > 0 ? 1 : 0;
