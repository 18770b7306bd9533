import { useEffect, useState } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { ownerOf } from '../../platform/encryption/DecryptedTexts';
import type { EthreeGroupState } from '../../platform/encryption/records';
import { useChatContext } from '../root/ChatContext';
import { useHeard } from '../root/useHeard';

/** The encryption of an open conversation. Its keys are shared anew whenever somebody comes or goes. */
export const useEthreeGroup = (channel: ChatChannel): EthreeGroupState => {
  const { decryptedTexts, isOnline } = useChatContext();
  const members = useHeard(channel, () => Object.keys(channel.state.members).join());
  const [group, setGroup] = useState<EthreeGroupState>({});

  useEffect(() => {
    if (!members || !decryptedTexts) return;
    let isWanted = true;
    const load = async () => {
      const found = { groupCard: await decryptedTexts.groupOf(channel), ownerId: ownerOf(channel) };
      if (isWanted) setGroup(found);
      if (!isOnline || !channel.initialized) return;
      const memberCards = await decryptedTexts.shareKeys(channel);
      if (isWanted) setGroup({ ...found, memberCards });
    };
    // The texts and the composer ask again, and say what is wrong.
    load().catch(() => {});
    return () => {
      isWanted = false;
    };
  }, [channel, members, isOnline, decryptedTexts]);

  return group;
};
