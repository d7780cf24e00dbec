/*
 * Builds the goods page from the shared definition for the `blindBox` edition.
 */
import { defineBlindBoxGoods } from '@/editions/blindBox/defineBlindBoxGoods'
import { blindBox } from '@/editions/blindBox/editions'

export default defineBlindBoxGoods(blindBox)
