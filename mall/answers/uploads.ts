import { mallApi } from '@/utils/api'
import { answer, refuse } from '../engine'
import { uploads } from '../stock/uploads'

answer(mallApi.default.upload, (_, visit) => {
  const { file, name } = visit.upload ?? refuse('请选择文件')
  if (!/\.\w+$/.test(name)) refuse('文件类型不支持')
  return visit.of(uploads).store(file)
})
