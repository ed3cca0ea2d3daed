/*
 * Supplies the parts from which messages and previews are drawn: quotes, files, photos and day
 * headers. They hold no state and draw what they are given, with the styles of `useChatStyle`. The
 * kind of a document is worked out from its address, and that decides between a picture and a file
 * box.
 */
import { View, type ImageSourcePropType } from 'react-native'
import { getImage } from '@/base/files'
import { COLORS } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { SchoolPicture } from '@/ui/controls/SchoolPicture'
import { chatFileKind, type Quote } from './chatRules'
import { useChatStyle } from './useChatStyle'

/** A quoted message looks the same inside a bubble and above the composer. */
export function QuoteBox({ name, text, document, documentName }: Quote) {
  const styles = useChatStyle()
  // An empty address gives "unknown", but then no thumbnail is drawn. The quote's own text comes
  // first, then the word "image" for a photo, and last the document's name.
  const kind = chatFileKind(document)
  return (
    <View style={styles.box}>
      <View style={styles.sideLine} />
      <View style={styles.grow}>
        <AppText fontWeight="bold" color={COLORS.user} numberOfLines={1}>
          {name}
        </AppText>
        <AppText color={COLORS.muted} numberOfLines={3}>
          {text || (kind === 'image' ? 'image' : documentName)}
        </AppText>
      </View>
      {!!document && <SchoolPicture source={getImage(kind, document)} style={styles.thumbnail} />}
    </View>
  )
}

/** A file looks the same inside a bubble and above the composer. */
export function FileBox({ picture, name, kind }: { picture: ImageSourcePropType; name: string; kind: string }) {
  // `kind` is just a label here. The composer passes a MIME type and `CustomAttachment` passes a
  // kind such as "pdf", which is shown as "PDF".
  const styles = useChatStyle()
  return (
    <View style={styles.box}>
      <SchoolPicture source={picture} style={styles.thumbnail} />
      <View style={styles.grow}>
        <AppText color={COLORS.black} numberOfLines={2}>
          {name}
        </AppText>
        <AppText fontWeight="bold" color={COLORS.black} numberOfLines={1}>
          {kind.toUpperCase()}
        </AppText>
      </View>
    </View>
  )
}

/** A photo is shown as a picture, and any other file by its name and kind. */
export function CustomAttachment({ document, name }: { document: string; name: string }) {
  const styles = useChatStyle()
  const kind = chatFileKind(document)
  // A photo shows no name on screen, so the name is given as its accessibility label.
  if (kind === 'image') return <SchoolPicture source={{ uri: document }} aria-label={name} style={styles.photo} />
  return <FileBox picture={getImage(kind)} name={name} kind={kind} />
}

/**
 * The day arrives as finished text. `toMessages` gives one to the oldest message of each day, and
 * the others have none to pass.
 */
export function DayComp({ day }: { day: string }) {
  const styles = useChatStyle()
  return (
    <AppText color={COLORS.muted} style={styles.day}>
      {day}
    </AppText>
  )
}
