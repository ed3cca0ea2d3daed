/*
 * Holds the help text that the scripts print once the demo school is being served. The password is
 * imported from the school's own people, so it follows a change there, but the sign-in names are
 * typed out here and have to be kept in step by hand.
 */
import { PASSWORD } from '../demo-school/people'

export const SIGN_INS = `Its school is "demo". Sign in with the password ${PASSWORD}:
  staff     admin@demo.school     administrator of the first branch
            head@demo.school      administrator of all three
            faculty@demo.school   teacher in three branches, with a child at the school
            accounts@demo.school  accountant of the first branch
            guard@demo.school     security guard of the first branch
  students  student               one child, in 1-A
            family                two children
            inactive              refused: the account is inactive
            nofees                a school without fees
            birthday              is greeted with a song, once

The page /push.html, in a second tab, sends the app a notification.`
