import type { ReactNode } from 'react'
import { ActivityIndicator } from 'react-native'
import { COLORS } from '@/base/theme'
import { TryAgain } from '../lists/TryAgain'
import { FormPage } from './FormPage'

type Props = { load: { isLoading: boolean; isReloading: boolean; reload: () => void }; footer?: ReactNode }

/**
 * This replaces an edit form until its record has loaded, so that a save can't overwrite values that were never shown.
 */
export const NoRecordYet = ({ load, footer }: Props) => (
  <FormPage footer={footer}>
    {load.isLoading || load.isReloading ? (
      <ActivityIndicator size="large" color={COLORS.primary} />
    ) : (
      <TryAgain load={load} isAlone />
    )}
  </FormPage>
)
