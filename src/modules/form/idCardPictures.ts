import { idCardSamples } from '@/components/pictures/idCardSamples'
import type { FieldFor } from './fieldTypes'

/** Both sides of a person's ID card. */
export const idCardPictures: readonly FieldFor<{ idcard_front: string; idcard_back: string }>[] = [
  {
    name: 'idcard_front',
    kind: 'picture',
    label: '身份证正面',
    required: '请上传身份证正面',
    sample: idCardSamples.portrait,
  },
  {
    name: 'idcard_back',
    kind: 'picture',
    label: '身份证反面',
    required: '请上传身份证反面',
    sample: idCardSamples.emblem,
  },
]
