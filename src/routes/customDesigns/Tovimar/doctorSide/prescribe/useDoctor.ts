import { accepted } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { nothingYet, staffHomeApi } from '../../api'

/** Who prescribes. */
export const useDoctor = () =>
  useLoad(() => accepted(staffHomeApi.me.reply({}, { showLoading: true }), [0, nothingYet]), { isPart: true })
