/*
 * Tells the phone's model and system as expo-device knows them, with null for what is unknown.
 */
import { modelName, osName, osVersion } from 'expo-device';

export type DeviceInfo = Record<'modelName' | 'osName' | 'osVersion', string | null>;

export const deviceInfo = (): DeviceInfo | undefined => ({ modelName, osName, osVersion });
