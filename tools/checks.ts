import { spawn } from 'node:child_process';
import { globSync, statSync } from 'node:fs';
import { availableParallelism } from 'node:os';

/** Its commands run beside each other; `isFirstAlone` if they share what the first one has to make. */
type Check = {
  name: string;
  commands: string[];
  after?: Check;
  isFirstAlone?: boolean;
  /** How much of a core one of its commands keeps busy, unless it is a whole one */
  load?: number;
};
type Result = { check: Check; command: string; start: number; ok: boolean; output: string };

/** A test that hangs, or leaves something running, holds up nobody. */
const NODE_TEST = 'node --test --test-timeout=300000 --test-force-exit';

/** They go through most screens, in a few lines. */
const LONGEST = /everyScreen|slowLine|routes/;

/**
 * Files whose journeys go on with the sandbox, browser and phone of those before them, in the order of
 * the alphabet: starting these takes longer than many a journey. None minds what the others have
 * changed. A file that isn't named here begins afresh. What takes longest comes first.
 */
const TOGETHER = [
  'chatWithoutNetwork push session signIn',
  'careplanForm videoVisit workspaces',
  'chatStore conferences invoices',
  'advice conferenceRoom qrScan',
  'clinicVisits keyboard notices unsentMessages',
  'appointments composer monitoring',
  'calls history home invitations olderChat twoEditors',
  'channel explore meetings topics',
  'conversation documents liveSessions',
  'messageActions patients workingTime',
  'careplans circleDocuments gallery orders viewers',
  'careplanHub chatPeople onAir',
  'account circles doubleTaps mdt medicalRecords sheets',
  'chatList joinByLink market',
  'booking circleChat',
  'clinicalReference mdtRoom topicThread',
  'beds forum mediaLink nextPatient',
].map((names) => names.split(' ').map((name) => `e2e/${name}.e2e.ts`));

/**
 * One command for each file, or for those that go together. The long ones come first, so that all cores
 * are busy to the end.
 */
const nodeTests = (pattern: string, together: string[][] = []) => {
  const alone = globSync(pattern)
    .filter((file) => !together.flat().includes(file))
    .toSorted((one, other) => statSync(other).size - statSync(one).size);
  const longest = alone.filter((file) => LONGEST.test(file));
  const others = alone.filter((file) => !LONGEST.test(file));
  const inOrder = [...longest.map((file) => [file]), ...together, ...others.map((file) => [file])];
  return inOrder.map((files) => {
    const options = files.length > 1 ? '--test-isolation=none ' : '';
    return `${NODE_TEST} ${options}${files.join(' ')}`;
  });
};

const cores = availableParallelism();

const build: Check = { name: 'browser build', commands: ['script/build'] };
const phoneBuild: Check = {
  name: 'bundles for phones without a screen',
  commands: ['script/build phones'],
};

/** Whatever is ready waits in one queue, in this order: what takes a few seconds fills its end. */
const checks: Check[] = [
  build,
  phoneBuild,
  { name: 'format and lint', commands: ['biome ci --colors=off .'] },
  { name: 'types', commands: ['tsc --noEmit -p .'] },
  {
    name: 'Android bundle',
    commands: ['expo export --platform android --output-dir node_modules/.cache/android'],
    // That one translates most modules for both.
    after: phoneBuild,
  },
  {
    name: 'unit and screen tests',
    commands: Array.from(
      { length: cores },
      (_, index) => `jest --ci --forceExit --runInBand --shard=${index + 1}/${cores}`,
    ),
    isFirstAlone: true,
  },
  { name: 'native projects', commands: ['tools/nativeProjects'] },
  {
    name: 'journeys on phones without a screen',
    commands: nodeTests('phone/**/*.phone.ts'),
    after: phoneBuild,
    load: 0.5,
  },
  {
    name: 'journeys in the browser',
    commands: nodeTests('e2e/**/*.e2e.ts', TOGETHER),
    after: build,
  },
  { name: 'sandbox tests', commands: nodeTests('sandbox/**/*.spec.ts'), load: 0.5 },
];

