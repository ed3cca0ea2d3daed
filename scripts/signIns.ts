import { PASSWORD } from '../demo-school/people'

export const SIGN_INS = `Its school is "demo". Sign in with the password ${PASSWORD}:
  staff     admin@demo.school     administrator of one branch
            faculty@demo.school   teacher in three branches, with a child at the school
            guard@demo.school     security guard
  students  student               one child
            family                two children
            inactive              refused: the account is inactive
            nofees                a school without fees
            birthday              is greeted with a song, once

The page /push.html, in a second tab, sends the app a notification.`
