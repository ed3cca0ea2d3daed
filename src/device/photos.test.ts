/*
 * Checks that cropping scales only the longer side down to 1080, and only when it exceeds that.
 * The image library is mocked, so the test sees the requested steps and not real pixels.
 */
import { ImageManipulator } from 'expo-image-manipulator'
import { cropPhoto } from './photos'

jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: jest.fn() },
  SaveFormat: { JPEG: 'jpeg' },
}))

test.each([
  [{ width: 3000, height: 4000 }, [{ height: 1080 }]],
  [{ width: 1600, height: 900 }, [{ width: 1080 }]],
  [{ width: 1080, height: 1080 }, undefined],
])('a photo cropped to %j is sent no larger than needed', async (size, resized) => {
  const saved = { saveAsync: async () => ({ uri: 'small', base64: 'YQ==' }), release() {} }
  // `crop` and `resize` return the same object, as the code chains them.
  const work = {
    crop: jest.fn().mockReturnThis(),
    resize: jest.fn().mockReturnThis(),
    renderAsync: async () => saved,
    release() {},
  }
  jest.mocked(ImageManipulator.manipulate).mockReturnValue(work as never)
  const photo = { uri: 'large', width: 4000, height: 4000 }
  // "YQ" without its padding is 2 characters, and 2 * 3 / 4 rounds down to 1 byte.
  expect(await cropPhoto(photo, { originX: 0, originY: 0, ...size })).toMatchObject({ path: 'small', size: 1 })
  expect(work.resize.mock.calls).toEqual(resized ? [resized] : [])
})
