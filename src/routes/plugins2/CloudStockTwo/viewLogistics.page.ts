import { definePickUpParcel } from '@/editions/cloudStock/definePickUpParcel'

export default definePickUpParcel(({ steps, logistics_data, express_name = '' }) => ({
  stages: steps && logistics_data ? { names: steps, reached: logistics_data.State } : undefined,
  untraced: logistics_data?.Success === false ? `暂不支持查询${express_name}的物流信息` : undefined,
}))
