import { defineBonusPayouts } from '@/modules/blindBox/defineBonusPayouts'
import { blindBoxs } from '@/modules/blindBox/editions'

export default defineBonusPayouts(blindBoxs)
