/** What a list holds whose state an indicator tells. */
export type ListType = 'channel' | 'message' | 'other';
