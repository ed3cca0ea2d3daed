/*
 * Loads the branches and shows each as a card; a tap hands the choice to `chooseBranch` and leaves
 * the screen. The route's `from` decides the way out: back to the settings, or on to the app.
 * Below the cards there is room for a retry or an empty notice, depending on how the load ended.
 */
import { StackActions, useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { Image, ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useBranchListMutation, type BranchListItem } from '@/api/endpoints/signIn'
import { useLoad } from '@/api/useLoad'
import { IMAGES } from '@/base/images'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle, SHADOW } from '@/base/theme'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { EmptyView } from '@/ui/controls/EmptyView'
import { Enter } from '@/ui/controls/Enter'
import { Touch } from '@/ui/controls/Touch'
import { TryAgain } from '@/ui/lists/TryAgain'
import { chooseBranch } from './session'

/**
 * The params may be missing as a whole, hence the `?.` where `from` is read; a missing `from`
 * counts as not coming from the settings.
 */
export default function BranchList({ route }: StaticScreenProps<{ from?: string } | undefined>) {
  const styles = useBranchListStyle()
  const { top, bottom } = useSafeAreaInsets()
  const say = useSay()
  const navigation = useNavigation()
  // The request has an empty body. The rest of the result is kept together as `load`, because
  // `TryAgain` takes it whole.
  const { data, isLoading, failed, ...load } = useLoad(useBranchListMutation(), {})
  // Before a reply, or when a reply has no list, this is an empty array, so the code below needs
  // no further check.
  const branches = data?.branchlist ?? []

  function onBranchSelect(branch: BranchListItem) {
    // The second of two quick taps is ignored.
    if (!navigation.isFocused()) return
    // The choice is handed over before the navigation, so the next screen isn't opened ahead of
    // it. The number of branches goes along with it.
    chooseBranch(branch, branches.length)
    // From the settings, this screen lies on top of them and is simply closed. Otherwise `replace`
    // takes it out of the stack, so going back from the app doesn't return here.
    if (route.params?.from === 'settings') navigation.goBack()
    else navigation.dispatch(StackActions.replace(ROUTES.app))
  }

  // A failed load shows the retry and not the empty notice, because an empty list then says
  // nothing about the branches. While loading, neither is shown unless `failed` is set. Each card
  // has the same default picture, so it is hidden from screen readers, which still get the branch
  // name.
  return (
    <View style={styles.page}>
      <View style={[styles.top, { paddingTop: top }]}>
        <View style={styles.bar}>
          <AppText role="heading" size={18} fontWeight="semiBold" color={COLORS.primary}>
            {say('select_your_branch')}
          </AppText>
        </View>
      </View>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.list, { paddingBottom: 16 + bottom }]}
      >
        {branches.map((branch, at) => (
          <Enter key={branch.branchId} by="left" duration={700} index={at}>
            <Touch style={styles.card} onPress={() => onBranchSelect(branch)}>
              <View style={styles.panel} aria-hidden>
                <Image source={IMAGES.branchDefault} resizeMode="contain" style={styles.picture} />
              </View>
              <View style={styles.line}>
                <AppText size={16} fontWeight="medium" color={COLORS.black} style={styles.name}>
                  {branch.branchName}
                </AppText>
                <AppIcon name="chevronRightSolidIcon" size={16} color={COLORS.primary} />
              </View>
            </Touch>
          </Enter>
        ))}
        {failed ? (
          <TryAgain load={load} isAlone />
        ) : (
          !isLoading && !branches.length && <EmptyView actionName={{ text: 'Branch' }} />
        )}
      </ScrollView>
    </View>
  )
}

/**
 * `zIndex` keeps the bar and its shadow above the cards that scroll beneath it. `flex: 1` gives
 * the name all the width the arrow leaves, so the arrow stays at the right edge.
 */
const useBranchListStyle = makeStyle(({ colors, hp }) => ({
  page: { flex: 1, backgroundColor: colors.mainBg },
  top: { zIndex: 1, backgroundColor: colors.white, ...SHADOW.shadow1 },
  bar: { height: 45, alignItems: 'center', justifyContent: 'center' },
  list: { padding: 16, gap: 10 },
  card: { padding: 8, borderRadius: 16, backgroundColor: colors.white, ...SHADOW.shadow1 },
  panel: {
    height: hp(100),
    alignItems: 'center',
    borderRadius: 10,
    backgroundColor: addAlphaToHex(colors.lightPrimary, 0.25),
  },
  picture: { width: '70%', height: '100%' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 8, paddingTop: 12 },
  name: { flex: 1 },
}))
