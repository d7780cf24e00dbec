import { mallApi } from '@/utils/api'
import { blindBoxHome } from '../../decoration/blindBox'
import { answer } from '../../engine'
import { sample } from '../../engine/samples'

sample('/customAddons1/BlindBoxs/index', {}, { title: '盲盒二店' })

answer(mallApi.BlindBoxs.diyIndex, (_, visit) => ({
  content: JSON.stringify(blindBoxHome(visit, '盲盒二店')),
}))
