import { definePickUpParcel } from '@/editions/cloudStock/definePickUpParcel'

export default definePickUpParcel(({ express = '', express_no, logistics_data, steps }) => {
  if (!express_no) return undefined
  const { State, Success, Traces } = logistics_data ?? {}
  return {
    express_name: express,
    express_no,
    list: { Traces: Traces ?? [] },
    stages: steps && State !== undefined ? { names: steps, reached: State } : undefined,
    untraced: (Success ?? true) ? undefined : `暂不支持查询${express}的物流信息`,
  }
})
