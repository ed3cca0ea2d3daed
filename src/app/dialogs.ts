import { type ComponentProps, type ComponentType } from 'react'
import { LoadingIndicator } from '@/ui/controls/LoadingIndicator'
import { MODALS } from './routes'

type Row = {
  component: ComponentType<{ modal: { params?: any } }>
  place: 'sheet' | 'centre'
  /** the phone's back button closes it */
  back?: true
  backdrop?: number
}

export const DIALOGS = {
  [MODALS.loader]: { component: LoadingIndicator, place: 'centre' },
} satisfies Record<string, Row>

export type DialogName = keyof typeof DIALOGS
export type DialogParams = {
  [Name in DialogName]: ComponentProps<(typeof DIALOGS)[Name]['component']>['modal']['params']
}
export type DialogRow = Row
