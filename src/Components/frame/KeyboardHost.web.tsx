import { Fragment } from 'react';

/** A browser knows its keyboard by itself. */
export const KeyboardHost = Fragment;