const waiting: { check: Check; begin: () => void }[] = [];
let free = cores;

const beginNext = () => {
  while (free > 0) {
    const next = waiting.shift();
    if (!next) return;
    free -= next.check.load ?? 1;
    next.begin();
  }
};

/** Runs a command as soon as a core isn't fully busy. */
const run = async (check: Check, command: string) => {
  await new Promise<void>((begin) => {
    waiting.push({ check, begin });
    waiting.sort((one, other) => checks.indexOf(one.check) - checks.indexOf(other.check));
    beginNext();
  });
  const start = Date.now();
  const result = await new Promise<Result>((resolve) => {
    const child = spawn('bash', ['-c', command], { stdio: ['ignore', 'pipe', 'pipe'] });
    let output = '';
    for (const stream of [child.stdout, child.stderr])
      stream.setEncoding('utf8').on('data', (chunk) => {
        output += chunk;
      });
    child.on('close', (code) => resolve({ check, command, start, ok: code === 0, output }));
  });
  free += check.load ?? 1;
  beginNext();
  return result;
};

/** Jest says "Tests: 3 passed", Node's runner "ℹ pass 3" and, without a terminal, "# pass 3". */
const countOf = (outcome: 'pass' | 'fail', { output }: Result) => {
  const jest = output.match(new RegExp(`^Tests:.*?(\\d+) ${outcome}ed`, 'm'));
  const node = output.match(new RegExp(`^(?:ℹ|#) ${outcome} (\\d+)`, 'm'));
  return Number((jest ?? node)?.[1] ?? 0);
};

const finished = new Map<Check, Promise<Result[]>>();

const runCheck = async (check: Check) => {
  const { name, commands, after, isFirstAlone } = check;
  const needed = (after && (await finished.get(after))) ?? [];
  if (needed.some(({ ok }) => !ok)) return [];
  const runAll = (some: string[]) => Promise.all(some.map((command) => run(check, command)));
  const alone = isFirstAlone ? 1 : 0;
  const results = [
    ...(await runAll(commands.slice(0, alone))),
    ...(await runAll(commands.slice(alone))),
  ];
  const start = Math.min(...results.map((result) => result.start));
  const mark = results.every(({ ok }) => ok) ? '✓' : '✗';
  console.log(`${mark} ${name} (${Math.round((Date.now() - start) / 1000)} s)`);
  return results;
};

for (const check of checks) finished.set(check, runCheck(check));
const results = (await Promise.all(finished.values())).flat();

/** More than so many have failed for a reason. */
const FEW = 8;

/** A busy machine can keep a journey waiting for too long, so a few that failed get another try after all others. */
const failedJourneys = results.filter(({ check, ok }) => !ok && check.name.startsWith('journeys'));
if (failedJourneys.reduce((sum, result) => sum + countOf('fail', result), 0) <= FEW)
  for (const first of failedJourneys) {
    // Why: a second try that succeeds would hide it.
    const [, reasons = first.output] = first.output.split(/^✖ failing tests:\n/m);
    console.log(reasons.slice(0, 5000));
    // With the same files: a journey may fail only because of what one before it has left behind.
    const second = await run(first.check, first.command);
    console.log(`${second.ok ? '✓' : '✗'} once more: ${first.command}`);
    results.splice(results.indexOf(first), 1, second);
  }

const failed = results.filter(({ ok }) => !ok);
for (const { check, command, output } of failed)
  console.log(`\n──── ${check.name}: ${command}\n${output.slice(-20_000)}`);

const passes = results.reduce((sum, result) => sum + countOf('pass', result), 0);
// What breaks without a test counts as one.
const failures = failed.reduce((sum, result) => sum + (countOf('fail', result) || 1), 0);
console.log(`\n${passes} passed, ${failures} failed`);
process.exitCode = failed.length > 0 ? 1 : 0;
