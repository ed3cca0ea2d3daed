/*
 * Lets the user pick a colour on a wheel and a brightness slider, and reports it as a hex string.
 * Each finished gesture updates the local colour, which feeds the label and the picker itself. The
 * caller hears of it only on Apply; Cancel and a press outside leave without a choice.
 */
import { useRef, useState } from 'react'
import ColorPicker, { BrightnessSlider, colorKit, Panel3, type ColorFormatsObject } from 'reanimated-color-picker'
import { MODALS } from '@/base/routes'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { finish, useOnce } from './answer'
import { SheetButtons } from './SheetButtons'
import { SheetFrame } from './SheetFrame'

export type ColorPickerModalParams = {
  value?: string | null
  /**
   * Runs right at Apply, before the dialog is finished.
   */
  onChange: (color: string) => void
  /** This is called after the dialog has closed, whether or not a colour was chosen. */
  onClose?: () => void
}

export default function ColorPickerModal({ modal }: { modal: { params: ColorPickerModalParams } }) {
  const { value, onChange, onClose } = modal.params
  const styles = useColorPickerModalStyle()
  // Null, undefined and an empty string all start at white.
  const [color, setColor] = useState(value || '#fff')
  // Remembers the last hue and saturation, so that the next gesture can be told apart as a move on
  // the wheel or on the slider.
  const spot = useRef(colorKit.HSV(color).object())
  const once = useOnce()

  // Dragging the slider to zero leaves hue and saturation as they were, so black is kept. If the
  // wheel then moves from hue 0 to hue 200, `v` is still 0 but the spot differs, and the colour is
  // rebuilt with `v` at 100.
  function choose({ hex, hsv }: ColorFormatsObject) {
    const { h, s, v } = colorKit.HSV(hsv).object()
    // At zero brightness every spot on the wheel gives black, so moving on the wheel restores full brightness.
    const wantsLight = v === 0 && (h !== spot.current.h || s !== spot.current.s)
    spot.current = { ...spot.current, h, s }
    setColor(wantsLight ? colorKit.HEX({ h, s, v: 100 }) : hex)
  }

  const leave = (chosen?: string) =>
    once(() => {
      // Leaving without an argument skips `onChange`, but `onClose` is still handed on.
      if (chosen) onChange(chosen)
      setTimeout(() => finish(MODALS.colorPickerModal, onClose), 300)
    })

  return (
    <SheetFrame
      title="select_color"
      onOutside={() => leave()}
      footer={
        <SheetButtons
          cancelLabel={{ text: 'Cancel' }}
          onCancel={() => leave()}
          label={{ text: 'Apply' }}
          onPress={() => leave(color)}
        />
      }
    >
      <AppText fontWeight="medium" color={COLORS.text} style={styles.text}>
        {color}
      </AppText>
      <ColorPicker value={color} sliderThickness={35} thumbSize={35} onCompleteJS={choose} style={styles.picker}>
        <Panel3 style={styles.wheel} />
        <BrightnessSlider adaptSpectrum boundedThumb style={styles.slider} />
      </ColorPicker>
    </SheetFrame>
  )
}

/**
 * The smaller limit wins: a screen 800 high and 390 wide gives 304 rather than 326.
 */
const useColorPickerModalStyle = makeStyle(({ height, width }) => ({
  text: { textAlign: 'center' },
  picker: { gap: 20, padding: 16, paddingBottom: 8 },
  wheel: { alignSelf: 'center', width: Math.min(height * 0.38, width - 64) },
  slider: { borderRadius: 18 },
}))
