import { definePickUpParcel } from '@/editions/cloudStock/definePickUpParcel'

export default definePickUpParcel(({ express_name = '', express_no = '', traces }) =>
  express_name || express_no ? { express_name, express_no, list: { Traces: traces ?? [] } } : undefined,
)
