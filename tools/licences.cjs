/**
 * Gathers the licence texts of the packages that a list of files comes from, as one text. For each
 * file licencesOf collects the folders up to the root of its package, and textsIn then reads the
 * licences in each folder, once however many files share it.
 */
const { readdirSync, readFileSync } = require('node:fs');
const { dirname, join } = require('node:path');

/**
 * The greedy start runs to the last node_modules, so a package nested in another counts as its own
 * root.
 */
const PACKAGE = /^\/.*\/node_modules\/(@[^/]+\/)?[^/]+/;
const LICENCE = /^(licen[cs]e|copying|notice)[^.]*(\.(md|txt))?$/i;

/** The app's pictures are drawn from its icons. */
const ICONS = join(__dirname, '../node_modules/@phosphor-icons/core/package.json');

const textsIn = (folder) => {
  const texts = readdirSync(folder, { withFileTypes: true })
    .filter((entry) => entry.isFile() && LICENCE.test(entry.name))
    .map(({ name }) => readFileSync(join(folder, name), 'utf8').trim());
  // Only a package's root falls back on its package.json; a folder within it that has no licence
  // adds nothing.
  if (texts.length === 0 && folder.match(PACKAGE)[0] === folder) {
    const { license, repository } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));
    texts.push(`${license}, ${repository?.url ?? repository}`);
  }
  return texts.map((text) => `${folder.replace(/^.*?\/node_modules\//, '')}\n\n${text}\n`);
};

/** The licences of all packages that these files come from, and of what lies within those */
exports.licencesOf = (files) => {
  const folders = new Set();
  for (const file of [ICONS, ...files]) {
    const [root] = file.match(PACKAGE) ?? [];
    // Adds the file's folder and those above it, the root included. A file outside node_modules
    // has no root and is passed over.
    for (let folder = file; root && folder !== root; folders.add(folder)) folder = dirname(folder);
  }
  return [...folders]
    .sort()
    .flatMap(textsIn)
    .join(`\n${'-'.repeat(80)}\n\n`);
};
