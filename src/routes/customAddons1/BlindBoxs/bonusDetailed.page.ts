import { defineBonusLogs } from '@/editions/blindBox/defineBonusLogs'
import { blindBoxs } from '@/editions/blindBox/editions'

export default defineBonusLogs(blindBoxs)
