import { defineBonusPayouts } from '@/editions/blindBox/defineBonusPayouts'
import { blindBoxs } from '@/editions/blindBox/editions'

export default defineBonusPayouts(blindBoxs)
