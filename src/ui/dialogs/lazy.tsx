import { useEffect, useState, type ComponentType } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { closeModal, type OpenDialog } from '@/base/dialogStack'
import { i18n } from '@/base/texts/i18n'
import { showToaster } from '@/base/toaster'
import { LoadingIndicator } from '../controls/LoadingIndicator'

/**
 * The dialog's code is loaded when it first opens.
 * If that fails, it shows an error and closes, and the next opening tries again.
 */
export function lazy<Props extends { modal: object }>(load: () => Promise<{ default: ComponentType<Props> }>) {
  let Content: ComponentType<Props> | undefined

  return function Lazy(props: Props) {
    const { name, closing } = props.modal as OpenDialog
    const [isHere, setHere] = useState(!!Content)

    useEffect(() => {
      if (isHere || closing) return
      let isWanted = true
      load().then(
        (code) => {
          Content = code.default
          if (isWanted) setHere(true)
        },
        () => {
          if (!isWanted) return
          closeModal(name)
          showToaster(i18n.t('something_went_wrong'), 'E')
        },
      )
      return () => void (isWanted = false)
    }, [isHere, closing, name])

    if (isHere && Content) return <Content {...props} />
    // A press cancels the dialog, so the user isn't stuck while its code loads over a slow network.
    return (
      <Pressable
        role="button"
        aria-label={i18n.t('cancel')}
        style={StyleSheet.absoluteFill}
        onPress={() => closeModal(name)}
      >
        <LoadingIndicator modal={{}} />
      </Pressable>
    )
  }
}
