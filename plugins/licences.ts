import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  type ConfigPlugin,
  IOSConfig,
  withDangerousMod,
  withXcodeProject,
} from 'expo/config-plugins';
import { licencesOf } from '../tools/licences.cjs';

const NAME = 'licences.txt';

type LockFile = { packages: Record<string, { dev?: boolean }> };

/** Of all packages but those for developers only: Gradle and Xcode decide which of them get into the app. */
const writeInto = (folder: string, root: string) => {
  const { packages }: LockFile = JSON.parse(readFileSync(join(root, 'package-lock.json'), 'utf8'));
  const files = Object.entries(packages)
    .filter(([path, { dev }]) => path && !dev)
    .map(([path]) => join(root, path, 'package.json'))
    .filter((file) => existsSync(file));
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, NAME), licencesOf(files));
};

const withAndroidText: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'android',
    (native) => {
      const { projectRoot, platformProjectRoot } = native.modRequest;
      writeInto(join(platformProjectRoot, 'app/src/main/assets'), projectRoot);
      return native;
    },
  ]);

const withIosText: ConfigPlugin = (config) =>
  withXcodeProject(config, (native) => {
    const { projectRoot, platformProjectRoot, projectName = '' } = native.modRequest;
    writeInto(join(platformProjectRoot, projectName), projectRoot);
    native.modResults = IOSConfig.XcodeUtils.addResourceFileToGroup({
      filepath: join(projectName, NAME),
      groupName: projectName,
      project: native.modResults,
      isBuildFile: true,
    });
    return native;
  });

/** The licences of its packages have to go along with each copy of the app. */
const withLicences: ConfigPlugin = (config) => withIosText(withAndroidText(config));

export default withLicences;
