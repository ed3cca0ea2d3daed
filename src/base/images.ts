/*
 * Gathers six bundled PNG imports into one object, `IMAGES`, whose keys are the names of the
 * imports.
 */
import boyAvatar from '../assets/images/boy.png'
import branchDefault from '../assets/images/branchDefault.png'
import busImage from '../assets/images/bus-final.png'
import girlAvatar from '../assets/images/girl.png'
import notice from '../assets/images/notice.png'
import logo from '../../publicAssets/logo.png'

export const IMAGES = { logo, boyAvatar, girlAvatar, branchDefault, busImage, notice }
