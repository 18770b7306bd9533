/*
 * Looks through up to 100 of the doctor's circles for the one tied to the given conversation, then
 * collects its members over as many pages as there are.
 */
import { backEnd } from '../../../api/backEnd';
import { allRows } from '../../../api/pages';
import { useScreenQuery } from '../../../api/useScreenQuery';

/** The circle that an older group conversation belongs to, with its doctors. */
export const useCircleOfConversation = (conversation: string | undefined) =>
  useScreenQuery({
    queryKey: ['circle-of-conversation', conversation],
    // Gives null and not undefined where nothing matches, since a TanStack query function must not
    // return undefined.
    queryFn: async () => {
      if (!conversation) return null;
      const { data: circles } = await backEnd().getMyCircles({ limit: 100 });
      const circle = circles.find(
        ({ twilio_conversation }) => twilio_conversation?.twilio_conv_id === conversation,
      );
      if (!circle) return null;
      // Members can't be requested without an id. The circle is still returned, by which the
      // screen tells this case from null.
      if (!circle.id) return { circle, members: [] };
      const members = await allRows((page) =>
        backEnd().getCircleMembers(circle.id, { limit: 50, page, status: 2 }),
      );
      return { circle, members };
    },
  });
