import { defineBonusPayouts } from '@/modules/blindBox/defineBonusPayouts'
import { blindBox } from '@/modules/blindBox/editions'

export default defineBonusPayouts(blindBox)
