/** After these events the channel is gone, or the doctor belongs to it no more. */
export const CHANNEL_ENDS = ['channel.deleted', 'notification.removed_from_channel'];
