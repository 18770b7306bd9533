/*
 * Draws an attachment as a card with its picture, site, author, title and text, as far as it has
 * them. First it settles whether there is a page with a usable address; the author and the site
 * depend on that. A touch asks before opening the page or, without one, the picture.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Photo } from '../../Components/pictures/Photo';
import { askToOpen } from '../../utils/files/askToOpen';
import { pageAddress } from '../../utils/pageAddress';
import { siteOf } from '../../utils/siteOf';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { Icon } from '../icons/Icon';
import { getResizedImageUrl } from './getResizedImageUrl';
import type { AttachmentProps } from './MessageFiles';

const WIDTH = 256;

/**
 * The preview of a page; a touch opens it in the phone's browser. Only below the page's address may it
 * look like one: a script could pass off its own words as what a colleague has written. The address alone
 * looks like a link: an author may be called "zeva.vn".
 */
export const Card = ({ attachment, onLongPress }: AttachmentProps) => {
  const { type, title, text, og_scrape_url } = attachment;
  // The result is the address from pageAddress, and only if siteOf finds a site in it. Plain words
  // or null in og_scrape_url leave this falsy, and the card is then drawn without site, author and
  // the blue line at its side.
  const page = og_scrape_url && siteOf(og_scrape_url) && pageAddress(og_scrape_url);
  // Without a page this takes over the falsy value of page, so both places below that draw the
  // author leave him out.
  const author_name = page && attachment.author_name;
  const picture = attachment.image_url ?? attachment.thumb_url;
  // A picture without a page leads to itself. With neither, the card is still drawn, but open does
  // nothing.
  const address = page || picture;
  const site = page ? siteOf(page) : undefined;
  const author = (
    <Text numberOfLines={1} style={chatTexts.strong}>
      {author_name}
    </Text>
  );

  const open = () => {
    if (address) askToOpen(address, address);
  };
  return (
    <Pressable role="link" onPress={open} onLongPress={onLongPress} style={styles.card}>
      {picture ? (
        <View style={styles.cover}>
          <Photo
            alt=""
            source={getResizedImageUrl({ url: picture, width: WIDTH })}
            recyclingKey={picture}
            style={StyleSheet.absoluteFill}
          />
          {type === 'video' && page ? (
            <View style={[styles.play, { backgroundColor: colors.white }]}>
              <Icon name="Play" width={20} height={20} pathFill={colors.black} />
            </View>
          ) : null}
          {author_name ? (
            <View style={[styles.tab, { backgroundColor: colors.blue_alice }]}>{author}</View>
          ) : null}
        </View>
      ) : null}
      <View
        style={[
          styles.texts,
          !picture && !!page && { borderLeftColor: colors.accent_blue, borderLeftWidth: 2 },
        ]}
      >
        {site ? <Text style={chatTexts.link}>{site}</Text> : null}
        {author_name && !picture ? author : null}
        {title ? (
          <Text numberOfLines={1} style={styles.text}>
            {title}
          </Text>
        ) : null}
        {text ? (
          <Text numberOfLines={3} style={styles.text}>
            {text}
          </Text>
        ) : null}
      </View>
    </Pressable>
  );
};

/**
 * The play badge is round because its radius of 18 is half of its side of 36. The picture and the
 * tab lie in the cover by absolute position, so the cover's height of 140 doesn't depend on them.
 */
const styles = StyleSheet.create({
  card: { maxWidth: '100%', overflow: 'hidden', width: WIDTH },
  cover: {
    alignItems: 'center',
    borderRadius: 8,
    height: 140,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  play: {
    alignItems: 'center',
    borderRadius: 18,
    height: 36,
    justifyContent: 'center',
    width: 36,
  },
  tab: {
    borderTopRightRadius: 15,
    bottom: 0,
    left: 2,
    paddingHorizontal: 8,
    paddingTop: 4,
    position: 'absolute',
  },
  texts: { padding: 10 },
  text: { ...chatTexts.caption, color: colors.black },
});
