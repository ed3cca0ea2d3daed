import { useCallback, useState, type ComponentProps, type ReactNode } from 'react'
import { makeStyle } from '@/base/theme'
import { usePermissionAccess, useRightsState } from '@/session/rights/load'
import { Boundary } from '@/ui/controls/Boundary'
import { useNewDay } from '@/ui/hooks/useDay'
import { PullPage } from '@/ui/lists/PullPage'
import { TryAgain } from '@/ui/lists/TryAgain'

/** `refreshCount` grows each time a dashboard wants its sections loaded anew. */
export type SectionProps = { refreshCount: number }

/** `refresh` reloads the rights and every section. */
export function useRefresh() {
  const { getPermissionAccess } = usePermissionAccess()
  const [refreshCount, setRefreshCount] = useState(1)
  const refresh = useCallback(() => {
    getPermissionAccess()
    setRefreshCount((count) => count + 1)
  }, [getPermissionAccess])
  useNewDay(refresh)
  return { refreshCount, refresh }
}

/** A section that can't draw its reply offers to try again, and leaves the rest of the dashboard alone. */
export const SectionBoundary = ({ refreshCount, children }: SectionProps & { children: ReactNode }) => (
  <Boundary retryOn={refreshCount} instead={(again) => <TryAgain load={{ reload: again }} />}>
    {children}
  </Boundary>
)

function RightsFailure() {
  const { getPermissionAccess } = usePermissionAccess()
  return useRightsState() === 'failed' && <TryAgain load={{ reload: getPermissionAccess }} />
}

/** The menu and both dashboards share this frame. They depend on the rights, so it says when those fail to load. */
export function HomePage({ contentContainerStyle, children, ...page }: ComponentProps<typeof PullPage>) {
  const styles = useHomePageStyle()
  return (
    <PullPage style={styles.page} contentContainerStyle={[styles.body, contentContainerStyle]} {...page}>
      {children}
      <RightsFailure />
    </PullPage>
  )
}

const useHomePageStyle = makeStyle(({ colors }) => ({
  page: { backgroundColor: colors.mainBg },
  body: { paddingHorizontal: 14, paddingBottom: 28 },
}))
