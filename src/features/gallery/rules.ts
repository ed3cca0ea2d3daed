import { areAll, type Files, must, noEmoji, req, ruleSet, some, when } from '@/ui/forms/rules'

/** `eventFor` is 1 for everyone, 2 for batches and 3 for employees. */
export const addEventGallerySchema = (eventFor?: number, images: Files = []) =>
  ruleSet({
    name: [noEmoji, req('validations.pls_add_event_name')],
    files: [
      must(() => images.length > 0, 'validations.pls_select_image'),
      must(() => images.length <= 20, 'validations.max_img_limit_20'),
      must(() => areAll(images, 'jpg', 'png', 'jpeg'), 'validations.pls_select_only'),
    ],
    eventFor: req('validations.pls_select_event_for'),
    section: when(eventFor === 2, some('validations.pls_select_section')),
    faculty: when(eventFor === 3, some('validations.pls-select-faculty')),
    eventDesc: noEmoji,
  })
