import { type TurboModule, TurboModuleRegistry } from 'react-native';

type SourceCode = { getConstants(): { scriptURL: string | null } } & TurboModule;

/** A debug build finds the server on the machine that serves its code, on the usual port. */
export const defaultServer = () => {
  const code = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL;
  const [, host] = code?.match(/^https?:\/\/([^:/]+)/) ?? [];
  return host && `http://${host}:4000`;
};
