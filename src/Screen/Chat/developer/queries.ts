import { quietClient } from '../../../api/quietClient';
import type { DemoIdentity } from './runDemo';

export type DemoUser = { id: string; name: string; image: string };

/** What the demonstrations need is made by the development server; no other server has it. */
const loadSamples = async <Samples>(name: string) => {
  const samples = await quietClient.sendGet<Samples>(`sandbox/${name}`);
  if (!samples) throw new Error('This server has no samples');
  return samples;
};

export const loadDemoIdentities = () =>
  loadSamples<[DemoIdentity, DemoIdentity, DemoIdentity]>('demo-identities');

export const loadDemoUsers = () => loadSamples<DemoUser[]>('demo-users');
