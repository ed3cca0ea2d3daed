/**
 * Holds the English texts, found by keys such as `introView.welcome`.
 */
export const englishStrings = {
  something_went_wrong: 'Something Went Wrong',
  introView: { welcome: 'Welcome to' },
}
