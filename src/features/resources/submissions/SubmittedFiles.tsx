/*
 * Renders a titled card with one downloadable line per submitted file.
 */
import type { SubmittedFile } from '@/api/endpoints/resources'
import { downloadFile } from '@/device/links'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { FileItem } from '@/ui/controls/FileItem'

type Props = { label: string; files: SubmittedFile[]; hasDownloadAccess?: boolean }

/**
 * The name shown is the last part of the stored path, so `notes/7/page-1.pdf` reads `page-1.pdf`,
 * while the download uses the separate `attachment_url`. An empty list still gives a card with its
 * label.
 */
export const SubmittedFiles = ({ label, files, hasDownloadAccess }: Props) => (
  <Card>
    <AppText fontWeight="medium">{label}</AppText>
    {files.map(({ attachment, attachment_url }, at) => (
      <FileItem
        key={at}
        name={attachment?.split('/').pop()}
        hasDownloadAccess={hasDownloadAccess}
        onFileDownloadPress={() => downloadFile(attachment_url)}
      />
    ))}
  </Card>
)
