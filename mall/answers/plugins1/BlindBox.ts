import { mallApi } from '@/utils/api'
import { blindBoxHome } from '../../decoration/blindBox'
import { answer } from '../../engine'
import { sample } from '../../engine/samples'

sample('/plugins1/BlindBox/index', {}, { title: '盲盒' })

answer(mallApi.BlindBox.diyIndex, (_, visit) => ({
  content: JSON.stringify(blindBoxHome(visit, '盲盒商城')),
}))
