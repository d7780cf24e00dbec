import { useLoad } from '@/utils/server/useLoad'
import { prescriptionApi } from '../api'

/** How medicine can be taken, by name. A page that only shows prescriptions stands without it. */
export const useMethods = ({ isPart = true } = {}) =>
  useLoad(async () => (await prescriptionApi.methods()) ?? [], { isPart })
