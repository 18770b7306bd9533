/*
 * Hands each alert straight to React Native, without a queue.
 */
import { Alert } from 'react-native';

export const systemAlert = (...alert: Parameters<typeof Alert.alert>) => Alert.alert(...alert);
