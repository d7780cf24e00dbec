import { defineBonusLogs } from '@/modules/blindBox/defineBonusLogs'
import { blindBoxs } from '@/modules/blindBox/editions'

export default defineBonusLogs(blindBoxs)
