import { useCallback, useState, type ComponentProps } from 'react'
import { makeStyle } from '@/base/theme'
import { usePermissionAccess, useRightsState } from '@/session/rights/load'
import { PullPage } from '@/ui/lists/PullPage'
import { TryAgain } from '@/ui/lists/TryAgain'

/** `refreshCount` grows each time a dashboard wants its sections loaded anew. */
export type SectionProps = { refreshCount: number }

/** `refresh` has the rights and every section asked for again. */
export function useRefresh() {
  const { getPermissionAccess } = usePermissionAccess()
  const [refreshCount, setRefreshCount] = useState(1)
  const refresh = useCallback(() => {
    getPermissionAccess()
    setRefreshCount((count) => count + 1)
  }, [getPermissionAccess])
  return { refreshCount, refresh }
}

/** The frame of the menu and of both dashboards. What they show depends on the rights: it tells when those fail to come. */
export function HomePage({ contentContainerStyle, children, ...page }: ComponentProps<typeof PullPage>) {
  const { getPermissionAccess } = usePermissionAccess()
  const rights = useRightsState()
  const style = useHomePageStyle()
  return (
    <PullPage style={style.page} contentContainerStyle={[style.body, contentContainerStyle]} {...page}>
      {children}
      {rights === 'failed' && <TryAgain onPress={getPermissionAccess} />}
    </PullPage>
  )
}

const useHomePageStyle = makeStyle(({ colors }) => ({
  page: { backgroundColor: colors.mainBg },
  body: { paddingHorizontal: 14, paddingBottom: 28 },
}))
