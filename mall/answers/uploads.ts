import { mallApi } from '@/utils/api'
import { answer, refuse } from '../engine'
import { uploads } from '../stock/uploads'

answer(mallApi.default.upload, (_, visit) => {
  const file = visit.upload?.file ?? refuse('请选择文件')
  return visit.of(uploads).store(file)
})
