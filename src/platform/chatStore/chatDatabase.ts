/*
 * Builds one client over the SQLite file for all importers to share.
 */
import type { Database } from './database';
import { QuickSqliteClient } from './QuickSqliteClient';
import * as sqliteFile from './sqliteFile';

export const chatDatabase: Database = new QuickSqliteClient(sqliteFile);
