import { loveMallApiMap } from '@/routes/plugins4/LoveMall/api'
import { pointKinds } from '@/routes/plugins4/LoveMall/texts'
import { answer } from '../../../engine'
import { petPointNames } from '../../../stock/money/petPoints'

answer(loveMallApiMap.chageText, () =>
  pointKinds.map(({ type, text }) => ({ config_name: text, config_value: petPointNames[type] })),
)
