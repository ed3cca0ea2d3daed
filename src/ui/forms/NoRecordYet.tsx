import { ActivityIndicator } from 'react-native'
import { COLORS } from '@/base/theme'
import { TryAgain } from '../lists/TryAgain'
import { FormPage } from './FormPage'

/** Stands in for an edit form until its record has come, so that no save overwrites what was never shown. */
export const NoRecordYet = ({ load }: { load: { isLoading: boolean; isReloading: boolean; reload: () => void } }) => (
  <FormPage>
    {load.isLoading || load.isReloading ? (
      <ActivityIndicator size="large" color={COLORS.primary} />
    ) : (
      <TryAgain onPress={load.reload} />
    )}
  </FormPage>
)
