/*
 * Builds the home page for the `blindBox` edition.
 */
import { defineBlindBoxHome } from '@/editions/blindBox/defineBlindBoxHome'
import { blindBox } from '@/editions/blindBox/editions'

export default defineBlindBoxHome(blindBox)
