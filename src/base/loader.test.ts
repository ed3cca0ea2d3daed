/*
 * Checks through the dialog stack that nested starts, stops and holds leave exactly one loader
 * open until the outer work fails.
 */
import { dialogs } from './dialogStack'
import { startLoader, stopLoader, withLoader } from './loader'

/**
 * A dialog marked `closing` counts as gone already.
 */
const showing = () => dialogs.get().flatMap(({ closing, params }) => (closing ? [] : [params]))

test('a held loader keeps its text through other replies, and closes when the work fails', async () => {
  startLoader()
  const work = withLoader('Uploading...', async () => {
    startLoader()
    stopLoader()
    await withLoader('Uploading...', async () => {})
    expect(showing()).toEqual([{ message: 'Uploading...' }])
    throw new Error('Disk full')
  })
  await expect(work).rejects.toThrow('Disk full')
  expect(showing()).toEqual([])
})
