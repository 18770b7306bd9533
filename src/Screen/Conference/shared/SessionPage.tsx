/*
 * Lays out the page of one session: a header, the loaded session in a scrolling area, and below it
 * whatever the caller adds. The caller owns the query; `Loaded` decides from it what stands in the
 * middle and hands the session on to `content`. The header and `children` are outside `Loaded`, so
 * they are rendered in every state of the query.
 */
import type { ReactNode } from 'react';
import { RefreshControl, ScrollView } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Loaded, type Loading } from '../../../Components/lists/Loaded';
import { useText } from '../../../i18n/useText';

type Props<Session> = {
  /**
   * The answer may be null; the header then leaves out `button`, just as before the first answer.
   */
  query: Loading<Session | null>;
  title?: string;
  /** Beside the title, once the session is loaded */
  button: ReactNode;
  /**
   * What this returns scrolls, and pulling it down fetches the query again.
   */
  content: (session: Session) => ReactNode;
  /** Below what scrolls */
  children?: ReactNode;
};

/** A talk in a conference, or a live session of a circle. */
export const SessionPage = <Session,>({
  query,
  title,
  button,
  content,
  children,
}: Props<Session>) => {
  const t = useText();
  // `refreshing` stays false, so a pull only starts the refetch; the spinner isn't held until the
  // answer comes.
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        showBorder={false}
        title={title}
        RightComponents={query.data ? button : null}
      />
      <Loaded query={query} empty={<EmptyList label={t('circle.sessionGone')} />}>
        {(session) => (
          <ScrollView
            refreshControl={
              <RefreshControl refreshing={false} onRefresh={() => void query.refetch()} />
            }
            contentContainerStyle={{ gap: 16, padding: 16, paddingBottom: 32 }}
          >
            {content(session)}
          </ScrollView>
        )}
      </Loaded>
      {children}
    </ScreenFrame>
  );
};
