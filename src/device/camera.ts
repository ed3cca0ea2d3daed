/*
 * Asks for camera permission and takes photos, which are scaled down and compressed before their
 * file is handed back.
 */
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import { requestCameraPermissionsAsync } from 'expo-image-picker'
import { PermissionsAndroid, Platform } from 'react-native'
import { pickPhoto, scaleDown } from './photos'

const RATIONALE = {
  title: 'Camera Permission',
  message: 'This app needs access to your camera to take photos.',
  buttonNeutral: 'Ask Me Later',
  buttonNegative: 'Cancel',
  buttonPositive: 'OK',
}

export async function requestCameraPermission() {
  try {
    if (Platform.OS !== 'android') return (await requestCameraPermissionsAsync()).granted
    // Android answers with a word instead of a flag, and any refusal gives false.
    return (await PermissionsAndroid.request('android.permission.CAMERA', RATIONALE)) === 'granted'
  } catch (error) {
    console.warn(error)
    return false
  }
}

/** Takes a photo and saves it as a JPEG small enough to upload. It gives undefined when the user cancels. */
export async function takePhoto(quality = 1) {
  const photo = await pickPhoto('camera')
  if (!photo) return undefined
  const work = scaleDown(ImageManipulator.manipulate(photo.uri), photo)
  // The native work is released even when rendering fails, since `finally` runs either way.
  const small = await work.renderAsync().finally(() => work.release())
  // The image must outlive the saving, so its release waits until `saveAsync` settles.
  return small.saveAsync({ format: SaveFormat.JPEG, compress: quality }).finally(() => small.release())
}
