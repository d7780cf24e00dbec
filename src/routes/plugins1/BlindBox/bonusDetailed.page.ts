import { defineBonusLogs } from '@/modules/blindBox/defineBonusLogs'
import { blindBox } from '@/modules/blindBox/editions'

export default defineBonusLogs(blindBox)
