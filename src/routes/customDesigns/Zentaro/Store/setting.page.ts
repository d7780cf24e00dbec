import { h } from 'vue'
import { defineStaffSettings } from '@/modules/backOffice/defineStaffSettings'
import { zentaroStaff } from '@/utils/session/backOffices'
import { signOut } from '@/utils/session/session'
import AvatarRow from './AvatarRow.vue'
import { officePage } from './officePage'

/** The staff are members by the same login: both sessions end, as the next colleague takes the phone. */
const office = {
  signOut() {
    zentaroStaff.signOut()
    signOut()
  },
}

export default officePage(defineStaffSettings({ office, menu: [], rows: () => h(AvatarRow) }))
