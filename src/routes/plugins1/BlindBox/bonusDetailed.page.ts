/*
 * Builds the bonus logs page for the `blindBox` edition.
 */
import { defineBonusLogs } from '@/editions/blindBox/defineBonusLogs'
import { blindBox } from '@/editions/blindBox/editions'

export default defineBonusLogs(blindBox)
