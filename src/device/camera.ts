import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import { launchCameraAsync, requestCameraPermissionsAsync, UIImagePickerPresentationStyle } from 'expo-image-picker'
import { PermissionsAndroid, Platform } from 'react-native'

const RATIONALE = {
  title: 'Camera Permission',
  message: 'This app needs access to your camera to take photos.',
  buttonNeutral: 'Ask Me Later',
  buttonNegative: 'Cancel',
  buttonPositive: 'OK',
}
const LONGEST_SIDE = 1080

export async function requestCameraPermission() {
  try {
    if (Platform.OS !== 'android') return (await requestCameraPermissionsAsync()).granted
    return (await PermissionsAndroid.request('android.permission.CAMERA', RATIONALE)) === 'granted'
  } catch (error) {
    console.warn(error)
    return false
  }
}

/** A new photo as a JPEG file, small enough to send; none when the person cancels. */
export async function takePhoto() {
  const { assets } = await launchCameraAsync({
    quality: 1,
    presentationStyle: UIImagePickerPresentationStyle.FULL_SCREEN,
  })
  if (!assets?.[0]) return undefined
  const { uri, width, height } = assets[0]
  const photo = ImageManipulator.manipulate(uri)
  if (Math.max(width, height) > LONGEST_SIDE) photo.resize({ [width > height ? 'width' : 'height']: LONGEST_SIDE })
  return (await photo.renderAsync()).saveAsync({ format: SaveFormat.JPEG, compress: 1 })
}
