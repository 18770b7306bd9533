import { spawn } from 'node:child_process';
import { availableParallelism } from 'node:os';

type Check = { name: string; command: string };
type Result = Check & { ok: boolean; output: string; passed: number; failed: number };

const half = Math.ceil(availableParallelism() / 2);

/** A test that hangs, or leaves something running, holds up nobody. */
const nodeTest = (concurrency = half) =>
  `node --test --test-concurrency=${concurrency} --test-timeout=300000 --test-force-exit`;

const build: Check = { name: 'browser build', command: 'script/build' };

/** They have half the cores: a browser beside a test needs one too. */
const inBrowser: Check = {
  name: 'journeys in the browser',
  command: `${nodeTest()} "e2e/**/*.e2e.ts"`,
};

const phoneBuild: Check = {
  name: 'bundles for phones without a screen',
  command: 'script/build phones',
};
const onPhones: Check = {
  name: 'journeys on phones without a screen',
  command: `${nodeTest(2)} "phone/**/*.phone.ts"`,
};

/** These run one after the other beside the journeys, on the other half. */
const others: Check[] = [
  { name: 'format and lint', command: 'biome ci .' },
  { name: 'types', command: 'tsc --noEmit -p .' },
  { name: 'unit and screen tests', command: `jest --ci --forceExit --maxWorkers=${half}` },
  {
    name: 'sandbox tests',
    command: `${nodeTest()} "sandbox/**/*.spec.ts"`,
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
      const [passed, failed] = [countOf('pass', output), countOf('fail', output)];
      resolve({ name, command, ok: code === 0, output, passed, failed });
    });
  });

/** Jest says "Tests: 3 passed", Node's runner "ℹ pass 3" and, without a terminal, "# pass 3". */
const countOf = (outcome: 'pass' | 'fail', output: string) => {
  const jest = output.match(new RegExp(`^Tests:.*?(\\d+) ${outcome}ed`, 'm'));
  const node = output.match(new RegExp(`^(?:ℹ|#) ${outcome} (\\d+)`, 'm'));
  return Number((jest ?? node)?.[1] ?? 0);
};

/** More than so many have failed for a reason. */
const FEW = 3;

/** A busy machine can keep a journey waiting for too long, so a few that failed get another try, alone. */
const runJourneys = async (journeys: Check) => {
  const first = await run(journeys);
  const places = first.output.matchAll(/^test at ((?:e2e|phone)\/[^:]+):/gm);
  const files = [...new Set([...places].map(([, file]) => file))].join(' ');
  if (first.ok || !files || first.failed > FEW) return first;
  const second = await run({ name: `once more: ${files}`, command: `${nodeTest(1)} ${files}` });
  return second.ok ? { ...second, passed: first.passed + first.failed } : first;
};

const runBuilt = async (made: Check, journeys: Check) => {
  const built = await run(made);
  return built.ok ? [built, await runJourneys(journeys)] : [built];
};

const runOthers = async () => {
  const results: Result[] = [];
  for (const check of others) results.push(await run(check));
  return [...results, ...(await runBuilt(phoneBuild, onPhones))];
};

const results = (await Promise.all([runBuilt(build, inBrowser), runOthers()])).flat();

const failed = results.filter(({ ok }) => !ok);
for (const { name, command, output } of failed) {
  console.log(`\n──── ${name}: ${command}\n${output.slice(-20_000)}`);
}

const passes = results.reduce((sum, { passed }) => sum + passed, 0);
// What breaks without a test counts as one.
const failures = failed.reduce((sum, result) => sum + (result.failed || 1), 0);
console.log(`\n${passes} passed, ${failures} failed`);
process.exitCode = failed.length > 0 ? 1 : 0;
