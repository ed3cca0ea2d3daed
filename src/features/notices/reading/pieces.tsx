import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import type { NoticeRecord } from '@/api/endpoints/notices'
import { DATE_FORMAT, showDate } from '@/base/dates'
import type { IconName } from '@/base/icons'
import type { Maybe } from '@/base/present'
import { noticeColors } from '@/base/tables'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { IconRow, type IconAction } from '@/ui/cards/IconRow'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { HtmlView } from '@/ui/html/HtmlView'

const DIAGONAL = { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } }

export function IconText({ icon, text, label }: { icon: IconName; text?: string | number; label?: string }) {
  const style = usePiecesStyle()
  return (
    <View style={style.line} {...(label && { accessible: true, 'aria-label': `${label} ${text}` })}>
      <AppIcon name={icon} size={13} color={COLORS.muted} />
      <AppText size={13} color={COLORS.label} style={style.shrink}>
        {text}
      </AppText>
    </View>
  )
}

type HeadProps = { notice: NoticeRecord; heading?: string; actions?: Maybe<IconAction>[] }

export function NoticeHead({ notice: { notice_type, create_at, created_by }, heading, actions }: HeadProps) {
  const style = usePiecesStyle()
  const { DT_FORMAT } = useAccess()
  const buttons = actions && <IconRow actions={actions} style={style.buttons} />
  return (
    <View style={style.head}>
      <LinearGradient colors={noticeColors(notice_type)} {...DIAGONAL} style={style.pill} />
      <View style={style.texts}>
        {!!heading && (
          <View style={style.line}>
            <AppText size={16} fontWeight="semiBold" color={COLORS.black} style={style.texts}>
              {heading}
            </AppText>
            {buttons}
          </View>
        )}
        <IconText icon="calendarRegularIcon" text={showDate(create_at, `${DT_FORMAT} (${DATE_FORMAT.HH_MM_A})`)} />
        <IconText icon="user" text={typeof created_by === 'string' ? created_by : created_by?.full_name} />
      </View>
      {!heading && buttons}
    </View>
  )
}

/** A thin border whose label sits on its top edge. */
export function Box({ label, children }: { label: Words; children: ReactNode }) {
  const style = usePiecesStyle()
  const say = useSay()
  return (
    <View style={style.box}>
      <AppText size={12} fontWeight="medium" color={COLORS.muted} style={style.label}>
        {say(label)}
      </AppText>
      {children}
    </View>
  )
}

export function BoxedHtml({ label, html, maxHeight }: { label: Words; html?: string | null; maxHeight?: number }) {
  const text = <HtmlView html={html} />
  return (
    <Box label={label}>
      {maxHeight ? (
        <ScrollView nestedScrollEnabled showsVerticalScrollIndicator={false} style={{ maxHeight }}>
          {text}
        </ScrollView>
      ) : (
        text
      )}
    </Box>
  )
}

const usePiecesStyle = makeStyle(({ colors }) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  // The pill reaches through the card's padding to its edge.
  pill: { alignSelf: 'stretch', width: 8, marginLeft: -14, borderTopRightRadius: 8, borderBottomRightRadius: 8 },
  texts: { flex: 1, gap: 3 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrink: { flexShrink: 1 },
  buttons: { marginVertical: -8, marginRight: -8 },
  box: {
    gap: 8,
    marginTop: 6,
    padding: 10,
    paddingTop: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.platinumGray,
  },
  label: { position: 'absolute', top: -10, left: 6, paddingHorizontal: 4, backgroundColor: colors.white },
}))
