/*
 * Builds the bonus payouts page for the `blindBox` edition.
 */
import { defineBonusPayouts } from '@/editions/blindBox/defineBonusPayouts'
import { blindBox } from '@/editions/blindBox/editions'

export default defineBonusPayouts(blindBox)
