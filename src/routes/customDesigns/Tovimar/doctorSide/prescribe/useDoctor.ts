import { accepted } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { staffHomeApi } from '../../api'

/** Of whom there is nothing to tell. */
const nothingYet = 607

/** Who prescribes. */
export const useDoctor = () =>
  useLoad(() => accepted(staffHomeApi.me.reply({}, { showLoading: true }), [0, nothingYet]), { isPart: true })
