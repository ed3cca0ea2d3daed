import { ImageManipulator, SaveFormat, type ActionCrop, type ImageManipulatorContext } from 'expo-image-manipulator'
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPresentationStyle,
} from 'expo-image-picker'
import { PermissionsAndroid, Platform } from 'react-native'

const LONGEST_SIDE = 1080

type Photo = { uri: string; width: number; height: number; mimeType?: string }

/** `data` is the photo as base64, and `size` is its length in bytes. */
export type CroppedPhoto = { data: string; size: number; mime: string; path: string }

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
    return (await PermissionsAndroid.request('android.permission.CAMERA', RATIONALE)) === 'granted'
  } catch (error) {
    console.warn(error)
    return false
  }
}

/** Takes a photo or picks one from the library. It gives undefined when the user cancels. */
export async function pickPhoto(from: 'library' | 'camera'): Promise<Photo | undefined> {
  const { assets } = await (from === 'camera'
    ? launchCameraAsync({ quality: 1, presentationStyle: UIImagePickerPresentationStyle.FULL_SCREEN })
    : launchImageLibraryAsync({ mediaTypes: ['images'] }))
  const photo = assets?.[0]
  if (photo && !(photo.width > 0 && photo.height > 0)) throw new Error('The picture cannot be read')
  return photo
}

/** A phone's camera makes pictures of several megabytes, so a larger one is scaled down before it is sent. */
function scaleDown(work: ImageManipulatorContext, { width, height }: Pick<Photo, 'width' | 'height'>) {
  return Math.max(width, height) > LONGEST_SIDE
    ? work.resize({ [width > height ? 'width' : 'height']: LONGEST_SIDE })
    : work
}

/** Takes a photo and saves it as a JPEG small enough to upload. It gives undefined when the user cancels. */
export async function takePhoto(quality = 1) {
  const photo = await pickPhoto('camera')
  if (!photo) return undefined
  const work = scaleDown(ImageManipulator.manipulate(photo.uri), photo)
  const small = await work.renderAsync().finally(() => work.release())
  return small.saveAsync({ format: SaveFormat.JPEG, compress: quality }).finally(() => small.release())
}

export async function cropPhoto({ uri, mimeType }: Photo, pixels: ActionCrop['crop']): Promise<CroppedPhoto> {
  // A PNG stays a PNG, so that a signature keeps its transparent background.
  const format = mimeType === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG
  const work = scaleDown(ImageManipulator.manipulate(uri).crop(pixels), pixels)
  const cropped = await work.renderAsync().finally(() => work.release())
  const saved = await cropped.saveAsync({ format, compress: 0.8, base64: true }).finally(() => cropped.release())
  const data = saved.base64 ?? ''
  return { data, size: Math.floor((data.replace(/=/g, '').length * 3) / 4), mime: `image/${format}`, path: saved.uri }
}
