/*
 * Keeps the styles that the chat's parts share, so that a quote or a file looks alike wherever it
 * is drawn. The colours come from the theme through `makeStyle`.
 */
import { makeStyle } from '@/base/theme'

/**
 * `own` sets just the side and the background, so in a style array it must follow `bubble` to
 * override its colour. `sideLine` has no height and stretches to that of its box. `sending` covers
 * the send button, and without `pointerEvents: 'none'` it would take the button's presses.
 */
export const useChatStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.mainBg },
  grow: { flex: 1 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  day: { marginVertical: 10, textAlign: 'center' },
  // A mouse that swipes or holds a bubble would select its text instead.
  row: { paddingHorizontal: 10, paddingBottom: 5, userSelect: 'none' },
  bubble: { width: '80%', gap: 4, padding: 8, borderRadius: 15, backgroundColor: colors.lightGray },
  own: { alignSelf: 'flex-end', backgroundColor: colors.lightPrimary },
  text: { paddingHorizontal: 4 },
  time: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 4 },
  // The blue ticks would get lost on a school's own colour.
  seen: { padding: 3, borderRadius: 10, backgroundColor: colors.white },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 6,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  sideLine: { width: 5, alignSelf: 'stretch', borderRadius: 3, backgroundColor: colors.user },
  thumbnail: { width: 50, height: 50, borderRadius: 8 },
  photo: { width: '100%', height: 140, borderRadius: 10 },
  preview: { flexDirection: 'row', alignItems: 'center', padding: 6, backgroundColor: colors.platinumGray },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  sending: { position: 'absolute', inset: 0, pointerEvents: 'none' },
}))
