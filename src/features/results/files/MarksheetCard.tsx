/*
 * Draws one published marksheet as label rows, with a download button when the screen passes a
 * function and none when it passes false.
 */
import { View } from 'react-native'
import type { PublishedMarksheetRow } from '@/api/endpoints/results'
import { Capitalised } from '@/ui/cards/Capitalised'
import { Card } from '@/ui/cards/Card'
import { LabelRows } from '@/ui/cards/LabelRows'
import type { CardProps } from '@/ui/lists/PagedList'
import { DownloadButton } from './DownloadButton'

export function MarksheetCard({
  row,
  download,
}: CardProps<PublishedMarksheetRow, { download: false | ((row: PublishedMarksheetRow) => void) }>) {
  // The `created_at` value is read from the row's key 1, not from a named field.
  const lines = [
    ['exam_name', row.examName],
    ['batch', row.batchName],
    ['created_at', row[1]],
  ] as const
  // Exam and batch together name the button, so a screen reader can tell the cards apart.
  return (
    <Card>
      <LabelRows rows={lines.map(([label, value]) => [label, <Capitalised key={label}>{value}</Capitalised>])} />
      {download && (
        <View style={{ alignItems: 'flex-end' }}>
          <DownloadButton name={`${row.examName ?? ''}, ${row.batchName ?? ''}`} onPress={() => download(row)} />
        </View>
      )}
    </Card>
  )
}
